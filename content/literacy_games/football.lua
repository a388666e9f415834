-- The character test, which is a penalty shoot-out: its stadium, figures and sounds.
local panda, glyphs = use "mascot/panda", use "literacy_games/glyphs"
local moves, plate = panda.motions, glyphs.plate

local function stadium()
  local tints = { "#FF9C8C", "#7CC6F5", "#FFC56B", "#B3A2F3", "#84D6A6" }
  local fans = { "rabbit-face", "cat-face", "dog-face", "bear", "fox", "frog", "pig-face", "monkey-face", "tiger-face" }
  local drawn = gradient("sky", "#8FD9FF", "#E6F8FF") .. box(0, 0, 1680, 300, 0, "url(#sky)") ..
    box(0, 196, 1680, 130, 0, "#D5ECFA") .. box(0, 250, 1680, 76, 0, "#C2E1F5")
  for i = 0, 23 do
    local x = i * 72 + 12
    if math.abs(x - 840) > 130 then
      drawn = drawn .. shape(("M%g %gl26 44l26 -40Z"):format(x - 26, 118 + 14 * math.sin(i * .8)), tints[i % 5 + 1], .9)
    end
    if math.abs(x - 840) > 200 then
      drawn = drawn .. thing(fans[i % 9 + 1], x, 224, 50) .. thing(fans[(i + 4) % 9 + 1], x + 30, 276, 58)
    end
  end
  for i = 0, 9 do drawn = drawn .. box(i * 168, 298, 168, 44, 0, tints[i % 5 + 1]) end
  drawn = drawn .. box(0, 298, 1680, 6, 0, white, .6) .. box(0, 340, 1680, 380, 0, "#86D089")
  for _, stripe in ipairs { { 372, 40 }, { 460, 58 }, { 590, 80 } } do
    drawn = drawn .. box(0, stripe[1], 1680, stripe[2], 0, "#97DA96")
  end
  return drawn .. line("M0 420H1680M560 420L490 474H1190L1120 420M380 420L170 600H1510L1300 420", 6, white, nil, .75) ..
    ellipse(1112, 524, 34, 10, white, .8)
end
picture("Exam/stadium", 1680, 720, stadium())

local function ball(size) return thing("soccer-ball", 0, 0, size) end

local kick = { seconds = 1.6,
  all = { [0] = {}, [.3] = { x = 24, turn = 5, ease = "in" }, [.6] = { x = -20, y = -16, turn = -6, ease = "even" },
    [.85] = { x = -62, turn = -4 }, [1] = { x = -76, y = -8, turn = 14 }, [1.2] = { x = -70, turn = 6 }, [1.6] = {} },
  ["leg left"] = { [0] = {}, [.5] = { y = -14 }, [.85] = { turn = -50, x = 14, ease = "in" },
    [1] = { turn = 80, x = -26, y = -8 }, [1.3] = {} },
  ["leg right"] = { [0] = {}, [.3] = { y = -12 }, [.5] = {}, [.7] = { y = -14 }, [.85] = {} },
  ["arm left"] = { [0] = {}, [.8] = { turn = 30 }, [1] = { turn = 90 }, [1.6] = {} },
  ["arm right"] = { [0] = {}, [.8] = { turn = -80 }, [1] = { turn = -50 }, [1.6] = {} },
  mouth = { [0] = "small", [.95] = "round", [1.5] = "smile" } }
local oops = { seconds = .9, head = { [0] = {}, [.25] = { turn = 9, y = 5 }, [.6] = { turn = -5, y = 4 }, [.9] = {} },
  ["arm right"] = { [0] = {}, [.25] = { turn = -140 }, [.6] = { turn = -128 }, [.9] = {} },
  eyes = { [0] = "shut" }, mouth = { [0] = "round" } }
