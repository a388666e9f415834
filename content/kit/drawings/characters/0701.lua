-- The drawings of the characters 701 to 800.
local child, signs, objects = use "mascot/child", use "kit/drawings/signs", use "kit/drawings/objects"
local red, blue, green = colours.literacy[1], colours.pinyin[1], colours.english[1]
local wood, darkWood, steel = "#D9A066", "#B57B45", "#A9B4C6"

local function page(words, size, more) return objects.paper .. childText(words, 0, size * .3, size) ..
  (more or "") end
local function chinese(words, x, y, size, colour) return text(words, x, y + size * .36, size, colour) end
-- A road that forks.
local fork = signs.meadow .. shape("M-26 100L-14 58L-92 10L-70 0L2 38L66 -4L90 6L26 58L34 100Z", "#E9D3A6")

-- A rope with a simple knot. The three pieces that lie in front are drawn a second time, over the rest.
local rope = "M66 94Q34 64 35 27C38 2 27 -29 7 -48C-13 -67 -40 -74 -57 -66C-74 -59 -79 -38 -67 -20" ..
  "C-56 -1 -28 13 -0 13C28 13 56 -1 67 -20C79 -38 74 -59 57 -66C40 -74 13 -67 -7 -48C-27 -29 -38 2 -35 27Q-34 64 -66 94"
local knot = line(rope, 27, "#1F6FC4") .. line(rope, 18, blue)
for _, front in ipairs { "M34 35C38 18 35 -5 25 -24", "M-60 -10C-47 3 -25 12 -4 13",
  "M26 -68C8 -63 -10 -49 -22 -31" } do
  knot = knot .. tag("path", { d = front, fill = "none", stroke = "#1F6FC4", stroke_width = 27 }) .. line(front, 18,
    blue)
end

local function wagon(x, colour)
  return box(x - 44, -34, 88, 70, 10, colour) .. box(x - 32, -22, 28, 28, 5, "#D6F0FF") ..
    box(x + 4, -22, 28, 28, 5, "#D6F0FF") .. circle(x - 24, 40, 14, ink) .. circle(x + 24, 40, 14, ink)
end

