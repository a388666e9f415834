-- Pictures of the pinyin sub-app's home screen, its lists and its ranking.
for look = 1, 4 do picture("PinYin/shore_" .. look, 1760, 720, backdrop("pinyin", look, 1760, 720)) end

for _, name in ipairs { "literacy", "english", "knowledge", "math", "pinyin" } do
  local face, edge = table.unpack(colours[name])
  picture("PinYin/tile_" .. name, 116, 128, box(0, 10, 116, 118, 30, edge) .. box(0, 0, 116, 118, 30, face) ..
    circle(58, 44, 37, white, .92), { scale = 1.5 })
end

-- The cards of the pinyin sub-app's lists: a coloured upper part above white paper.
local cardColours = { literacy = colours.literacy, english = colours.english, knowledge = colours.knowledge,
  math = colours.math, asleep = { "#B4BFC8", "#97A4AF" } }
local cardOptions = { slice = { 44, 100, 44, 54 }, scale = 1.5 }
for name, colour in pairs(cardColours) do
  picture("PinYin/card_" .. name, 120, 180, box(0, 12, 120, 168, 34, colour[2]) .. box(0, 0, 120, 168, 34, colour[1]) ..
    box(8, 68, 104, 92, 27, "#FFFDF7"), cardOptions)
end
picture("PinYin/card_veil", 120, 180, box(0, 0, 120, 180, 34, "#E4ECF2", .55), cardOptions)

centred("PinYin/done", 64, 64, circle(0, 0, 32, white) .. circle(0, 0, 27, colours.english[2]) ..
  line("M-12 1l8 9l16 -18", 7, white), { scale = 1.5 })
centred("PinYin/page_on", 22, 22, circle(0, 0, 11, white) .. circle(0, 0, 7, colours.pinyin[2]), { scale = 2 })
centred("PinYin/page_off", 20, 20, circle(0, 0, 8, white, .85), { scale = 2 })

for place, metal in ipairs { { "#FFD95A", "#F0AE1E" }, { "#E6ECF3", "#B2BFCE" }, { "#F4C59C", "#D8975F" } } do
  picture("PinYin/medal_" .. place, 64, 84, shape("M14 48L6 80l13 -5l8 9l7 -30Z", colours.literacy[1]) ..
    shape("M50 48L58 80l-13 -5l-8 9l-7 -30Z", colours.literacy[2]) .. circle(32, 32, 30, metal[2]) ..
    circle(32, 32, 24, metal[1]), { scale = 1.5 })
end

local spark = tag("circle", { r = 30, fill = "none", stroke = white, stroke_width = 6 })
for i = 0, 5 do
  spark = spark .. at(0, 0, at(0, -54, shape("M0 -13Q2 -2 13 0Q2 2 0 13Q-2 2 -13 0Q-2 -2 0 -13Z", "#FFE27A")), 1,
    i * 60)
end
centred("PinYin/spark", 140, 140, spark)

local gift = box(0, 0, 630, 420, 32, "#FFE9C7") .. circle(315, 180, 140, white, .7) .. thing("wrapped-gift", 315, 180,
  200) ..
  text("学拼音，得奖杯！", 315, 376, 44)
settings("pinyin", { gift_image = address(pictureFile(630, 420, gift)) })
