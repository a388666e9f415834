-- The pictures and sounds of the mathematics sub-app's home screen, its map and its levels. Returns the pictures on the
-- levels' buttons.
local course, draw = use "math/course", use "math/drawings"

local function sprite(path, width, height, body, options)
  local file = pictureFile(width, height, body, options)
  copy("MathSprites/" .. path .. ".png", file)
  return file
end

sprite("Home/sky", 8, 360, gradient("sky", "#352C7E", "#8C74E6") .. box(0, 0, 8, 360, 0, "url(#sky)"))

local stars = ""
for i = 1, 56 do
  local x, y = 14 + chance(i) * 972, 14 + chance(i + .5) * 572
  stars = stars .. (i % 7 > 0 and circle(x, y, 1.5 + i % 3, white, .5)
    or at(x, y, shape("M0 -12Q2 -2 12 0Q2 2 0 12Q-2 2 -12 0Q-2 -2 0 -12Z", "#FFE9A8")))
end
sprite("Home/stars", 1000, 600, stars)

local clouds = ""
for layer, colour in ipairs { "#A18DF0", "#BBACF7", "#D9D0FC" } do
  for i = -1, 11 do
    local k = i % 10 + layer * 10
    clouds = clouds .. circle(i * 150 + layer * 50, 70 + layer * 62 + 26 * chance(k), 92 + 30 * chance(k + .5), colour)
  end
  clouds = clouds .. box(0, 90 + layer * 55, 1500, 200, 0, colour)
end
sprite("Home/clouds", 1500, 260, clouds)
sprite("Home/meteor", 130, 70, shape("M8 54L128 2L14 66Z", "#FFE9A8", .5) .. circle(11, 60, 8, "#FFF7E4"))

local function card(rim, edge)
  return box(0, 10, 92, 92, 34, edge) .. box(0, 0, 92, 92, 34, rim) .. box(7, 7, 78, 78, 28, white)
end
local cardSlices = { slice = { 36, 36, 36, 46 }, scale = 2 }
sprite("Level/card", 92, 102, card(white, "#C3B7F2"), cardSlices)
sprite("Level/card_now", 92, 102, card("#FFC93D", "#E69425"), cardSlices)
for name, pair in pairs { disc = colours.math, disc_now = colours.knowledge } do
  sprite("Level/" .. name, 52, 56, circle(26, 30, 26, pair[2]) .. circle(26, 26, 26, pair[1]), { scale = 2 })
end
sprite("Level/trail", 64, 14, circle(9, 7, 6, "#FFE9A8") .. circle(32, 7, 6, "#FFE9A8") .. circle(55, 7, 6, "#FFE9A8"))

local tints = { "#E3F3FE", "#FFF1D6", "#E1F6EA", "#FFE8E3" }
local function cover(path, tint, drawing)
  return sprite(path, 204, 144, box(0, 0, 204, 144, 22, tint) .. at(102, 72, drawing, .68), { scale = 1.5 })
end
local covers = {}
for id, level in ipairs(course) do covers[id] = cover("math_level/" .. id, tints[level.category], level.cover) end
cover("Level/level_developing", "#EFEBFD", draw.one "construction")

-- The scenery's own things in the corners are cut off, since the toolbar and the stars are there.
for look = 0, 3 do
  sprite("Lesson/backdrop" .. look, 1680, 776, at(-210, 0, backdrop("math", look + 4, 2100, 776)) ..
    thing("ringed-planet", 1398, 236, 104) ..
    thing(({ "rocket", "comet", "flying-saucer" })[look % 3 + 1], 284, 226, 80))
end

sprite("LevelGold/levelgold_20", 220, 84, box(0, 0, 220, 84, 42, white) .. thing("coin", 46, 42, 64) ..
  draw.words("+20", 50, 142, 42, "#D98A00"), { scale = 2 })

for number = 0, 20 do voice("MathNumbers/" .. number, chineseNumber(number)) end
voice("MathMain/main_click_here", "点这里，开始第一关吧！")
voice("level/level_previous", "要先完成上一关哦。")
tune("Level/levelover_star", { { 0, 79 }, { 1, 84 }, { 2, 91, 3 } }, { beat = .08, instrument = "bell" })

return covers
