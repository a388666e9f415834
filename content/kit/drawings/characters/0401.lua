-- The drawings of the Chinese characters 401 to 500. If a drawing shows two objects, the one that the character doesn't
-- mean is pale.
local signs, english = use "kit/drawings/signs", use "kit/drawings/english"
local wood, darkWood, water = "#D9A066", "#B57B45", "#5CBDF2"

local greyCloud = painted("cloud", { ["#b4acbc"] = "#7B8798", ["#f3eef8"] = "#CBD2DB" })

local function pale(inner) return group(inner, { opacity = .35 }) end

-- Draws the panda in a pool that is filled up to a height.
local function pool(top)
  return box(-100, -100, 200, 200, 30, "#CDEBFF") .. thing("@panda_cheer", 0, 4, 150) ..
    shape(("M-100 %dQ-75 %d -50 %dT0 %dT50 %dT100 %dV70Q100 100 70 100H-70Q-100 100 -100 70Z"):format(top, top - 14,
    top, top, top, top), water, .8)
end

local function trunk(x, half) return at(x, 0,
  ellipse(0, -52, 44, 44, "#5DB56E") .. ellipse(0, -40, 34, 30, "#6CC46A") ..
    box(-half, -36, half * 2, 130, 6, "#96622F")) end

-- A book that lies on its side.
local function volume(foot, height, colour)
  return box(-92, foot - height, 184, height, 12, colour) ..
    box(-70, foot - height + 9, 166, height - 18, 3, "#FFF3D0") ..
    line(("M-60 %gH90"):format(foot - height / 2), 3, "#E8D5A8") .. box(-80, foot - height, 172, 9, 4, colour) ..
    box(-80, foot - 9, 172, 9, 4, colour)
end

-- Something light and something heavy on a seesaw.
local function seesaw(light, heavy)
  return line("M-92 6L92 62", 14, wood) .. shape("M0 40L-34 96H34Z", darkWood) ..
    light(thing("rabbit", -62, -36, 76)) .. heavy(thing("elephant", 50, 4, 106))
end
local function same(inner) return inner end

local function spot(colour) return circle(0, 0, 88, colour) end

local crayons = ""
for i, colour in ipairs { "#F0443C", "#FF9A3C", "#FFD324", "#3DBE5B", "#2F8FEF", "#9B6BF0" } do
  local x = i * 32 - 112
  crayons = crayons .. shape(("M%d -40L%d -84L%d -40Z"):format(x - 13, x, x + 13), colour) ..
    box(x - 14, -44, 28, 124, 5, colour) .. box(x - 14, -16, 28, 66, 0, white, .35)
end

local bars = line("M-84 -60Q0 -110 84 -60M-84 20H84M-84 76H84", 12, "#5A6496")
for x = -84, 84, 28 do bars = bars .. line(("M%d %gV92"):format(x, math.abs(x) * .35 - 88), 12, "#5A6496") end

