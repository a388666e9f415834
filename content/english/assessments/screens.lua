-- The pictures, animations and spoken texts of the assessments, of the lists of assessments and songs, and of the study
-- report.
local green, gold = colours.english, colours.knowledge
local panda = use "mascot/panda"

for name, look in pairs { tests = 1, songs = 5 } do
  picture("EnglishLists/" .. name, 1680, 720,
    backdrop("english", look, 1680, 720) .. box(0, 0, 1680, 720, 0, white, .25))
end
for name, pair in pairs { on = { white, green[1] }, off = colours.white, plain = colours.milk } do
  picture("EnglishLists/card_" .. name, 80, 80, box(0, 8, 80, 72, 28, pair[2]) .. box(0, 0, 80, 72, 28, pair[1]),
    { slice = { 30, 30, 30, 38 }, scale = 2 })
end
-- Placeholders on the cards of a list, while the card's own picture is being downloaded.
for name, look in pairs { book = { 192, 169, "open-book" }, test = { 192, 169, "clipboard" },
  song = { 266, 146, "musical-notes" }, word = { 176, 176, "artist-palette" } } do
  local width, height, what = table.unpack(look)
  picture("EnglishLists/no_" .. name, width, height, box(0, 0, width, height, 0, "#D5F0FB") ..
    ellipse(width * .2, height * 1.06, width * .5, height * .42, "#C9EEC2") ..
    ellipse(width * .8, height * 1.1, width * .55, height * .4, "#AEE3AC") ..
    thing(what, width / 2, height * .5, height * .52))
end
voice("Song/hit", "点这里，测一测学得[de5]怎么样吧！")
voice("Song/ListTip", "点这里，一起唱儿歌吧！")

local function sign(name, width, height, drawing) centred("EnglishAssessment/" .. name, width, height, drawing,
  { scale = 2 }) end
local function disc(pair, drawing) return circle(0, 6, 62, pair[2]) .. circle(0, -4, 62, pair[1]) .. at(0, -4,
  drawing) end
local tick = line("M-17 1L-5 13L18 -13", 10, white)
local microphone = box(-15, -38, 30, 50, 15, white) .. line("M-27 -4a27 27 0 0 0 54 0M0 24V38", 7, white)
local speaker = shape("M-30 -13H-16L4 -30V30L-16 13H-30Z", white)
local waves = line("M16 -12Q24 0 16 12M27 -23Q42 0 27 23", 7, white)

sign("right", 64, 64, circle(0, 0, 30, green[1]) .. at(0, 0, tick, .85))
sign("wrong", 64, 64, circle(0, 0, 30, gold[1]) .. line("M-11 -11L11 11M11 -11L-11 11", 8.5, white))
sign("confirm", 128, 140, disc(green, at(0, 0, tick, 1.7)))
sign("confirm_asleep", 128, 140, disc(colours.asleep, at(0, 0, tick, 1.7)))
sign("again", 128, 140, disc(gold, at(0, 0, microphone, .62) ..
  line("M40 -17A43 43 0 1 0 42 10M43 -36V-15H23", 6, white)))
sign("plate", 760, 104, box(-380, -44, 760, 96, 48, colours.cream[2]) .. box(-380, -52, 760, 96, 48, paper))
sign("track", 660, 84, box(-316, -16, 616, 32, 16, white, .9) .. line("M-290 0H260", 8, green[1], "1 20") ..
  thing("chequered-flag", 296, -10, 60))
sign("marker", 76, 76, circle(0, 0, 37, green[1]) .. circle(0, 0, 32, white) .. thing("panda", 0, 0, 54))

local function pulse(seconds, size) return { [0] = {}, [seconds / 2] = { size = size }, [seconds] = {} } end
local around = { -64, -68, 64, 70 }
skeleton("Skeletons/EnglishAssessment/speaker", {
  parts = { { "button", box = around, disc(colours.pinyin, speaker) },
    { "waves", on = "button", box = { 8, -34, 44, 26 }, at(0, -4, waves) } },
  motions = { ["1"] = { seconds = .1 },
    ["2"] = { seconds = .5, button = pulse(.5, 1.06), waves = { [0] = {}, [.25] = { alpha = .2 }, [.5] = {} } } } })

