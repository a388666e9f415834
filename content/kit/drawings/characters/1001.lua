-- The drawings of the characters 1001 to 1100.
local child, signs, objects = use "mascot/child", use "kit/drawings/signs", use "kit/drawings/objects"
local red, blue, green, yellow = colours.literacy[1], colours.pinyin[1], colours.english[1], "#FFD324"
local wood, darkWood, steel, skin, soil = "#D9A066", "#B57B45", "#A9B4C6", "#FFC83D", "#A2754C"

local function price(words, x, y, size) return thing("@price_tag", x, y, size) ..
    childText(words, x + size * .07, y + size * .12, size * .34) end

-- Repeats a drawing at several places: { x, y, size, turn }.
local function many(drawn, places)
  local all = ""
  for _, place in ipairs(places) do all = all .. at(place[1], place[2], drawn, place[3] or 1, place[4]) end
  return all
end

local ear = line("M0 60V-30Q0 -70 34 -60", 6, green) ..
  many(ellipse(0, 0, 6, 11, "#F2C14E"),
    { { 10, -62, 1, 60 }, { 22, -66, 1, 80 }, { 34, -60, 1, 120 }, { 38, -48, 1, 160 }, { 28, -50, 1, 140 },
      { 40, -34, 1, 180 }, { 30, -36, 1, 170 } }) .. line("M0 30Q-20 10 -26 -14M0 20Q16 4 20 -16", 6, green)
local sprout = line("M0 34V0M0 8Q-18 0 -22 -26M0 8Q16 0 20 -30M0 2V-40", 8, "#6CC46A")
local bun = shape("M-62 40C-76 -60 76 -60 62 40Q0 54 -62 40Z", "#DDBF8A") ..
  shape("M-60 34C-72 -62 72 -62 60 34Q0 46 -60 34Z", "#FBEBCB") .. line("M-30 -22Q-20 -34 -4 -36", 6, white)
local date = ellipse(0, 0, 28, 42, "#B3262B") .. line("M-12 -22Q-4 0 -14 24M8 -28Q16 0 6 26", 4, "#8A1A20") ..
  ellipse(-8, -18, 5, 10, "#E06A66") .. line("M0 -42V-56", 6, "#7D9B4E")
local plum = many(circle(0, -13, 12, "#FF7FA6"),
    { { 0, 0 }, { 0, 0, 1, 72 }, { 0, 0, 1, 144 }, { 0, 0, 1, 216 }, { 0, 0, 1, 288 } }) .. circle(0, 0, 7, yellow)
local orchid = many(ellipse(0, -17, 9, 17, "#B98CF2"),
    { { 0, 0 }, { 0, 0, 1, 72 }, { 0, 0, 1, 144 }, { 0, 0, 1, 216 }, { 0, 0, 1, 288 } }) .. circle(0, 2, 8, "#FFE066")
local petal = ellipse(0, -46, 22, 34, "#FF9EC0")
local meat = box(-19, -19, 38, 38, 10, "#A8512F") .. line("M-8 -8L8 -4M-8 8L8 10", 5, "#7A3320")
local skewer = line("M0 -90V96", 6, wood) .. at(0, -58, meat) .. at(0, -16, meat, 1, 8) .. at(0, 26, meat, 1, -6)
local cone = ellipse(0, 0, 20, 30, "#8A5A30") ..
  line("M-16 -12Q0 0 16 -12M-19 2Q0 14 19 2M-15 16Q0 26 15 16", 5, "#B57B45")

-- A broken plate. Each crack is a jagged line from the middle at an angle.
local shards, cracks = "", { 20, 80, 150, 215, 290, 380 }
local function along(angle, steps)
  local path = ""
  for _, step in ipairs(steps) do
    local turned = math.rad(angle + step[2])
    path = path .. ("L%.0f %.0f"):format(math.cos(turned) * step[1], math.sin(turned) * step[1])
  end
  return path
