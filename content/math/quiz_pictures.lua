-- The pictures that all mathematics quizzes share.
local sizes, math_, yellow = (use "math/quizzes/boards").sizes, colours.math, colours.knowledge

picture("MathTest/space", 1560, 720,
  at(-210, 0, backdrop("math", 1, 1980, 900)) .. box(0, 0, 1560, 720, 0, "#2B2A5A", 0.2))

local function tick(colour) return line("M-17 1 L-5 13 L18 -13", 10, colour) end
local function badge(colour, sign) return circle(0, 0, 40, white) .. circle(0, 0, 35, colour) .. sign end
local chosen = badge(yellow[1], circle(0, 0, 14, white))
centred("MathTest/right", 80, 80, badge(colours.english[1], tick(white)))
centred("MathTest/wrong", 80, 80, badge(colours.literacy[1], line("M-13 -13 L13 13 M13 -13 L-13 13", 10, white)))
centred("MathTest/selected", 80, 80, chosen)
centred("MathTest/dot", 32, 32, circle(0, 0, 16, white) .. circle(0, 0, 11, yellow[1]))

local function ring(width, height, radius)
  return tag("rect", { x = -width / 2, y = -height / 2, width = width, height = height, rx = radius, fill = "none",
    stroke = yellow[1], stroke_width = 12 })
end
for style = 0, 3 do
  local width, height = sizes[style][1], sizes[style][2]
  centred("MathTest/frame" .. style, width + 50, height + 50,
    ring(width, height, 30) .. at(width / 2 - 6, 6 - height / 2, chosen, 0.7))
end
-- The highlight lies behind a card, and is smaller so that the card hides it at first.
centred("MathTest/highlight", 204, 192, at(0, -2, ring(190, 174, 20)) .. at(72, -66, chosen, 0.65))

local function disc(colour, sign) return circle(0, 6, 62, colour[2]) .. circle(0, -5, 62, colour[1]) .. at(0, -5, sign,
  1.6) end
centred("MathTest/answer_idle", 128, 140, group(disc(colours.asleep, tick(white)), { opacity = 0.45 }))
centred("MathTest/answer_ready", 128, 140, disc(colours.english, tick(white)))

local function wide(colour, sign, words)
  return box(-130, -42, 260, 92, 46, colour[2]) .. box(-130, -50, 260, 92, 46, colour[1]) .. thing(sign, -80, -4, 54) ..
    text(words, 30, 9, 36, white)
end
centred("MathTest/review", 260, 100, wide(yellow, "magnifying-glass-tilted-left", "看看错题"))
centred("MathTest/result", 260, 100, wide(math_, "trophy", "我的成绩"))

for n = 1, 30 do
  copy("MathSprites/ExamList/num" .. n .. ".png", pictureFile(56, 56, circle(28, 28, 28, white) ..
    circle(28, 28, 24, math_[1]) .. text(tostring(n), 28, 38, 28, white, { font_family = "Andika" })))
end

skeleton("Skeletons/MathTest/speaker", {
  parts = {
    { "helmet", joint = { 0, 0 }, box = { -64, -66, 64, 72 },
      circle(0, 8, 62, math_[2]) .. circle(0, -2, 62, math_[1]) ..
      circle(0, -2, 53, "#E9E4FB") },
    { "head", on = "helmet", joint = { 0, 20 }, box = { -46, -48, 46, 44 }, thing("panda", 0, -2, 90) },
    { "sound", on = "helmet", joint = { 52, 42 }, box = { 24, 14, 80, 70 }, circle(52, 42, 27, white) ..
      at(50, 42, shape("M-13 -6 H-6 L3 -14 V14 L-6 6 H-13 Z", math_[2]) .. line("M9 -6 Q13 0 9 6 M14 -11 Q22 0 14 11",
          3, math_[2])) },
  },
  motions = {
    ["1"] = { seconds = 0.3, head = { [0] = {}, [0.3] = {} } },
    ["2"] = { seconds = 0.8, times = 0, head = { [0] = {}, [0.2] = { turn = 6 }, [0.6] = { turn = -6 }, [0.8] = {} },
      sound = { [0] = {}, [0.4] = { size = 1.25 }, [0.8] = {} } },
  },
})