return {
  blessing = "palms-up-together 0 38 130, heart-with-ribbon 0 -40 110",
  hope = signs.dark .. child { x = -14, y = 28, size = .82, face = "girl", hands = { { -24, -52 }, { 30, -54 } } } ..
    thing("star", 20, -62, 74),
  dream = "@panda_lie -20 44 120, @thought 10 -36 150, rocket 10 -46 80",
  reminder = box(-74, -66, 148, 150, 8, "#E0A800") .. box(-78, -70, 148, 148, 6, "#FFE066") ..
    thing("umbrella", -4, 12, 110) .. thing("pushpin", 6, -66, 66),
  forgot_umbrella = at(-2, 6, child { x = -46, y = 24, size = .85, hands = { { -30, 22 }, { 16, -62 } } } ..
      thing("cloud-with-rain", -46, -72, 74) .. at(46, -26, signs.thought, .58) ..
      thing("umbrella", 46, -34, 54), 0.99),
  i_know = at(0, 8, child { x = -6, y = 22, size = .86, face = "girl", hands = { nil, { 40, -48 } } } ..
      thing("light-bulb", -18, -74, 52) .. at(-18, -74, signs.rays, .36), 0.98),
  know_the_way = signs.meadow .. shape("M-10 100Q-10 60 40 52T60 12L72 12Q90 50 50 66T50 100Z", "#E9D3A6") ..
    thing("house", 62, -8, 66) .. child { x = -44, y = 22, size = .85, hands = { nil, { 42, -18 } } },
  understood = "ear -38 14 150, light-bulb 52 -34 100, @curved_arrow -4 -78 60",
  meeting = child { x = -48, hands = { { -34, -38 }, { 46, 4 } } } ..
    child { x = 48, face = "girl", mirrored = true, hands = { { -34, -38 }, { 46, 4 } } },
  recognising = box(-4, -86, 100, 124, 12, "#D5DEEA") .. box(0, -86, 96, 120, 12, white) ..
    thing("panda", 48, -28, 82) .. child { x = -52, y = 20, size = .9, hands = { nil, { 48, -22 } } } ..
    thing("@right_mark", 78, 60, 44),
  wise_words = child { face = "old-man", x = -40, hands = { { -30, 20 }, { 34, -42 } } } ..
    child { x = 54, y = 32, size = .7 } .. thing("balance-scale", 62, -64, 64),
  finding_out = child { x = -44, y = 8, face = "girl", hands = { nil, { 40, 4 } } } ..
    thing("lady-beetle", 48, 30, 60) .. circle(48, 26, 50, "#D6F0FF", .45) ..
    tag("circle", { cx = 48, cy = 26, r = 48, fill = "none", stroke = ink, stroke_width = 9 }) ..
    line("M12 60L-8 80", 14, darkWood),
  hard_sum = at(-24, -10, page("93×78", 40, childText("–406÷7", 0, 58, 34)), .94) ..
    thing("confounded-face", 54, 52, 90),
  easy_sum = at(-24, -10, page("1+1=2", 42), .94) .. thing("smiling-face-with-sunglasses", 54, 52, 90),
  light_as_a_feather = child { y = 20, size = .9, hands = { { -30, 22 }, { 34, -46 } } } ..
    thing("feather", 40, -62, 70) .. thing("thumbs-up", -66, 4, 50),
  question_sheet = page("1+2=", 46, box(-24, 30, 48, 44, 8, "#FFE9C9") .. childText("?", 0, 66, 42, red)),
  full_marks = page("", 10, childText("100", 0, -16, 58, "#F0443C") .. line("M-44 0H44M-36 12H36", 6, "#F0443C") ..
      line("M-44 38H44M-44 58H20", 6, steel)) .. thing("star", 56, 62, 70),
  exam = at(0, -3, child { y = -8, hands = { { -22, 30, 1 }, { 20, 28, -1 } } } .. box(-96, 22, 192, 18, 6, wood) ..
      line("M-76 40V96M76 40V96", 14, darkWood) .. shape("M-34 22L-26 4H36L44 22Z", white) ..
      thing("pencil", 30, -4, 40)),
  practising = box(-94, -94, 188, 188, 12, white) .. (function()
    local drawn = ""
    for i = 0, 8 do
      local x, y = i % 3 * 60 - 60, i // 3 * 60 - 60
      drawn = drawn .. box(x - 28, y - 28, 56, 56, 4, "#FFF1D2") ..
        line(("M%d %dv48M%d %dh48"):format(x, y - 24, x - 24, y),
        2, "#E8C890", "4 6") .. (i < 5 and chinese("大", x, y, 48) or "")
    end
    return drawn
  end)() .. thing("pencil", 50, 44, 100),
  teaching = at(14, -26, objects.board, .84) .. childText("a o e", 26, -18, 46, white) ..
    child { face = "woman", x = -62, y = 16, size = .95, hands = { nil, { 42, -20 } } } .. thing("boy", 12, 72, 54) ..
    thing("girl", 70, 72, 54),
  telling = child { face = "old-woman", x = -42, y = 6, hands = { { -14, 14, 1 }, { 26, 10 } } } ..
    thing("open-book", -36, 20, 60) .. thing("boy", 56, 54, 74) .. at(44, -46, signs.bubble, .55) ..
    thing("wolf", 44, -54, 48),
  fairy_tale = "open-book 0 30 146, princess -44 -46 96, dragon 46 -44 100",
  three_pigs = "open-book 0 31 146, wolf -48 -51 94, pig 44 -47 94",
  talking = thing("boy", -50, 48, 100) .. thing("girl", 56, 48, 92) .. at(-30, -46, signs.bubble, .6) ..
    at(52, -46, signs.bubble_right, .48) .. line("M-60 -66H0M-60 -48H-14", 8, steel) ..
    line("M30 -60H74M30 -46H60", 7, steel),
  hello_in_chinese = at(0, 6, thing("girl", -44, 52, 96) .. at(10, -30, signs.bubble, .9) ..
      chinese("你好", 10, -42, 70, red), 0.98),
  composition = objects.paper .. line("M-44 -62H44", 12) .. line("M-44 -34H44M-44 -12H44M-44 10H10", 7, steel) ..
    thing("writing-hand", 30, 46, 104),
  word_cards = thing("elephant", 0, -44, 104) .. box(-92, 14, 88, 84, 12, red) .. box(4, 14, 88, 84, 12, red) ..
    chinese("大", -48, 54, 66, white) .. chinese("象", 48, 54, 66, white),
  sentence = thing("boy", -50, -44, 90) .. thing("red-heart", 6, -44, 44) .. thing("woman", 58, -44, 90) ..
    box(-98, 24, 196, 60, 14, "#E8C890") .. box(-98, 18, 196, 60, 14, white) .. chinese("我爱妈妈。", 6, 46, 38),
  old_poem = box(-76, -80, 152, 160, 0, "#FFF1D2") .. box(-92, -94, 184, 20, 10, darkWood) ..
    box(-92, 76, 184, 20, 10, darkWood) .. thing("full-moon", -36, -40, 52) ..
    shape("M-72 74L-36 20L-14 48L4 30L30 74Z", "#9DB4A5") .. line("M56 -56V30M32 -56V10M8 -56V-10", 8, ink, "1 15"),
  dictionary = shape("M-62 -84H66V88H-62Q-82 88 -82 70V-66Q-82 -84 -62 -84Z", "#C2462F") ..
    box(-70, 62, 140, 26, 4, white) .. line("M-62 70H66M-62 79H66", 3, steel) .. box(-82, -88, 156, 152, 14, red) ..
    box(-82, -88, 24, 152, 10, "#C2462F") .. box(-40, -62, 96, 70, 8, "#FFE9C9") .. chinese("字", 8, -28, 56),
  turning_page = at(0, -5, thing("open-book", 0, 20, 180) ..
      shape("M0 -26Q20 -88 74 -74Q58 -34 54 30Q20 18 0 50Z", "#FFFDF6") ..
      line("M0 -26Q20 -88 74 -74Q58 -34 54 30Q20 18 0 50Z", 4, steel) ..
      at(-30, -72, group(signs.curved_arrow, { transform = "scale(-1,1)" }), .4)),
  stamp = box(-76, -88, 152, 176, 0, white) .. line("M-76 -88H76V88H-76Z", 14, "#8FBFE3", "1 19.6") ..
    box(-60, -72, 120, 144, 4, "#CDEBFF") .. thing("panda", 0, 0, 100) .. childText("80分", 28, -44, 28, red),
  posting = "postbox 36 0 190, envelope -58 -16 84, @arrow -58 40 60",
  quarter_hour = circle(0, 0, 94, blue) .. circle(0, 0, 80, white) ..
    shape("M0 0V-76A76 76 0 0 1 76 0Z", "#FFA595") .. line("M0 -74V-62M74 0H62M0 74V62M-74 0H-62", 8) ..
    line("M0 0V-50", 8) .. line("M0 0H62", 8, red) .. circle(0, 0, 8),
  seven_days = (function()
    local drawn = ""
    for i, day in ipairs { "一", "二", "三", "四", "五", "六", "日" } do
      local x, y = (i < 5 and i * 49 - 122 or (i - 5) * 49 - 49), i < 5 and -30 or 34
      drawn = drawn .. box(x - 23, y - 26, 46, 56, 10, i < 6 and colours.pinyin[2] or colours.literacy[2]) ..
        box(x - 23, y - 28, 46, 52, 10, i < 6 and blue or red) .. chinese(day, x, y - 2, 34, white)
    end
    return drawn
  end)(),
  weekend = objects.calendar .. (function()
    local drawn = ""
    for i = 0, 27 do
      drawn = drawn .. box(i % 7 * 23 - 80, i // 7 * 28 - 30, 19, 22, 4, i % 7 > 4 and red or "#DCE5F0")
    end
    return drawn
  end)(),
  festival = "red-paper-lantern 0 -40 116, moon-cake -54 50 88, red-envelope 54 50 84",
  six_years = "birthday-cake 0 40 130, =6 0 -52 100",
  portion = at(0, 40, objects.dish) .. thing("shortcake", 0, -4, 120),
  seasons = "cherry-blossom -50 -50 92, sun 50 -50 96, maple-leaf -50 50 92, snowflake 50 50 92",
  universe = box(-100, -100, 200, 200, 30, "#2B2D5E") .. thing("ringed-planet", 36, -36, 100) ..
    thing("rocket", -42, 40, 84) .. thing("star", -54, -58, 34) .. thing("star", 60, 54, 28) ..
    thing("full-moon", 14, 70, 30),
  shadow = signs.meadow .. shape("M-10 84L30 62Q66 30 86 40Q100 56 66 74L26 92Z", "#4E9A5B", .8) ..
    child { x = -26, y = 12, size = .95 } .. thing("sun", -70, -70, 54),
  taking_a_photo = child { face = "man", x = -44, y = 6, size = .95, hands = { { -12, -40, 1 }, { 12, -40, -1 } } } ..
    thing("camera-with-flash", -44, -40, 60) ..
    child { face = "girl", x = 56, y = 24, size = .78, hands = { { -34, -34 }, { 34, -34 } } },
  pink_shirt = line("M-50 -52L0 -80L50 -52M0 -80V-88Q18 -92 12 -78", 7, darkWood) ..
    at(0, 18, use("kit/drawings/english").shirt :gsub("#6DB8F7", "#FFB3CC"):gsub("#A8D6FB", "#FFD9E6"):gsub("#2F8FEF",
        "#F0789E"):gsub("#1F6FC4", "#C94F78"), .82),
  collar = at(0, -3, shape("M-50 -50L-96 -10V100H96V-10L50 -50Z", "#CFE6FA") .. line("M0 20V100", 5, "#8FBFE3") ..
      circle(0, 60, 6, "#8FBFE3") .. shape("M-40 -64H40L0 16Z", "#8FBFE3") ..
      shape("M-40 -76L-66 -40L-30 14L0 -10ZM40 -76L66 -40L30 14L0 -10Z", red) .. at(76, -76, signs.arrow, .3, 140)),
  sleeves = shape("M-30 -70H30L52 -56V80H-52V-56Z", "#DDE6F0") .. shape("M-22 -70Q0 -44 22 -70Z", "#B9C8DA") ..
    shape("M-48 -62L-100 34L-70 50L-48 6ZM48 -62L100 34L70 50L48 6Z", red) ..
    line("M-94 26L-68 40M94 26L68 40", 8, colours.literacy[2]),
  putting_on_a_hat = child { face = "girl", y = 16, size = 1, hands = { { -34, -62, -1 }, { 34, -62, 1 } },
      wears = thing("womans-hat", 0, -84, 74) },
  now = "mantelpiece-clock 0 34 140, backhand-index-pointing-down 0 -60 84",
  old_cart = signs.sand .. thing("horse", -44, 20, 100) .. line("M-30 30H40", 7, darkWood) ..
    box(6, -22, 78, 50, 6, red) .. shape("M-4 -20L45 -58L94 -20Z", "#7A4A22") .. thing("wheel", 44, 48, 62),
  special = thing("blossom", -62, -62, 64) .. thing("blossom", 62, -62, 64) .. thing("blossom", -62, 62, 64) ..
    thing("blossom", 62, 62, 64) .. thing("hibiscus", 0, 0, 110),
  red_light = "@traffic_light -44 0 190, raised-hand 44 24 100",
  leaving = at(12, 0, at(-40, -4, objects.house_door, .95) ..
      child { x = 40, y = 14, size = .9, hands = { { -38, -44 }, { 30, 22 } }, feet = { { -22, 64 }, { 24, 66 } } } ..
      at(84, 20, signs.arrow, .2), 0.87),
  staying = "~person-walking-facing-right 52 -13 130, dog -34 31 120, bone -70 81 40",
  another_one = at(-2, 0, at(-30, 30, objects.dish, .7) .. thing("cookie", -56, 10, 60) ..
      thing("cookie", -8, 10, 60) .. thing("cookie", 58, -46, 66) .. at(58, -46, signs.ring, .46), 0.98),
  always = "@turning_arrow 0 3 200, sun -24 9 76, crescent-moon 34 7 56",
  either = "strawberry -58 10 100, banana 56 10 100, red-question-mark 0 -50 66",
  author = at(0, -3, child { face = "woman", y = -8, hands = { { -24, 28, 1 }, { 26, 20, -1 } } } ..
      box(-96, 26, 192, 18, 6, wood) .. line("M-76 44V96M76 44V96", 14, darkWood) ..
      thing("notebook-with-decorative-cover", -62, 2, 52) .. shape("M-30 26L-22 10H30L38 26Z", white) ..
      thing("fountain-pen", 34, 0, 50)),
  with_strawberry = "soft-ice-cream -50 0 130, plus 12 10 50, cherries 64 10 80",
  burger_and_fries = "hamburger -54 14 100, plus 4 14 44, french-fries 58 10 90",
  frog_in_the_box = at(0, 2, thing("frog", 0, -30, 120) ..
      at(0, 44, box(-78, -20, 156, 70, 6, "#7A63D6") .. box(-14, -20, 28, 70, 0, "#FFD324")) ..
      at(-74, -30, box(-30, -8, 60, 16, 5, colours.math[1]), 1, -50) ..
      line("M66 -50L84 -66M72 -22L94 -26M40 -84L50 -98", 8, red)),
  rain_and_joy = at(0, -6, thing("cloud-with-rain", -50, -54, 90) .. thing("cloud-with-rain", 50, -54, 90) ..
      at(0, 78, objects.rain_puddle, .9) ..
      child { y = 20, size = .8, shirt = "#FFD324", trousers = "#FFD324", hands = { { -40, -36 }, { 40, -36 } },
        feet = { { -26, 54 }, { 26, 54 } } }, 0.97),
  strong_ant = "ant 0 52 110, watermelon 0 -34 140",
  tunnel = signs.sky .. shape("M-100 100V30Q-60 -90 0 -80T100 30V70Q100 100 70 100Z", green) ..
    shape("M-60 100V40C-60 -40 60 -40 60 40V100Z", "#8A93A6") ..
    shape("M-48 100V42C-48 -26 48 -26 48 42V100Z", "#2B2D5E") .. thing("train", 0, 54, 90),
  joined_wagons = at(0, 0, line("M-20 20H20", 10) .. wagon(-52, red) .. wagon(52, blue) ..
      line("M-100 60H100", 8, steel), 0.95),
  tied = knot,
  bricklayer = "brick 34 42 130, man-construction-worker -38 -26 130",
  clean_teeth = thing("beaming-face-with-smiling-eyes", -14, 14, 150) .. thing("toothbrush", 34, 40, 90) ..
    thing("@right_mark", 62, -62, 66),
  tidying = at(0, -7, thing("teddy-bear", -20, -30, 90) .. thing("soccer-ball", 36, -26, 60) ..
      at(0, 40, signs.box, .8) .. thing("@right_mark", 70, -66, 56), 0.99),
  thirsty_flower = "wilted-flower -36 24 140, @thought 44 -44 110, droplet 44 -52 52",
  begging = "dog-face -32 34 124, @bubble 44 -44 114, bone 44 -52 60",
  on_your_marks = shape("M-100 60H100V78H-100Z", "#E4604F") .. line("M54 50V92", 10, white) ..
    child { x = -8, y = 8, turn = 34, hands = { { -6, 36 }, { 34, 26 } },
      feet = { { -44, 44, -1 }, { 12, 60, -1 } } },
  packing = "backpack 16 34 140, notebook -66 -50 56, pencil -8 -68 50, @curved_arrow 60 -66 60",
  sheltered = "umbrella 0 -22 180, baby-chick -30 58 74, baby-chick 36 62 62",
  correcting = page("", 10, childText("1+1=", -18, -14, 38) .. childText("3", 42, -14, 38) ..
      line("M30 -42L54 -12M54 -42L30 -12", 7, "#F0443C") .. childText("2", 42, 44, 50, "#F0443C")) ..
    thing("pencil", -30, 52, 80),
  accepting = child { x = -56, y = 6, size = .95, hands = { nil, { 42, 0 } } } ..
    child { x = 56, y = 6, size = .95, face = "girl", hands = { { -42, 4 }, { -16, 12 } } } ..
    thing("bouquet", 2, -8, 66),
  crossroads = fork .. child { x = 4, y = 8, size = .72, hands = { { -34, -20 }, { 34, -20 } } } ..
    thing("red-question-mark", 0, -78, 40),
}
