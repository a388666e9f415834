-- The drawings of the characters 201 to 300.
local signs = use "kit/drawings/signs"
local red, green, blue, yellow = colours.literacy[1], "#6CC46A", "#4FB5F5", "#FFC83D"
local wood, water, orange = "#A2754C", "#5CBDF2", "#FF9A3D"

-- Draws three shapes. The one that the Chinese character means is larger, and above the others.
local function shapes(meant)
  local all = { circle(0, 0, 50, red), box(-46, -46, 92, 92, 6, blue), shape("M0 -48L54 44H-54Z", yellow) }
  local drawn, x = at(0, -34, table.remove(all, meant), 1.25), -50
  for _, other in ipairs(all) do
    drawn, x = drawn .. at(x, 66, group(other, { opacity = .35 }), .55), x + 100
  end
  return drawn
end

local function leaf(x, y, turn) return at(x, y, shape("M0 0Q20 -18 42 0Q20 16 0 0Z", green), 1, turn) end

-- Draws yesterday, today and tomorrow as three calendar pages. The day that the Chinese character means is larger, the
-- others are pale.
local function days(meant, arrow)
  local drawn = ""
  for i = -1, 1 do
    local day = box(-30, -34, 60, 76, 10, "#E3EDF5") .. box(-30, -34, 60, 20, 8, red) .. thing("sun", 0, 14, 44)
    drawn = drawn .. (i == meant and at(i * 62, 24, day, 1.3) or at(i * 66, 30, group(day, { opacity = .35 }), .9))
  end
  return drawn .. arrow
end

-- Cuts a piece out of a thing's picture.
local function part(name, left, width, x)
  local inner = thing(name, 100, 100, 190)
  return tag("svg", { x = x - width / 2, y = -100, width = width, height = 200,
    viewBox = ("%d 0 %d 200"):format(left, width) }, inner)
end