-- The goalkeeper's animations on the result page: cheering (1, 3, 2) or encouraging (4, 6, 5).
skeleton("Skeletons/Exam/zef", { first = "常态", parts = panda.parts, motions = {
  ["常态"] = moves.idle, ["向左踢"] = kick, ["踢中转正开心"] = moves.happy, ["不中，可惜"] = oops,
  ["1"] = moves.jump, ["2"] = moves.idle, ["3"] = moves.happy, ["4"] = oops, ["5"] = moves.idle, ["6"] = moves.wave } })

skeleton("Skeletons/Exam/boll", { parts = { { "ball", box = { -40, -40, 40, 40 }, ball(80) } }, motions = {
  ["1"] = { seconds = .6, ball = { [0] = { y = -90, ease = "in" }, [.25] = { ease = "out" },
      [.4] = { y = -22, ease = "in" },
    [.55] = {} } },
  ["2"] = { seconds = .4, times = 0, ball = { [0] = { ease = "even" }, [.13] = { turn = -120, ease = "even" },
    [.27] = { turn = -240, ease = "even" }, [.4] = { turn = -360 } } } } })

local net = box(-160, -112, 320, 160, 6, "#2E7D55", .22)
for x = -144, 144, 24 do net = net .. line(("M%d -110V46"):format(x), 2.5, white, nil, .8) end
for y = -92, 46, 23 do net = net .. line(("M-158 %dH158"):format(y), 2.5, white, nil, .8) end
local posts = "M-164 58V-116H164V58"
skeleton("Skeletons/Exam/men", { first = "门框",
  parts = {
    { "net", box = { -162, -114, 162, 50 }, net },
    { "frame", joint = { 0, 60 }, box = { -176, -128, 176, 72 },
      at(0, 4, line(posts, 15, "#B9CFD8")) .. line(posts, 14, white) },
    { "shot" },
    { "ball", on = "shot", box = { -25, -25, 25, 25 }, looks = { ball = ball(48) } } },
  motions = {
    ["门框"] = { seconds = .1, ball = { [0] = "none" } },
    ["进网掉下"] = { seconds = 2, ball = { [0] = "ball", [1.9] = "none" },
      net = { [0] = { ease = "out" }, [.12] = { size = 1.07, y = -6 }, [.35] = { size = .98 }, [.55] = {} },
      shot = { [0] = {}, [.12] = { y = -12, size = .85, ease = "in" }, [.5] = { y = 32, size = .9, ease = "out" },
        [.65] = { y = 16, size = .9, ease = "in" }, [.8] = { y = 32, size = .9 }, [1.6] = { y = 32, size = .9 },
        [1.9] = { y = 32, size = 0 } } },
    ["踢到左门框弹走"] = { seconds = .6, ball = { [0] = "ball", [.57] = "none" },
      frame = { [0] = {}, [.07] = { turn = 1.6 }, [.2] = { turn = -1.2 }, [.33] = { turn = .7 }, [.5] = {} },
      shot = { [0] = { x = -164, ease = "out" }, [.25] = { x = -420, y = -80, turn = -150, ease = "in" },
        [.57] = { x = -820, y = 90, turn = -320 } } } } })

-- A card of the penalty shoot-out. Its character is a separate picture on top of it, so the card itself must not move.
local function card(pair) return plate(156, 164, pair) .. box(-69, -73, 138, 146, 21, white) end
local function answered(look)
  return { seconds = 1.5, plate = { [0] = look, [1.4] = "plain" }, mark = { [0] = look, [1.4] = "none" },
    badge = { [0] = { size = 0, ease = "out" }, [.2] = { size = 1.3 }, [.35] = {} } }
end
local function badge(pair, sign) return at(62, -70, circle(0, 0, 26, pair[1]) .. line(sign, 7, white)) end
skeleton("Skeletons/Exam/card", {
  parts = {
    { "card" },
    { "plate", on = "card", box = { -80, -84, 80, 92 }, look = "plain",
      looks = { plain = card(colours.literacy), right = card(colours.english), wrong = card(colours.asleep) } },
    { "badge", joint = { 62, -70 } },
    { "mark", on = "badge", joint = { 62, -70 }, box = { 34, -98, 90, -42 },
      looks = { right = badge(colours.english, "M-12 1L-3 10L12 -9"),
        wrong = badge(colours.knowledge, "M-9 -9L9 9M9 -9L-9 9") } } },
  motions = { ["1"] = { seconds = .5, card = { [0] = {}, [.3] = { size = 1.08 }, [.5] = {} } },
    ["3"] = answered "right", ["4"] = answered "wrong" } })

