-- Drawings for the poems that the emoji set lacks. Things are drawn around their middle, landscapes from their upper
-- left corner.
local drawings = {}

local function ripples(left, top, width, height, count)
  local drawn = ""
  for i = 1, count do drawn = drawn .. box(left + i * 377 % width, top + i * 53 % height, 60, 7, 3.5, white, .55) end
  return drawn
end

function drawings.pond(look)
  return backdrop("literacy", look) .. ellipse(680, 545, 450, 108, "#DDF3CF") .. ellipse(680, 541, 432, 96,
    "#74C9F2") ..
    ripples(370, 480, 560, 110, 9)
end

function drawings.river(look)
  local water = ({ winter = "#A9CDE6", evening = "#F3CF7E" })[look] or "#74C9F2"
  return backdrop("literacy", look) .. shape("M0 570Q300 560 480 505T1280 570V720H0Z", water) .. ripples(400, 540, 700,
    70, 9)
end

local boards = ""
for x = 60, 1280, 160 do boards = boards .. line(("M%d 540l-40 180"):format(x), 3, "#3A437F") end
drawings.room = box(0, 0, 1280, 720, 0, "#6A6FB5") .. box(0, 530, 1280, 190, 0, "#4A5496") .. boards ..
  box(690, 60, 380, 330, 30, "#B98A5E") .. box(710, 80, 340, 290, 18, "#2E3A78") .. circle(760, 130, 3, white) ..
  circle(1010, 310, 4, white) .. circle(780, 320, 3, white)
drawings.moonlight = shape("M-20 -110H320L180 110H-300Z", "#FFF7D6", .35) .. ellipse(-50, 80, 230, 30, white, .4)

local twigs = ""
for i = -4, 4 do
  local x, long = i * 36, 190 - math.abs(i) * 12 + i % 2 * 30
  twigs = twigs .. line(("M%g -150Q%g -170 %g %g"):format(i * 8, x * 1.2, x * 1.1, long - 130), 16,
    i % 2 == 0 and "#8FDB7A" or "#6CC46A")
end
drawings.willow = shape("M-26 190Q-6 40 -14 -130H14Q10 40 30 190Z", "#A2754C") .. ellipse(0, -140, 100, 46, "#6CC46A")
  .. twigs
drawings.leaf = shape("M0 0L84 -14A90 34 0 1 0 88 8Z", "#4DB872")
  .. line("M0 0L-60 -10M0 0L-34 22M0 0L-10 -26M0 0L40 22", 3, "#8FE0B0")
drawings.bud = line("M0 90Q8 30 0 -10", 8, "#4DB872") .. shape("M0 -96Q46 -30 0 0Q-46 -30 0 -96Z", "#FF9FB2") ..
  shape("M0 -96Q18 -36 0 0Q-18 -36 0 -96Z", "#FFC4D0")
drawings.waves = line("M-180 0q30 -26 60 0t60 0t60 0t60 0t60 0t60 0", 12, white, nil, .85) ..
  line("M-120 36q30 -26 60 0t60 0t60 0t60 0", 12, "#DDF3FF")
drawings.peak = shape("M-300 220L-150 -110Q-120 -160 -90 -110L-40 -30L40 -200Q70 -250 100 -200L300 220Z", "#7FB7A4") ..
  shape("M70 -225Q88 -222 100 -200L300 220H130Z", "#69A392")
drawings.waterfall = shape("M-26 -170H26L56 200H-56Z", "#BFE9FF") ..
  line("M-10 -150L-28 170M12 -120L28 180M0 -60V190", 7, white, "60 30") ..
  circle(-52, 200, 30, white) .. circle(0, 204, 38, white) .. circle(54, 200, 30, white)
drawings.mist = group(box(-150, -30, 240, 36, 18) .. box(-70, 16, 240, 36, 18), { fill = "#D9C6FF", opacity = .9 })
drawings.path = line("M-200 130Q60 100 -40 40T90 -40T60 -130", 30, "#E9E1D2", "4 40")

local floors = ""
for floor = 0, 2 do
  local half, y = 110 - floor * 24, 190 - floor * 120
  floors = floors .. box(-half, y - 100, 2 * half, 100, 6, "#F08A6E") .. box(-24, y - 66, 48, 66, 14, "#FFE7AE") ..
    shape(("M%d %dq40 -2 60 -40H%dq20 38 60 40q-20 20 -50 18H%dq-30 2 -50 -18Z"):format(
      -half - 50, y - 104, half - 10, -half), "#5C66A8")
end
drawings.tower = floors

