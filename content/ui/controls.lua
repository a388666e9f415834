-- Buttons, panels, sliders and progress bars. A button has a darker lower edge; its second picture, which ends in
-- "_down", shows it pressed into that edge.

local edge = 8

-- Buttons that can be stretched in both directions; the screen adds the caption.
for size, height in pairs { Button = 92, ButtonMedium = 76, ButtonSmall = 60 } do
  local width, radius = height + 20, height / 2
  for name, pair in pairs(colours) do
    for suffix, sunk in pairs { [""] = 0, _down = 6 } do
      local body = box(0, edge, width, height, radius, pair[2]) .. box(0, sunk, width, height, radius, pair[1])
      if name ~= "white" and name ~= "milk" and name ~= "cream" then
        body = body .. box(10, sunk + 7, width - 20, height * .32, height * .16, white, .22)
      end
      picture("Ui/" .. size .. "/" .. name .. suffix, width, height + edge, body,
        { slice = { radius, radius - 1, radius, radius + edge } })
    end
  end
end

-- The signs on buttons, drawn around the origin in a square of 48.
local speaker = shape("M-20 -7 h8 l11 -9 q3 -2 3 2 v28 q0 4 -3 2 l-11 -9 h-8 q-3 0 -3 -3 v-8 q0 -3 3 -3 Z")
local function gear()
  local teeth = ""
  for i = 0, 7 do teeth = teeth .. at(0, 0, box(-5, -23, 10, 14, 4), 1, i * 45) end
  return teeth .. line("M0 -11.5 A11.5 11.5 0 1 1 -0.01 -11.5", 10)
end
local note = ellipse(-11, 14, 8, 7) .. ellipse(13, 9, 8, 7) .. line("M-6 13 V-13 L18 -18 V8", 6) ..
  line("M-6 -11 L18 -16", 9)
local signs = {
  back = line("M9 -18 L-10 0 L9 18", 11),
  next = line("M-9 -18 L10 0 L-9 18", 11),
  -- The arrows for the previous and the next step of a lesson.
  previous = line("M-15 -15 V15", 8) .. line("M15 -13 L-3 0 L15 13 Z", 7) .. shape("M15 -13 L-3 0 L15 13 Z"),
  skip = line("M15 -15 V15", 8) .. line("M-15 -13 L3 0 L-15 13 Z", 7) .. shape("M-15 -13 L3 0 L-15 13 Z"),
  up = line("M-18 9 L0 -10 L18 9", 11),
  down = line("M-18 -9 L0 10 L18 -9", 11),
  close = line("M-14 -14 L14 14 M14 -14 L-14 14", 11),
  home = shape("M-3.5 -20 q3.5 -3 7 0 l17 15 q4 5 -2 5 h-2.500 v15 q0 4 -4 4 h-7 v-10 q0 -4 -4 -4 h-3 q-4 0 -4 4 v10 h-7 q-4 0 -4 -4 v-15 h-2.500 q-6 0 -2 -5 Z"),
  play = line("M-9 -14 L15 0 L-9 14 Z", 9) .. shape("M-9 -14 L15 0 L-9 14 Z"),
  pause = line("M-9 -14 V14 M9 -14 V14", 11),
  replay = line("M15 -9 A17.500 17.500 0 1 0 17.500 2", 8)
    .. shape("M20 -20 q2 -2 2 1 v14 q0 3 -3 3 h-14 q-3 0 -1 -2 Z"),
  enlarge = line("M-18 -7 V-17 H-8 M8 -17 H18 V-7 M18 7 V17 H8 M-8 17 H-18 V7", 7),
  unlock = box(-16, -4, 32, 25, 7) .. line("M-9 -4 V-13 A9 9 0 0 1 8 -17", 7),
  sound = speaker .. line("M9 -7 Q14 0 9 7 M15 -14 Q25 0 15 14", 6),
  music = note,
  no_music = at(-7, 0, note, .8) .. line("M13 -7 L24 5 M24 -7 L13 5", 6),
  settings = gear(),
  menu = line("M-16 -13 H16 M-16 0 H16 M-16 13 H16", 8),
  check = line("M-17 1 L-5 13 L17 -12", 11),
  plus = line("M0 -16 V16 M-16 0 H16", 10),
  minus = line("M-16 0 H16", 10),
  help = line("M-9 -10 Q-8 -19 1 -19 Q11 -18 10 -9 Q9 -3 0 1 V5", 9) .. circle(0, 18, 5.5),
  lock = box(-16, -4, 32, 25, 7) .. line("M-9 -4 V-10 A9 9 0 0 1 9 -10 V-4", 7),
  download = line("M0 -18 V7 M-10 -2 L0 8 L10 -2 M-17 18 H17", 8),
  search = line("M7 7 L18 18", 9) .. line("M-4 -17 A13 13 0 1 1 -4.010 -17", 7),
  share = line("M-12 0 L11 -13 M-12 0 L11 13", 5) .. circle(-12, 0, 7.5) .. circle(12, -13, 7.5) .. circle(12, 13, 7.5),
  parents = circle(-7, -11, 8) .. shape("M-21 18 q0 -18 14 -18 q14 0 14 18 q0 3 -3 3 h-22 q-3 0 -3 -3 Z") ..
    circle(14, -3, 6) .. shape("M11 21 q1 -9 -2 -14 q14 -5 15 11 q0 3 -3 3 Z"),
  microphone = box(-8, -22, 16, 27, 8) .. line("M-15 -3 Q-15 11 0 11 Q15 11 15 -3 M0 11 V20 M-8 20 H8", 6),
  pencil = at(0, 0, shape("M-6 -20 q0 -3 3 -3 h6 q3 0 3 3 v30 l-6 12 l-6 -12 Z"), 1, 40),
  undo = line("M-16 -5 H6 A11 11 0 0 1 6 17 H-4 M-6 -16 L-17 -5 L-6 6", 8),
  delete = line("M-16 -12 H16 M-5 -18 H5", 7) .. shape("M-13 -6 H13 L11 17 q-1 4 -5 4 h-12 q-4 0 -5 -4 Z"),
}
for name, sign in pairs(signs) do
  -- Each sign is made alone, in white, so that a screen can give it any colour, and also on a round button.
  centred("Ui/Sign/" .. name, 56, 56, group(sign:gsub(ink, white), { fill = white }), { scale = 2 })
  for suffix, sunk in pairs { [""] = 0, _down = 6 } do
    picture("Ui/Round/" .. name .. suffix, 88, 88 + edge, circle(44, 44 + edge, 44, ink, .2) ..
      circle(44, 44 + sunk, 44, white) .. at(44, 44 + sunk, group(sign, { fill = ink })))
  end