-- The microphone button. Its looks: ready, recording, playing back, stopping.
skeleton("Skeletons/EnglishAssessment/microphone", {
  parts = { { "halo", box = { -72, -72, 72, 72 }, looks = { on = circle(0, 0, 70, white, .75) } },
    { "all" },
    { "button", on = "all", box = around, look = "ready", looks = { ready = at(0, 3, disc(colours.asleep, microphone)),
      recording = at(0, 1, disc(colours.literacy, microphone)), playing = disc(colours.pinyin, speaker .. waves) } } },
  motions = { ["1"] = { seconds = .1, button = { [0] = "ready" } },
    ["2"] = { seconds = 1, button = { [0] = "recording" }, halo = { [0] = "on" }, all = pulse(1, 1.07) },
    ["3"] = { seconds = .6, button = { [0] = "playing" }, all = pulse(.6, 1.06) },
    ["4"] = { seconds = .3, button = { [0] = "recording" }, all = pulse(.3, .8) } } })

-- The mascot pops up after an answer and leaves again. Animations "1" to "3" are joy, "4" to "6" encouragement.
local parts = { table.unpack(panda.parts) }
table.insert(parts, 2, { "stars", on = "all", box = { -190, -350, 190, -150 }, looks = {
  joy = thing("glowing-star", -140, -210, 84, -15) .. thing("glowing-star", 140, -210, 84, 15) ..
    thing("crown", 0, -296, 96),
  comfort = thing("flexed-biceps", 140, -220, 84) } })
local function expression(first, look, eyes, mouth, middle)
  local function with(motion)
    motion.stars, motion.eyes, motion.mouth = { [0] = look }, { [0] = eyes }, { [0] = mouth }
    return motion
  end
  return { [first] = with { seconds = 1,
      all = { [0] = { size = 0, ease = "out" }, [.25] = { size = 1.1 }, [.45] = {} } },
    [first + 1] = with(middle),
    [first + 2] = with { seconds = .5, all = { [0] = {}, [.2] = { size = 1.08, ease = "in" }, [.5] = { size = 0 } } } }
end
local motions = {}
for _, three in ipairs {
  expression(1, "joy", "happy", "laugh",
    { seconds = .7, all = { [0] = { ease = "out" }, [.3] = { y = -30, ease = "in" },
    [.6] = {} }, ["arm left"] = { [0] = {}, [.3] = { turn = 120 }, [.7] = {} },
    ["arm right"] = { [0] = {}, [.3] = { turn = -120 }, [.7] = {} } }),
  expression(4, "comfort", "sad", "small", { seconds = .7,
    head = { [0] = {}, [.2] = { turn = 7 }, [.5] = { turn = -7 }, [.7] = {} } }),
} do
  for number, motion in pairs(three) do motions[tostring(number)] = motion end
end
skeleton("Skeletons/EnglishAssessment/judge", { parts = parts, motions = motions })

-- The spoken texts of the assessment game, by their numbers in its table mp3Config. The game allows a fixed time for
-- each text, so a recording must not be much longer.
for number, words in ipairs {
  "没关系，加油！", "不错哟[yo5]！", "很好！", "真棒！", "太棒了！", "非常标准！", "加油！", "对啦！",
  "小朋友，先听一听，选出对的图片，再跟着读一读。", "点小喇叭，再听一遍。", "选好了，就点绿色的按钮。",
  "点这里，可以再读一次。", "做完啦！看看你的成绩单吧。", "点一道题，可以再做一次。",
} do voice("EnglishAssessment/" .. number, words) end

picture("StudyProgress/poster", 1200, 675, backdrop("english", 1, 1200, 675) ..
  box(220, 160, 950, 420, 48, colours.cream[2]) .. box(220, 150, 950, 420, 48, paper) ..
  box(400, 66, 560, 104, 52, green[2]) .. box(400, 56, 560, 104, 52, green[1]) .. text("我的英语成绩", 680, 128, 56, white) ..
  box(265, 310, 260, 210, 32, white) .. box(555, 310, 260, 210, 32, white) .. text("学会单词", 395, 490, 34) ..
  text("学会句子", 685, 490, 34) .. box(856, 204, 288, 288, 28, white) .. text("扫一扫，一起来学", 1000, 536, 30) ..
  thing("panda", 130, 520, 210) .. thing("graduation-cap", 142, 416, 130, 10))
