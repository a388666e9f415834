-- Functions that draw the pictures of the English course, which are emojis or our own drawings ("@hello").
local draw = {}

-- A picture as SVG around the origin.
function draw.of(name, size) return thing(name, 0, 0, size or 200) end

-- Returns the description of a picture for a shot of a film. `more` is a table with further fields, such as the
-- picture's position.
function draw.inFilm(name, more)
  local shown = more or {}
  shown[1] = name
  if name:sub(1, 1) == "@" then shown.size = shown.size or 240 end
  return shown
end

-- English text, centred on x and y.
function draw.words(words, x, y, size, colour)
  return text(words, x, y + size * .32, size, colour, { font_family = "Andika" })
end

return draw