local stalks = ""
for i = -2, 2 do
  stalks = stalks .. at(i * 70, 190, line(("M0 0V%d"):format(-360 + i % 2 * 60), 20, "#5DB56E", "50 24") ..
    shape("M0 -220q40 -50 84 -40q-30 44 -84 40M0 -140q-40 -50 -74 -40q24 44 74 40", "#8FDB7A"), nil, 10)
end
drawings.bamboo = stalks
drawings.dragonfly = group(ellipse(-6, -30, 13, 36) .. ellipse(22, -26, 11, 32),
  { fill = "#DDF3FF", stroke = "#8CC4EC", stroke_width = 3 }) ..
  line("M-24 6H84", 10, colours.literacy[2]) .. ellipse(-4, 6, 28, 12, colours.literacy[1]) .. circle(-38, 2, 15,
    colours.literacy[1]) ..
  circle(-42, -2, 4, ink)

local orange, red = "#FF9A3D", "#F0503C"
drawings.goose = shape("M10 60l-30 40h50Z", red) .. shape("M-86 10Q-90 76 0 76Q100 76 116 -20Q60 14 10 -6Z", white) ..
  line("M-58 20Q-80 -20 -48 -60Q-34 -92 -58 -104", 36, white) .. shape("M-72 -120L-116 -122L-76 -94Z", orange) ..
  circle(-58, -108, 4.5, ink) .. shape("M-16 18Q40 0 80 16Q50 66 -16 18Z", "#DCE6F0")
drawings.cock = line("M-10 80v50h-20M24 80v50h-20", 8, orange)
  .. line("M60 10Q80 -90 130 -60M66 20Q110 -50 146 -10M70 30Q116 0 136 40", 26, "#E3EAF2") ..
  circle(-72, -116, 14, red) .. circle(-52, -126, 16, red) .. circle(-32, -116, 14, red) .. ellipse(6, 30, 84, 62,
    white) ..
  line("M-44 10L-52 -80", 68, white) .. shape("M-82 -92L-112 -78L-82 -66Z", orange) .. ellipse(-78, -52, 9, 16, red) ..
  circle(-62, -86, 5, ink) .. shape("M-20 20Q30 0 66 20Q36 76 -20 20Z", "#DCE6F0")

drawings.cicada = line("M-26 -20L-50 -36M26 -20L50 -36M-24 0H-52M24 0H52", 6, "#3A3F34") ..
  shape("M-26 -14Q-34 60 0 92Q34 60 26 -14Z", "#7A5236") .. line("M-18 40H18M-14 58H14M-8 74H8", 4, "#C79A68") ..
  shape("M-8 -18Q-64 20 -52 96Q-10 70 -2 0ZM8 -18Q64 20 52 96Q10 70 2 0Z", "#E4F6EE", .85) ..
  line("M-10 -10Q-44 30 -48 88M10 -10Q44 30 48 88M-8 0Q-22 50 -44 80M8 0Q22 50 44 80", 3, "#7FA88F") ..
  ellipse(0, -22, 34, 22, "#8F6342") .. ellipse(0, -42, 32, 17, "#6A452C") .. circle(-31, -46, 10, ink) ..
  circle(31, -46, 10, ink) .. circle(-34, -49, 3.5, white) .. circle(30, -49, 3.5, white)

drawings.boat = shape("M-170 -22Q0 14 170 -22Q130 50 60 50H-60Q-130 50 -170 -22Z", "#B97733") ..
  line("M-140 0Q0 34 140 0", 6, "#D9974A")
drawings.hat = shape("M-84 20L0 -36L84 20Q0 40 -84 20Z", "#E0B765")
drawings.rod = line("M-110 40L110 -90", 7, "#A2754C") .. line("M110 -90V90", 2.5, ink) .. circle(110, 90, 9,
  colours.literacy[1])
drawings.hoe = line("M-60 -90L50 80", 12, "#A2754C") .. shape("M40 64L104 30L120 66L54 88Z", "#8FA0B5")
drawings.plate = circle(0, 0, 100, "#DDF1EC") .. circle(0, 0, 74, "#F7FFFC")
drawings.frame = box(-330, -230, 660, 460, 22, "#B98A5E") .. box(-310, -210, 620, 420, 12, paper) ..
  shape("M-310 130Q0 80 310 140V210H-310Z", "#BFE9FF")
drawings.white_lotus = painted("lotus", { ["#f70a8d"] = "#D3DFEC", ["#ff6dc6"] = "#FFFFFF", ["#f837a2"] = "#EAF1F8" })

return drawings
