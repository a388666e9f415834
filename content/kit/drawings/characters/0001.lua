-- The drawings of the characters 1 to 100.
local green, darkGreen, soil = "#6CC46A", "#3F9E58", "#A2754C"

local plots = box(-96, -84, 192, 176, 24, "#C9A46A")
for i = 0, 3 do
  local x, y = i % 2 * 92 - 86, i // 2 * 84 - 74
  plots = plots .. box(x, y, 80, 72, 8, "#8FD9F5")
  for plant = 0, 5 do
    plots = plots .. at(x + 16 + plant % 3 * 24, y + 26 + plant // 3 * 30,
      line("M0 8V-10M0 4L-9 -8M0 4L9 -8", 5, darkGreen))
  end
end

local blades = ""
for i, tip in ipairs { { -92, -20 }, { -66, -62 }, { -34, -88 }, { 2, -60 }, { 34, -92 }, { 64, -56 }, { 92, -24 } } do
  local foot = i * 18 - 72
  blades = blades .. shape(("M%d 84Q%g 10 %d %d Q%g 20 %d 84Z"):format(foot - 14, foot - 6, tip[1], tip[2], foot + 18,
    foot + 14), i % 2 == 0 and green or darkGreen)
end

local grains = ""
for i = 0, 10 do
  grains = grains .. at(i * 37 % 100 - 50, -62 + i * 23 % 34, ellipse(0, 0, 12, 6, i % 2 == 0 and white or "#F2EBDD"),
    1, i * 50)
end

local function stalk(x, top)
  local drawn = ""
  for y = top, 60, 44 do
    drawn = drawn .. box(x - 11, y, 22, 40, 7, green) .. box(x - 13, y + 38, 26, 7, 3, darkGreen)
  end
  return drawn
end
local function leaf(x, y, turn) return at(x, y, shape("M0 0Q26 -20 58 0Q26 14 0 0Z", darkGreen), 1, turn) end

local petal = shape("M0 -16L-15 0L0 -60L15 0Z", "#C3D0DC")
-- A compass whose needle points at an object.
local function compass(turn, name, size)
  local rose, x, y = circle(0, 0, 66, "#E3EDF5"), math.sin(math.rad(turn)), -math.cos(math.rad(turn))
  for i = 0, 270, 90 do rose = rose .. at(0, 0, petal, 1, i) end
  rose = rose .. at(0, 0, shape("M0 -16L-18 0L0 -66L18 0Z", colours.literacy[1]), 1, turn) .. circle(0, 0, 9, ink)
  return at(-30 * x, -30 * y, rose) .. thing(name, 48 * x, 48 * y, size)
end

return {
  field = plots,
  soil = shape("M-96 80Q-80 20 -44 6Q-20 -44 14 -34Q44 -30 54 4Q84 20 96 80Z", soil) ..
    shape("M-96 80Q-60 44 -20 60T96 80Z", "#8A5F3B") .. circle(-30, 22, 8, "#C59A6D") .. circle(22, 0, 10, "#C59A6D") ..
    circle(44, 40, 7, "#C59A6D") .. circle(-4, 44, 6, "#C59A6D") .. at(58, -40, line("M0 -50V30", 10, "#D9A066") ..
    line("M-14 -52H14", 10, "#D9A066") .. shape("M-20 24H20V54Q0 80 -20 54Z", "#9FB2C4"), 1, 24),
  big = "~mouse 70 62 60, elephant -14 -8 176",
  small = "~elephant -20 -10 170, baby-chick 58 48 90",
  blue_sky = "@sky, sun 50 -50 70, cloud -40 -10 90, cloud 40 50 70",
  ground = "@earth, seedling -50 -32 50, seedling 54 -34 50, rock -40 50 40, worm 36 40 60",
  grass = blades,
  fruit = "banana -44 -36 110, grapes 52 -34 100, red-apple -30 46 104, tangerine 50 50 92",
  rice = shape("M-66 -40Q-92 30 -70 88H70Q92 30 66 -40Z", "#E9C48A") .. ellipse(0, -40, 68, 26, "#D3A865") ..
    ellipse(0, -48, 60, 24, "#F7F2E6") .. grains .. box(-44, 4, 88, 52, 12, paper) ..
    at(0, 30, ellipse(-18, 0, 14, 7, "#D9CBB0") .. ellipse(16, -6, 14, 7, "#D9CBB0") ..
    ellipse(8, 12, 14, 7, "#D9CBB0")),
  bamboo = at(-8, -4, stalk(-46, -72) .. stalk(2, -96) .. stalk(50, -58) .. leaf(12, -62, -24) .. leaf(-40, -38, 200) ..
    leaf(56, -26, -18) .. leaf(-4, 2, 196) .. leaf(58, 40, 10), .92),
  me = "@panda_self",
  he = "boy 46 0 112, backhand-index-pointing-right -52 10 90",
  she = "girl 46 0 112, backhand-index-pointing-right -52 10 90",
  we = "boy -50 -20 100, girl 50 -20 100, @panda_cheer 0 36 126",
  son = "~man -48 -30 110, ~woman 48 -30 110, boy 0 34 120",
  small_child = "~person-standing -38 0 192, @child 42 40 126",
  child = use "mascot/child" { face = "child", hands = { { -44, -40 }, { 44, -40 } } },
  whole_body = at(0, 6, use "mascot/child" { hands = { { -50, 10 }, { 50, 10 } } }, 1.15),
  feathers = "feather -46 26 100 -30, feather 0 -14 126, feather 44 34 90 34",
  middle = "~rabbit-face -68 30 66, cat-face 0 28 80, ~rabbit-face 68 30 66, @arrow 0 -56 76 90",
  above = "@table 0 32 168, cat -8 -44 110, @blue_arrow 78 -46 60 -90",
  below = "@table 0 -20 196, cat 0 44 84, @blue_arrow 78 52 60 90",
  front = "deciduous-tree 10 -12 176, dog 0 46 106",
  behind = "dog 44 38 100, deciduous-tree -20 0 190",
  inside = "cat 0 -28 140, @box 0 24 160",
  outside = "@box -38 20 130, cat 58 30 90",
  east = compass(90, "sunrise-over-mountains", 100),
  west = compass(270, "sunset", 100),
  south = compass(180, "palm-tree", 104),
  north = compass(0, "polar-bear", 104),
  closed_door = "door 0 0 190, locked 44 34 80",
  come = "@panda_hug -36 10 154, person-running 58 26 100",
  go = "house -46 -10 110, person-walking-facing-right 40 30 110, @arrow 40 -62 80",
  exit = "@meadow, door -50 -8 124, person-walking-facing-right 34 36 108, @arrow 44 -62 70",
  entrance = "circus-tent 34 -6 132, person-walking-facing-right -62 34 110, @arrow -54 -54 70",
  eat = "@panda_hold 0 0 196, cooked-rice 0 48 90, chopsticks 56 10 70",
  jump = "@panda_cheer 0 -34 136, @hurdle 0 62 150",
  hurdle = line("M-84 -40V40M84 -40V40", 14, "#9FB2C4") .. line("M-90 -34H90", 16, colours.literacy[1], "30 26"),
}