local function crowd(name, columns, lines, size)
  local drawn = ""
  for i = 0, columns * lines - 1 do
    drawn = drawn .. thing(name, (i % columns + .5) * 196 / columns - 98, 4 + (i // columns + .5) * 92 / lines, size)
  end
  return drawn
end

return {
  deep = pool(-22),
  shallow = pool(56),
  thick_trunk = trunk(-34, 30) .. pale(trunk(50, 7)),
  thin_trunk = pale(trunk(-34, 30)) .. trunk(50, 7),
  thick_book = volume(84, 100, "#4FB5F5") .. pale(volume(-30, 34, "#FF7F6B")),
  thin_book = pale(volume(84, 100, "#4FB5F5")) .. volume(-30, 34, "#FF7F6B"),
  light_weight = seesaw(same, pale),
  heavy = seesaw(pale, same),
  hard = "rock 0 34 150, hammer 34 -44 110, collision -30 -36 60",
  soft = shape("M-90 10Q-100 -6 -84 -6Q0 -22 84 -6Q100 -6 90 10Q100 50 90 76Q100 92 84 90Q0 78 -84 90Q-100 92 -90 76" ..
    "Q-100 50 -90 10Z", "#FFC4D4") .. thing("hamster", 0, -8, 110),
  dry = line("M-98 -50Q0 -30 98 -50", 6, darkWood) .. thing("t-shirt", -44, -10, 100) .. thing("socks", 50, -6, 76) ..
    box(-66, -52, 8, 24, 3, "#FF7F6B") .. box(-30, -50, 8, 24, 3, "#FF7F6B") .. box(46, -52, 8, 24, 3, "#FF7F6B") ..
    thing("sun", 66, -74, 50),
  clean = "@plate 0 20 190, sparkles 10 0 110",
  wet = "t-shirt 0 -16 196, droplet -44 72 50, droplet 4 82 40, droplet 46 68 50",
  dirty = thing("t-shirt", 0, 0, 190) .. ellipse(-18, 18, 26, 18, "#8A5F3B") .. circle(12, 34, 9, "#8A5F3B") ..
    ellipse(26, -16, 16, 12, "#8A5F3B") .. circle(-34, 46, 7, "#8A5F3B") .. thing("fly", 64, -64, 46),
  bright = "@dark, @rays 0 -6 170, light-bulb 0 0 110",
  gloomy = box(-100, -100, 200, 200, 30, "#26264A") .. thing("eyes", 0, 10, 90),
  full = "tangerine -24 -66 64, red-apple 26 -66 64, red-apple -48 -28 66, pear 48 -32 66, lemon 0 -26 66, " ..
    "@box 0 32 160",
  whole_family = "man -46 -42 96, woman 46 -42 96, boy -56 48 78, girl 56 48 78, baby 0 58 66",
  full_up = thing("@fat", -14, -12, 166) .. at(54, 66, english.bowl, .42),
  hungry = "@panda_sad -48 36 126, @thought 38 -42 124, meat-on-bone 38 -52 70",
  thirsty = "@panda_sad -48 36 126, @thought 38 -42 124, glass-of-milk 38 -52 70",
  tired = "downcast-face-with-sweat -16 -6 150, broom 56 30 106",
  warm_water = "glass-of-milk -10 26 150, @steam -10 -68 60, thermometer 52 30 94",
  warm = "@panda_hold -36 0 170, fire 60 40 100",
  cool = at(-34, 10, english.fan, .85) .. thing("relieved-face", 56, 30, 84),
  clear_day = "@sky, sun 0 0 150",
  overcast = box(-100, -100, 200, 200, 30, "#A7B4C4") .. at(42, -44, greyCloud, .54) .. at(-40, -30, greyCloud, .56) ..
    at(8, 26, greyCloud, .84),
  frost = "window 0 0 210, snowflake -46 -46 80, snowflake 48 50 80",
  colourful = crayons,
  colour = circle(0, -40, 50, "#F0443C") .. circle(-44, 36, 50, "#FFD324") .. circle(44, 36, 50, "#2F8FEF"),
  paint = line("M-80 70Q-30 20 -10 60T70 50", 34, "#2F8FEF") .. thing("paintbrush", 14, -14, 190),
  grey = spot "#9AA0A8",
  pink = spot "#FF9FC6",
  iron_gate = bars,
  one_yuan = circle(0, 6, 88, "#9FAAB5") .. circle(0, 0, 88, "#D5DCE4") .. circle(0, 0, 72, "#C3CCD6") ..
    childText("1元", 0, 26, 74, "#5A6470"),
  thousand = text("1000", 0, -18, 84) .. crowd("coin", 5, 2, 42),
  ten_thousand = text("10000", 0, -18, 68) .. crowd("star", 7, 3, 30),
  hundred_million = signs.dark .. crowd("star", 9, 3, 17) .. at(0, -92, crowd("star", 8, 3, 17)),
  two_pears = "pear -46 0 110, pear 46 0 110",
  pair = "running-shoe -36 -34 116, running-shoe 36 36 116",
  how_many = "egg -60 44 76, egg 0 50 76, egg 60 44 76, red-question-mark 0 -46 92",
  idea = "girl 0 44 116, light-bulb 0 -46 70, @rays 0 -46 104",
  shapes = circle(-48, -46, 44, "#FF7F6B") .. box(6, -88, 82, 82, 6, "#4FB5F5") ..
    shape("M-48 10L0 90H-96Z", "#FFC83D") .. at(48, 50, shape("M0 -46L44 -14L27 38H-27L-44 -14Z", "#5CC98A")),
  place = "chair -62 20 80, chair 0 20 80, chair 62 20 80, @panda_sit 0 4 90",
  number_three = "running-shirt 0 0 190, =3 0 24 90",
  podium = box(-96, 40, 64, 56, 4, "#4FB5F5") .. box(32, 56, 64, 40, 4, "#5CC98A") ..
    box(-34, 10, 68, 86, 4, "#FFB545") .. text(1, 0, 70, 56, white) .. text(2, -65, 84, 40, white) ..
    text(3, 65, 90, 34, white) .. thing("@panda_cheer", 0, -42, 106) .. thing("rabbit-face", -65, 8, 56) ..
    thing("cat-face", 65, 26, 54),
  second_time = "=2 -50 0 130, @turning_arrow 44 4 110",
  queue = "penguin -66 14 78, penguin -22 14 78, penguin 22 14 78, penguin 66 14 78",
  team = "triangular-flag 0 -46 100, boy -60 44 80, girl 60 44 80, child 0 50 80",
  class = "boy -62 -36 70, girl 0 -36 70, child 62 -36 70, girl -62 44 70, child 0 44 70, boy 62 44 70",
  group = "boy -62 -30 72, girl 0 -50 72, child 62 -30 72, @table 0 34 170, open-book 0 2 62",
  what = "package 0 26 150, red-question-mark 0 -52 90",
  who = "bust-in-silhouette 0 4 200, red-question-mark 0 24 100",
  which = "world-map 0 10 200, red-question-mark 0 6 130",
  this = "@panda_point -40 0 180, soccer-ball 62 4 72",
  that = "@panda_point -60 30 130, soccer-ball 74 -44 46, @dotted_way",
  dotted_way = line("M-14 10L50 -32", 10, "#C3D0DC", "1 20"),
  all = "rabbit-face -62 34 72, rabbit-face 0 34 72, rabbit-face 62 34 72, " ..
    "@tick -62 -40 50, @tick 0 -40 50, @tick 62 -40 50",
  too_also = "boy -50 -30 96, girl 50 -30 96, soft-ice-cream -50 58 80, soft-ice-cream 50 58 80",
  you_and_me = "boy -56 0 96, plus 0 0 44, girl 56 0 96",
  follow = "duck -46 -6 120, baby-chick 36 40 50, baby-chick 80 44 44",
  mine = "@panda_self -24 0 190, backpack 60 40 90",
  watching = "cat 44 16 120, tropical-fish -56 24 70",
  runs_fast = "@dashes 66 26 60, horse -14 0 160",
  done = "@panda_cheer 0 20 160, @tick 60 -60 70",
  walk_past = "@meadow, deciduous-tree 0 -20 110, person-walking-facing-right 56 40 90, @arrow -44 56 70",
  is_it_good = "ok-hand -34 4 150, red-question-mark 60 -4 120",
  and_you = "index-pointing-at-the-viewer -30 4 146, red-question-mark 64 -4 120",
  lets_go = "@panda_wave 42 10 150, person-walking-facing-right -54 20 120",
  ah = "grinning-face-with-big-eyes -22 4 160, red-exclamation-mark 74 -4 120",
  it = "dog 46 10 -110, backhand-index-pointing-right -54 10 90",
  polite_you = "@panda_bow -46 16 130, old-woman 52 -10 110",
}
