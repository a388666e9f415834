-- What all English lessons share: spoken texts, the microphone button of the speaking exercise, and the pictures of the
-- games.
local draw = use "english/drawings"
local green, greenEdge = table.unpack(colours.english)

for path, words in pairs {
  ["Lesson/cards"] = "点一点卡片，听听它怎么说。", ["Lesson/listen"] = "听一听，找到那张图。",
  ["Lesson/pairs"] = "翻一翻，找出一样的两张。", ["Lesson/balloons"] = "听一听，点破那个气球。",
  ["Lesson/basket"] = "听一听，把它放进篮子里。",
  ["Talk/right1"] = "Great!", ["Talk/right2"] = "Well done!", ["Talk/right3"] = "Very good!",
  ["Talk/again1"] = "再听一遍，跟着我说。", ["Talk/again2"] = "加油，大声说出来！", ["Talk/next"] = "你很努力，我们继续吧！",
} do voice("English/" .. path, words) end

local function microphone(face, edge)
  return circle(0, 5, 70, edge) .. circle(0, -3, 70, face) .. box(-16, -46, 32, 56, 16, white) ..
    line("M-29 -8a29 31 0 0 0 58 0M0 25v14M-15 40h30", 7, white)
end
-- The microphone button of the speaking exercise, in which the child repeats sentences: at rest ("1"), waiting for the
-- child ("2") and recording ("3").
skeleton("Animations/FollowTalk/microphone", { first = "1",
  parts = { { "all" }, { "face", on = "all", box = { -72, -75, 72, 77 }, look = "rests",
    looks = { rests = microphone("#B9C9C2", "#9DB0A8"), listens = microphone(green, greenEdge) } } },
  motions = { ["1"] = { seconds = .1, face = { [0] = "rests" } },
    ["2"] = { seconds = .1, face = { [0] = "listens" } },
    ["3"] = { seconds = 1, face = { [0] = "listens" }, all = { [0] = {}, [.5] = { size = 1.05 }, [1] = {} } } } })
local function waves(side)
  local drawn = ""
  for i, tall in ipairs { 30, 18, 26, 10 } do
    drawn = drawn .. line(("M%d %dV%d"):format(side * (92 + i * 22), -tall, tall), 11, greenEdge)
  end
  return drawn
end
local swelling = { [0] = { sy = .5 }, [.3] = { sy = 1.2 }, [.6] = { sy = .5 } }
skeleton("Animations/FollowTalk/waves", { motions = { ["1"] = { seconds = .6, left = swelling, right = swelling } },
  parts = { { "left", box = { -190, -38, -104, 38 }, waves(-1) },
    { "right", box = { 104, -38, 190, 38 }, waves(1) } } })
centred("FollowTalk/ring", 184, 184, tag("circle", { r = 84, fill = "none", stroke = white, stroke_width = 14 }))
centred("FollowTalk/current", 56, 56, circle(0, 0, 28, white) .. at(0, 0, microphone(green, green), .33), { scale = 2 })

centred("EnglishLesson/back", 146, 146, box(-73, -73, 146, 146, 22, green) .. draw.words("ABC", 0, 0, 52, white))
for i, name in ipairs { "literacy", "pinyin", "knowledge", "math" } do
  local face, edge = table.unpack(colours[name])
  centred("EnglishLesson/balloon" .. i, 190, 320, line("M0 56Q-18 84 0 108T0 156", 4, white) ..
    shape("M0 36L-14 60H14Z", edge) .. ellipse(0, -56, 93, 102, face) .. circle(0, -56, 76, white))
end
