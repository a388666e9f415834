-- Draws characters stroke by stroke, so that a radical or a single stroke can have its own colour.
local glyphs = { byCharacter = {} }
local course = use "literacy/course"
for id, character in ipairs(course.characters) do
  glyphs.byCharacter[character.character] = { row = course.rows[id], strokes = character.strokes }
end

local function placed(body, size, x, y)
  return group(body, { transform = ("scale(%.4f,%.4f) translate(%g,%g)"):format(size / 1024, -size / 1024, -x, -y) })
end

-- A character around the origin. `marked` is a set of stroke numbers, counted from 1, that get the given colour.
function glyphs.character(character, size, marked, colour)
  local plain, coloured = "", ""
  for i, outline in ipairs((strokeShapes(character))) do
    if marked[i] then coloured = coloured .. shape(outline, colour) else plain = plain .. shape(outline, ink) end
  end
  return placed(plain .. coloured, size, 512, 388)
end

function glyphs.radicalOf(character)
  local marked = {}
  for _, stroke in ipairs(decode(read(packages .. "/hanzi-writer-data/" .. character .. ".json")).radStrokes) do
    marked[math.tointeger(stroke) + 1] = true
  end
  return marked
end

-- Draws only the marked strokes of a character (all of them without `marked`), centred and enlarged to about `size`.
function glyphs.alone(character, size, colour, marked)
  local outlines, lines = strokeShapes(character)
  local body, left, right, bottom, top = "", math.huge, -math.huge, math.huge, -math.huge
  for i, outline in ipairs(outlines) do
    if not marked or marked[i] then
      body = body .. shape(outline, colour)
      for _, point in ipairs(lines[i]) do
        left, right = math.min(left, point[1]), math.max(right, point[1])
        bottom, top = math.min(bottom, point[2]), math.max(top, point[2])
      end
    end
  end
  local extent = math.max(right - left, top - bottom, 420) + 110
  return placed(body, size * 1024 / extent, (left + right) / 2, (bottom + top) / 2)
end

-- A card with a darker lower edge, around the origin.
function glyphs.plate(width, height, pair)
  local radius = math.min(width, height) * .18
  return box(-width / 2, 8 - height / 2, width, height, radius, pair[2]) ..
    box(-width / 2, -height / 2, width, height, radius, pair[1])
end

function glyphs.file(width, height, body)
  return pictureFile(width, height, body, { left = -width / 2, top = -height / 2, scale = 2 })
end

-- Adds the files of an animated figure to a folder of a package.
function glyphs.addSkeleton(entries, folder, path, figure)
  local made, name = skeleton("catalogue/" .. path, figure).files, path:match "[^/]*$"
  entries[folder .. "/skeleton.json"] = made[name .. "_ske.json"]
  entries[folder .. "/texture.json"] = made[name .. "_tex.json"]
  entries[folder .. "/texture.png"] = made[name .. "_tex.png"]
end

return glyphs
