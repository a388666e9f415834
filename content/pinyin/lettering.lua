-- Draws pinyin in pictures.
local lettering = {}

-- Letters centred on x, on the base line y. Small letters are about half as high as `size`.
function lettering.text(letters, x, y, size, fill, weight)
  return text((letters:gsub("v", "ü")), x, y, size, fill, { font_family = "Andika", font_weight = weight })
end

-- The font size at which letters fit into a width; `largest` is the limit.
function lettering.fit(letters, width, largest)
  local ems = 0
  for _, letter in ipairs(charactersOf(letters)) do
    ems = ems + (letter:find("[ ijlftr]") and .36 or letter:find("[mw]") and .85 or .6)
  end
  return math.min(largest, math.floor(width / ems))
end

-- The shapes of the four tone marks around the origin, about 2 wide.
lettering.marks = { { { -1, 0 }, { 1, 0 } }, { { -.8, .6 }, { .8, -.6 } }, { { -.9, -.55 }, { 0, .6 }, { .9, -.55 } },
  { { -.8, -.6 }, { .8, .6 } } }

function lettering.mark(tone, size, width, colour)
  local points = {}
  for i, point in ipairs(lettering.marks[tone]) do points[i] = ("%g %g"):format(point[1] * size, point[2] * size) end
  return line("M" .. table.concat(points, "L"), width, colour)
end

return lettering
