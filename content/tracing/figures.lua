-- The animations of tracing scenes, except the letter itself: the board, the points where strokes start, the animals
-- that move along a letter, and the effects with which a letter appears.
for name, frame in pairs { pinyin = { "#8FD0FA", "#5FB2E8" }, english = { "#8FDDAE", "#5CC98A" } } do
  centred("Tracing/board_" .. name, 728, 632, box(-364, -292, 728, 608, 46, frame[2]) ..
    box(-364, -304, 728, 608, 46, frame[1]) .. box(-340, -280, 680, 560, 26, "#FFFDF7"))
end
centred("Tracing/card", 200, 290,
  box(-100, -129, 200, 274, 28, colours.white[2]) .. box(-100, -137, 200, 274, 28, white))
centred("Tracing/pin", 40, 40, circle(0, 2, 17, colours.literacy[2]) .. circle(0, -1, 17, colours.literacy[1]) ..
  circle(-5, -6, 5, white, 0.7))
centred("Tracing/start", 44, 44, circle(0, 0, 20, colours.literacy[1]) .. circle(0, 0, 9, white))
centred("Tracing/arrow", 52, 52, line("M-15 10L0 -9L15 10", 10, colours.literacy[1]))
centred("Tracing/number", 48, 52, circle(0, 3, 22, colours.knowledge[2]) .. circle(0, 0, 22, colours.knowledge[1]))

-- The ladybird that moves along a letter in the pinyin sub-app. It is seen from above, so that it can point in any
-- direction.
local facing = {}
for name, turn in pairs { up = 0, right = 90, down = 180, left = -90 } do
  facing[name] = { seconds = 4, times = 0,
    body = { [0] = { turn = turn }, [0.15] = { turn = turn - 9 }, [0.45] = { turn = turn + 9 },
      [0.6] = { turn = turn } } }
end
skeleton("Skeletons/Tracing/ladybird", {
  parts = {
    { "glow", joint = { 0, 0 }, box = { -52, -52, 52, 52 },
      circle(0, 0, 51, "#FFD75E", 0.55) .. circle(0, 0, 43, white) },
    { "body", joint = { 0, 0 }, box = { -40, -40, 40, 40 }, thing("lady-beetle", 0, 0, 78) },
  },
  motions = facing,
})
-- The bee that moves along a letter in the English sub-app: it hovers ("1") and buzzes ("2").
skeleton("Skeletons/Tracing/bee", {
  parts = {
    { "glow", joint = { 0, 0 }, box = { -52, -52, 52, 52 },
      circle(0, 0, 51, "#FFD75E", 0.55) .. circle(0, 0, 43, white) },
    { "body", joint = { 0, 0 }, box = { -40, -40, 40, 40 }, thing("honeybee", 0, 0, 76) },
  },
  motions = {
    ["1"] = { seconds = 4, times = 0,
      body = { [0] = {}, [0.3] = { y = -6 }, [0.6] = {}, [0.9] = { y = -6 }, [1.2] = {} } },
    ["2"] = { seconds = 0.2, times = 0, body = { [0] = { turn = -6 }, [0.1] = { turn = 6 }, [0.2] = { turn = -6 } } },
  },
})

-- An animation with one empty part, into which the scene puts its own picture.
local function frame(name, width, height)
  return { { name, joint = { 0, 0 }, box = { -width / 2, -height / 2, width / 2, height / 2 },
      circle(0, 0, 1, white, 0) } }
end
skeleton("Skeletons/Tracing/letter", {
  scale = 0.25,
  parts = frame("letter", 676, 556),
  motions = {
    ["1"] = { seconds = 0.9, letter = { [0] = { size = 0, turn = -30, ease = "out" }, [0.4] = { size = 1.15, turn = 6 },
      [0.65] = { size = 0.94, turn = -2 }, [0.9] = {} } },
    ["2"] = { seconds = 1, letter = { [0] = {}, [0.2] = { sx = 1.08, sy = 0.9, y = 14, ease = "out" },
      [0.5] = { sx = 0.95, sy = 1.06, y = -36, ease = "in" }, [0.75] = { sx = 1.05, sy = 0.95, y = 8 }, [1] = {} } },
  },
})
skeleton("Skeletons/Tracing/word", {
  scale = 0.25,
  parts = frame("picture", 156, 156),
  motions = {
    ["1"] = { seconds = 7, times = 0, picture = { [0] = {}, [0.3] = { turn = -6 }, [0.8] = { turn = 6 }, [1.1] = {} } },
    ["2"] = { seconds = 1.6, picture = { [0] = { ease = "out" },
        [0.35] = { y = -50, size = 1.25, turn = -10, ease = "in" },
      [0.7] = { ease = "out" }, [1.05] = { y = -50, size = 1.25, turn = 10, ease = "in" }, [1.4] = { sy = 0.9 },
      [1.6] = {} } },
  },
})

-- A point that drops onto the start of a stroke; its animations have the numbers of the strokes.
local strokes = {}
for number = 2, 12 do strokes[tostring(number)] = "1" end
skeleton("Skeletons/Tracing/point", {
  also = strokes,
  parts = { { "point", joint = { 0, 0 }, box = { -24, -24, 24, 24 },
    circle(0, 0, 22, colours.literacy[1]) .. circle(0, 0, 10, white) } },
  motions = {
    ["1"] = { seconds = 0.8, point = { [0] = { y = -90, alpha = 0, ease = "in" }, [0.25] = { sx = 1.3, sy = 0.8 },
      [0.45] = { size = 1.4 }, [0.8] = {} } },
  },
})

-- Three fireworks, one after the other. They are invisible before and after the animation.
local sparks, bursts, paints = {}, { seconds = 2 }, { "#FF7F6B", "#FFC93D", "#9B85F0", "#5CC98A", "#4FB5F5" }
for rocket, place in ipairs { { -270, -130 }, { 280, -90 }, { 0, -210 } } do
  for i = 1, 16 do
    local name, from = ("spark %d %d"):format(rocket, i), rocket * 0.3 - 0.2
    local reach, angle = i % 2 == 0 and 190 or 125, i * math.pi / 8
    local x, y = place[1] + reach * math.cos(angle), place[2] + reach * math.sin(angle)
    table.insert(sparks, { name, joint = { 0, 0 }, box = { -18, -18, 18, 18 },
      shape("M0 -18Q3 -3 18 0Q3 3 0 18Q-3 3 -18 0Q-3 -3 0 -18Z", paints[(i + rocket) % #paints + 1]) })
    bursts[name] = { [0] = { size = 0, ease = "hold" },
      [from] = { x = place[1], y = place[2], size = 0.3, ease = "out" },
      [from + 0.6] = { x = x, y = y, size = 1.5, turn = 90, ease = "in" },
      [from + 1.2] = { x = x, y = y + 50, size = 0, turn = 160 } }
  end
end
skeleton("Skeletons/Tracing/fireworks", { parts = sparks, motions = { ["1"] = bursts } })
