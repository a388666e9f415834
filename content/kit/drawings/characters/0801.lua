-- The drawings of the characters 801 to 900.
local child, signs, objects = use "mascot/child", use "kit/drawings/signs", use "kit/drawings/objects"
local red, blue, yellow = colours.literacy[1], colours.pinyin[1], "#FFD324"
local wood, darkWood, steel = "#D9A066", "#B57B45", "#A9B4C6"

local function log(x, y) return circle(x, y, 31, darkWood) .. circle(x, y, 24, "#F0CD9A") ..
    tag("circle", { cx = x, cy = y, r = 13, fill = "none", stroke = wood, stroke_width = 5 }) ..
      circle(x, y, 4, wood) end

local squares = box(-90, -90, 180, 180, 0, "#CFE8FB")
for i = 0, 15 do
  if (i + i // 4) % 2 == 0 then squares = squares .. box(i % 4 * 45 - 90, i // 4 * 45 - 90, 45, 45, 0, blue) end
end

local necklace = ""
for i = 0, 17 do
  local angle = math.rad(i * 20)
  local x, y, size = math.sin(angle) * 74, math.cos(angle) * 78, i < 4 and 19 - i * 2 or i > 14 and i * 2 - 17 or 13
  necklace = necklace .. circle(x, y, size, "#D6CBE6") .. circle(x - 2, y - 2, size * .82, "#F4EFFA") ..
    circle(x - size * .3, y - size * .35, size * .25, white)
end

return {
  decided = signs.meadow .. shape("M-26 100L-14 58L-92 10L-70 0L2 38L66 -4L90 6L26 58L34 100Z", "#E9D3A6") ..
    child { x = 50, y = -26, size = .66, hands = { nil, { 36, -36 } } } .. thing("@right_mark", -56, -56, 66),
  right_answer = objects.paper .. childText("2+3=5", 0, -26, 42) .. thing("@right_mark", 14, 40, 84),
  characters = "grinning-face-with-big-eyes -50 -50 94, pouting-face 50 -50 94, crying-face -50 50 94, " ..
    "relieved-face 50 50 94",
  checked_cloth = squares,
  mankind = "globe-showing-europe-africa 0 0 90, man-dark 0 -64 70, woman-light 66 0 70, boy-medium 0 66 70, " ..
    "girl-medium-dark -66 0 70",
  flask = shape("M-20 -88H20V-30L74 70Q80 92 56 92H-56Q-80 92 -74 70L-20 -30Z", "#D6EEFB") ..
    shape("M-42 12H42L74 70Q80 92 56 92H-56Q-80 92 -74 70Z", colours.math[1]) ..
    box(-28, -96, 56, 16, 8, "#8FBFE3") .. circle(-24, 56, 12, "#D9CFFB") .. circle(18, 38, 8, "#D9CFFB") ..
    circle(28, 70, 10, "#D9CFFB") .. circle(2, 0, 7, colours.math[1]) .. circle(8, -30, 5, colours.math[1]),
  school_years = child { x = -66, y = 40, size = .58 } .. child { x = -4, y = 28, size = .74, face = "girl" } ..
    child { x = 64, y = 14, size = .92 } .. childText("1", -66, -20, 34, red) .. childText("2", -4, -42, 34, red) ..
    childText("3", 64, -70, 34, red),
  planting = signs.meadow .. child { x = -46, y = 16, size = .85, hands = { { -20, 18 }, { 40, 14 } } } ..
    thing("deciduous-tree", 46, 22, 80) .. thing("red-heart", 46, -48, 50),
  meaning = box(-96, -40, 84, 84, 14, "#E4604F") .. box(-96, -46, 84, 84, 14, red) .. text("火", -54, 18, 62, white) ..
    thing("@equals", 6, -4, 36) .. thing("fire", 60, -6, 88),
  town_life = "department-store -54 -42 92, bank 46 -42 92, police-officer -60 54 80, woman-cook 4 54 80, " ..
    "man-farmer 66 54 80",
  production = thing("factory", -10, -34, 120) .. box(-98, 72, 196, 22, 11, "#6F8199") ..
    line("M-82 83H84", 10, "#A9B4C6", "0 27") .. thing("teddy-bear", -60, 44, 54) .. thing("teddy-bear", 0, 44, 54) ..
    thing("teddy-bear", 60, 44, 54),
  treating = "woman-health-worker -36 -6 140, face-with-head-bandage 52 46 92",
  region = shape("M-92 -60Q-40 -90 -8 -66L0 0L-20 40L-90 50Z", "#9BDDA8") ..
    shape("M-8 -66Q40 -92 88 -66L92 0L0 0Z", "#FFE29A") .. shape("M0 0L92 0Q94 60 60 84L-20 40Z", red) ..
    shape("M-90 50L-20 40L60 84Q-40 100 -90 50Z", "#A9DCFA") ..
    line("M-8 -66L0 0H92M0 0L-20 40L60 84M-20 40L-90 50", 5, white) .. thing("round-pushpin", 40, -2, 90),
  styles = "womans-clothes -50 -50 92, running-shirt 50 -50 92, kimono -50 50 92, martial-arts-uniform 50 50 92",
  fast_train = "@dashes 52 20 90, bullet-train -20 0 160",
  bigger_and_bigger = "nesting-dolls -75 55 65, nesting-dolls -28 36 105, nesting-dolls 44 8 162",
  smell_of_food = "curry-rice 26 46 124, @rising_steam 30 -36 84, drooling-face -56 -38 84",
  stop = "stop-sign 0 0 200, raised-hand 0 0 120",
  choosing = thing("cupcake", -64, -20, 66) .. thing("doughnut", 0, -20, 62) .. thing("ice-cream", 66, -20, 66) ..
    thing("@ring", 0, -20, 86) .. thing("backhand-index-pointing-up", 4, 66, 70),
  picking = child { y = 8, hands = { { -30, 22 }, { 42, -14 } } } .. thing("teddy-bear", -72, 30, 56) ..
    thing("rocket", 72, -20, 64),
  name_card = thing("banana", 0, -34, 120) .. box(-70, 34, 140, 60, 14, colours.knowledge[2]) ..
    box(-70, 30, 140, 56, 14, white) .. text("香蕉", 0, 74, 46),
  guessing = "thinking-face -42 -30 110, package 40 40 110, white-question-mark 62 -50 60",
  lantern_riddle = thing("red-paper-lantern", -28, -10, 170) .. box(24, 4, 66, 92, 6, "#E8C890") ..
    box(24, 0, 66, 92, 6, paper) .. childText("?", 57, 72, 76, red) .. line("M57 0V-24H20", 4, darkWood),
  pearls = necklace,
  ripening = "green-apple -58 14 84, red-apple 54 4 104, @arrow -6 -64 60",
  absorbed = child { face = "girl", y = 4, hands = { { -26, 10, 1 }, { 26, 10, -1 } } } ..
    thing("green-book", 0, 20, 62) .. thing("butterfly", 68, -56, 54),
  watch_out = thing("banana", 34, 60, 84) .. thing("running-shoe", -38, -2, 96, 14) ..
    thing("double-exclamation-mark", 56, -46, 76),
  missing_grandma = "girl -50 44 108, @thought 26 -32 146, old-woman 10 -42 74, red-heart 60 -44 34",
  first_of_all = at(0, 0, thing("egg", -64, 14, 60) .. thing("@ring", -64, 14, 78) ..
      thing("hatching-chick", 4, 14, 66) .. thing("rooster", 70, 6, 76) .. thing("@arrow", -28, -52, 40) ..
      thing("@arrow", 36, -52, 40), 0.96),
  rinsing = at(0, -2, objects.tap .. line("M-3 12V56", 26, "#6CC4F5") .. line("M-8 16V50", 6, white) ..
      thing("palms-up-together", 0, 62, 92) .. circle(-30, 30, 6, "#6CC4F5") .. circle(28, 26, 7, "#6CC4F5"), 0.99),
  jack_in_the_box = line("M-16 40L18 30L-18 18L18 6L-14 -6L10 -16", 9, steel) .. thing("clown-face", 0, -46, 92) ..
    box(-58, 34, 116, 62, 8, "#2E93D6") .. thing("star", 0, 64, 46) ..
    at(-56, 34, box(-56, -10, 56, 12, 4, blue), 1, 50) .. line("M66 -70L84 -84M72 -40H94M-66 -70L-84 -84", 8, red),
  sudden_storm = thing("cloud", 0, -46, 170) .. thing("high-voltage", -30, 24, 80) ..
    child { x = 44, y = 52, size = .58, hands = { { -34, -52 }, { 34, -52 } } },
  following = "elephant -46 -4 116, elephant 28 20 70, elephant 76 34 46",
  little_by_little = "waxing-crescent-moon -70 -40 56, first-quarter-moon -16 -14 66, " ..
    "waxing-gibbous-moon 44 14 76, @arrow 20 -70 50 25",
  playing_on = box(-98, -70, 196, 140, 18, ink) .. box(-84, -58, 168, 116, 8, "#CDEBFF") ..
    shape("M-84 30Q-20 10 84 30V50Q84 58 76 58H-76Q-84 58 -84 50Z", "#8FD694") .. thing("cat", 30, 10, 70) ..
    circle(-30, 0, 36, white, .92) .. shape("M-42 -20L-10 0L-42 20Z", red),
  walking_on = signs.meadow .. shape("M-100 84L-60 60L10 50L54 20L70 20L48 62L-40 100H-76Q-96 96 -100 84Z",
      "#E9D3A6") .. thing("person-walking-facing-right", -30, 12, 110) .. thing("@arrow", 46, -40, 70, -24),
  each_other = thing("boy", -54, 40, 90) .. thing("girl", 54, 40, 90) .. thing("red-heart", -54, -50, 40) ..
    thing("red-heart", 54, -50, 40) .. thing("@arrow", 0, -66, 50) .. thing("@blue_arrow", 0, -34, 50, 180),
  fitting = box(-92, -46, 92, 92, 10, red) .. circle(14, 0, 20, red) ..
    shape("M8 -46H84Q94 -46 94 -36V36Q94 46 84 46H8V18A24 24 0 1 0 8 -18Z", blue) .. thing("@arrow", -46, -72, 50) ..
    thing("@arrow", 50, -72, 50, 180),
  right_size = thing("foot", -50, -20, 90) .. thing("mans-shoe", 34, 24, 120) .. thing("@right_mark", 66, -56, 60),
  nearly_the_same = line("M-96 -70H96", 6, red, "10 14") .. child { x = -44, y = 14, size = .95 } ..
    child { x = 44, y = 18, size = .9, face = "girl" },
  extinguishing = thing("fire", 52, 34, 110) .. thing("fire-extinguisher", -44, 4, 150) ..
    shape("M-14 -44L62 -14L44 40Z", "#CFE0F0", .9) .. circle(54, 10, 22, "#E3EEF7") .. circle(36, 28, 16, "#CFE0F0"),
  standing_out = "rabbit -66 62 66, rabbit 70 62 -66, giraffe 0 -4 186",
  maze = tag("rect", { x = -90, y = -90, width = 180, height = 180, rx = 10, fill = "#DFF5E3", stroke = "#3F9E58",
        stroke_width = 12 }) .. line("M-90 -42H-10V8M-42 90V48H-42V6M42 -90V-42H42V42H0V90M90 42H84", 12,
      "#3F9E58") .. thing("worried-face", -62, 66, 42) .. thing("house", 66, 66, 42),
  duty = at(24, -20, objects.board, .74) .. childText("1 2", 24, -14, 40, white) ..
    child { x = -46, y = 12, size = .95, hands = { { -30, 22 }, { 40, -22 } } } .. box(-12, -22, 30, 20, 4, yellow) ..
    line("M-64 0L-70 12", 16, "#F0443C"),
  burden = child { x = 14, y = 10, turn = 12, hands = { { -18, 4 }, { 18, 4 } },
      feet = { { -18, 66 }, { 16, 68 } } } .. thing("rock", -52, -26, 90) .. line("M-26 -10L10 -4", 7, darkWood) ..
    thing("sweat-droplets", 66, -66, 34),
  expressing = "heart-hands 0 20 150, sparkles 60 -60 60",
  arrived = at(0, -8, thing("snow-capped-mountain", 0, 30, 200) ..
      child { x = -10, y = -46, size = .55, hands = { { -32, -50 }, { 32, -50 } } } ..
      thing("triangular-flag", 42, -42, 70), 0.97),
  how_many_sweets = shape("M-62 -50H62Q76 -30 76 -10V72Q76 94 54 94H-54Q-76 94 -76 72V-10Q-76 -30 -62 -50Z",
      "#D6EEFB") .. box(-66, -74, 132, 28, 10, red) .. thing("candy", -36, 60, 56) ..
    thing("candy", 32, 62, 56, 70) .. thing("candy", 0, 24, 56, 30) .. thing("candy", -42, 10, 52, 100) ..
    thing("candy", 42, 12, 52, 140) .. thing("red-question-mark", 64, -60, 60),
  joining_in = child { x = -66, y = -6, size = .66, hands = { nil, { 44, 0 } } } ..
    child { x = -10, y = -6, size = .66, face = "girl", hands = { { -40, 0 }, { 36, -36 } } } ..
    child { x = 66, y = 32, size = .7, hands = { { -36, -30 } }, shirt = yellow } ..
    thing("@curved_arrow", 30, -66, 56, 170) .. thing("balloon", -44, -76, 40),
  gathering = thing("triangular-flag", 0, -8, 76) .. thing("boy", -66, -60, 60) .. thing("girl", 66, -60, 60) ..
    thing("child", -66, 62, 60) .. thing("boy", 66, 62, 60) .. thing("@arrow", -32, -34, 36, 40) ..
    thing("@arrow", 34, -34, 36, 140) .. thing("@arrow", -32, 36, 36, -40) .. thing("@arrow", 34, 36, 36, 220),
  inventing = child { x = -50, y = 8, face = "girl", hands = { nil, { 40, 0 } } } .. thing("robot", 46, 24, 110) ..
    thing("wrench", 4, -14, 50) .. thing("light-bulb", -2, -74, 46),
  boat_building = "canoe 0 32 150, hammer -44 -44 90, carpentry-saw 48 -44 90",
  timber = log(-62, 62) .. log(0, 62) .. log(62, 62) .. log(-31, 8) .. log(31, 8) .. log(0, -46),
  quality = thing("t-shirt", -16, 0, 160) .. thing("magnifying-glass-tilted-left", 24, 10, 110) ..
    thing("@right_mark", 66, -64, 60),
  system = line("M0 -10L-66 -60M0 -10L66 -60M0 -10L-66 60M0 -10L66 60", 9, blue) ..
    thing("desktop-computer", 0, 0, 90) .. thing("mobile-phone", -70, -62, 56) .. thing("printer", 70, -62, 56) ..
    thing("camera", -70, 64, 56) .. thing("television", 70, 64, 56),
  way_to_school = signs.meadow .. line("M-56 50Q0 90 20 40T54 -10", 9, red, "1 17") .. thing("house", -56, 16, 80) ..
    thing("school", 52, -42, 90),
  foundation = at(0, 0, signs.earth .. box(-72, -22, 144, 46, 4, "#8A93A6") ..
      line("M-72 1H72M-36 -22V1M12 -22V1M48 -22V1M-14 1V24M34 1V24", 4, "#C6CDD8") .. thing("house", 0, -56, 100) ..
      thing("@arrow", 0, 62, 50, -90), 0.98),
  long_ago = "amphora -49 10 150, scroll 43 10 130",
  why_rainbow = "boy -48 46 104, @thought 22 -32 150, rainbow 0 -42 74, red-question-mark 58 -42 48",
  very_big = "sauropod -8 -6 190, person-standing 74 66 60",
  passed = objects.paper .. childText("60", 0, -20, 64, "#F0443C") .. thing("@right_mark", 0, 42, 76),
  among_eggs = ellipse(0, 50, 96, 44, darkWood) .. ellipse(0, 42, 84, 30, "#7A4A22") .. thing("egg", -50, 14, 66) ..
    thing("egg", 50, 14, 66) .. thing("egg", -24, 34, 66) .. thing("egg", 26, 34, 66) ..
    ellipse(0, -6, 25, 31, yellow) .. ellipse(-8, -16, 6, 9, white, .7) ..
    line("M-92 54Q0 96 92 54M-80 70Q0 106 80 70", 7, wood) .. thing("@arrow", 0, -70, 44, 90),
  before_eating = "soap -58 12 84, cooked-rice 56 12 92, @arrow 0 -54 60",
  whispering = thing("girl", -42, 34, 116) .. thing("boy", 50, 40, 104) .. thing("locked", 0, -62, 60) ..
    ellipse(6, 62, 13, 20, "#FFC83D") .. line("M0 46Q8 40 14 46", 4, "#E8A21C"),
  child_and_panda = child { x = -44, y = 10, size = .95, hands = { { -30, 24 }, { 46, -6 } } } ..
    thing("@panda_wave", 42, 8, 160) .. thing("red-heart", 0, -72, 40),
  both_hands = child { y = 18, size = .95, hands = { { -38, -26 }, { 38, -26 } } } ..
    thing("balloon", -54, -50, 80) .. thing("lollipop", 52, -46, 66),
  this_moment = "three-oclock 0 0 150, @ring 0 0 200, backhand-index-pointing-right -66 66 70",
  diary = "notebook-with-decorative-cover -10 0 170, locked 44 30 90",
  all_toys = thing("teddy-bear", -34, -34, 70) .. thing("soccer-ball", 36, -36, 56) ..
    thing("automobile", -36, 36, 64) .. thing("duck", 36, 36, 64) .. thing("@ring", 0, 0, 200),
  holidays = "@sand, palm-tree 50 -12 130, luggage -50 40 90, sunglasses -50 -50 80",
  fair_wind = "wind-face -63 -35 82, @sailing_boat 25 14 147",
  frightening = "jack-o-lantern -32 -16 130, face-screaming-in-fear 54 48 92",
  brothers = child { x = -34, y = 4, hands = { nil, { 46, 6 } }, shirt = blue } ..
    child { x = 48, y = 28, size = .7, shirt = blue } .. thing("@arrow", -78, -70, 44, 45),
  squirrel_tail = "chipmunk -14 10 170, @arrow 70 -70 60 130",
  butterfly_on_flower = "tulip 0 46 110, butterfly 0 -42 116",
  dragonfly_on_water = signs.water .. at(0, 60, objects.ripples, .6) .. at(0, -10, objects.dragonfly, .68, 150),
  spider_in_web = "spider-web 0 0 200, spider 10 16 90",
  beach_crab = "@sand, crab 0 36 120, spiral-shell -66 74 40, sun 64 -64 50",
  clever_crow = thing("blackbird", -36, -34, 120) ..
    shape("M24 -10H74L80 6V80Q80 94 66 94H32Q18 94 18 80V6Z", "#D6EEFB") ..
    shape("M18 24H80V80Q80 94 66 94H32Q18 94 18 80Z", "#6CC4F5") .. thing("rock", 36, 78, 28) ..
    thing("rock", 62, 78, 28) .. thing("rock", 50, 58, 28),
  swallow = shape("M-20 8Q-70 -20 -98 -74Q-40 -66 6 -22Z", "#2B3A6E") ..
    shape("M10 -10Q34 -70 92 -92Q78 -30 36 10Z", "#3F5194") ..
    shape("M-16 14L-84 60L-44 50L-66 92L10 34Z", "#2B3A6E") .. at(20, 12, ellipse(0, 0, 48, 24, "#2B3A6E"), 1, 26) ..
    shape("M-20 16Q20 62 62 44Q30 30 0 12Z", white) .. circle(60, 28, 23, "#2B3A6E") ..
    shape("M52 44Q66 54 80 38L70 32Z", "#E4604F") .. shape("M78 22L98 34L78 38Z", ink) .. circle(66, 22, 6, white) ..
    circle(67, 22, 3, ink),
  sparrow = shape("M-40 20L-98 34L-90 54L-30 44Z", "#7A4A22") ..
    line("M-8 66V92M14 66V92M-18 94H0M4 94H24", 6, "#E69425") .. ellipse(0, 24, 58, 48, "#E9CFA6") ..
    shape("M-56 14Q-40 -34 20 -26Q10 40 -44 40Q-58 34 -56 14Z", "#A8672F") ..
    line("M-44 20Q-20 28 4 4M-36 32Q-14 36 4 18", 6, "#7A4A22") .. circle(36, -30, 36, "#E9CFA6") ..
    shape("M2 -34Q4 -70 40 -68Q68 -64 72 -36Q40 -52 2 -34Z", "#A8672F") ..
    shape("M68 -32L94 -22L68 -12Z", "#E69425") .. circle(46, -28, 7, ink) .. circle(48, -30, 2.5, white) ..
    ellipse(20, -14, 9, 7, "#7A4A22"),
}