end
for name, pair in pairs(colours) do
  for suffix, sunk in pairs { [""] = 0, _down = 6 } do
    picture("Ui/Disc/" .. name .. suffix, 88, 88 + edge,
      circle(44, 43.5 + edge, 43.5, pair[2]) .. circle(44, 44 + sunk, 43.5, pair[1]), { scale = 2 })
  end
end

-- The button that ends a pause: green among white buttons, and a larger one for the middle of the screen.
for name, scale in pairs { go_on = 1, go_on_large = 2.5 } do
  picture("Ui/Round/" .. name, 88 * scale, (88 + edge) * scale,
    at(0, 0, circle(44, 43.5 + edge, 43.5, colours.english[2]) ..
    circle(44, 44, 43.5, colours.english[1]) .. at(45, 44, group(signs.play:gsub(ink, white), { fill = white })),
    scale))
end

-- The song player's buttons, in the colour of the English sub-app.
for path, sign in pairs { ["Sprites/EngilshSong/spPlay"] = signs.play, ["Sprites/EngilshSong/spPause"] = signs.pause,
  ["MathSprites/KnowledgeList/videoplay/lock_off"] = signs.lock,
  ["MathSprites/KnowledgeList/videoplay/lock_on"] = signs.unlock } do
  copy(path .. ".png", pictureFile(88, 88 + edge, circle(44, 44 + edge, 44, ink, .2) .. circle(44, 44, 44, white) ..
    at(44, 44, group(sign:gsub(ink, colours.english[2]), { fill = colours.english[2] }))))
end

-- Panels and cards. They can be stretched; their borders are wide enough for the round corners.
local function panel(name, radius, pair, depth, opacity)
  local size = radius * 2 + 20
  local body = depth > 0 and box(0, depth, size, size, radius, pair[2]) or ""
  picture("Ui/Panel/" .. name, size, size + depth, body .. box(0, 0, size, size, radius, pair[1], opacity),
    { slice = { radius, radius, radius, radius + depth } })
