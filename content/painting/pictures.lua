-- The paper, the pens and the buttons that all word cards share.
local frame = colours.english

-- The finished picture is cut out of this paper. Only pure white becomes transparent there, so the paper is pure white.
centred("Painting/paper", 620, 700, box(-305, -330, 610, 675, 40, frame[2]) .. box(-305, -340, 610, 675, 40, frame[1])
  .. box(-291, -326, 582, 647, 28, white))
centred("Painting/tray", 216, 540,
  box(-106, -258, 212, 526, 36, colours.cream[2]) .. box(-106, -268, 212, 526, 36, paper))

local pens = { red = { "#F54540", "#C92F2B" }, orange = { "#FE8C23", "#D66D0C" }, yellow = { "#FFFC38", "#DDC61C" },
  green = { "#3DEC31", "#27B81E" }, sky_blue = { "#31C7FC", "#179FD2" }, blue = { "#7561F9", "#5642D2" },
  violet = { "#B970FA", "#944CD6" }, pink = { "#FC61A9", "#D64185" } }
local crayon = at(0, 0, box(-9, -12, 18, 36, 4, white) .. shape("M-9 -16 L-2 -29 Q0 -31 2 -29 L9 -16 Z", white), 1, 40)
for name, pair in pairs(pens) do
  centred("Painting/pen_" .. name, 96, 96, circle(0, 4, 39, pair[2]) .. circle(0, -3, 39, pair[1])
    .. at(0, 0, (crayon:gsub(white, pair[2]))) .. at(0, -3, crayon), { scale = 2 })
end

local function rubber(scale)
  return at(0, 0, box(-44, -18, 88, 46, 12, "#E58BA2") .. box(-44, -24, 88, 44, 12, "#FFB3C7")
    .. box(-10, -20, 56, 50, 6, colours.pinyin[2]) .. box(-10, -26, 56, 48, 6, colours.pinyin[1])
    .. box(8, -26, 12, 48, 0, white, 0.8), scale, -18)
end
centred("Painting/eraser", 180, 96, rubber(1), { scale = 2 })
centred("Painting/moving_eraser", 100, 80, rubber(0.85), { scale = 2 })

centred("Painting/chosen_pen", 108, 108, circle(0, 0, 51, white)
  .. tag("circle", { r = 49, fill = "none", stroke = ink, stroke_width = 5, stroke_dasharray = "10 9.24",
    stroke_linecap = "round" }), { scale = 2 })
centred("Painting/chosen_eraser", 170, 104, tag("rect", { x = -80, y = -47, width = 160, height = 94, rx = 36,
  fill = white, stroke = ink, stroke_width = 5, stroke_dasharray = "10 9.4", stroke_linecap = "round" }), { scale = 2 })

for name, sign in pairs { next = "M-26 0 H24 M4 -21 L26 0 L4 21", finish = "M-26 1 L-8 19 L26 -18" } do
  centred("Painting/" .. name, 190, 112, box(-94, -44, 188, 100, 50, frame[2]) .. box(-94, -54, 188, 100, 50, frame[1])
    .. box(-78, -46, 156, 32, 16, white, 0.22) .. at(0, -4, line(sign, 14, white)), { scale = 2 })
end

picture("Painting/town", 1600, 720, backdrop("english", "day", 1600, 720))
