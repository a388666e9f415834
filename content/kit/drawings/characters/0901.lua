-- The drawings of the characters 901 to 1000.
local child, signs, objects = use "mascot/child", use "kit/drawings/signs", use "kit/drawings/objects"
local red, blue, green, yellow = colours.literacy[1], colours.pinyin[1], colours.english[1], "#FFD324"
local wood, darkWood, steel, skin, soil = "#D9A066", "#B57B45", "#A9B4C6", "#FFC83D", "#A2754C"

local function flame(x, y, size) return thing("fire", x, y, size) end
local flag = shape("M0 -40Q30 -56 60 -40T120 -40V40Q90 56 60 40T0 40Z", "#F0443C")
local fields = box(-100, -100, 200, 200, 30, "#CDEBFF") ..
  shape("M-100 -20Q0 -44 100 -20V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#F2CF66")
for i, foot in ipairs { -150, -90, -34, 34, 90, 150 } do
  fields = fields .. line(("M%d -26L%d 96"):format(i * 12 - 42, math.max(-80, math.min(80, foot))), 8, green)
end

return {
  essay_with_seal = objects.paper .. line("M-40 -62H40", 10) ..
    line("M-46 -36H46M-46 -16H46M-46 4H46M-46 24H6", 6, steel) .. box(10, 34, 48, 48, 6, "#F0443C") ..
    shape("M34 44L39 54L50 55L42 62L45 73L34 67L23 73L26 62L18 55L29 54Z", white),
  cave = shape("M-98 96Q-90 -10 -40 -54Q0 -104 44 -50Q92 -6 98 96Z", "#8A93A6") ..
    shape("M-40 -54Q0 -104 44 -50L8 -30Z", "#B9C3D2") .. shape("M-52 96V44C-52 -24 52 -24 52 44V96Z", "#2B2D3E") ..
    thing("bear", 0, 58, 76),
  peak = shape("M-98 92L-36 -10L-10 26L34 -94L98 92Z", "#7C8DB0") ..
    shape("M34 -94L8 -24L26 -34L38 -16L52 -32L60 -18Z", white) ..
    shape("M-36 -10L-58 26L-44 20L-32 32L-20 12Z", white) ..
    shape("M34 -94L98 92H56L44 0L38 -16L52 -32L60 -18Z", "#66769A") ..
    shape("M34 -94L60 -18L52 -32L40 -18Z", "#DCE5F0"),
  boulders = "rock 46 36 123, rock -48 44 115, rock 0 -30 119",
  slope = at(0, 0, shape("M-98 90L98 -50V90Z", green) .. line("M-98 90L98 -50", 10, "#3BA96B") ..
      child { x = -6, y = -30, size = .72, turn = 8, feet = { { -22, 68 }, { 22, 50 } },
        hands = { { -36, 0 }, { 36, -4 } } } .. thing("@arrow", -66, -10, 64, -36), 0.96),
  valley = box(-100, -100, 200, 200, 30, "#CDEBFF") ..
    shape("M-100 -70L-66 -96L4 56L-10 100H-70Q-100 100 -100 70Z", "#7FA66B") ..
    shape("M100 -80L76 -94L0 56L10 100H70Q100 100 100 70Z", "#5F8F57") ..
    shape("M-4 40Q16 60 -12 74T-30 100H40Q30 84 22 72T8 40Z", "#4FB5F5") .. thing("evergreen-tree", -70, 36, 50) ..
    thing("evergreen-tree", 72, 40, 50),
  grassland = signs.meadow .. shape("M-84 26V-2Q-50 -40 -16 -2V26Z", white) .. shape("M-92 0Q-50 -48 -8 0Z", blue) ..
    box(-58, 4, 16, 22, 2, red) .. thing("horse", 46, 10, 84) .. thing("ewe", -36, 66, 56) ..
    thing("ewe", 34, 72, 50),
  farmland = fields .. thing("tractor", 10, 34, 110),
  wasteland = box(-100, -100, 200, 200, 30, "#F5E2C0") ..
    shape("M-100 20Q0 0 100 20V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#C59A6D") ..
    line("M-70 96L-50 60L-80 40M-50 60L-10 66L10 96M-10 66L14 36M60 96L50 66L80 44M50 66L14 72", 5, "#8A5F3B") ..
    line("M-6 36V-50M-6 -10L-44 -44M-30 -32V-56M-6 -24L34 -56M20 -46L22 -70M-6 -50L-16 -76", 10, "#7A5A40") ..
    circle(62, -66, 18, "#FFB545"),
  ocean = "@water 0 0 200, spouting-whale 28 38 110, ship -58 -4 56",
  mud = ellipse(0, 58, 98, 38, "#7A5233") .. ellipse(-4, 52, 84, 28, soil) .. thing("pig", 0, 4, 130) ..
    shape("M-70 40Q0 70 70 40Q76 74 0 78T-70 40Z", "#7A5233") .. circle(-20, 2, 9, "#7A5233") ..
    circle(20, 12, 11, "#7A5233") .. circle(-72, 6, 7, soil) .. circle(78, 0, 8, soil),
  dust = thing("broom", 20, -26, 140) .. circle(-70, 56, 20, "#D8CDBB") .. circle(-40, 66, 26, "#C9BBA4") ..
    circle(-6, 74, 18, "#D8CDBB") .. circle(-88, 30, 9, "#D8CDBB") .. circle(-56, 22, 7, "#C9BBA4") ..
    circle(-26, 32, 6, "#D8CDBB"),
  firewood = line("M-60 -70L-40 78M-30 -84L-20 84M0 -88V88M30 -84L20 84M60 -70L40 78", 24, darkWood) ..
    line("M-30 -84L-20 84M30 -84L20 84", 24, "#A8672F") ..
    line("M-60 -70v.1M-30 -84v.1M0 -88v.1M30 -84v.1M60 -70v.1", 15, "#F0CD9A") ..
    line("M-54 0Q0 20 54 0", 14, yellow) .. line("M2 12L-16 36M2 12L20 36", 8, yellow),
  bonfire = line("M-70 84L60 50M70 84L-60 50", 24, darkWood) .. line("M-70 84v.1M70 84v.1", 14, "#F0CD9A") ..
    flame(0, -14, 160),
  roasting = line("M-92 -34H92", 8, steel) .. line("M-80 -34V92M80 -34V92", 8, darkWood) ..
    thing("poultry-leg", -34, -38, 72) .. thing("meat-on-bone", 30, -40, 76) .. flame(-24, 50, 74) ..
    flame(24, 50, 74),
  stir_frying = at(6, 0, line("M-70 20L-98 -20", 16, darkWood) .. shape("M-74 10H92Q84 68 9 68T-74 10Z", "#4A4F63") ..
      ellipse(9, 10, 84, 22, "#6B7188") .. thing("broccoli", -22, -8, 54) .. thing("carrot", 22, -14, 60) ..
      thing("bell-pepper", 58, -4, 46) .. line("M20 -4L62 -84", 10, wood) .. flame(-20, 82, 36) ..
      flame(10, 84, 36) .. flame(40, 82, 36), 0.99),
  boiling = thing("@cooking_pot", 0, 18, 170) .. at(0, -72, objects.rising_steam, .42) ..
    circle(-30, -26, 13, "#D6F0FF") .. circle(0, -30, 16, white) .. circle(30, -26, 12, "#D6F0FF") ..
    flame(-34, 84, 34) .. flame(0, 84, 34) .. flame(34, 84, 34),
  steaming = at(0, -74, objects.rising_steam, .4) .. box(-78, 36, 156, 46, 10, wood) ..
    box(-78, -14, 156, 46, 10, wood) .. line("M-78 48H78M-78 -2H78", 8, darkWood) ..
    line("M-40 56V78M0 56V78M40 56V78M-40 6V28M0 6V28M40 6V28", 5, darkWood) .. circle(-40, -24, 24, "#F3DDB0") ..
    circle(40, -24, 24, "#F3DDB0") .. circle(0, -28, 27, "#FBEBCB") .. box(-82, -16, 164, 14, 7, "#C98D4F"),
  chimney_smoke = thing("house", -10, 30, 140) .. line("M32 -30Q20 -52 44 -60T50 -92", 17, "#C6CDD8"),
  stove = box(-90, -60, 180, 156, 10, "#C2462F") ..
    line("M-90 -20H-50M50 -20H90M-90 22H-50M50 22H90M-90 62H-50M50 62H90M-70 -60V-20M70 -60V-20M-70 22V62M70 22V62",
      4, "#E9A08F") .. box(-98, -76, 196, 24, 8, "#8A3A2A") ..
    shape("M-48 96V20C-48 -40 48 -40 48 20V96Z", "#2B2D3E") .. flame(0, 48, 90),
  pillar = box(-64, -96, 128, 24, 6, "#C6CDD8") .. box(-46, -74, 92, 16, 4, "#A9B4C6") ..
    box(-34, -60, 68, 128, 0, "#E8EDF4") .. line("M-16 -54V62M0 -54V62M16 -54V62", 6, "#C6CDD8") ..
    box(-46, 64, 92, 14, 4, "#A9B4C6") .. box(-64, 76, 128, 20, 6, "#C6CDD8"),
  stone_bridge = at(0, 0, shape("M-98 60V20Q0 -74 98 20V60H70C70 -20 -70 -20 -70 60Z", "#B9C3D2") ..
      line("M-98 16Q0 -78 98 16", 13, "#8A97AB") ..
      line("M-70 -8V-36M-36 -26V-54M0 -32V-62M36 -26V-54M70 -8V-36", 8, "#8A97AB") ..
      line("M-78 -32Q0 -82 78 -32", 8, "#8A97AB") ..
      shape("M-98 66q16 -12 33 0t33 0t33 0t33 0t33 0t31 0V96H-98Z", blue), 0.94),
  two_bricks = (function()
    local drawn = ""
    for _, place in ipairs { { 10, 42 }, { -10, -30 } } do
      local x, y = place[1], place[2]
      drawn = drawn .. shape(("M%d %dl36 -26h104l-36 26Z"):format(x - 76, y - 6), "#F2907A") ..
        box(x - 76, y - 6, 104, 46, 0, "#E4604F") ..
        shape(("M%d %dl36 -26v46l-36 26Z"):format(x + 28, y - 6), "#B9402F")
    end
    return drawn
  end)(),
  sprinkler = signs.meadow .. line("M0 40Q-20 -50 -76 -8M0 40Q-10 -70 -44 -52M0 40Q10 -70 44 -52M0 40Q20 -50 76 -8",
      8, "#4FB5F5", "1 17") .. box(-12, 30, 24, 26, 5, "#6F8199") .. box(-22, 52, 44, 12, 5, "#4A4F63") ..
    thing("tulip", -66, 56, 54) .. thing("tulip", 66, 56, 54),
  teeth = shape("M-94 0C-60 -70 -30 -60 0 -44C30 -60 60 -70 94 0C60 84 -60 84 -94 0Z", "#F0443C") ..
    shape("M-74 -2C-40 -34 40 -34 74 -2C44 54 -44 54 -74 -2Z", "#7A1F2B") ..
    shape("M-64 -10C-36 -30 36 -30 64 -10L54 14H-54Z", white) .. shape("M-44 26H44C24 44 -24 44 -44 26Z", white) ..
    line("M-32 -22V12M-11 -26V14M11 -26V14M32 -22V12M-15 28V38M15 28V38", 4, "#C6CDD8"),
  eyebrows = shape("M-98 -60Q0 -100 98 -60V60Q0 90 -98 60Z", skin) .. ellipse(-46, 16, 34, 26, white) ..
    ellipse(46, 16, 34, 26, white) .. circle(-44, 16, 18, "#7A4A22") .. circle(44, 16, 18, "#7A4A22") ..
    circle(-44, 16, 9, ink) .. circle(44, 16, 9, ink) ..
    line("M-82 -24Q-48 -48 -16 -30M82 -24Q48 -48 16 -30", 17, "#5C3516") .. thing("@arrow", 0, -78, 40, 150),
  shoulders = at(0, -7, box(-40, 0, 80, 98, 0, "#CFE0FF") .. line("M-66 14L-74 92M66 14L74 92", 30, "#CFE0FF") ..
      box(-14, -24, 28, 30, 6, "#E8B52E") .. shape("M-96 44Q-92 -8 -40 -10H40Q92 -8 96 44L56 40V20H-56V40Z", red) ..
      thing("boy", 0, -54, 84) .. thing("@arrow", -76, -36, 40, 60) .. thing("@arrow", 76, -36, 40, 120)),
  pair_of_wings = "wing -48 0 -110, wing 48 0 110",
  lid = thing("@cooking_pot", 0, 34, 160) .. shape("M-72 -34C-60 -70 60 -70 72 -34Z", "#E4604F") ..
    box(-78, -40, 156, 12, 6, "#C2462F") .. circle(0, -72, 11, "#C2462F"),
  children = child { x = -46, y = 10, size = .9, hands = { nil, { 40, -30 } } } ..
    child { x = 46, y = 10, size = .9, face = "girl", hands = { { -40, -30 }, { 30, 20 } } } ..
    thing("balloon", 4, -66, 60) .. thing("soccer-ball", 0, 74, 40),
  toddler = child { face = "baby", x = -14, y = 14, size = 1.05, hands = { { -34, 4 }, { 36, 0 } },
      feet = { { -22, 44, -1 }, { 22, 44, 1 } } } .. thing("baby-bottle", 66, 36, 60),
  young_grass = at(0, 0, signs.meadow .. (function()
    local drawn = ""
    for i = 0, 12 do
      local x = i * 15 - 90
      drawn = drawn .. line(("M%d 92Q%d 40 %d %d"):format(x, x, x + i * 7 % 5 * 8 - 16, i * 5 % 4 * 16 - 28), 11,
          i % 2 == 0 and "#6CC46A" or "#3FA94F")
    end
    return drawn
  end)() .. thing("cricket", 6, -40, 90), 0.88),
  ages = thing("baby", -66, 14, 62) .. thing("girl", -4, 4, 72) .. thing("old-man", 66, -6, 80) ..
    childText("1", -66, 86, 44, red) .. childText("6", -4, 86, 44, red) .. childText("70", 66, 86, 44, red),
  grandmother = child { face = "old-woman", x = -18, hands = { { -18, 14 }, { 38, 4 } } } ..
    box(-34, 2, 32, 34, 6, white) .. thing("steaming-bowl", 44, -8, 56) ..
    child { face = "girl", x = 64, y = 44, size = .55, hands = { { -30, -46 } } },
  on_fathers_shoulders = child { face = "man", y = 26, size = .88, hands = { { -38, -36, -1 }, { 38, -36, 1 } } } ..
    line("M-8 -52L-30 -46L-28 -14M8 -52L30 -46L28 -14", 10, "#4A7FD0") .. box(-14, -76, 28, 30, 8, yellow) ..
    line("M-12 -70L-36 -84M12 -70L36 -84", 8, skin) .. thing("boy", 0, -82, 36),
  kiss = "man -42 0 108, boy 52 34 84, kiss-mark 46 -50 50",
  grandson = "~old-man -40 -14 130, boy 50 40 96, @arrow 52 -46 44 90",
  neighbours = thing("house", -50, -30, 100) .. thing("hut", 50, -30, 100) ..
    line("M0 20V92M-20 36H20M-20 66H20M-18 26V92M18 26V92", 8, wood) ..
    child { x = -56, y = 56, size = .52, hands = { nil, { 36, -36 } } } ..
    child { face = "girl", x = 58, y = 56, size = .52, hands = { { -36, -36 } } },
  at_home = shape("M-98 -20L0 -96L98 -20Z", red) .. box(-80, -22, 160, 116, 0, "#FFE9C9") ..
    box(-62, -4, 76, 64, 6, darkWood) .. box(-55, 3, 62, 50, 2, "#D6F0FF") .. thing("girl", -24, 30, 54) ..
    box(30, 10, 38, 84, 4, darkWood) .. circle(60, 56, 4, yellow),
  boy_and_dog = child { x = -36, y = 4, hands = { nil, { 36, 12 } } } .. thing("dog", 42, 44, 96),
  three_friends = child { x = -58, y = 14, size = .8, hands = { nil, { 42, -12 } } } ..
    child { x = 58, y = 14, size = .8, shirt = green, hands = { { -42, -12 } } } ..
    child { y = 14, size = .84, face = "girl", hands = { { -38, -14 }, { 38, -14 } } },
  kitchen = signs.room .. box(-84, 6, 168, 84, 6, white) .. box(-70, 28, 64, 48, 6, "#4A4F63") ..
    line("M-60 20H-16", 6, steel) .. line("M42 22V82M12 46H32M52 46H72", 5, steel) ..
    box(-90, 0, 180, 14, 5, steel) .. thing("@cooking_pot", -38, -20, 64) ..
    at(-38, -58, objects.rising_steam, .24) .. thing("teapot", 44, -26, 60) .. line("M-10 -80H84", 6, darkWood) ..
    line("M20 -78V-60M50 -78V-62", 6, steel),
  steps = at(0, 0, objects.stairs ..
      child { x = -20, y = -42, size = .62, feet = { { -14, 70 }, { 26, 40, -1 } } }, 0.96),
  pole = at(-10, 0, objects.flagpole) .. at(-4, -56, flag, .6) .. thing("@arrow", -62, 30, 60),
  red_flag = at(0, 0, line("M-74 -92V96", 13, darkWood) .. circle(-74, -92, 10, yellow) ..
      at(-68, -30, flag, 1.35), 0.97),
  raising_the_flag = at(20, 0, objects.flagpole) .. at(26, -36, flag, .55) .. thing("@arrow", 56, 40, 60, -90) ..
    child { x = -44, y = 22, size = .86, hands = { { -28, 24 }, { 26, -52, 1 } } },
  coming_down = "parachute -18 0 180, @arrow 72 20 70 90",
  fluttering = "wind-face -60 39 86, @streamers 22 -14 147",
  streamers = line("M-80 -40Q-50 -80 -14 -44T60 -46T96 -60", 17, red) ..
    line("M-80 -4Q-46 -40 -14 -8T60 -8T96 -20", 17, yellow) .. line("M-80 32Q-46 0 -14 28T60 30T96 18", 17, blue),
  shaking = thing("maracas", 0, 6, 140) ..
    line("M-78 -40Q-96 -10 -82 22M78 -40Q96 -10 82 22M-60 -70Q-70 -62 -76 -54M60 -70Q70 -62 76 -54", 8, blue),
  swing = line("M-80 94L-50 -86H50L80 94", 12, darkWood) .. line("M-22 -84L-6 30M22 -84L38 30", 5, steel) ..
    box(-14, 28, 60, 9, 4, red) .. child { x = 10, y = 4, size = .84, hands = { { -28, -30 }, { 26, -30 } },
      feet = { { 20, 52, 1 }, { 40, 50, -1 } } },
  skating = box(-100, -100, 200, 200, 30, "#CDEBFF") ..
    shape("M-100 40H100V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#EAF6FF") ..
    line("M-80 76Q-30 60 20 76M30 88H80", 5, "#9CC9EC") ..
    child { x = 4, y = -6, turn = 10, shirt = "#F0443C", hands = { { -46, -16 }, { 46, -16 } },
      feet = { { -48, 54, -1 }, { 14, 68 } } } .. line("M-60 62L-36 48M-18 78H26", 6, "#6F8199"),
  squatting = at(0, 2, child { y = -4, size = 1.15, hands = { { -20, 18 }, { 20, 18 } },
        feet = { { -18, 42, -1 }, { 18, 42, 1 } } }),
  on_the_belly = at(0, 0, line("M40 56L84 58L90 14", 17, "#4A7FD0") .. line("M44 62L74 66L70 22", 17, "#3F6FB5") ..
      ellipse(90, 8, 9, 13, ink) .. ellipse(70, 16, 9, 13, ink) .. line("M-36 54L44 60", 40, red) ..
      thing("boy", -42, 2, 100) .. line("M-74 70L-66 44M-12 70L-20 44", 13, skin) ..
      line("M-98 84H98", 10, green), 0.96),
  on_the_back = signs.meadow .. child { x = 4, y = 44, turn = -90, size = .95,
      hands = { { -34, 14 }, { 34, 14 } } } .. thing("cloud", 40, -58, 64) .. thing("butterfly", -40, -50, 40),
  leaning = at(-16, 0, thing("deciduous-tree", 44, -10, 190) ..
      child { x = -8, y = 18, size = .9, turn = 14, face = "girl", hands = { { -20, 14 }, { 16, 16 } } }),
  helping_up = child { x = -46, y = 0, turn = 10, hands = { { -26, 22 }, { 44, 12 } } } ..
    child { x = 46, y = 36, size = .85, face = "girl", turn = -6, hands = { { -44, -14 }, { 30, 24 } },
      feet = { { -34, 40, 1 }, { -14, 46, 1 } } },
  hand_in_hand = child { face = "woman", x = -32, y = -2, hands = { { -28, 22 }, { 36, 18 } } } ..
    child { x = 42, y = 30, size = .7, hands = { { -42, -14 }, { 28, 24 } } },
  waving = "girl -24 16 140, waving-hand 58 -36 90",
  knocking = thing("door", -26, 0, 200) .. thing("left-facing-fist", 56, 4, 84) ..
    line("M10 -34L0 -52M22 -42L20 -62M4 -14L-16 -20", 8, red),
  pressing = thing("@push_button", 0, 38, 150) .. thing("backhand-index-pointing-down", 4, -40, 110),
  squashed_box = shape("M-74 34Q-92 46 -78 58Q-94 72 -74 86H74Q94 72 78 58Q92 46 74 34Z", "#E0A86B") ..
    shape("M-12 34H12V86H-12Z", "#C98D4F") .. thing("elephant", 0, -30, 134) .. thing("@arrow", -84, -30, 40, 90) ..
    thing("@arrow", 84, -30, 40, 90),
  crowded = box(-98, -84, 196, 168, 16, "#8A97AB") .. box(-86, -72, 172, 144, 6, "#EAF2F8") ..
    thing("man", -50, -26, 76) .. thing("woman", 4, -30, 78) .. thing("old-man", 54, -26, 74) ..
    thing("girl", -54, 32, 72) .. thing("boy", -10, 36, 74) .. thing("woman-curly-hair", 34, 34, 72) ..
    thing("child", 64, 38, 60),
  moving_house = thing("delivery-truck", 34, -24, 130) ..
    child { x = -52, y = 24, size = .85, hands = { { 14, 14 }, { 34, 6 } } } .. thing("package", -26, 34, 58),
  shoulder_pole = line("M-84 -2Q0 -40 84 -2", 10, darkWood) .. line("M-80 0V34M80 0V34", 5, steel) ..
    thing("bucket", -74, 54, 58) .. thing("bucket", 74, 54, 58) ..
    child { y = 14, size = .95, hands = { { -36, -30 }, { 36, -30 } } },
}
