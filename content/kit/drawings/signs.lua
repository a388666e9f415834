-- Arrows, bubbles and other signs that relate the things in a picture, and the landscapes behind them.
local red, blue = colours.literacy[1], colours.pinyin[1]
local drawings = {}

-- Arrows to the right; a drawing turns them for other directions.
local function arrow(colour) return line("M-78 0H66M18 -46L66 0L18 46", 26, colour) end
drawings.arrow, drawings.blue_arrow = arrow(red), arrow(blue)
drawings.curved_arrow = line("M-78 40Q-10 -86 66 22M70 -36L66 24L10 14", 24, red)
drawings.turning_arrow = line("M56 -50A76 76 0 1 0 74 22M64 -92L58 -48L14 -56", 22, red)
drawings.ring = tag("circle", { cx = 0, cy = 0, r = 86, fill = "none", stroke = white, stroke_width = 28 }) ..
  tag("circle", { cx = 0, cy = 0, r = 86, fill = "none", stroke = "#F0443C", stroke_width = 16 })
drawings.cross = line("M-70 -70L70 70M70 -70L-70 70", 28, "#F0443C")
drawings.tick = line("M-76 6L-22 62L78 -56", 30, colours.english[1])
drawings.equals = line("M-60 -28H60M-60 28H60", 26, ink)
drawings.dashes = line("M-80 -50H40M-60 0H80M-80 50H40", 14, "#9FB2C4")  -- lines of speed behind something fast
drawings.rays = ""
for turn = 0, 315, 45 do drawings.rays = drawings.rays .. at(0, 0, line("M70 0H92", 14, "#FFC83D"), nil, turn) end
drawings.sound = line("M-44 -22q14 22 0 44M-10 -46q30 46 0 92M26 -70q46 70 0 140", 16, blue)

-- Speech bubbles of somebody at the lower left and at the lower right, and a thought bubble. Each has room for things
-- of 130 by 90.
local function bubble(tail) return shape(tail, "#BFE0F7") .. box(-98, -86, 196, 146, 50, "#BFE0F7") ..
    box(-90, -78, 180, 130, 44, white) end
drawings.bubble = bubble("M-70 96L-60 40L-10 56Z")
drawings.bubble_right = bubble("M70 96L60 40L10 56Z")
drawings.thought = circle(-62, 68, 14, "#BFE0F7") .. circle(-84, 92, 8, "#BFE0F7") .. bubble("M0 0Z")

-- Landscapes that fill the picture, the horizon a little below the middle.
local function view(sky, ground, more)
  return box(-100, -100, 200, 200, 30, sky) .. (more or "") ..
    shape("M-100 36Q-40 10 10 32T100 26V70Q100 100 70 100H-70Q-100 100 -100 70Z", ground)
end
drawings.meadow = view("#CDEBFF", "#8FD694")
drawings.dark = view("#3B3F7A", "#565C9E")
drawings.sand = view("#CDEBFF", "#F5D796")
drawings.water = view("#CDEBFF", "#4FB5F5")
drawings.room = box(-100, -100, 200, 200, 30, "#FFE9C9")
  .. shape("M-100 40H100V70Q100 100 70 100H-70Q-100 100 -100 70Z",
  "#D9A066")
drawings.sky = box(-100, -100, 200, 200, 30, "#8FD3FF")
drawings.earth = box(-100, -100, 200, 200, 30, "#CDEBFF") ..
  shape("M-100 -10Q0 -30 100 -10V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#A2754C") ..
  line("M-94 -10Q0 -30 94 -10", 14, "#6CC46A")  -- a cut through the ground, to show what is in it

-- Things that several pictures need.
drawings.box = shape("M-86 -30H86L74 84H-74Z", "#E0A86B") .. box(-94, -46, 188, 30, 8, "#C98D4F")
return drawings
