-- The data of a character for writing scenes: the path of the pen and the outline of each stroke. Both are in pixels on
-- a paper 540 wide.
local size = 540
local scale = size / 1024
local baseline = .88 * size  -- the distance of the characters' baseline from the top of the paper

-- Converts a point of the stroke data to pixels from the middle of the paper, y upwards.
local function place(x, y) return { math.floor(x * scale - size / 2 + .5),
  math.floor(y * scale - (baseline - size / 2) + .5) } end
local function distance(a, b) return math.sqrt((a[1] - b[1]) ^ 2 + (a[2] - b[2]) ^ 2) end

-- The path of the pen as a list of nodes: corners of the stroke data stay, and long stretches get nodes in between.
local function nodes(line)
  local way = {}
  for i, point in ipairs(line) do
    local to, from = place(point[1], point[2]), way[#way]
    if not from then
      way[1] = to
    elseif distance(from, to) > 20 or i == #line then
      if i == #line and #way > 1 and distance(from, to) <= 20 then way[#way], from = nil, way[#way - 1] end
      local steps = math.max(1, math.ceil(distance(from, to) / 45))
      for step = 1, steps do
        way[#way + 1] = { math.floor(from[1] + (to[1] - from[1]) * step / steps + .5),
          math.floor(from[2] + (to[2] - from[2]) * step / steps + .5) }
      end
    end
  end
  return way
end

-- A stroke's outline as a polygon; each curve becomes four straight pieces.
local function polygon(path)
  local points, x, y = {}, 0, 0
  for command, numbers in path:gmatch("(%a)([^%a]*)") do
    local n = {}
    for value in numbers:gmatch("[%d.-]+") do n[#n + 1] = tonumber(value) end
    if command == "Q" or command == "C" then
      local x1, y1, x2, y2 = n[1], n[2], n[#n - 3], n[#n - 2]
      if command == "Q" then  -- turns a quadratic curve into the same cubic one
        x1, y1, x2, y2 = (x + 2 * x1) / 3, (y + 2 * y1) / 3, (n[3] + 2 * x1) / 3, (n[4] + 2 * y1) / 3
      end
      for t = 0.25, 0.75, 0.25 do
        local a, b, c, d = (1 - t) ^ 3, 3 * t * (1 - t) ^ 2, 3 * t ^ 2 * (1 - t), t ^ 3
        points[#points + 1] = place(a * x + b * x1 + c * x2 + d * n[#n - 1], a * y + b * y1 + c * y2 + d * n[#n])
      end
    end
    if #n > 0 then
      x, y = n[#n - 1], n[#n]
      points[#points + 1] = place(x, y)
    end
  end
  return points
end

-- Characters with two neighbouring strokes in the wrong order in the stroke data, and the first of the two.
local swapped = { ["盖"] = 5, ["滚"] = 6 }

-- A character's strokes in writing order: their outlines as SVG paths, and their middle lines. The coordinates are
-- those of the stroke data: 1024 wide, y upwards, the top at 900.
function strokeShapes(character)
  local data = decode(read(packages .. "/hanzi-writer-data/" .. character .. ".json"))
  local outlines, lines, first = data.strokes, data.medians, swapped[character]
  if first then
    outlines[first], outlines[first + 1] = outlines[first + 1], outlines[first]
    lines[first], lines[first + 1] = lines[first + 1], lines[first]
  end
  return outlines, lines
end

local rules = digest(read "content/kit/writing.lua" .. read "content/strokes.csv" ..
  read(packages .. "/hanzi-writer-data/package.json"))

-- Makes the stroke data that writing scenes load as "Write/" and the character. `names` are the names of the strokes in
-- writing order, `ids` their numbers in content/strokes.csv.
function writing(character, names, ids)
  return make("text", ".json", function()
    local outlines, lines = strokeShapes(character)
    if #outlines ~= #names then error(character .. " has " .. #outlines .. " strokes, but " .. #names
        .. " names of strokes") end
    local strokes = {}
    for i, outline in ipairs(outlines) do
      strokes[i] = { name = names[i], voice = "Strokes/" .. ids[names[i]], nodes = nodes(lines[i]),
        area = polygon(outline) }
    end
    return encode { character = character, size = size, strokes = strokes }
  end, rules .. character .. table.concat(names, " "))
end