local function pulse(size) return { seconds = .4, board = { [0] = {}, [.15] = { size = size }, [.4] = {} } } end
skeleton("Skeletons/Exam/kuang", {
  parts = { { "board", box = { -98, -92, 98, 100 },
      plate(192, 180, colours.knowledge) .. box(-84, -78, 168, 156, 23, white) } },
  motions = { ["1"] = { seconds = .4,
      board = { [0] = { size = .6, ease = "out" }, [.25] = { size = 1.1 }, [.4] = {} } },
    ["2"] = pulse(1.1), ["4"] = pulse(1.05) } })

local function wave(from) return { [0] = { alpha = 0 }, [from] = {}, [.5] = { alpha = .1 }, [.5 + from] = {} } end
local blue = colours.pinyin[1]
local cone = "M-46 -16H-26L2 -40V40L-26 16H-46Z"
skeleton("Skeletons/Exam/laba", {
  parts = { { "horn", box = { -54, -48, 10, 48 }, shape(cone, blue) .. line(cone, 12, blue) },
    { "near", on = "horn", box = { 14, -26, 36, 26 }, line("M21 -19Q36 0 21 19", 10, blue) },
    { "far", on = "horn", box = { 30, -44, 62, 44 }, line("M37 -37Q68 0 37 37", 10, blue) } },
  motions = { ["1"] = { seconds = .4, horn = { [0] = { size = 0, ease = "out" }, [.25] = { size = 1.2 }, [.4] = {} } },
    ["2"] = { seconds = 1, near = wave(.15), far = wave(.3) } } })

local function prize(look, motion)
  motion.prize = { [0] = look }
  return motion
end
local function coming() return { seconds = .6,
  cup = { [0] = { size = 0, ease = "out" }, [.4] = { size = 1.2 }, [.6] = {} } } end
local function swaying()
  return { seconds = 6, times = 0, cup = { [0] = {}, [.3] = { turn = -6 }, [.7] = { turn = 6 }, [1] = {} } }
end
skeleton("Skeletons/Exam/jiangbei", {
  parts = { { "cup" }, { "prize", on = "cup", box = { -90, -90, 90, 90 }, look = "cup",
    looks = { cup = thing("trophy", 0, 0, 176), medal = thing("sports-medal", 0, 0, 176) } } },
  motions = { ["1"] = prize("cup", coming()), ["2"] = prize("cup", swaying()), ["3"] = prize("medal", coming()),
    ["4"] = prize("medal", swaying()) } })

tune("Exam/click", { { 0, 79 } }, { beat = .06 })
tune("Exam/ti", { { 0, 43, 1, 1, "bass" }, { 0, 0, .8, .6 } })
tune("Exam/ye", { { 0, 72 }, { 1, 76 }, { 2, 79 }, { 3, 84, 3 }, { 0, 0, 12, .25 } }, { instrument = "bell" })
tune("Exam/error", { { 0, 81, 1, .8, "bell" }, { 2, 64 }, { 3.5, 60, 2 } })
local march = {}
for beat, pitch in ipairs { 72, 72, 76, 79, 77, 74, 71, 74, 72, 76, 79, 84, 79, 74, 72, 67 } do
  march[#march + 1] = { beat - 1, pitch, .6, .6 }
  if beat % 2 == 1 then march[#march + 1] = { beat - 1, (beat - 1) // 4 % 2 == 0 and 48 or 43, 1, .8, "bass" } end
end
tune("Exam/bg", march, { beat = .5, length = 8, level = -19 })