end
panel("cream", 48, colours.cream, 14)
panel("white", 48, colours.white, 14)
panel("card", 36, { white }, 0)
panel("card_edge", 30, { white, "#DCD3C4" }, 8)
panel("bar", 38, { white }, 0, .94)
panel("glass", 36, { white }, 0, .55)
panel("dark", 36, { "#2B2A48" }, 0, .55)
panel("field", 26, { "#F1EADB" }, 0)
panel("wood", 44, { "#F9C98D", "#E3A869" }, 12)
for name, pair in pairs(colours) do panel("flat_" .. name, 26, pair, 0) end
picture("Ui/white", 8, 8, box(0, 0, 8, 8, 0, white))
-- The shade that darkens the screen behind a dialog.
picture("Ui/shade", 8, 8, box(0, 0, 8, 8, 0, "#2B2A48", .5))

-- A speech bubble that can be stretched. Its tail is at the lower left or on the left side, outside the part that
-- stretches.
picture("Ui/Panel/bubble", 112, 108,
  box(0, 0, 112, 88, 34, white) .. shape("M36 84 Q36 100 24 107 Q50 106 60 84 Z", white),
  { slice = { 62, 36, 40, 56 } })
picture("Ui/Panel/bubble_left", 122, 92,
  box(22, 0, 100, 92, 34, white) .. shape("M28 40 Q16 60 0 60 Q16 70 30 66 Z", white),
  { slice = { 62, 44, 36, 20 } })

-- Switch, check box, slider and progress bar.
local function switch(on)
  local pair = on and colours.english or { "#D9DFDD" }
  return box(0, 0, 96, 52, 26, pair[1]) .. circle(on and 70 or 26, 28, 21, "#2F5F4A", .18) .. circle(on and 70 or 26,
    26, 21, white)
end
picture("Ui/switch_on", 96, 52, switch(true))
picture("Ui/switch_off", 96, 52, switch(false))
picture("Ui/tick_on", 48, 48, box(2, 2, 44, 44, 15, colours.english[1]) .. at(24, 24,
    line("M-17 1 L-5 13 L17 -12", 11, white), .66))
picture("Ui/tick_off", 48, 48, box(2, 2, 44, 44, 15, "#CDBFA6") .. box(6, 6, 36, 36, 11, white))
picture("Ui/Slider/track", 40, 22, box(0, 0, 40, 22, 11, "#EDE7DA"), { slice = { 11, 10, 11, 10 } })
for name, pair in pairs(colours) do
  picture("Ui/Slider/" .. name, 40, 22, box(0, 0, 40, 22, 11, pair[1]), { slice = { 11, 10, 11, 10 } })
end
picture("Ui/Slider/knob", 56, 60,
  circle(28, 32, 28, "#CDBFA6") .. circle(28, 28, 28, white) .. circle(28, 28, 11, colours.literacy[1]))
picture("Ui/dot_on", 24, 24, circle(12, 12, 11, white))
picture("Ui/dot_off", 24, 24, circle(12, 12, 8, white, .6))
-- The shadow below a figure; it is white, so that a screen can give it any colour.
picture("Ui/ground_shadow", 220, 34, ellipse(110, 17, 110, 17, white))
picture("Ui/ring", 160, 160, line("M80 14 A66 66 0 1 1 79.990 14", 22, white))
centred("Ui/locked", 60, 60, circle(0, 0, 30, "#7C8A99") .. line("M-8 -3v-6a8 8 0 0 1 16 0v6", 4.5, white) ..
  box(-13, -4, 26, 20, 5, white) .. circle(0, 6, 3, "#7C8A99"), { scale = 1.5 })
picture("Ui/badge", 40, 40, circle(20, 20, 19, white) .. circle(20, 20, 15, "#F0503C"))
picture("Ui/hand", 120, 120, thing("backhand-index-pointing-up", 60, 60, 118, -14))

-- The sign that something is loading: the mascot inside a ring of dots, which the screen turns.
do
  local dots = ""
  for i = 0, 7 do
    local turn = i * math.pi / 4
    dots = dots .. circle(80 + 64 * math.sin(turn), 80 - 64 * math.cos(turn), 5 + i * .9, white, .25 + i * .1)
  end
  picture("Ui/Loading/dots", 160, 160, dots)
  picture("Ui/Loading/panda", 92, 92, thing("panda", 46, 46, 90))
end
