-- How the English course shows its pictures, which are emojis or drawings of our own ("@hello").
local draw = {}

-- As SVG around the origin.
function draw.of(name, size) return thing(name, 0, 0, size or 200) end

-- The same as a thing of a film; `more` are its other members.
function draw.inFilm(name, more)
  local shown = more or {}
  shown[1] = name
  if name:sub(1, 1) == "@" then shown.size = shown.size or 240 end
  return shown
end

-- English text, its middle at x and y.
function draw.words(words, x, y, size, colour)
  return text(words, x, y + size * .32, size, colour, { font_family = "Andika" })
end

return draw
