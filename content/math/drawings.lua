-- The drawings in the tasks, films and quizzes of mathematics. Each function returns SVG around the origin. Drawings for
-- a card fit into 200 by 200; wide ones, which are shown above the cards, into 760 by 200.
local draw = {}

draw.red, draw.blue, draw.green = colours.literacy[1], colours.pinyin[1], colours.english[1]
draw.purple, draw.yellow = colours.math[1], colours.knowledge[1]
local wood, faint = "#C9935E", "#C9C3E6"

function draw.words(words, size, x, y, colour)
  size = size or 130
  words = tostring(words):gsub("<", "&lt;"):gsub(">", "&gt;")
  return childText(words, x or 0, (y or 0) + size * .34, size, colour)
end

function draw.one(name, share) return thing(name, 0, 0, 170 * (share or 1)) end

-- A card with `count` things, or with an empty plate.
function draw.many(name, count)
  if count == 0 then return ellipse(0, 34, 86, 34, "#BFD9EE") .. ellipse(0, 28, 86, 32, "#E3F1FB") ..
    ellipse(0, 28, 56, 18, "#CFE4F5") end
  local columns = count <= 4 and 2 or count <= 9 and 3 or count <= 16 and 4 or 5
  local step, lines, drawn = 186 / columns, math.ceil(count / columns), ""
  for i = 0, count - 1 do
    local inLine = math.min(columns, count - i // columns * columns)
    drawn = drawn .. thing(name, (i % columns - (inLine - 1) / 2) * step, (i // columns - (lines - 1) / 2) * step,
      step * .94)
  end
  return drawn
end

-- A wide drawing: the drawings of several cards side by side.
function draw.row(cards)
  local step, drawn = math.min(190, 750 / #cards), ""
  for i, card in ipairs(cards) do drawn = drawn .. at((i - (#cards + 1) / 2) * step, 0, card, step / 200) end
  return drawn
end

-- A wide drawing: things in rows of five or ten, the last `gone` of which are crossed out.
function draw.line(name, count, gone)
  if count == 0 then return draw.many(name, 0) end
  local columns = count > 10 and 10 or math.min(count, 5)
  local step, drawn = count > 10 and 74 or count > 5 and 96 or 140, ""
  for i = 0, count - 1 do
    local one = thing(name, 0, 0, step * .92)
    if i >= count - (gone or 0) then
      one = group(one, { opacity = .4 }) .. at(0, 0, line("M-36 36L36 -36", 9, draw.red), step / 100)
    end
    drawn = drawn .. at((i % columns - (columns - 1) / 2) * step, (i // columns - (count - 1) // columns / 2) * step,
      one)
  end
  return drawn
end

-- Things in two rows, one above the other, so that an odd one stands alone.
function draw.paired(name, count)
  local columns, drawn = math.ceil(count / 2), ""
  local step = math.min(80, 190 / columns)
  for i = 0, count - 1 do
    local x = (i // 2 - (columns - 1) / 2) * step
    if i % 2 == 0 and i + 1 < count then drawn = drawn .. box(x - step * .47, -step, step * .94, step * 2, 14,
      "#E9E3FD") end
    drawn = drawn .. thing(name, x, (i % 2 - .5) * step * .95, step * .86)
  end
  return drawn
end

draw.gap = box(-70, -70, 140, 140, 28, "#E9E3FD") .. draw.words("?", 110, 0, 0, colours.math[2])

local function polygon(points, colour)
  return tag("polygon", { points = points, fill = colour, stroke = colour, stroke_width = 4,
      stroke_linejoin = "round" })
end

local figures = {
  circle = function(colour) return circle(0, 0, 76, colour) end,
  triangle = function(colour) return polygon("0,-74 80,62 -80,62", colour) end,
  square = function(colour) return polygon("-64,-64 64,-64 64,64 -64,64", colour) end,
  oblong = function(colour) return polygon("-88,-44 88,-44 88,44 -88,44", colour) end,
}
function draw.figure(name, colour, share, turn) return at(0, 0, figures[name](colour), share, turn) end

-- A figure in two pieces, which are `apart` pixels away from their place in the whole figure.
local pieces = {
  circle = { "M0 -70A70 70 0 0 0 0 70Z", "M0 -70A70 70 0 0 1 0 70Z" },
  square = { "M-60 -60H60L-60 60Z", "M60 -60V60H-60Z" },
  triangle = { "M0 -66V58H-72Z", "M0 -66V58H72Z" },
  oblong = { "M-76 -38H0V38H-76Z", "M0 -38H76V38H0Z" },
}
function draw.pieces(name, apart, first, second)
  return at(-apart, 0, shape(pieces[name][1], first or draw.yellow)) ..
    at(apart, 0, shape(pieces[name][2], second or draw.blue))
end

local solids = {
  ball = function(colour) return circle(0, 0, 74, colour) .. shape("M64 -37A74 74 0 0 1 -37 64A92 92 0 0 0 64 -37", ink,
    .16) ..
    ellipse(-26, -30, 20, 14, white, .55) end,
  cube = function(colour) return shape("M-70 -34L-32 -70H70V34L34 70H-70Z", colour) ..
    shape("M-70 -34L-32 -70H70L34 -34Z", white, .4) .. shape("M34 -34L70 -70V34L34 70Z", ink, .2) end,
  cylinder = function(colour) return shape("M-54 -56V56A54 20 0 0 0 54 56V-56Z", colour) ..
    shape("M26 -56V73Q54 68 54 56V-56Z", ink, .16) .. ellipse(0, -56, 54, 20, colour) .. ellipse(0, -56, 54, 20, white,
      .4) end,
}
function draw.solid(name, colour, share) return at(0, 0, solids[name](colour), share) end

-- A thing "above" or "below" a table, or "inside" a box.
function draw.placed(name, where)
  if where == "inside" then
    return shape("M-66 -4L-50 -26H50L66 -4Z", "#A2754C") .. thing(name, 0, -24, 92) .. box(-66, -4, 132, 86, 8,
      "#E3B27A") ..
      shape("M-66 -4L-90 26H-66ZM66 -4L90 26H66Z", wood)
  end
  return box(-72, 0, 14, 90, 5, wood) .. box(58, 0, 14, 90, 5, wood) .. box(-88, -10, 176, 18, 8, "#E3B27A") ..
    thing(name, 0, where == "above" and -50 or 52, 80)
end

-- A pencil; its length is 1 to 5.
function draw.pencil(length, colour)
  local right = -92 + 30 + length * 25
  return box(-92, -17, right + 92, 34, 6, colour) .. box(-92, -17, 14, 34, 6, "#FFC4D4") ..
    shape(("M%d -17l30 17l-30 17Z"):format(right - 2), "#F5D7A8") .. shape(("M%d -6l11 6l-11 6Z"):format(right + 17),
      ink)
end
function draw.tower(height, colour)
  local drawn = box(-70, 88, 140, 6, 3, faint)
  for i = 1, height do drawn = drawn .. box(-36, 88 - i * 35, 72, 33, 7, colour) .. box(-26, 94 - i * 35, 22, 7, 3,
    white, .45) end
  return drawn
end

function draw.arrow(side, colour)
  return at(0, 0, polygon("-80,0 -12,-62 -12,-26 76,-26 76,26 -12,26 -12,62", colour), nil,
    side == "right" and 180 or 0)
end

-- A wide drawing: a seesaw whose heavier side is down.
function draw.seesaw(left, right, isLeftHeavier)
  return polygon("0,46 34,94 -34,94", draw.purple) .. at(0, 40, box(-230, -8, 460, 16, 8, wood) ..
    thing(left, -170, -56, 96) .. thing(right, 170, -56, 96), nil, isLeftHeavier and -10 or 10)
end

-- A number above the two numbers that make it up; any of the three may be "?".
function draw.bond(whole, first, second)
  local function disc(x, y, value, colour)
    return circle(x, y, 40, value == "?" and "#E9E3FD" or colour) ..
      draw.words(value, 50, x, y, value == "?" and colours.math[2] or white)
  end
  return line("M-56 54L0 -54L56 54", 7, faint) .. disc(0, -54, whole, draw.purple) .. disc(-56, 54, first, draw.red) ..
    disc(56, 54, second, draw.blue)
end

-- A frame of ten cells with `first` red counters, followed by `second` blue ones.
function draw.frame(first, second)
  local drawn = box(-98, -42, 196, 84, 10, faint)
  for i = 0, 9 do
    local x, y = (i % 5 - 2) * 38, (i // 5 - .5) * 39
    drawn = drawn .. box(x - 17, y - 17, 34, 34, 6, white)
    if i < first + (second or 0) then drawn = drawn .. circle(x, y, 13, i < first and draw.red or draw.blue) end
  end
  return drawn
end
-- The numbers from ten to twenty as a full frame of ten cells above a second frame.
function draw.teen(count) return at(0, -46, draw.frame(10)) .. at(0, 46, draw.frame(0, count - 10)) end

function draw.clock(hour)
  local drawn = circle(0, 0, 98, draw.purple) .. circle(0, 0, 90, white)
  for i = 1, 12 do
    drawn = drawn .. draw.words(i, 25, 73 * math.sin(i * math.pi / 6), -73 * math.cos(i * math.pi / 6))
  end
  return drawn .. line("M0 0V-58", 6, draw.blue) .. at(0, 0, line("M0 0V-38", 10, draw.red), nil, hour * 30) ..
    circle(0, 0, 7, ink)
end

-- The left halves of symmetric figures; the right half is the mirror image.
local halves = {
  heart = { "M0 -40C-20 -90 -90 -70 -82 -16C-76 24 -30 52 0 80Z", draw.red },
  tree = { "M0 -88L-48 -30H-26L-72 44H-16V86H0Z", draw.green },
  house = { "M0 -84L-86 -6H-62V80H-20V26H0Z", draw.blue },
  butterfly = { "M0 -20C-30 -96 -110 -80 -76 -14Q-62 4 -44 6C-96 40 -50 104 0 36Z", draw.purple },
  star = { "M0 -86L-24 -30L-86 -24L-40 16L-54 78L0 46Z", draw.yellow },
}
-- Two halves of the named figures, left and right of a fold; one half may be missing.
function draw.folded(left, right, colour)
  local function half(name) return name and shape(halves[name][1], colour or halves[name][2]) or "" end
  return half(left) .. group(half(right), { transform = "scale(-1,1)" }) .. line("M0 -94V94", 3, ink, "8 9", .6)
end

-- A wide drawing: a picture graph of rows { name, count }.
function draw.graph(lines)
  local drawn = ""
  for i, entry in ipairs(lines) do
    local y = (i - (#lines + 1) / 2) * 64
    for k = 1, 7 do
      drawn = drawn .. box((k - 4) * 66 - 31, y - 30, 62, 60, 10, "#EFEBFD")
      if k <= entry[2] then drawn = drawn .. thing(entry[1], (k - 4) * 66, y, 52) end
    end
  end
  return drawn
end

return draw
