-- The drawings of the characters 1101 to 1200.
local child, signs, objects = use "mascot/child", use "kit/drawings/signs", use "kit/drawings/objects"
local red, blue, green, yellow = colours.literacy[1], colours.pinyin[1], colours.english[1], "#FFD324"
local wood, darkWood, steel, skin, hair = "#D9A066", "#B57B45", "#A9B4C6", "#FFC83D", "#F1A11E"

local function chinese(words, x, y, size, colour) return text(words, x, y + size * .36, size, colour) end
local function block(x, y, colour, turn)
  return at(x, y, box(-23, -23, 46, 46, 6, colour) .. box(-14, -14, 28, 28, 4, white, .35), 1, turn)
end
local stage = box(-98, -92, 196, 184, 12, "#4A4478") .. shape("M-30 -92H30L64 60H-64Z", "#FFF0A8", .5) ..
  box(-98, 52, 196, 40, 8, darkWood) .. shape("M-98 -92H-50Q-54 0 -98 52ZM98 -92H50Q54 0 98 52Z", "#E4604F") ..
  shape("M-98 -92H98V-74Q82 -56 66 -74Q50 -56 33 -74Q16 -56 0 -74Q-16 -56 -33 -74Q-50 -56 -66 -74Q-82 -56 -98 -74Z",
    "#F0443C")
-- An emperor's hat: a board with strings of beads before and behind it.
local function hat(y)
  return box(-24, y, 48, 20, 4, ink) .. box(-52, y - 10, 104, 11, 4, ink) ..
    line(("M-46 %gv28M-33 %gv28M33 %gv28M46 %gv28"):format(y + 4, y + 4, y + 4, y + 4), 7, yellow, "0 9")
end
local robe = shape("M-34 -10L-86 60L-62 80L-42 56L-50 98H50L42 56L62 80L86 60L34 -10Z", "#F5B82E") ..
  shape("M-22 -14L0 20L22 -14Z", "#F0443C") .. box(-44, 44, 88, 12, 3, "#F0443C") ..
  thing("dragon-face", 0, 74, 34) .. circle(-72, 68, 11, skin) .. circle(72, 68, 11, skin)
local firecrackers = line("M0 -96V70", 5, darkWood)
for i = 0, 6 do
  local y = i * 24 - 76
  firecrackers = firecrackers .. at(-24, y, box(-20, -9, 40, 18, 4, "#F0443C") ..
      box(8, -9, 7, 18, 0, yellow), 1, -24) ..
    at(24, y, box(-20, -9, 40, 18, 4, "#F0443C") .. box(-15, -9, 7, 18, 0, yellow), 1, 24)
end

local palace = box(-98, 64, 196, 30, 4, "#E8EDF4") .. box(-84, 4, 168, 62, 0, "#C2262F") ..
  line("M-64 8V64M-32 8V64M32 8V64M64 8V64", 9, "#E4604F") .. box(-18, 22, 36, 44, 2, "#7A1F2B") ..
  shape("M-100 12Q-70 2 -62 -26H62Q70 2 100 12Z", "#F5B82E") .. box(-54, -46, 108, 22, 0, "#C2262F") ..
  shape("M-82 -40Q-50 -50 -44 -78H44Q50 -50 82 -40Z", "#F5B82E") .. box(-48, -86, 96, 10, 4, "#E09A1A") ..
  line("M-84 10H84", 5, "#2E8F7A")