return {
  round = shapes(1),
  square = shapes(2),
  dot = "lady-beetle 0 -22 156, backhand-index-pointing-up 10 36 92",
  one_ball = "=1 -62 0 120, basketball 34 0 116",
  one_bird = "=1 -62 0 120, bird 34 0 120",
  one_fish = "=1 -62 0 120, tropical-fish 34 0 116",
  one_flower = "=1 -62 0 120, rose 34 0 150",
  one_leaf = "=1 -62 0 120, maple-leaf 34 0 116",
  one_umbrella = "=1 -62 0 120, umbrella 34 0 116",
  one_page = "=1 -62 0 120, page-with-curl 34 0 120",
  one_pen = "=1 -62 0 120, pen 34 0 116",
  one_tree = "=1 -62 0 120, deciduous-tree 34 0 130",
  tail = "cat 0 10 180, @ring 52 -40 90",
  horn = "ox 0 10 180, @ring -50 -50 90",
  peel = circle(0, -26, 60, "#FFB04D") .. line("M0 -84V30M-28 -76Q-52 -26 -28 26M28 -76Q52 -26 28 26", 5, orange) ..
    shape("M-60 -30Q-112 60 -62 86Q-30 70 -22 34ZM60 -30Q112 60 62 86Q30 70 22 34ZM-30 26Q-34 96 0 96Q34 96 30 26Z",
    "#FFEBC9") .. line("M-62 -26Q-106 60 -62 86M62 -26Q106 60 62 86M-28 82Q0 108 28 82", 10, orange),
  eyeball = "boy 0 0 190, @ring -26 12 70",
  lips = "girl 0 0 190, @ring 0 46 76",
  waist = "person-standing -20 0 200, @arrow 38 -2 76 180",
  back = circle(-54, -62, 22, "#433B6B") .. circle(54, -62, 22, "#433B6B") .. ellipse(0, -30, 70, 56, "#433B6B") ..
    ellipse(0, -30, 65, 51, "#F4F4F4") .. line("M-44 30L-62 66M44 30L62 66", 26, "#433B6B") ..
    ellipse(0, 56, 50, 44, "#433B6B") .. ellipse(0, 56, 45, 39, "#F4F4F4") .. line("M-34 22Q0 38 34 22", 16, red) ..
    circle(0, 82, 9, "#433B6B") .. at(70, 48, signs.arrow, .34, 180),
  belly = "@panda_stand -16 0 190, @arrow 64 38 64 180",
  big_brother = "boy -34 -10 140, ~girl 62 56 80",
  little_brother = "~girl -34 -10 140, boy 62 50 90",
  big_sister = "girl -34 -10 140, ~boy 62 56 80",
  little_sister = "~boy -34 -10 140, girl 62 50 90",
  uncle = "man-beard -20 -10 150, soccer-ball 62 56 74",
  aunt = "woman-curly-hair -20 -10 150, teapot 62 56 76",
  mothers_brother = "man-curly-hair -20 -10 150, kite 62 56 80",
  mothers_sister = "woman-blonde-hair -20 -10 150, handbag 62 56 76",
  auntie = "woman-red-hair -20 10 150, waving-hand 62 -46 80",
  friends = "boy -48 -30 100, girl 48 -30 100, handshake 0 52 96",
  companions = "panda -48 30 104, rabbit-face 50 26 104, red-heart 0 -60 66",
  same = "child -50 -32 96, child 50 -32 96, backpack -50 56 80, backpack 50 56 80",
  schoolchild = "child 0 -18 164, backpack 54 52 92",
  practise = "musical-keyboard 0 46 112, girl 0 -36 126",
  read_aloud = "boy -30 -28 116, open-book -30 52 98, @sound 64 -8 76",
  answer = "girl -52 48 100, @bubble 20 -30 156, light-bulb 20 -40 84",
  lesson = "teacher 0 -34 136, boy -62 60 70, child 0 64 70, girl 62 60 70",
  go_home = "house 44 -14 118, person-walking-facing-right -60 34 104, @curved_arrow -46 -62 80",
  arrive = "house 0 -12 180, @panda_cheer 0 50 100",
  here = "@meadow, house 0 30 110, round-pushpin 0 -44 96",
  upright = "framed-picture 0 20 150, @tick 0 -74 50",
  great = "star-struck -24 -10 140, thumbs-up 62 44 84",
  very_good = "thumbs-up 46 8 -110, thumbs-up -46 8 110, star 0 -70 60",
  light = shape("M-60 -90H-20L96 90H-40Z", "#FFE89A") .. shape("M-74 -60L-60 -40L40 90H-80Z", "#FFF3C4") ..
    thing("sun", -56, -58, 96) .. thing("sunflower", 34, 44, 110),
  open_sky = "@sky, dove 40 -40 80, airplane -44 -30 70, cloud 0 50 90",
  air = "dashing-away -46 30 110, balloon 44 -16 140",
  year = "tear-off-calendar -20 16 140, red-paper-lantern 66 -36 84, firecracker 60 56 74",
  today = days(0, at(0, -72, signs.arrow, .3, 90)),
  tomorrow = days(1, at(0, -66, signs.arrow, .5)),
  yesterday = days(-1, at(0, -66, signs.arrow, .5, 180)),
  owl_night = "@dark, full-moon 54 -54 60, owl -10 24 124",
  noon = "@meadow, sun 0 -54 84, twelve-oclock 0 44 88",
  living_room = "@room, window -44 -36 76, couch-and-lamp 30 30 120",
  share = part("cookie", 5, 95, -54) .. part("cookie", 100, 95, 54),
  half = part("pear", 5, 95, -48) .. group(part("pear", 100, 95, 52), { opacity = .35 }),
  sea = "@water, sailboat 44 -14 80, dolphin -32 46 96",
  big_river = signs.meadow .. box(-100, 14, 200, 64, 0, "#E9D9A6") .. box(-100, 22, 200, 48, 0, water) ..
    thing("mountain", -46, -24, 90) .. thing("mountain", 40, -20, 76) .. thing("ferry", 0, 34, 96),
  brook = signs.meadow .. shape("M-2 26Q-50 38 -22 52T-52 100H70Q100 100 100 78Q60 66 40 50T16 32Z", water) ..
    thing("deciduous-tree", -66, 0, 76) .. thing("deciduous-tree", 66, -4, 70) .. thing("duck", 20, 66, 50),
  lake = signs.meadow .. ellipse(0, 52, 86, 34, "#E9D9A6") .. ellipse(0, 52, 78, 27, water) ..
    thing("evergreen-tree", -64, -8, 76) .. thing("evergreen-tree", 64, -8, 76) .. thing("swan", 0, 34, 66),
  pond = ellipse(0, 24, 98, 68, "#B9C2D4") .. ellipse(0, 20, 84, 54, water) .. thing("lotus", 36, 6, 70) ..
    thing("frog", -34, 20, 66),
  sand_heap = shape("M-96 84Q-50 -10 -10 -20Q40 -10 96 84Z", "#F5D796") .. circle(-20, 40, 5, "#DDB765") ..
    circle(10, 14, 5, "#DDB765") .. circle(30, 56, 5, "#DDB765") .. thing("bucket", 52, 40, 90),
  woods = "evergreen-tree -44 6 150, evergreen-tree 44 6 150",
  forest = "evergreen-tree 0 -46 100, deciduous-tree -56 -26 104, deciduous-tree 56 -26 104, " ..
    "evergreen-tree -40 44 100, evergreen-tree 40 44 100",
  sprout = signs.earth .. at(0, 26, ellipse(0, 0, 36, 25, "#F5D796") .. line("M0 -20Q-12 -46 2 -66", 12, green) ..
    shape("M0 -62Q-34 -92 -44 -64Q-24 -44 0 -62ZM0 -62Q34 -92 44 -64Q24 -44 0 -62Z", green) ..
    line("M0 22Q8 36 0 48", 9, "#F5E7C8")),
  root = signs.earth .. line("M0 -20V30M0 0Q-40 20 -60 50M0 0Q40 20 60 50M0 20Q-20 50 -20 80M0 20Q20 50 24 76", 12,
    "#E9C48A") .. thing("deciduous-tree", 0, -54, 92),
  branch = line("M-92 56Q-20 46 40 6T84 -38M6 28Q30 54 62 56M-44 48Q-44 6 -14 -24", 15, wood) ..
    thing("blackbird", 12, -42, 88) .. leaf(62, 56, -20) .. leaf(-14, -24, -60) .. leaf(74, -28, -74) ..
    leaf(-60, 46, 200),
  green_grapes = painted("grapes", { ["#6b438b"] = "#A9D65A", ["#533566"] = "#8CC03F", ["#321b41"] = "#6FA32E",
    ["#433b6b"] = "#B8DE74" }),
}