end
for i = 1, #cracks - 1 do
  local from, to, away = cracks[i], cracks[i + 1], math.rad((cracks[i] + cracks[i + 1]) / 2)
  local edge = along(from, { { 26, 16 }, { 44, -12 }, { 78, 0 } }) .. "A78 78 0 0 1" ..
    along(to, { { 78, 0 }, { 44, -12 }, { 26, 16 } }):sub(2)
  local rim = "M" .. along(from, { { 58, 0 } }):sub(2) .. "A58 58 0 0 1" .. along(to, { { 58, -4 } }):sub(2)
  shards = shards .. at(math.cos(away) * (8 + i % 3 * 6), math.sin(away) * (8 + i % 3 * 6),
      shape("M0 0" .. edge .. "Z", "#E6F2FB") ..
    line("M0 0" .. edge .. "Z", 4, "#8FBFE3") .. line(rim, 7, blue), 1, i % 2 * 8 - 4)
end

local puzzle = ""
for i = 0, 8 do
  if i ~= 5 then
    puzzle = puzzle .. box(i % 3 * 60 - 88, i // 3 * 60 - 88, 56, 56, 8,
        ({ blue, "#7CCB9A", yellow })[(i + i // 3) % 3 + 1])
  end
end

return {
  well_and_buckets = at(0, 0, shape("M-46 14H46L38 92H-38Z", "#8A97AB") .. ellipse(0, 14, 48, 15, "#B9C3D2") ..
      ellipse(0, 14, 36, 9, "#2B3A5E") .. line("M-96 -62Q0 -96 96 -62", 11, darkWood) ..
      line("M-84 -64V0M84 -64V0", 5, steel) .. thing("bucket", -78, 24, 66) .. thing("bucket", 78, 24, 66), 0.93),
  full_suitcase = thing("t-shirt", -36, -28, 84, -16) .. thing("teddy-bear", 34, -40, 84) ..
    thing("socks", 74, -8, 50, 20) .. thing("jeans", -76, -2, 60, -30) .. box(-94, 4, 188, 84, 16, "#2E93D6") ..
    box(-94, 4, 188, 20, 8, blue) .. box(-24, 36, 48, 14, 7, ink) .. line("M-60 24V88M60 24V88", 8, blue),
  carrying_tea = child { face = "girl", x = -10, y = 4, hands = { { -10, 10 }, { 28, 8 } } } ..
    box(-20, 8, 92, 10, 5, darkWood) .. thing("teacup-without-handle", 26, -12, 56),
  passing_the_ball = child { x = -62, y = 12, size = .85, hands = { nil, { 36, -20 } } } ..
    child { x = 62, y = 12, size = .85, shirt = blue, hands = { { -36, -20 }, { 28, 20 } } } ..
    thing("basketball", 0, -44, 48) .. thing("@arrow", 0, 0, 40),
  making_friends = "dog-face -48 30 100, cat-face 50 30 100, red-heart 0 -54 64",
  changing_clothes = "t-shirt -50 -10 92, coat 52 -10 92, @arrow -2 -76 56, @blue_arrow 2 66 56 180",
  borrowing = thing("books", -42, 30, 116) ..
    child { x = 48, y = 12, size = .92, hands = { { -28, 4 }, { 6, 10 } } } .. thing("blue-book", 36, 24, 44),
  cash_machine = box(-72, -94, 144, 188, 16, "#2E93D6") .. box(-54, -76, 108, 60, 8, "#D6F0FF") ..
    childText("¥", 0, -28, 48, "#2E93D6") .. box(-54, 2, 108, 14, 5, ink) .. thing("yen-banknote", 0, 44, 92) ..
    thing("@arrow", 74, 50, 44, 90),
  piggy_bank = thing("pig", 0, 34, 150) .. box(-16, -14, 34, 8, 4, "#A8476A") .. thing("coin", 0, -64, 62) ..
    line("M-44 -66V-40M44 -66V-40", 8, steel),
  paying = thing("rightwards-hand", -50, 22, 100) .. thing("yen-banknote", 6, -6, 66) ..
    thing("shopping-bags", 58, 34, 84) .. thing("@arrow", 14, -60, 50),
  price = thing("teddy-bear", -24, -12, 150) .. price("¥20", 36, 54, 120),
  instant_noodles = shape("M-68 -30H68L50 94H-50Z", red) .. shape("M-62 10H62L58 42H-58Z", white) ..
    line("M-40 26q10 -12 20 0t20 0t20 0t20 0", 6, "#FFB545") .. box(-76, -44, 152, 18, 9, white) ..
    line("M-40 -44Q-30 -58 -14 -50Q4 -62 20 -50Q34 -58 44 -44", 10, "#FFCF5C") ..
    at(0, -78, objects.rising_steam, .3),
  cheap = thing("lollipop", -30, -14, 130) .. price("¥1", 36, 54, 120),
  expensive = thing("ring", -34, -8, 140) .. price("¥999", 8, 58, 170) ..
    thing("face-screaming-in-fear", 62, -46, 70),
  worth = "balance-scale 0 14 180, gem-stone -58 -48 54, money-bag 58 -48 58",
  rich_table = "@table 0 14 190, watermelon -58 -34 62, birthday-cake 4 -44 76, poultry-leg 62 -34 58",
  empty_pockets = child { face = "pensive-face", shirt = "#B9A88C", trousers = "#7C8798",
      hands = { { -42, 26 }, { 42, 26 } } } ..
    shape("M-20 22L-42 30L-36 46L-16 34ZM20 22L42 30L36 46L16 34Z", white) ..
    line("M-20 22L-42 30L-36 46L-16 34M20 22L42 30L36 46L16 34", 3, steel),
  rich_harvest = "farmer -40 -24 130, ear-of-corn 52 -34 80, pear 20 62 64, carrot 66 50 80, tomato -24 66 60",
  mowing = many(line("M-8 30L-18 -14M0 32V-26M8 30L18 -14", 9, "#6CC46A"), { { -70, 62 }, { -28, 64 } }) ..
    many(line("M-5 28V14M5 28V16", 9, "#6CC46A"), { { 14, 64 }, { 50, 64 }, { 84, 64 } }) ..
    line("M44 -84L10 -30", 16, darkWood) .. shape("M16 -34Q-40 -50 -74 4Q-30 -28 6 -18Z", "#8A97AB"),
  ripe_rice = at(0, -7, signs.water .. many(ear, { { -60, 34, 1.1 }, { -16, 40, 1.2 }, { 34, 34, 1.1 } }), 0.92),
  rice_seedlings = box(-98, 6, 196, 88, 24, soil) .. box(-88, 14, 176, 72, 16, "#8FD3F5") ..
    many(sprout, { { -56, 4 }, { 0, 4 }, { 56, 4 }, { -30, 48 }, { 30, 48 } }),
  grain = shape("M-56 -30Q-84 40 -62 92H62Q84 40 56 -30Z", "#D9B07A") .. ellipse(0, -30, 56, 20, "#B98A50") ..
    ellipse(0, -36, 50, 18, "#FFD95C") .. thing("ear-of-corn", 0, 32, 92) .. thing("sheaf-of-rice", 0, -64, 64),
  food = "hamburger -48 -46 88, sushi 50 -46 84, spaghetti -48 48 88, red-apple 50 48 84",
  one_grain = thing("cooked-rice", -34, 40, 110) ..
    at(52, -40, ellipse(0, 0, 26, 46, steel) .. ellipse(0, 0, 22, 42, white) ..
      ellipse(-6, -12, 5, 14, "#EEF2F7"), 1, 24) .. line("M-20 -10Q-10 -40 16 -44", 7, red, "1 14"),
  thorns = at(0, -3, thing("rose", 0, -44, 110) .. line("M0 -10V96", 13, "#3F9E58") ..
      shape("M6 10L34 0L6 26ZM-6 34L-34 24L-6 50ZM6 58L34 48L6 74Z", "#F0443C") .. thing("@arrow", 66, 4, 46, 180)),
  falling_petal = line("M-20 0V94", 9, green) ..
    many(petal, { { -20, -20 }, { -20, -20, 1, 60 }, { -20, -20, 1, 180 }, { -20, -20, 1, 240 },
        { -20, -20, 1, 300 } }) .. circle(-20, -20, 20, yellow) .. at(24, 84, petal, 1, 60) ..
    line("M38 4Q60 14 62 34", 6, steel, "1 12"),
  lotus_pond = signs.water .. ellipse(-40, 62, 54, 20, "#3F9E58") .. ellipse(-40, 58, 54, 20, green) ..
    line("M24 54V0M66 60V-10", 8, "#3F9E58") ..
    shape("M24 20C-20 0 -14 -24 -22 -34Q4 -32 8 -20Q10 -44 24 -60Q38 -44 40 -20Q46 -32 70 -34Q62 -24 68 0Q50 18 24 20Z",
      "#FF9EC0") .. shape("M24 18Q4 -20 24 -58Q44 -20 24 18Z", "#FFC3D8") ..
    shape("M58 -26H88L78 0H68Z", "#8FBF5A") .. ellipse(73, -27, 16, 6, "#C6DE8A"),
  plum_blossom = at(0, 3, line("M-90 84Q-40 50 -20 10T70 -80M-20 10Q20 10 50 40M-52 50Q-70 20 -66 -20", 12,
        "#6B4630") .. many(plum, { { -64, -34, 1.4 }, { -14, -2, 1.5 }, { 26, -50, 1.5 }, { 56, 46, 1.5 },
          { 74, -78, 1 }, { 8, 54, 1 } })),
  orchid = at(0, 5, many(line("M0 60Q-10 -20 -70 -40", 10, "#3F9E58"), { { 0, 0 } }) ..
      line("M0 60Q-30 10 -90 20M4 60Q20 0 84 -6M4 60Q30 24 92 40", 10, green) ..
      line("M0 60Q6 -20 20 -70", 6, "#7D9B4E") ..
      many(orchid, { { 22, -66, 1.2 }, { -10, -36, 1.2 }, { 38, -24, 1.1 } }) ..
      shape("M-40 56H40L30 96H-30Z", "#C2703F") .. box(-46, 50, 92, 14, 5, "#E08A55"), 0.98),
  pine = thing("evergreen-tree", -22, -2, 196) .. at(64, 56, cone, 1.1) .. at(-48, 20, cone, .5) ..
    at(4, 34, cone, .5) .. at(-22, -24, cone, .5),
  poplar = box(-9, 30, 18, 66, 4, darkWood) ..
    shape("M0 -98C46 -40 40 40 16 56H-16C-40 40 -46 -40 0 -98Z", "#6CC46A") ..
    shape("M0 -98C46 -40 40 40 16 56H4Q24 -10 0 -98Z", "#4FA85A") ..
    at(-66, 66, line("M0 30V6", 9, darkWood) ..
      shape("M0 -46C20 -20 18 8 8 14H-8C-18 8 -20 -20 0 -46Z", "#8FD694")) ..
    at(66, 66, line("M0 30V6", 9, darkWood) .. shape("M0 -46C20 -20 18 8 8 14H-8C-18 8 -20 -20 0 -46Z", "#8FD694")),
  red_dates = at(-44, 24, date, 1.15, -14) .. at(44, 26, date, 1.15, 16) .. at(0, -14, date, 1.2),
  mandarin = thing("tangerine", -36, -30, 120) ..
    many(shape("M-40 8Q0 -44 40 8Q0 34 -40 8Z", "#FF9A3C") ..
      line("M-30 6Q0 18 30 6", 4, "#FFD9A8"), { { 46, 22, 1.05, 20 }, { 10, 66, 1.05, -12 } }),
  straw = shape("M-52 -20H52L42 80Q40 94 26 94H-26Q-40 94 -42 80Z", "#D6EEFB") ..
    shape("M-48 10H48L42 80Q40 92 26 92H-26Q-40 92 -42 80Z", "#FFB545") ..
    line("M-6 72L18 -62L64 -78", 15, "#F0443C") ..
    line("M-2 50v.1M4 18v.1M12 -28v.1M30 -66v.1M52 -74v.1", 8, white) .. thing("@arrow", -46, -62, 50),
  paper_crane = shape("M-10 20L-96 -70L-40 40Z", "#FF9EC0") .. shape("M10 20L60 -86L44 40Z", "#FF7FA6") ..
    shape("M-50 30L50 30L0 84Z", "#E86A92") .. shape("M40 34L86 -20L98 0L84 -4L46 62Z", "#FFC3D8") ..
    shape("M-44 34L-98 60L-30 58Z", "#FFC3D8") .. shape("M-10 20L10 20L0 84Z", "#FF9EC0"),
  drinking = at(-2, 0, thing("boy", -14, -4, 170) .. at(54, 40, objects.glass, .5, -62) .. circle(74, 62, 15, skin) ..
      circle(56, 70, 13, skin)),
  drinks = "bubble-tea -62 6 110, tropical-drink 4 6 110, glass-of-milk 66 20 74",
  in_class = at(0, 2, at(0, -44, objects.board, .8) .. childText("b p m", 0, -30, 46, white) ..
      thing("boy", -62, 58, 68) .. thing("girl", 0, 58, 68) .. thing("child", 62, 58, 68) ..
      box(-98, 84, 196, 14, 6, wood), 0.98),
  steamed_buns = at(-40, 46, bun, .8) .. at(44, 46, bun, .8) .. at(0, -8, bun, .9) ..
    at(0, -76, objects.rising_steam, .34),
  skewers = at(-36, 0, skewer, 1, -8) .. at(36, 0, skewer, 1, 8),
  stone_block = shape("M-80 -30L-20 -70L84 -50L30 -6Z", "#C6CDD8") ..
    shape("M-80 -30L30 -6L34 84L-74 52Z", "#9AA6B8") .. shape("M30 -6L84 -50L86 34L34 84Z", "#7C889C") ..
    circle(-40, 10, 6, "#8593A8") .. circle(-6, 34, 8, "#8593A8") .. circle(-46, 40, 5, "#8593A8"),
  heap = shape("M-98 92Q-70 30 -36 10Q0 -40 36 6Q74 30 98 92Z", soil) ..
    shape("M-36 10Q0 -40 36 6Q10 20 -36 10Z", "#BC8D63") .. circle(-40, 56, 7, "#7A5233") ..
    circle(6, 48, 9, "#7A5233") .. circle(44, 66, 7, "#7A5233") ..
    child { x = 0, y = -52, size = .54, hands = { { -30, -50 }, { 30, -50 } } },
  flock = at(0, -1, signs.meadow .. thing("ewe", -52, -10, 74) .. thing("ewe", 26, -14, 74) ..
      thing("ewe", -24, 34, 80) .. thing("ewe", 58, 30, 80) .. thing("ewe", 8, 72, 70), 0.98),
  one_horse = "@meadow, horse 24 12 140, =1 -66 -50 80",
  one_car = "taxi 10 24 170, =1 -64 -58 74",
  on_a_hanger = line("M-84 -40L0 -74L84 -40M0 -74V-84Q22 -90 14 -70", 9, darkWood) ..
    thing("womans-clothes", 0, -12, 176),
  top_of_the_head = thing("boy", 0, 34, 132) .. thing("baby-chick", 0, -56, 66) .. thing("@arrow", 62, -34, 44, 160),
  easel = at(0, 0, line("M-40 60L-66 98M40 60L66 98M0 -90V-98", 10, darkWood) .. box(-86, -88, 172, 140, 6, wood) ..
      box(-74, -76, 148, 116, 2, "#CDEBFF") .. shape("M-74 10Q-30 -14 10 8T74 2V40H-74Z", "#8FD694") ..
      thing("sun", 40, -46, 44) .. thing("house", -24, -10, 60) .. box(-90, 50, 180, 12, 5, darkWood), 0.96),
  first_in_line = child { x = 58, y = 4, shirt = "#F0443C" } .. child { x = -8, y = 20, size = .82, face = "girl" } ..
    child { x = -66, y = 26, size = .74, shirt = blue } .. thing("@arrow", 16, -76, 40) ..
    childText("1", 58, 14, 30, white),
  stretch_of_road = shape("M-98 -20L60 -60L98 20L-60 60Z", "#8A93A6") ..
    shape("M-98 -20L-60 60V78L-98 -2Z", "#6B7188") .. shape("M-60 60L98 20V38L-60 78Z", "#5C6178") ..
    line("M-74 18L76 -20", 9, white, "26 20"),
  storeys = box(-58, -94, 116, 44, 4, "#C6CDD8") .. box(-58, -48, 116, 44, 0, "#C6CDD8") ..
    box(-66, -2, 132, 46, 4, red) .. box(-58, 46, 116, 48, 0, "#C6CDD8") ..
    (function()
      local drawn = ""
      for i = 0, 11 do drawn = drawn .. box(i % 3 * 36 - 48, i // 3 * 47 - 86, 24, 26, 3,
          i // 3 == 2 and "#FFF0A8" or "#8FBFE3") end
      return drawn
    end)() .. thing("@arrow", -82, 20, 34),
  once_through = "@turning_arrow 0 3 200, open-book -4 9 90",
  clever = thing("girl", 0, 34, 130) .. thing("graduation-cap", 0, -36, 112) .. thing("sparkles", 74, -60, 48) ..
    thing("hundred-points", -70, -66, 44),
  heavy_hippo = at(0, 0, thing("hippopotamus", 0, -22, 170) .. line("M-94 44Q0 104 94 44", 16, wood) ..
      box(-98, 40, 18, 56, 4, darkWood) .. box(80, 40, 18, 56, 4, darkWood), 0.97),
  hero = shape("M-16 -22L-74 66L-30 56L0 70L30 56L74 66L16 -22Z", "#F0443C") ..
    child { shirt = blue, trousers = "#2E5FB0", hands = { { -26, 12 }, { 30, -52 } } } .. thing("star", 0, 2, 28),
  brave_with_the_doctor = thing("boy", -28, 0, 140) .. thing("syringe", 56, 34, 90) ..
    thing("thumbs-up", 58, -56, 60),
  little_red_flower = thing("girl", -14, -10, 160) .. circle(54, 54, 44, white) ..
    at(54, 54, painted("rosette", { ["#ff6723"] = "#C2262F", ["#ff822d"] = "#F0443C", ["#ffb02e"] = "#FF8A80" }), .4),
  shovelling = signs.meadow .. child { x = -18, y = 10, size = .95, turn = 8, hands = { { 14, 10 }, { 34, 22 } } } ..
    line("M-14 -10L50 64", 8, darkWood) .. shape("M40 50L58 40L76 70L58 82Z", "#8A97AB") ..
    ellipse(76, 80, 22, 10, soil) .. thing("sweat-droplets", 44, -66, 36),
  uphill = at(0, 0, shape("M-98 94L98 10V94Z", green) .. line("M-98 94L98 10", 8, "#3BA96B") ..
      thing("rock", 48, -22, 96) .. child { x = -34, y = 2, size = .85, turn = 18,
        hands = { { 18, -8 }, { 40, -12 } }, feet = { { -30, 62, -1 }, { 12, 66 } } }, 0.97),
  returning_a_purse = child { x = -50, y = 10, size = .95, hands = { nil, { 38, 6 } } } ..
    child { face = "woman", x = 54, hands = { { -38, 4 }, { 30, 20 } } } .. thing("purse", 2, 6, 48),
  it_was_me = child { x = -34, y = 0, hands = { { -28, 24 }, { 30, -52 } } } .. ellipse(48, 82, 44, 12, soil) ..
    thing("potted-plant", 52, 52, 84, 80),
  sharing_an_umbrella = thing("umbrella", 8, -44, 120) ..
    child { face = "girl", x = -30, y = 26, size = .8, hands = { nil, { 42, -2 } } } .. thing("cat", 50, 62, 70) ..
    line("M-88 -70L-94 -50M-80 -20L-86 0M88 -60L82 -40M92 -8L86 12", 7, blue),
  feeding_the_dog = child { x = -40, y = 8, hands = { nil, { 40, 4 } } } .. thing("meat-on-bone", 16, 14, 44) ..
    thing("dog-face", 60, 42, 76) .. thing("red-heart", 62, -22, 40),
  ugly_duckling = thing("baby-chick", -58, 48, 66) .. thing("baby-chick", 62, 52, 66) ..
    at(0, -16, painted("baby-chick", { ["#fcd53f"] = "#A3A9B8", ["#f9c23c"] = "#7F8699", ["#ff822d"] = "#5E6478",
          ["#ff6723"] = "#5E6478" }), .62),
  flowers_and_rainbow = "rainbow 0 -26 160, hibiscus -56 50 84, rose 4 48 90, butterfly 60 36 76",
  karst = box(-100, -100, 200, 200, 30, "#DDF2FF") .. shape("M-100 40V-20Q-84 -60 -64 -20V40Z", "#9CC7B8") ..
    shape("M-50 44V-40Q-26 -104 0 -40V44Z", "#6FB095") .. shape("M14 42V-10Q36 -70 58 -10V42Z", "#8DBFAB") ..
    shape("M56 44V10Q76 -30 100 6V44Z", "#6FB095") ..
    shape("M-100 40H100V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#6CC4F5") .. line("M-30 70H34", 9, darkWood) ..
    thing("person-standing", 2, 46, 46),
  fresh = "leafy-green -40 -26 110, tomato 46 -30 84, cucumber -8 52 100, droplet 66 44 40, sparkles 78 -78 36",
  clear_water = objects.glass .. thing("sparkles", 66, -58, 60),
  loud = "loudspeaker -30 0 140, @sound 64 0 110",
  pencil_point = shape("M-98 -64L-24 -64V64H-98Z", "#F0443C") .. shape("M-24 -64L66 -14V14L-24 64Z", "#FFE0B0") ..
    shape("M66 -14L96 0L66 14Z", ink) .. line("M-98 -22H-24M-98 22H-24", 5, "#C2262F") ..
    thing("@arrow", 76, -58, 50, 90),
  flat_land = at(0, 0, box(-100, -100, 200, 200, 30, "#CDEBFF") ..
      shape("M-100 30H100V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#8FD694") ..
      line("M-100 30H100", 8, "#3BA96B") .. child { x = -40, y = -26, size = .68 } .. thing("bicycle", 40, -4, 80) ..
      at(0, 66, line("M-70 0H70M-50 -16L-70 0L-50 16M50 -16L70 0L50 16", 9, white)), 0.95),
  straight_line = "@ruler_line 0 0 200, straight-ruler -10 10 170 -45, pencil 70 -66 56",
  ruler_line = line("M-92 -46H62", 13, red),
  winding_road = signs.meadow .. shape("M-60 100Q-70 74 -10 66T30 46T-30 32T6 16L18 16Q-2 30 42 38T30 74T-6 100Z",
      "#8A93A6") .. line("M-34 92Q-30 80 16 68T24 42T-14 28", 4, white, "8 9"),
  bent_bamboo = at(0, -5, line("M-60 96Q-64 -60 40 -62", 18, "#6CC46A") ..
      line("M-72 50H-48M-70 2H-46M-54 -36L-36 -22M-10 -66L-4 -50", 6, "#3F9E58") ..
      thing("@panda_hold", 48, 8, 130) .. line("M40 -62Q52 -60 58 -52", 18, "#6CC46A")),
  leaning_house = at(0, 0, line("M-96 84H96", 13, green) .. thing("house", 4, -2, 150, 20) ..
      line("M-70 -84V60", 6, steel, "1 14"), 0.96),
  broken_window = box(-90, -90, 180, 180, 10, darkWood) .. box(-76, -76, 152, 152, 2, "#BFE6FF") ..
    shape("M0 -44L12 -16L46 -30L26 2L54 26L16 24L6 56L-10 24L-46 34L-24 4L-50 -22L-14 -14Z", "#4A5B8F") ..
    line("M46 -30L70 -50M54 26L72 40M6 56V74M-46 34L-70 50M-50 -22L-72 -34M0 -44V-74", 4, white) ..
    thing("soccer-ball", 4, 6, 52),
  shards = shards,
  snapped = at(6, 0, at(-48, 18, box(-50, -14, 84, 28, 0, yellow) .. box(-62, -14, 16, 28, 5, "#FF9EC0") ..
        shape("M34 -14L46 -6L36 0L48 8L34 14Z", "#FFE0B0"), 1, -28) ..
      at(46, 22, shape("M-40 -14L-28 -4L-42 4L-30 14H24V-14Z", yellow) .. shape("M24 -14L54 0L24 14Z", "#FFE0B0") ..
        shape("M42 -6L54 0L42 6Z", ink), 1, 28) .. line("M0 -66V-44M-30 -62L-20 -42M30 -62L20 -42", 8, red), 0.98),
  missing_piece = puzzle .. tag("rect",
      { x = 35, y = -25, width = 50, height = 50, rx = 6, fill = "none", stroke = red, stroke_width = 6,
        stroke_dasharray = "8 8" }),
  mending = thing("jeans", -14, 0, 190) ..
    at(-36, 20, box(-20, -18, 40, 36, 4, "#FFB545") ..
      tag("rect", { x = -20, y = -18, width = 40, height = 36, rx = 4, fill = "none", stroke = "#8A3A2A",
          stroke_width = 4, stroke_dasharray = "6 6" })) .. thing("sewing-needle", 56, -10, 90),
  car_repair = "automobile -14 34 160, wrench 52 -46 90",
  knitting = line("M-84 -70L30 6M84 -70L-30 6", 8, darkWood) .. circle(-84, -70, 10, red) ..
    circle(84, -70, 10, red) .. box(-44, -8, 88, 100, 4, colours.math[1]) ..
    line("M-44 14H44M-44 38H44M-44 62H44", 8, "#C9BBFA", "6 12") .. thing("yarn", 72, 56, 56),
  colouring = shape("M0 84C-120 10 -84 -74 -36 -70Q-8 -68 0 -40Q8 -68 36 -70C84 -74 120 10 0 84Z", white) ..
    shape("M0 84C-120 10 -84 -74 -36 -70Q-8 -68 0 -40Z", "#F0443C") ..
    line("M0 84C-120 10 -84 -74 -36 -70Q-8 -68 0 -40Q8 -68 36 -70C84 -74 120 10 0 84Z", 7) ..
    thing("paintbrush", 34, 26, 100, 90),
  tracing = line("M-10 -80L14 -24L74 -20L28 18L44 78L-10 44L-64 78L-48 18L-94 -20L-34 -24Z", 8, steel, "1 15") ..
    line("M-34 -24L-10 -80L14 -24L74 -20", 11, red) .. at(60, 30, thing("pencil", 0, 0, 90), 1, 90),
  copying = at(-50, -14, objects.paper, .62) .. at(50, -14, objects.paper, .62) ..
    line("M-74 -44H-26M-74 -22H-26M-74 0H-40", 8, ink) .. line("M26 -44H74M26 -22H50", 8, red) ..
    thing("pencil", 66, 10, 64) .. thing("@curved_arrow", 0, 74, 60),
  footprints_in_sand = "@sand, footprints 0 30 130",
  pencil_cup = at(-26, -36, thing("pencil", 0, 0, 96), 1, 130) .. at(26, -38, thing("pencil", 0, 0, 96), 1, 142) ..
    at(0, -50, thing("crayon", 0, 0, 80), 1, 130) .. shape("M-56 -6H56L48 92H-48Z", blue) ..
    box(-62, -14, 124, 16, 6, "#2E93D6") .. thing("star", 0, 44, 50),
}
