-- Drawings for the knowledge courses that the emoji set lacks. Each is drawn around its middle, 200 wide and high.
local drawings = {}
local leaf, stem, earth, water = "#6CC46A", "#4DB872", "#A2754C", "#74C9F2"

local stalks = ""
for i = -1, 1 do
  stalks = stalks .. at(i * 52, 88, line(("M0 0V%d"):format(-172 + math.abs(i) * 26), 20, stem, "30 24") ..
    shape("M0 -104q22 -34 50 -28q-16 30 -50 28M0 -56q-22 -34 -46 -28q14 30 46 28", "#8FDB7A"), nil, i * 5)
end
drawings.bamboo = stalks

-- A panda that climbs a tree.
drawings.climbing = box(-4, -50, 36, 148, 8, earth) .. ellipse(14, -68, 76, 32, leaf) ..
  ellipse(-26, 42, 31, 39, ink) .. ellipse(-26, 42, 28, 36, white) .. line("M-34 24L22 10M-28 66L18 62", 19, ink) ..
  thing("panda", -34, -10, 76)

local fallen = ""
for i, place in ipairs { { -48, -46 }, { 50, -16 }, { -16, 56 } } do
  fallen = fallen .. at(place[1], place[2], shape("M-44 0Q0 -52 50 0Q0 52 -44 0Z", "#FFC53D") ..
    line("M-56 0H32M-16 0L2 -14M-16 0L2 14", 4, "#D98E1F"), nil, i * 70 - 110)
end
drawings.yellow_leaves = fallen

drawings.pond = ellipse(0, 14, 100, 66, "#BFE8A8") .. ellipse(0, 10, 90, 56, water) ..
  line("M-60 0h34M10 40h40M-40 36h20", 6, "#DDF3FF") .. ellipse(38, -4, 32, 14, stem) .. thing("lotus", 38, -26, 56)

local eggs = circle(0, 0, 96, water)
for i = 0, 6 do
  local x, y = i == 0 and 0 or 52 * math.cos(i * math.pi / 3), i == 0 and 0 or 52 * math.sin(i * math.pi / 3)
  eggs = eggs .. circle(x, y, 27, "#E6F8FF") .. circle(x + 2, y + 2, 10, ink)
end
drawings.spawn = eggs

drawings.tadpole = circle(0, 0, 96, water) .. shape("M-8 -20Q26 -22 46 -2T88 -16Q78 34 44 22T-8 24Z", "#5A5980") ..
  ellipse(-32, 2, 46, 36, ink) .. circle(-48, -8, 11, white) .. circle(-50, -8, 5.5, ink) ..
  line("M-64 14q10 10 22 6", 3.5, white)

drawings.pupa = line("M-84 -78Q0 -92 84 -80", 14, earth) .. shape("M40 -84q14 40 54 36q-8 -36 -54 -36", leaf) ..
  line("M0 -84V-56", 6, earth) .. shape("M0 -62Q46 -30 42 26Q34 84 0 94Q-34 84 -42 26Q-46 -30 0 -62Z", "#9CCB5A") ..
  line("M-24 -24q24 12 48 0M-36 4q36 16 72 0M-34 34q34 16 68 0", 5, "#76A83C")

local cells = ""
for i = 0, 6 do
  local angle, away = (i + .5) * math.pi / 3, i == 0 and 0 or 62
  local cell = "M36 0L18 31H-18L-36 0L-18 -31H18Z"
  cells = cells .. at(away * math.cos(angle), away * math.sin(angle),
    shape(cell, "#E69425") .. at(0, 0, shape(cell, i % 3 == 0 and "#FFE28A" or "#FFC53D"), .8))
end
drawings.honeycomb = cells

drawings.soil = shape("M-98 70Q-70 -46 0 -50Q70 -46 98 70Z", earth) .. box(-98, 56, 196, 24, 12, "#8A6240") ..
  circle(-48, 30, 6, "#8A6240") .. circle(52, 36, 7, "#8A6240") .. circle(22, -22, 5, "#8A6240") ..
  at(0, 16, ellipse(0, 0, 19, 13, "#FFE7AE"), nil, -25)

