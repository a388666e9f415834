-- The drawings of the characters 601 to 700.
local child, signs, objects = use "mascot/child", use "kit/drawings/signs", use "kit/drawings/objects"
local red, blue, green = colours.literacy[1], colours.pinyin[1], colours.english[1]
local wood, darkWood, steel = "#D9A066", "#B57B45", "#A9B4C6"

local function dots(places, radius, colour)
  local drawn = ""
  for i = 1, #places, 2 do drawn = drawn .. circle(places[i], places[i + 1], radius, colour) end
  return drawn
end
local sesameBall = circle(0, 3, 50, "#C98538") .. circle(0, 0, 49, "#F0B35A")
for i = 0, 11 do
  sesameBall = sesameBall .. at(0, 0, at(0, i % 3 * 12 - 42, ellipse(0, 0, 4, 7, "#FFF7E4")), 1, i * 137)
end
local underWater = box(-100, -100, 200, 200, 30, "#CDEBFF") ..
  shape("M-100 -52q25 -16 50 0t50 0t50 0t50 0V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#4FB5F5")

return {
  rolling = "@meadow 0 0 200, @panda_sit -14 22 130 115, @curved_arrow 30 -62 90",
  throwing = child { x = -30, y = 12, hands = { { -36, 0 }, { 34, -40 } }, feet = { { -24, 66 }, { 26, 68 } } } ..
    line("M16 -66Q30 -80 42 -82", 7, steel) .. thing("basketball", 72, -66, 52),
  litter = "wastebasket 26 26 140, receipt -52 -56 60 -30, @curved_arrow 6 -76 60",
  falling_apple = "deciduous-tree -22 -8 180, red-apple 64 66 58, @arrow 64 2 50 90",
  drifting = "@water 0 0 200, @paper_boat 0 12 150",
  running_water = at(0, -3, objects.tap .. line("M-3 12V92", 26, "#6CC4F5") .. line("M-8 16V88", 6, white) ..
      ellipse(-3, 92, 48, 9, "#6CC4F5"), 0.98),
  swim_ring = signs.water .. ellipse(0, 34, 84, 34, "#E4604F") .. ellipse(0, 24, 84, 34, red) ..
    line("M-62 6L-72 36M62 6L72 36M-26 46L-30 60M26 46L30 60", 20, white) .. ellipse(0, 18, 50, 16, "#2E93D6") ..
    thing("girl", 0, -30, 104) .. line("M-96 76q16 -12 32 0t32 0t32 0t32 0t32 0t32 0", 8, "#A9DCFA"),
  floating_ball = signs.water .. circle(0, 0, 54, white) .. shape("M0 0L-38 -38A54 54 0 0 1 0 -54Z", red) ..
    shape("M0 0L38 -38A54 54 0 0 1 54 0Z", "#FFD324") .. shape("M0 0L38 38A54 54 0 0 1 0 54Z", green) ..
    shape("M0 0L-38 38A54 54 0 0 1 -54 0Z", blue) .. circle(0, 0, 9, white) ..
    shape("M-100 34q25 -14 50 0t50 0t50 0t50 0V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#4FB5F5"),
  sinking = underWater .. thing("rock", 0, 46, 90) .. line("M-44 -64L-52 -84M0 -68V-90M44 -64L52 -84", 8, white) ..
    at(0, -22, signs.arrow, .3, 90) .. dots({ -54, 8, 56, -6, -62, -26, 50, -34 }, 8, "#CDEBFF"),
  dripping = at(0, 7, thing("leafy-green", -16, -36, 130, 120) .. thing("droplet", 26, 62, 70), 0.99),
  river_bank = signs.water .. shape("M-100 -14H-6Q14 30 -10 100H-70Q-100 100 -100 70Z", wood) ..
    shape("M-100 -24Q-50 -34 4 -22Q10 -8 -2 -4H-100Z", green) .. thing("evergreen-tree", -62, -50, 74) ..
    child { x = -18, y = -50, size = .42, hands = { nil, { 30, -36 } } } .. thing("canoe", 60, 34, 74),
  sandy_beach = "@sand 0 0 200, palm-tree -48 -12 130, crab 46 54 70, spiral-shell -34 74 44",
  ripple = objects.ripples .. line("M-16 -30L-30 -52M16 -30L30 -52M0 -34V-60", 9, blue) .. thing("rock", 0, -78, 40),
  spring_water = shape("M-96 30Q-84 -50 -30 -60Q10 -96 54 -54Q98 -40 96 30Z", "#9AA6B8") ..
    shape("M-30 -60Q10 -96 54 -54L20 -20Z", "#B9C3D2") .. ellipse(0, 60, 96, 36, "#3A9BE0") ..
    ellipse(0, 54, 90, 30, "#6CC4F5") .. shape("M-18 -14Q0 -28 18 -14L30 56H-30Z", "#A9DCFA") ..
    line("M-6 -6L-12 50M10 -6L14 50", 6, white) .. dots({ -44, 42, 46, 40, -30, 30, 34, 26 }, 7, white),
  little_stream = signs.meadow .. shape("M16 18Q70 34 6 48T-40 100H54Q50 78 78 58T34 20Z", "#4FB5F5") ..
    line("M34 44Q20 60 10 84", 6, "#CDEBFF") .. thing("rock", -54, 62, 44) .. thing("rock", 84, 78, 34) ..
    thing("blossom", -74, 30, 34) .. thing("fish", 14, 76, 34),
  flowered_cloth = shape("M-84 -70H84V64Q70 88 56 64T28 64T0 64T-28 64T-56 64T-84 64Z", "#F59AB8") ..
    box(-92, -88, 184, 30, 15, "#E27A9D") .. thing("blossom", -46, -20, 50) .. thing("blossom", 44, -26, 50) ..
    thing("blossom", 0, 28, 50),
  cotton = at(0, -4, line("M0 30Q6 70 -8 98", 12, "#7D9B4E") ..
      at(-34, 84, ellipse(0, 0, 30, 13, "#8FBF5A"), 1, 24) ..
      dots({ -42, -6, 42, -6, 0, -48, -28, -40, 28, -40, 0, 0 }, 41, "#B9CCDE") ..
      dots({ -42, -10, 42, -10, 0, -52, -28, -44, 28, -44, 0, -4 }, 37, white) ..
      shape("M-60 22Q0 70 60 22Q30 34 24 16Q12 36 0 18Q-12 36 -24 16Q-30 34 -60 22Z", darkWood)),
  sesame_balls = at(0, 42, objects.dish) .. at(-52, 6, sesameBall, .8) .. at(52, 6, sesameBall, .8, 70) ..
    at(0, 16, sesameBall, .86, 140),
  sesame_bun = ellipse(0, 34, 92, 46, "#C98538") .. shape("M-92 30C-92 -70 92 -70 92 30Q0 66 -92 30Z", "#F0B35A") ..
    (function()
      local drawn = ""
      for i, place in ipairs { { -50, -6 }, { -22, -28 }, { 12, -36 }, { 44, -18 }, { -6, -4 }, { 28, 8 }, { 64, 14 },
        { -34, 20 }, { -68, 16 }, { 2, 28 } } do
        drawn = drawn .. at(place[1], place[2], ellipse(0, 0, 9, 5, "#FFF7E4"), 1, i * 47)
      end
      return drawn
    end)(),
  belt = line("M-82 0C-82 -60 82 -60 82 0", 26, "#7A4A22") .. line("M-82 0C-82 70 82 70 82 0", 30, "#A8672F") ..
    box(-30, 28, 60, 50, 10, "#FFD324") .. box(-18, 40, 36, 26, 5, "#A8672F") .. line("M0 53H26", 7, "#E0A800") ..
    dots({ 46, 46, 60, 38 }, 4, "#5C3516"),
  button = circle(0, 8, 88, "#2E93D6") .. circle(0, 0, 88, blue) .. circle(0, 0, 64, "#2E93D6") ..
    circle(0, 4, 62, blue) .. dots({ -20, -18, 20, -18, -20, 22, 20, 22 }, 11, "#1B5E8F"),
  towel = line("M-92 -70H92", 12, steel) .. box(-58, -80, 116, 160, 10, "#FFA595") ..
    box(-58, -80, 116, 26, 10, red) .. line("M-58 40H58M-58 56H58", 8, white) ..
    line("M-50 82v10M-30 82v10M-10 82v10M10 82v10M30 82v10M50 82v10", 5, red),
  pocket = box(-100, -60, 200, 160, 20, "#3F6FB5") .. thing("lollipop", 26, -54, 110, -40) ..
    thing("crayon", -30, -50, 74, -60) .. shape("M-66 -30H66V46L0 84L-66 46Z", "#5B8FDB") ..
    line("M-58 -18H58V42L0 74L-58 42Z", 5, "#FFD324", "9 10"),
  little_box = box(-66, -6, 132, 84, 10, "#7A63D6") .. box(-10, -6, 20, 84, 0, "#FFD324") ..
    at(0, -34, box(-78, -16, 156, 34, 10, colours.math[1]) .. box(-12, -16, 24, 34, 0, "#FFE066"), 1, -14),
  wardrobe = box(-78, -94, 156, 178, 10, darkWood) .. box(-68, -84, 64, 158, 4, wood) ..
    box(4, -84, 64, 158, 4, wood) .. dots({ -14, 0, 14, 0 }, 6, "#FFD324") .. box(-66, 84, 18, 14, 3, "#7A4A22") ..
    box(48, 84, 18, 14, 3, "#7A4A22") .. box(4, -84, 64, 158, 2, "#5C3516") .. line("M4 -66H68", 5, steel) ..
    thing("coat", 24, -34, 54) .. thing("dress", 48, -28, 60) .. shape("M68 -84L96 -74V84L68 74Z", wood),
  bookshelf = box(-90, -94, 180, 188, 10, darkWood) .. box(-78, -82, 156, 76, 2, "#7A4A22") ..
    box(-78, 6, 156, 76, 2, "#7A4A22") .. (function()
      local drawn, tall = "", { 60, 68, 54, 64, 70, 58 }
      for i = 0, 11 do
        local height, left, floor = tall[i % 6 + 1], -74 + i % 6 * 25, i < 6 and -6 or 82
        drawn = drawn .. box(left, floor - height, 22, height, 3, ({ red, "#FFD324", blue, green, paper })[i % 5 + 1])
      end
      return drawn
    end)(),
  blackboard = objects.board .. childText("1+1=2", 0, 14, 58, white),
  desk_lamp = ellipse(-20, 84, 58, 12, "#2E93D6") .. line("M-20 78L-52 8L18 -50", 13, blue) ..
    circle(-52, 8, 11, "#2E93D6") .. shape("M-6 84L44 -22L92 84Z", "#FFF0A8", .8) ..
    at(26, -44, shape("M-22 -24H22L48 30H-48Z", red), 1, -20) .. circle(38, -8, 14, "#FFD324"),
  stool = line("M-44 -20L-58 86M44 -20L58 86M-54 44H54", 16, darkWood) .. ellipse(0, -24, 80, 26, darkWood) ..
    ellipse(0, -34, 80, 26, wood) .. ellipse(0, -36, 60, 16, "#E9BC88"),
  pillow = shape("M-88 -54Q0 -34 88 -54Q74 0 88 54Q0 36 -88 54Q-74 0 -88 -54Z", "#9DB8E8") ..
    shape("M-84 -60Q0 -40 84 -60Q72 -6 84 44Q0 28 -84 44Q-72 -6 -84 -60Z", "#CFE0FF") ..
    thing("crescent-moon", -4, -8, 56) .. thing("star", 40, -16, 26),
  myself = at(-3, 0, child { hands = { { -28, 24 }, { -2, 4, 1 } } } .. at(74, 2, signs.arrow, .32, 180)),
  mirror_image = box(0, -92, 96, 186, 40, "#D9A066") .. box(10, -82, 76, 166, 32, "#D6F0FF") ..
    child { x = -48, y = 14, size = .92, face = "girl", hands = { nil, { 34, -34 } } } ..
    child { x = 48, y = 20, size = .62, face = "girl", mirrored = true, hands = { nil, { 34, -34 } } },
  strolling = "@meadow 0 0 200, person-walking-facing-right -6 0 150, @arrow 70 -40 50",
  driving = thing("man", 0, -42, 110) .. box(-66, 14, 132, 84, 34, blue) ..
    tag("circle", { cx = 0, cy = 50, r = 42, fill = "none", stroke = ink, stroke_width = 13 }) ..
    line("M-40 48H40M0 50V90", 10) .. circle(0, 50, 13, steel) .. circle(-41, 40, 13, "#FFC83D") ..
    circle(41, 40, 13, "#FFC83D"),
  speeding_car = box(-100, -100, 200, 200, 30, "#CDEBFF") ..
    shape("M-100 20H100V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#8A93A6") ..
    line("M-84 76H84", 8, white, "26 22") .. thing("racing-car", 6, 4, 176) ..
    line("M-92 -30H-56M-96 -8H-64", 8, white),
  giving_a_lift = "bus 0 0 200, boy -32 -6 44, girl 12 -6 44, child 56 -6 44",
  guest = objects.house_door .. child { x = 20, y = 20, size = .9, face = "woman",
      hands = { { -40, -32 }, { 34, 14 } } } .. thing("wrapped-gift", 56, 42, 50),
  at_sea = "@water 0 0 200, passenger-ship 0 4 170, @dashes -70 66 50",
  sailing_boat = at(0, 0, line("M0 -92V40", 8, darkWood) .. shape("M8 -88Q80 -30 78 28H8Z", red) ..
      shape("M-8 -70Q-62 -20 -64 28H-8Z", white) .. line("M-8 -70Q-62 -20 -64 28H-8Z", 4, "#D5DEEA") ..
      shape("M-88 42H88L60 78H-60Z", wood) .. line("M-96 88q16 -12 32 0t32 0t32 0t32 0t32 0t32 0", 10, blue), 0.98),
  harbour = signs.water .. thing("ship", 44, 4, 110) .. box(-100, 34, 84, 40, 0, "#8A93A6") ..
    line("M-70 34V-70H-6V-30", 12, "#FFB545") .. box(-22, -32, 32, 22, 3, red) .. box(-96, 14, 22, 20, 2, green) ..
    box(-52, 14, 22, 20, 2, red),
  pier = signs.water .. line("M-70 40V84M-10 40V84M40 40V80", 12, "#7A4A22") .. box(-100, 24, 160, 18, 5, wood) ..
    child { x = -48, y = -22, size = .55, hands = { nil, { 40, -36 } } } .. thing("canoe", 66, 62, 66),
  house_on_fire = "house 0 12 170, fire -46 -34 90, fire 46 -38 100, fire -8 46 70",
  rescue = at(0, 0, signs.water .. thing("fearful-face", 34, 22, 62) .. thing("ring-buoy", -40, 14, 74) ..
      shape("M-100 46q25 -14 50 0t50 0t50 0t50 0V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#4FB5F5") ..
      line("M-70 -6Q-84 -50 -98 -66", 7, wood), 0.98),
  cliff = at(0, 2, box(-100, -100, 200, 200, 30, "#CDEBFF") ..
      shape("M-100 0H20L6 30L24 60L4 100H-70Q-100 100 -100 70Z", "#9A6B43") .. box(-100, -8, 124, 16, 6, green) ..
      child { x = 4, y = -54, size = .6, turn = 10, hands = { { -44, -20 }, { 44, -24 } } } ..
      thing("rock", 56, 40, 30) .. thing("rock", 72, 80, 24), 0.97),
  safe = thing("boy", 0, 16, 140) .. shape("M-70 0C-74 -112 74 -112 70 0Q0 -24 -70 0Z", red) ..
    line("M-58 6Q-50 70 -20 88M58 6Q50 70 20 88", 8) ..
    line("M0 -84V-14M-36 -72Q-44 -40 -42 -8M36 -72Q44 -40 42 -8", 9, white) ..
    at(66, 66, circle(0, 0, 100, green) .. at(0, 0, line("M-46 4L-12 38L48 -34", 26, white)), .32),
  noisy = "confounded-face 0 22 130, loudspeaker -66 -58 80, trumpet 64 -58 -80",
  lively_party = thing("balloon", -70, -50, 60) .. thing("balloon", 72, -46, 60) ..
    thing("party-popper", 0, -58, 70) .. thing("partying-face", 0, 30, 84) .. thing("boy", -64, 48, 70) ..
    thing("girl", 64, 48, 70),
  hearing = "ear -36 0 160, musical-notes 56 0 90",
  happy = child { y = 8, hands = { { -42, -44 }, { 42, -44 } }, feet = { { -30, 50 }, { 30, 50 } } } ..
    line("M-40 86H40", 8, "#D5DEEA") .. thing("sparkles", -72, 40, 40) .. thing("sparkles", 72, 40, 40),
  loved_toy = child { face = "girl", y = 4, hands = { { -24, 16, -1 }, { -4, 20 } } } ..
    thing("teddy-bear", -4, 18, 78) .. circle(20, 22, 8, "#FFC83D") .. circle(-28, 26, 8, "#FFC83D") ..
    thing("red-heart", 60, -70, 44) .. thing("red-heart", -62, -54, 30),
  scared = "fearful-face -26 26 120, ghost 56 -42 90",
  shy = thing("girl", 0, -8, 170) .. circle(-44, 22, 18, "#FF7F6B", .8) .. circle(44, 22, 18, "#FF7F6B", .8) ..
    ellipse(-22, 56, 24, 17, "#FFC83D") .. ellipse(22, 56, 24, 17, "#FFC83D") ..
    line("M-36 66Q-22 76 -8 66M36 66Q22 76 8 66", 5, "#E8A21C"),
  flying_elephant = thing("wing", 34, -44, 80) .. thing("elephant", 0, 16, 150) .. thing("wing", 8, -40, 90) ..
    thing("white-question-mark", -74, -66, 44),
  hurry = child { x = -18, y = 10, hands = { { -38, -6 }, { 38, -8 } }, feet = { { -40, 50, -1 }, { 28, 66 } },
      turn = 8 } .. thing("alarm-clock", 64, -54, 66) .. thing("sweat-droplets", -64, -74, 34),
  helping_hands = child { face = "woman", x = 30, hands = { { -34, 24 }, { 34, 24 } } } ..
    thing("shopping-bags", 72, 52, 60) ..
    child { x = -46, y = 24, size = .78, hands = { { -32, 20 }, { 32, 20 } } } .. thing("basket", -10, 58, 60),
  carry_together = child { x = -68, y = 10, size = .85, hands = { { 28, 18 }, { 34, 10 } } } ..
    child { x = 68, y = 10, size = .85, face = "girl", mirrored = true, hands = { { 28, 18 }, { 34, 10 } } } ..
    thing("package", 0, 22, 84),
  helping = child { x = -48, y = 18, size = .85, hands = { nil, { 38, 4 } } } ..
    child { x = 34, face = "old-woman", hands = { { -38, 18 }, { 34, 20 } } } ..
    line("M68 22V82M68 22Q70 8 58 10", 8, darkWood),
  thanks = "smiling-face-with-smiling-eyes -20 -16 130, folded-hands 42 46 96",
  please_sit = child { x = -48, hands = { nil, { 44, 0 } }, face = "girl" } .. thing("chair", 54, 22, 116),
  present = child { face = "girl", x = -20, hands = { { -18, 14 }, { 36, 10 } } } ..
    at(34, 8, painted("wrapped-gift", { ["#fcd53f"] = "#6CC4F5", ["#ffb02e"] = "#3A9BE0" }), .42),
  animals = "giraffe -40 -20 150, elephant 42 -20 100, rabbit 50 62 60, turtle -16 74 50",
  happy_family = thing("man", -48, -18, 96) .. thing("woman", 48, -18, 96) .. thing("child", 0, 44, 88) ..
    thing("red-heart", 0, -72, 48),
  mothers_hug = child { face = "woman", x = -22, hands = { { -10, 8 }, { 52, -8 } } } ..
    child { x = 26, y = 22, size = .78, mirrored = true, hands = { { -20, 10 }, { 50, 0 } } } ..
    thing("red-heart", 62, -62, 44),
  wish = thing("girl", -40, -14, 110) .. thing("birthday-cake", 36, 48, 100) .. thing("shooting-star", 54, -58, 70),
  looking_far = signs.dark .. child { x = -44, y = 24, size = .8, hands = { nil, { 38, -40 } } } ..
    thing("telescope", 18, 14, 84) .. thing("star", 62, -62, 50),
}
