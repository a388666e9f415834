-- The amusement rides on the literacy map. Each has a fixed part, 280 by 240 with the ground at y = 100, and a moving
-- part that is drawn around its pivot.
local red, blue, green, violet, yellow = colours.literacy, colours.pinyin, colours.english, colours.math,
  colours.knowledge
local bright = { red[1], yellow[1], green[1], blue[1], violet[1], "#FF9DB4" }
local ground = ellipse(0, 104, 132, 15, ink, .12)
local pond = ellipse(0, 92, 136, 27, "#BFE8FF") .. ellipse(0, 92, 122, 20, "#7FCDF7")
local function floor(width, colour) return box(-width / 2, 88, width, 18, 9, colour) end
local function legs(top, spread, colour) return line(("M%d 100 L0 %d L%d 100"):format(-spread, top, spread), 11,
  colour) end

-- A round striped roof, whose rim is at y = 0.
local function roof(colour)
  local drawing = circle(0, -52, 8, yellow[1])
  for stripe = 0, 4 do
    local x, fill = -90 + stripe * 36, stripe % 2 == 0 and colour or white
    drawing = drawing .. shape(("M0 -50 L%d 0 a18 14 0 0 0 36 0 Z"):format(x), fill)
  end
  return drawing
end

local function slide(colour)
  return line("M-104 100 V-30 M-72 100 V-30 M-104 70 H-72 M-104 40 H-72 M-104 10 H-72", 8, yellow[2]) ..
    line("M-104 -26 H-66 C-10 -26 0 88 96 88", 20, colour[2]) .. line("M-104 -30 H-66 C-10 -30 0 84 96 84", 14,
      colour[1])
end

local function around(count, draw)
  local drawing = ""
  for i = 1, count do drawing = drawing .. at(0, 0, draw(bright[(i - 1) % #bright + 1]), 1, i * 360 / count) end
  return drawing
end

local function seat(x, passenger)
  return line(("M%d 8 L%d 62"):format(x * .8 // 1, x), 3, white) .. thing(passenger, x, 62, 38) ..
    box(x - 19, 76, 38, 10, 5, red[1])
end

for name, prop in pairs {
  ferris_wheel = { ground .. legs(-18, 56, violet[2]) .. floor(150, violet[1]),
    line("M-78 0 a78 78 0 1 0 156 0 a78 78 0 1 0 -156 0", 7, white) .. around(6, function(colour)
      return line("M0 0 V-78", 5, white) .. circle(0, -78, 21, colour) .. circle(0, -78, 10, white, .8)
    end) },
  octopus = { pond, thing("octopus", 0, -54, 124) },
  slide = { ground .. slide(red), thing("rabbit-face", 0, -24, 56) },
  water_slide = { pond .. slide(blue), thing("penguin", 0, -26, 60) },
  swing = { ground .. line("M-104 100 L-78 -70 H78 L104 100", 12, green[2]) .. circle(-78, -70, 11, yellow[1]) ..
    circle(78, -70, 11, yellow[1]),
    line("M-30 0 V118 M30 0 V118", 4, "#8A5A44") .. thing("teddy-bear", 0, 86, 64) .. box(-40, 114, 80, 12, 6,
      red[1]) },
  carousel = { ground .. line("M-78 -44 V92 M78 -44 V92", 8, yellow[1]) .. floor(210, red[2]) .. at(0, -48,
      roof(red[1]), 1.15),
    thing("carousel-horse", 0, -54, 104) },
  roller_coaster = { ground .. line("M-100 -10 V100 M-60 10 V100 M-20 50 V100 M20 56 V100 M60 30 V100 M100 30 V100", 6,
      white) ..
    line("M-124 -14 C-50 -24 -50 58 0 58 S70 10 124 34", 12, violet[1]),
    thing("monkey-face", 0, -42, 42) .. box(-28, -32, 56, 24, 10, red[1]) .. circle(-15, -8, 7, ink) .. circle(15, -8,
      7, ink) },
  river_goose = { pond .. thing("lotus", 104, 78, 36), thing("swan", 0, -36, 84) },
  bird = { ground .. thing("deciduous-tree", 0, 28, 156), thing("bird", 0, -28, 62) },
  rotary_swing = { ground .. box(-9, -50, 18, 144, 6, yellow[2]) .. floor(130, blue[2]),
    seat(-86, "cat-face") .. seat(86, "dog-face") .. roof(blue[1]) },
  rotary_star = { ground .. box(-6, -26, 12, 122, 6, white) .. floor(90, green[2]),
    around(6, function(colour) return shape("M0 0 Q-46 -40 0 -84 Q14 -40 0 0 Z", colour) end) .. thing("star", 0, 0,
      50) },
  pirate = { ground .. legs(-84, 92, yellow[2]) .. circle(0, -84, 12, red[1]),
    line("M0 0 L-48 116 M0 0 L48 116", 4, white) .. thing("parrot", 0, 94, 58) ..
    shape("M-84 96 Q-40 124 0 120 Q40 124 84 96 Q70 158 0 158 Q-70 158 -84 96 Z", "#A9694A") ..
    circle(-32, 138, 7, yellow[1]) .. circle(0, 141, 7, yellow[1]) .. circle(32, 138, 7, yellow[1]) },
  rotating_cup = { ground .. ellipse(0, 96, 104, 16, violet[2]) .. ellipse(0, 90, 104, 16, violet[1]),
    thing("hamster", -4, -88, 66) .. line("M58 -56 q40 -4 30 22 q-8 16 -40 16", 10, "#EE7496") ..
    shape("M-68 -68 H68 Q66 0 0 0 Q-66 0 -68 -68 Z", "#FF9DB4") .. circle(-32, -42, 9, white) ..
    circle(0, -28, 9, white) .. circle(32, -42, 9, white) },
  sweet_cone = { ground .. box(-66, 34, 132, 58, 12, white) .. box(-76, 26, 152, 18, 9, "#FF9DB4") ..
    thing("cherries", 0, 66, 34) .. circle(-44, 94, 13, violet[1]) .. circle(44, 94, 13, violet[1]),
    thing("soft-ice-cream", 0, -54, 116) },
  circustroup_clown = { ground .. thing("circus-tent", -30, 14, 190), circle(0, -20, 20, blue[1]) ..
    thing("clown-face", 0, -66, 66) },
} do
  centred("Main1/prop/" .. name, 280, 240, prop[1], { scale = 1.5 })
  centred("Main1/prop/" .. name .. "_mover", 220, 320, prop[2], { scale = 1.5 })
end
tune("Main/prop/ferris_wheel_star", { { 0, 91, .5 }, { 1, 96, 2 } }, { beat = .14, level = -9 })