return {
  red_candle = shape("M0 -98Q24 -66 0 -52Q-24 -66 0 -98Z", "#FFB545") .. line("M0 -54V-42", 5) ..
    box(-24, -44, 48, 108, 6, "#F0443C") ..
    shape("M-24 -40Q-24 -50 0 -50T24 -40V-16Q16 -2 10 -20Q0 -28 -8 -14Q-18 10 -24 -10Z", "#FF8A80") ..
    ellipse(0, 70, 70, 22, "#E0A800") .. ellipse(0, 62, 70, 20, yellow) .. box(-26, 44, 52, 20, 0, "#F0443C"),
  picture_album = thing("open-book", 0, 6, 196) .. thing("sunflower", -42, 0, 66) .. thing("house", 42, 0, 62),
  clothes_peg = at(0, 0, line("M-98 52H98", 6, steel) ..
      shape("M-70 52H70V88Q50 100 28 88T-20 88T-70 88Z", "#F59AB8") ..
      line("M-34 -84L-12 0V66M34 -84L12 0V66", 24, wood) .. line("M-36 -80L-17 -8M36 -80L17 -8", 5, "#EFC697") ..
      box(-30, -18, 60, 24, 12, steel) .. line("M-20 -6H20", 4, "#6F8199"), 0.98),
  closing_a_book = "open-book 0 15 180, @curved_arrow -50 -73 64 20, @curved_arrow 50 -73 -64 20",
  dog_walk = signs.meadow .. thing("woman-walking-facing-right", -34, 4, 140) ..
    at(48, 52, group(thing("dog", 0, 0, 84), { transform = "scale(-1,1)" })) ..
    line("M-14 12Q10 50 44 40", 4, "#F0443C"),
  running = at(3, 0, line("M-96 -20H-62M-98 12H-70M-92 44H-66", 9, steel) ..
      child { x = 12, y = 6, turn = 12, hands = { { -36, -2 }, { 34, -24, -1 } },
        feet = { { -46, 36, -1 }, { 34, 56, -1 } } }),
  striding = signs.meadow .. thing("@rain_puddle", 0, 74, 110) ..
    child { face = "girl", y = -14, size = .9, hands = { { -40, -20 }, { 40, -20 } },
      feet = { { -58, 56, -1 }, { 58, 56, 1 } } },
  splashing = thing("@rain_puddle", 0, 62, 200) ..
    line("M-54 30Q-74 0 -84 -30M-30 24Q-36 4 -40 -30M54 30Q74 0 84 -30M30 24Q36 4 40 -30", 9, "#6CC4F5") ..
    shape("M-34 -90H4V10L34 34Q40 52 24 52H-34Z", yellow) .. box(-38, -90, 46, 14, 6, "#F0A800") ..
    box(-38, 46, 76, 12, 5, "#F0A800"),
  fleeing = thing("mouse", -58, 44, 80) .. thing("cat", 40, 4, 120) .. line("M-10 34H8M-14 52H10", 7, steel),
  in_the_box = thing("boy", 0, -22, 110) .. box(-70, 0, 140, 90, 6, "#E0A86B") ..
    shape("M-70 0L-98 -26L-30 -14L-20 0ZM70 0L98 -26L30 -14L20 0Z", "#C98D4F") .. box(-12, 0, 24, 90, 0, "#C98D4F") ..
    ellipse(-36, 0, 11, 9, skin) .. ellipse(36, 0, 11, 9, skin),
  behind_the_tree = at(0, 0, signs.meadow .. child { face = "girl", x = 40, y = 22, size = .9, turn = 10 } ..
      box(-24, -30, 56, 118, 8, darkWood) .. circle(-44, -46, 46, "#3F9E58") .. circle(40, -62, 36, "#3F9E58") ..
      circle(0, -66, 36, "#4FA85A") .. ellipse(30, 34, 9, 8, skin), 0.98),
  picking_up = signs.sand .. child { x = -26, y = 2, turn = 42, hands = { { 4, 44 }, { 34, 40 } },
      feet = { { 26, 62, -1 }, { 48, 44, -1 } } } .. thing("spiral-shell", 44, 68, 52),
  toy_box = child { x = -48, y = 8, hands = { nil, { 46, -18 } } } .. thing("teddy-bear", 22, -24, 60) ..
    thing("automobile", 72, 6, 48) .. thing("@box", 46, 54, 100),
  shoes_in_a_row = at(0, 0, line("M-98 -2H98M-98 82H98", 9, wood) .. (function()
    local drawn = ""
    for i = 0, 5 do drawn = drawn .. thing(i < 3 and "running-shoe" or "hiking-boot", i % 3 * 64 - 64,
        i // 3 * 84 - 34, 62) end
    return drawn
  end)(), 0.96),
  books_in_a_row = box(-98, 60, 196, 18, 5, darkWood) .. (function()
    local drawn = ""
    for i, colour in ipairs { red, "#FFB545", yellow, green, blue, colours.math[1] } do
      drawn = drawn .. box(i * 31 - 124, -64, 28, 124, 4, colour) .. box(i * 31 - 118, -44, 16, 8, 3, white, .7)
    end
    return drawn
  end)(),
  messy_room = signs.room .. thing("teddy-bear", -58, -40, 60, 110) .. thing("socks", 30, -58, 54, 60) ..
    thing("soccer-ball", -8, 6, 46) .. thing("jeans", 62, 12, 70, -60) .. thing("crayon", -70, 42, 46) ..
    thing("open-book", -18, 66, 60, 24) .. thing("running-shoe", 52, 74, 54, -30),
  tangle = line("M-80 30C-90 -60 -10 -90 20 -40S-40 50 -50 0S60 -80 80 -10S-10 90 -30 50S70 -20 40 50S-70 80 -80 30",
      9, red) .. line("M-60 -50C10 -90 90 -40 60 30S-80 60 -70 -10S30 -50 50 10S-20 80 -10 20", 9, blue) ..
    line("M-90 70Q-40 -30 20 10T90 74", 9, "#FFB545"),
  making_the_bed = thing("@bed", 20, 40, 150) .. shape("M-34 20H90V74H-20Q-40 50 -34 20Z", "#9DB8E8") ..
    box(-46, 24, 36, 20, 8, white) .. child { face = "girl", x = -56, y = 6, size = .9,
      hands = { { -14, 6 }, { 46, 8 } } } .. shape("M-18 6L92 22V40L-10 30Z", "#CFE0FF"),
  bed_sheet = at(0, 0, line("M-98 -70H98", 5, darkWood) ..
      shape("M-78 -66H78V60Q52 76 26 60T-26 60T-78 60Z", "#CFE0FF") .. thing("star", -40, -24, 40) ..
      thing("crescent-moon", 36, -26, 42) .. thing("star", 0, 22, 40) .. thing("crescent-moon", -46, 36, 30) ..
      thing("star", 48, 34, 30) .. line("M-60 -80V-60M60 -80V-60", 12, red), 0.98),
  jingling = at(-40, 6, thing("bell", 0, 0, 110), 1, 20) .. at(46, 6, thing("bell", 0, 0, 110), 1, -20) ..
    line("M-92 -30Q-84 -50 -70 -60M92 -30Q84 -50 70 -60M-12 -70Q0 -78 12 -70", 8, red),
  waterfall = signs.sky .. shape("M-100 -50H-34V100H-70Q-100 100 -100 70ZM100 -50H34V100H70Q100 100 100 70Z",
      "#8A97AB") .. box(-100, -62, 66, 18, 5, green) .. box(34, -62, 66, 18, 5, green) ..
    shape("M-34 -56H34V80H-34Z", "#6CC4F5") .. line("M-18 -44V60M2 -50V66M20 -40V58", 8, white) ..
    ellipse(0, 82, 70, 16, "#A9DCFA") .. circle(-40, 68, 15, white) .. circle(40, 68, 15, white) ..
    circle(-12, 76, 14, white) .. circle(16, 74, 15, white),
  pouring_out = thing("bucket", -34, -44, 110, 110) ..
    shape("M8 -40Q60 -30 56 40L84 84H-6L24 40Q30 0 4 -10Z", "#6CC4F5") .. circle(-20, 78, 9, "#6CC4F5") ..
    circle(92, 56, 7, "#6CC4F5") .. circle(2, 56, 7, "#6CC4F5") .. line("M34 10Q42 30 40 62", 7, white),
  barking = "dog-face -28 14 140, @sound 70 -12 90",
  palms_and_chick = "palms-up-together 0 43 130, front-facing-baby-chick 0 -31 90, red-heart 66 -63 50",
  nurse = child { face = "woman", shirt = "#BFDDF7", trousers = "#9CC3EA", hands = { { -28, 24 }, { 36, 2 } },
      wears = shape("M-30 -74L-22 -96H22L30 -74Q0 -84 -30 -74Z", "#BFDDF7") ..
      line("M0 -94V-80M-7 -87H7", 5, "#F0443C") .. shape("M-17 -22L-25 36H25L17 -22Z", "#BFDDF7") ..
      line("M0 0V16M-8 8H8", 6, "#F0443C") } .. thing("pill", 62, -14, 50),
  check_up = "boy -34 10 130, stethoscope 46 12 120",
  check_list = box(-70, -84, 140, 180, 12, darkWood) .. box(-58, -66, 116, 150, 4, white) ..
    box(-26, -96, 52, 26, 8, steel) ..
    line("M-44 -34L-36 -26L-22 -44M-44 4L-36 12L-22 -6M-44 42L-36 50L-22 32", 8, green) ..
    line("M-6 -34H42M-6 4H42M-6 42H24", 8, steel) .. thing("magnifying-glass-tilted-left", 56, 50, 90),
  healthy = "girl 0 -16 130, red-apple -60 52 74, glass-of-milk 4 62 70, broccoli 64 52 70",
  exercise = thing("sun", 66, -66, 56) .. line("M-80 88H80", 8, green) ..
    child { y = 8, shirt = green, trousers = blue, hands = { { -36, -50 }, { 36, -50 } },
      feet = { { -36, 64 }, { 36, 64 } } },
  strong = thing("elephant", 0, -50, 110) ..
    child { y = 40, size = .72, hands = { { -28, -54 }, { 28, -54 } }, feet = { { -24, 66 }, { 24, 66 } } },
  little_kitten = at(0, 0, thing("cloud-with-rain", 10, -50, 110) .. thing("cat-face", -4, 28, 66) ..
      thing("@box", -4, 62, 90), 0.98),
  strong_man = child { face = "man", y = 12, size = 1.05, hands = { { -44, -38, -1 }, { 44, -38, 1 } },
      feet = { { -22, 68 }, { 22, 68 } } } .. ellipse(-30, -9, 11, 13, skin) .. ellipse(30, -9, 11, 13, skin),
  sore_knee = "leg -10 0 190, adhesive-bandage -14 -16 70, sad-but-relieved-face 64 -56 66",
  headache = thing("weary-face", 0, 20, 140) .. thing("high-voltage", -66, -62, 62, -20) ..
    thing("high-voltage", 66, -62, 62, 20) .. thing("high-voltage", 0, -76, 50),
  under_the_tree = signs.meadow .. thing("deciduous-tree", 22, -22, 156) ..
    child { x = -28, y = 40, size = .8, hands = { { -20, 16 }, { 22, 16 } },
      feet = { { -26, 42, 1 }, { 34, 44, -1 } } },
  hammock = at(0, 0, signs.sand .. line("M-82 92V-30M82 92V-30", 13, darkWood) .. circle(-82, -44, 28, "#4FA85A") ..
      circle(82, -44, 28, "#4FA85A") .. line("M-80 0Q0 90 80 0", 9, red) ..
      at(0, 26, line("M-26 10Q10 20 52 -6", 26, blue) .. thing("boy", -40, -10, 56)) ..
      shape("M-70 14Q0 90 70 14Q0 60 -70 14Z", red) .. thing("tropical-drink", 0, 84, 30), 0.9),
  blocked_road = signs.meadow .. shape("M-54 100L-16 34H16L54 100Z", "#E9D3A6") .. thing("rock", 24, 18, 120) ..
    child { face = "worried-face", x = -56, y = 24, size = .8, hands = { { -18, 14 }, { 34, -18 } } },
  full_of_energy = thing("high-voltage", -72, -20, 60) .. thing("high-voltage", 72, -20, 60) ..
    child { face = "star-struck", hands = { { -36, -40, -1 }, { 36, -40, 1 } }, feet = { { -24, 66 }, { 24, 66 } } },
  rabbit_in_the_hat = thing("rabbit-face", 0, -40, 100) .. shape("M-54 14H54L44 84H-44Z", ink) ..
    ellipse(0, 14, 88, 16, "#5B5A7E") .. ellipse(0, 10, 58, 9, ink) .. shape("M-50 34H50L48 50H-48Z", red) ..
    thing("sparkles", 74, -50, 50) .. thing("sparkles", -74, -40, 40),
  emperor = shape("M-90 98Q-84 30 -34 26H34Q84 30 90 98Z", "#F5B82E") .. shape("M-24 24L0 66L24 24Z", "#F0443C") ..
    thing("man-beard", 0, -10, 110) .. at(0, -8, hat(-52), 1.2),
  throne = box(-66, -88, 132, 184, 16, "#C2262F") .. box(-54, -76, 108, 90, 10, "#E0A800") ..
    line("M-78 20H-50M78 20H50", 18, "#E0A800") .. at(0, 14, robe, .8) .. thing("man", 0, -22, 66) ..
    at(0, -10, hat(-42), .8),
  chinese_palace = palace,
  people_of_all_trades = "man-cook -60 -44 78, woman-teacher 4 -50 78, man-police-officer 66 -44 78, " ..
    "woman-farmer -62 42 78, man-health-worker 2 46 78, woman-construction-worker 66 42 78",
  gentleman = at(-10, 4, objects.scholar, .94) .. at(66, 24, thing("folding-hand-fan", 0, 0, 70)) ..
    line("M-88 96V-60M-88 20H-88", 9, "#6CC46A") .. line("M-96 40H-80M-96 -6H-80", 5, "#3F9E58") ..
    shape("M-88 -40Q-66 -66 -52 -60Q-66 -40 -88 -40ZM-88 0Q-98 -24 -98 -36Q-84 -24 -88 0Z", "#3F9E58"),
  when_i_grow_up = "boy -66 48 68, @arrow -46 -24 48 -36, astronaut 42 2 130",
  tour_guide = child { face = "woman", x = -44, hands = { { -28, 22 }, { 26, -52 } } } ..
    line("M-18 -50V-96", 5, darkWood) .. shape("M-18 -96L24 -84L-18 -70Z", red) ..
    child { x = 24, y = 30, size = .7 } .. child { face = "girl", x = 72, y = 34, size = .66 },
  public_library = at(0, -4, thing("classical-building", 0, 24, 190) .. circle(0, -58, 40, white) ..
      thing("books", 0, -58, 60), 0.97),
  museum = box(-98, -78, 196, 170, 6, "#FFE9C9") .. shape("M-98 -76L0 -98L98 -76Z", "#B9C3D2") ..
    line("M-84 -66V80M84 -66V80", 16, "#C6CDD8") .. box(-60, 66, 120, 22, 4, darkWood) ..
    at(0, 6, painted("t-rex", { ["#00d26a"] = "#D8CDBB", ["#008463"] = "#B9A88C" }), .62) ..
    box(-98, 86, 196, 12, 4, "#B9C3D2"),
  soldier = thing("man", 0, 4, 110) .. objects.helmet ..
    shape("M-80 98Q-76 56 -34 52H34Q76 56 80 98Z", "#5F7F4A") .. thing("star", 46, 78, 30),
  theatre = stage .. thing("performing-arts", 0, 4, 96),
  performing = stage .. child { face = "girl", y = 6, size = .85, hands = { { -40, -34 }, { 16, -4 } } } ..
    thing("microphone", 20, -12, 30),
  actor = "woman-superhero -26 -14 140, clapper-board 54 50 90, star 64 -58 50",
  watching_television = box(-76, -84, 152, 104, 10, ink) .. box(-66, -74, 132, 84, 4, "#8FD3FF") ..
    thing("panda", 0, -32, 66) .. circle(-48, 62, 36, hair) .. circle(48, 62, 36, hair) ..
    line("M-78 60L-88 76M78 60L88 76", 16, hair) .. box(-80, 88, 62, 12, 5, red) .. box(18, 88, 62, 12, 5, blue),
  audience = thing("man", -62, -46, 72) .. thing("girl", 0, -50, 72) .. thing("old-man", 62, -46, 72) ..
    thing("boy", -34, 6, 76) .. thing("woman", 34, 6, 76) .. thing("clapping-hands", -60, 66, 60) ..
    thing("clapping-hands", 0, 70, 60) .. thing("clapping-hands", 60, 66, 60),
  firecrackers = firecrackers .. thing("collision", 0, 78, 50),
  couplets = box(-60, -64, 120, 158, 4, "#8A3A2A") .. line("M0 -60V90", 4, "#5C2318") ..
    box(-96, -64, 30, 150, 3, "#F0443C") .. box(66, -64, 30, 150, 3, "#F0443C") ..
    box(-60, -96, 120, 26, 3, "#F0443C") .. line("M-81 -44V70M81 -44V70", 12, "#FFD324", "0 27") ..
    line("M-40 -83H40", 12, "#FFD324", "0 27") .. at(0, 4, box(-24, -24, 48, 48, 2, "#F0443C"), 1, 45) ..
    chinese("福", 0, 2, 40, yellow),
  new_years_visit = child { face = "girl", x = -22, shirt = "#F0443C", trousers = "#C2262F",
      hands = { { -3, 2, 1 }, { 5, 2, -1 } } } .. thing("red-envelope", 60, 34, 74) ..
    thing("red-paper-lantern", 62, -56, 70),
  round_table = circle(0, 0, 62, darkWood) .. circle(0, -3, 58, wood) .. thing("old-man", 0, -66, 62) ..
    thing("old-woman", 66, -22, 62) .. thing("man", -66, -22, 62) .. thing("woman", 44, 62, 62) ..
    thing("boy", -44, 62, 62) .. thing("pot-of-food", 0, -2, 66),
  party = thing("balloon", -74, -56, 56) .. thing("balloon", 76, -56, 56) .. thing("boy", -56, -2, 74) ..
    thing("girl", 0, -24, 74) .. thing("child", 58, -2, 74) .. thing("birthday-cake", 0, 50, 96),
  new_years_day = objects.calendar .. childText("1", 0, 62, 110, red) .. text("1月", 0, -50, 30, white) ..
    thing("fireworks", 70, 60, 60),
  prizes = at(0, -14, thing("@table", 0, 40, 190) .. thing("teddy-bear", -54, -22, 74) ..
      thing("soccer-ball", 2, -16, 56) .. thing("robot", 56, -20, 68) .. thing("rosette", 0, 34, 44)),
  winner = child { y = 10, hands = { { -30, 20 }, { 26, -52 } } } .. thing("trophy", 44, -58, 72) ..
    thing("confetti-ball", -66, -56, 56) .. thing("sports-medal", 0, 14, 40),
  finish = line("M-84 92V-86M84 92V-86", 9, steel) .. box(-88, -92, 176, 34, 4, white) .. (function()
    local drawn = ""
    for i = 0, 21 do if (i + i // 11) % 2 == 0 then drawn = drawn ..
      box(i % 11 * 16 - 88, i // 11 * 17 - 92, 16, 17, 0, ink) end end
    return drawn
  end)() .. child { y = 22, size = .85, hands = { { -38, -44 }, { 38, -44 } },
    feet = { { -36, 50, -1 }, { 18, 66 } } } .. line("M-82 24Q-30 40 0 26T82 20", 9, "#F0443C"),
  fallen_tower = at(-7, 0, block(-64, 68, red, 12) .. block(-10, 70, blue, -20) .. block(46, 66, yellow, 40) ..
      block(84, 74, green, 0) .. block(20, 22, "#B98CF2", 24) .. thing("crying-face", -46, -30, 100) ..
      line("M40 -50L56 -20M70 -60L78 -30", 7, steel)),
  tripped = line("M-14 96V40M52 96V40", 9, steel) .. line("M-22 44H60", 12, red) ..
    at(8, 2, child { turn = 66, face = "weary-face", hands = { { -24, -44 }, { 34, -44 } },
        feet = { { -22, 64 }, { 24, 56 } } }, .85),
  lost_game = box(-92, -84, 184, 104, 16, ink) .. box(-80, -72, 76, 80, 8, red) .. box(4, -72, 76, 80, 8, blue) ..
    childText("0", -42, -10, 64, white) .. childText("3", 42, -10, 64, white) ..
    thing("disappointed-face", -42, 56, 76) .. thing("soccer-ball", 44, 58, 60),
  won_game = child { x = -40, y = 10, hands = { { -36, -44 }, { 36, -44 } }, feet = { { -30, 52 }, { 30, 52 } } } ..
    box(12, -62, 84, 60, 12, green) .. childText("3:0", 54, -18, 42, white) .. thing("soccer-ball", 52, 52, 66),
  running_race = at(0, 0, line("M-98 92H98", 8, steel) ..
      child { x = -34, y = 14, size = .85, turn = 12, shirt = blue, hands = { { -36, -2 }, { 34, -24, -1 } },
        feet = { { -46, 36, -1 }, { 34, 56, -1 } } } ..
      child { face = "girl", x = 40, y = 14, size = .85, turn = 12, hands = { { -36, -2 }, { 34, -24, -1 } },
        feet = { { -46, 36, -1 }, { 34, 56, -1 } } }, 0.97),
  building = child { x = -46, y = 8, hands = { nil, { 46, -44 } } } .. block(46, 72, red) .. block(46, 26, blue) ..
    block(46, -20, yellow) .. block(34, -66, green, -14),
  blocks = block(-54, 66, red) .. block(0, 66, blue) .. block(54, 66, yellow) .. block(-27, 16, green) ..
    block(27, 16, "#B98CF2") .. shape("M-34 -10L0 -56L34 -10Z", "#FF9A3C"),
  tied_parcel = at(0, -4, thing("package", 0, 14, 180) ..
      line("M-74 -20L0 22L74 -20M0 22V100M-36 -42L38 0V80M36 -42L-38 0V80", 8, "#F0443C") ..
      line("M0 -4Q-40 -54 -40 -20T0 -4Q40 -54 40 -20T0 -4", 8, "#F0443C")),
  shoelace = at(0, -6, thing("running-shoe", 0, 28, 180) ..
      line("M-4 -14Q-60 -70 -62 -30T-4 -14Q52 -70 54 -30T-4 -14M-4 -14L-30 20M-4 -14L24 18", 9, "#F0443C")),
  pane = box(-84, -84, 168, 168, 8, "#8FBFE3") .. box(-72, -72, 144, 144, 3, "#D6F0FF") ..
    line("M-54 -6L-6 -54M-54 30L30 -54M-20 40L6 14", 10, white) .. thing("sponge", 40, 40, 76),
  marbles = (function()
    local drawn = ""
    for _, ball in ipairs { { -44, 36, 48, blue, yellow }, { 48, 40, 42, green, red },
        { 4, -44, 46, "#F59AB8", blue } } do
      local x, y, r = ball[1], ball[2], ball[3]
      drawn = drawn .. circle(x, y, r, "#BFE0F7") .. circle(x, y, r - 6, "#E6F5FF") ..
        shape(("M%g %gq%g %g 0 %gq%g %g 0 %gZ"):format(x, y - r + 12, r, r - 12, 2 * r - 24, -r * .2, -(r - 12),
            -(2 * r - 24)), ball[4]) ..
        shape(("M%g %gq%g %g 0 %gq%g %g 0 %gZ"):format(x, y - r + 12, -r, r - 12, 2 * r - 24, r * .2, -(r - 12),
              -(2 * r - 24)), ball[5]) .. ellipse(x - r * .4, y - r * .45, r * .2, r * .13, white)
    end
    return drawn
  end)(),
  pulling_a_rope = line("M-70 12H70", 9, darkWood) .. line("M0 4V30", 12, "#F0443C") ..
    child { x = -58, y = 10, size = .9, turn = -16, hands = { { 16, 14 }, { 40, 4 } },
      feet = { { -6, 68 }, { 26, 62 } } } ..
    child { x = 58, y = 10, size = .9, turn = 16, face = "girl", hands = { { -40, 4 }, { -16, 14 } },
      feet = { { -26, 62 }, { 6, 68 } } },
  whetstone = at(1, 0, box(-88, 34, 176, 46, 8, "#6F8199") .. box(-88, 28, 176, 16, 6, "#A9B4C6") ..
      at(-14, -2, thing("kitchen-knife", 0, 0, 160), 1, -38) ..
      line("M74 6L90 -12M78 20H98M64 -4L68 -26", 7, "#FFB545"), 0.95),
  drilling = box(66, -96, 32, 192, 0, darkWood) .. line("M10 -22H74", 11, steel) ..
    line("M30 -28L36 -16M46 -28L52 -16", 4, "#6F8199") ..
    shape("M-78 -54H-6L14 -36V-8L-6 10H-78Q-92 10 -92 -4V-40Q-92 -54 -78 -54Z", "#FFB545") ..
    shape("M-78 4H-36L-44 78H-84Z", "#4A4F63") .. box(-96, 68, 64, 22, 6, ink) .. line("M-30 20H-20", 9, "#F0443C") ..
    circle(58, 8, 6, wood) .. circle(50, 28, 8, wood) .. circle(62, 44, 5, wood),
  chopping = circle(0, -62, 36, "#3F9E58") .. circle(-40, -44, 34, "#3F9E58") .. circle(38, -44, 34, "#4FA85A") ..
    shape("M-22 -40H22V34L-2 48L22 60V96H-22Z", darkWood) .. shape("M22 34L-2 48L22 60Z", "#F0CD9A") ..
    thing("axe", 58, 40, 96) .. box(34, 82, 10, 6, 2, wood) .. box(48, 90, 12, 6, 2, wood),
}
