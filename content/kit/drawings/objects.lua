-- Drawings of objects that the emoji set lacks.
local drawings = {}
drawings.rising_steam = line("M-40 60q-24 -28 0 -56t0 -56M0 60q-24 -28 0 -56t0 -56M40 60q-24 -28 0 -56t0 -56", 12,
  "#BFD3E6")
drawings.tap = box(-84, -62, 96, 34, 14, "#8FA0B5") .. box(-20, -62, 34, 64, 10, "#8FA0B5") ..
  box(-62, -90, 14, 34, 4, "#6F8199") .. box(-86, -98, 62, 18, 9, colours.literacy[1]) ..
  box(-24, -6, 42, 14, 6, "#6F8199")
drawings.paper_boat = shape("M-94 0L0 34L94 0L58 66H-58Z", "#F2F6FB") ..
  shape("M0 -70L-52 16L0 34L52 16Z", "#D5E2F0") .. shape("M0 -70L0 34L52 16Z", "#E6EEF7") ..
  shape("M-94 0L0 34L0 66H-58Z", white) .. line("M-94 0L0 34L94 0L58 66H-58ZM0 -70L-52 16M0 -70L52 16", 4, "#9DB4CC")
drawings.ripples = ellipse(0, 0, 96, 40, "#A9DCFA") .. ellipse(0, 0, 74, 30, "#6CC4F5") ..
  ellipse(0, 0, 52, 20, "#A9DCFA") .. ellipse(0, 0, 28, 10, "#6CC4F5")
drawings.bed = box(-98, -40, 18, 110, 8, "#B57B45") .. box(80, -6, 18, 76, 8, "#B57B45") ..
  box(-90, 14, 180, 40, 8, "#D9A066")
drawings.house_door = box(-56, -94, 112, 188, 6, "#B57B45") .. box(-44, -82, 88, 176, 0, "#FFE9A8") ..
  shape("M-44 -82L-92 -66V100L-44 94Z", "#D9A066") .. circle(-82, 14, 6, "#FFD324")
drawings.paper = box(-70, -92, 140, 184, 10, "#D5DEEA") .. box(-66, -90, 132, 176, 8, white)
drawings.calendar = box(-86, -78, 172, 170, 18, "#D5DEEA") .. box(-86, -82, 172, 166, 18, white) ..
  shape("M-86 -40V-64Q-86 -82 -68 -82H68Q86 -82 86 -64V-40Z", colours.literacy[1]) ..
  line("M-46 -94V-70M46 -94V-70", 10, ink)
drawings.rain_puddle = ellipse(0, 0, 96, 34, "#3A9BE0") .. ellipse(-8, -4, 78, 24, "#6CC4F5")
drawings.board = box(-98, -74, 196, 134, 10, "#B57B45") .. box(-86, -62, 172, 110, 4, "#2F6B52") ..
  box(-50, 60, 100, 10, 4, "#D9A066") .. box(20, 52, 26, 9, 4, white)
drawings.dish = ellipse(0, 6, 98, 34, "#8FBFE3") .. ellipse(0, 0, 98, 34, "#BFE0F7") .. ellipse(0, -2, 78, 24, white)
drawings.traffic_light = box(-8, 40, 16, 60, 0, "#8A93A6") .. box(-36, -96, 72, 150, 22, ink) ..
  circle(0, -66, 19, "#F0443C") .. circle(0, -21, 19, "#6B6A8A") .. circle(0, 24, 19, "#6B6A8A")
drawings.scholar = shape("M-30 -18L-78 40L-58 62L-34 36L-46 98H46L34 36L58 62L78 40L30 -18Z", "#7FA9C9") ..
  shape("M-22 -22L0 16L22 -22L10 -24H-10Z", white) .. line("M-22 -22L4 24M22 -22L-14 98", 7, "#3F6C8F") ..
  box(-42, 36, 84, 13, 4, "#3F6C8F") .. circle(-66, 50, 11, "#FFC83D") .. circle(66, 50, 11, "#FFC83D") ..
  thing("old-man", 0, -50, 78) .. shape("M-34 -64Q-36 -98 0 -98T34 -64Q0 -78 -34 -64Z", ink) ..
  line("M-36 -72H-66M36 -72H66", 9)  -- a scholar of old China in his wide robe
drawings.right_mark = circle(0, 0, 96, colours.english[1]) .. line("M-46 4L-12 38L48 -34", 26, white)
drawings.dragonfly = (function()
  local wings = ""
  for _, turn in ipairs { 62, 100, -62, -100 } do
    wings = wings .. at(0, -34, ellipse(0, -48, 15, 46, "#A9DCFA") .. line("M0 -8V-84", 3, "#6CB4E0"), 1, turn)
  end
  return wings .. line("M0 -30V92", 13, colours.pinyin[2]) .. line("M-7 8H7M-7 32H7M-7 56H7M-7 78H7", 4, "#1F6FA8") ..
    ellipse(0, -36, 14, 24, colours.pinyin[1]) .. circle(0, -68, 14, colours.pinyin[2]) ..
      circle(-13, -74, 12, "#E4604F") ..
    circle(13, -74, 12, "#E4604F") .. circle(-15, -77, 4, white) .. circle(11, -77, 4, white)
end)()
drawings.cooking_pot = box(-98, -34, 30, 16, 8, "#6F8199") .. box(68, -34, 30, 16, 8, "#6F8199") ..
  shape("M-74 -48H74V40Q74 66 48 66H-48Q-74 66 -74 40Z", "#E4604F") .. box(-80, -56, 160, 18, 9, "#C2462F")
drawings.helmet = shape("M-58 -34C-66 -108 66 -108 58 -34Z", "#5F7F4A") .. box(-66, -40, 132, 14, 7, "#4C683A") ..
  line("M-48 -28Q-46 40 0 54Q46 40 48 -28", 6, "#4C683A")
local goose = painted("goose", { ["#a56953"] = "#FFFFFF", ["#ffce7c"] = "#EAF0F6", ["#6d4534"] = "#C9D6E2" })
drawings.white_goose = group(goose, { stroke = "#A9BDD2", stroke_width = 1, stroke_linejoin = "round" }) .. goose
drawings.stairs = shape("M-98 96V58H-48V20H2V-18H52V-56H98V96Z", "#B9C3D2") ..
  line("M-98 58H-48M-48 20H2M2 -18H52M52 -56H98", 10, "#8A97AB")
drawings.flagpole = box(-6, -92, 12, 180, 5, "#A9B4C6") .. circle(0, -92, 9, "#FFD324") ..
  box(-34, 84, 68, 14, 6, "#8A93A6")
drawings.push_button = ellipse(0, 40, 96, 44, "#8A93A6") .. ellipse(0, 28, 96, 44, "#C6CDD8") ..
  shape("M-62 -4V24A62 30 0 0 0 62 24V-4Z", "#C2262F") .. ellipse(0, -4, 62, 30, "#F0443C") ..
  ellipse(-14, -12, 26, 9, "#FF8A80")
drawings.glass = shape("M-52 -84H52L42 78Q40 92 26 92H-26Q-40 92 -42 78Z", "#D6EEFB") ..
  shape("M-47 -36H47L42 76Q40 88 26 88H-26Q-40 88 -42 76Z", "#6CC4F5") .. ellipse(0, -36, 47, 9, "#A9DCFA") ..
  line("M-32 -14L-28 56", 8, white, nil, .8)
drawings.price_tag = shape("M-90 0L-44 -50H80Q92 -50 92 -38V38Q92 50 80 50H-44Z", "#FFD324") ..
  circle(-52, 0, 12, white)
return drawings