-- The parts of a plant. Each drawing shows the whole plant: the part that it is about is strong and ringed, the others
-- are pale.
local petals = ""
for i = 0, 4 do petals = petals .. at(0, -64, circle(0, -18, 14, colours.literacy[1]), nil, i * 72) end
local parts = {
  { "root", line("M0 40V90M0 48Q-24 56 -38 80M0 48Q24 56 38 80M0 66l-16 22M0 66l16 22", 7, "#FFF0D2"),
    { 0, 66, 54, 33 } },
  { "stem", line("M0 40V-50", 11, stem), { 0, -2, 19, 44 } },
  { "leaf", shape("M-4 14Q-20 -30 -66 -22Q-54 20 -4 14M4 6Q20 -38 66 -30Q54 12 4 6", leaf), { 0, -8, 82, 34 } },
  { "flower", petals .. circle(0, -64, 12, "#FFD75E"), { 0, -62, 42, 37 } },
}
for _, meant in ipairs(parts) do
  local drawn = box(-90, 38, 180, 62, 18, earth)
  for _, part in ipairs(parts) do drawn = drawn .. group(part[2], { opacity = part == meant and 1 or .4 }) end
  local x, y, rx, ry = table.unpack(meant[3])
  drawings["plant_" .. meant[1]] = drawn ..
    tag("ellipse", { cx = x, cy = y, rx = rx, ry = ry, fill = "none", stroke = colours.knowledge[1], stroke_width = 5 })
end

local grains = ellipse(0, 10, 98, 74, "#C99A66") .. ellipse(0, 8, 86, 62, "#E0B765")
for i = 1, 26 do
  local away = math.sqrt(i / 26)
  grains = grains .. at(66 * away * math.cos(i * 2.4), 8 + 45 * away * math.sin(i * 2.4), ellipse(0, 0, 13, 6, white),
    nil, i * 47)
end
drawings.rice_grains = grains

-- Day and night: a sun on the left lights one half of the earth, and a house stands on the half that the drawing is
-- about.
local function globe(side)
  return thing("globe-showing-asia-australia", 0, 0, 200) .. shape("M0 -88A88 88 0 0 1 0 88Z", "#1F2454", .72) ..
    thing("house", side * 44, -6, 64)
end
drawings.earth_day, drawings.earth_night = globe(-1), globe(1)

local function light(isRed)
  return box(-52, -98, 104, 196, 32, ink) .. circle(0, -46, 38, isRed and "#FF4D4D" or "#55547A") ..
    circle(0, 46, 38, isRed and "#55547A" or "#3DDC84") .. circle(0, isRed and -68 or 24, 7, white) ..
    line(isRed and "M0 -55V-40M-9 -54v14M9 -54v14M-4 -40v20M4 -40v20" or "M0 37V52L-12 70M0 52L12 70M0 39L-14 48M0 39L14 46",
      6, white)
end
drawings.light_red, drawings.light_green = light(true), light(false)

local stripes = box(-98, -80, 196, 160, 20, "#6A6F8F")
for i = 0, 4 do stripes = stripes .. box(-82 + i * 36, -58, 20, 116, 5, white) end
drawings.zebra_crossing = stripes

drawings.stairs = shape("M-94 90V-50H-46V-15H1V20H48V55H94V90Z", "#B98A5E") ..
  line("M-94 -50H-46M-46 -15H1M1 20H48M48 55H94", 9, "#E0B765") ..
  line("M-70 -92L72 8M-70 -92V-56M0 -42V-20M72 8V50", 7, colours.literacy[1])

-- Running and walking people to the right; those of the emoji set face left.
local function mirrored(inner) return group(inner, { transform = "scale(-1 1)" }) end
drawings.way_out = box(8, -96, 92, 186, 8, earth) .. box(20, -84, 68, 174, 4, "#DDF3FF") ..
  box(20, 44, 68, 46, 0, leaf) .. at(-30, 14, mirrored(thing("person-running", 0, 0, 160)))
drawings.downstairs = at(0, 14, drawings.stairs, .9) .. at(-14, -48, mirrored(thing("person-walking", 0, 0, 110)))

local function forbidden(name)
  local red = "#F0503C"
  return circle(0, 0, 96, red) .. circle(0, 0, 82, white) .. thing(name, 0, 0, 124) .. line("M-62 -62L62 62", 13, red)
end
drawings.hands_off, drawings.no_lift = forbidden "raised-hand", forbidden "elevator"
drawings.no_running, drawings.no_television = forbidden "person-running", forbidden "television"

drawings.socket = box(-88, -82, 176, 176, 30, "#B9C6D2") .. box(-88, -88, 176, 172, 30, "#E9EFF4") ..
  line("M-18 -58v22M18 -58v22M0 -2v20M-32 34l10 18M32 34l-10 18", 10, ink)

-- Draws a picture that the course table names, at a place and size.
function drawings.show(name, x, y, size)
  local own = name:match("^@(.+)")
  return own and at(x, y, drawings[own] or error("there is no drawing named " .. own), size / 200) or thing(name, x, y,
    size)
end

return drawings
