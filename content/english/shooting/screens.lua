-- The scenery and the sounds of word shooting.
local figures = use "english/shooting/figures"

picture("ZazariZuvi/town", 2400, 720, backdrop("english", "day", 2400, 720) .. box(0, 0, 2400, 720, 0, white, .2))
centred("ZazariZuvi/hearts", 330, 68,
  box(-165, -34, 330, 68, 34, white, .92) .. line("M-124 0H126", 22, "#F1E3E3", "0.1 61.9"))

local function target(colour, sign)
  return circle(0, 3, 45, white) .. circle(0, 3, 40, colour[1]) .. sign
end
local function person(x, y, scale)
  return at(x, y, circle(0, -11, 9, white) .. shape("M-15 17a15 16 0 0 1 30 0Z", white), scale)
end
centred("ZazariZuvi/to_friend", 96, 100, target(colours.english, person(-10, 2, 1.05) .. person(16, 7, .75)))
centred("ZazariZuvi/to_moments", 96, 100, target(colours.knowledge, person(0, -11, .7) .. person(-16, 14, .7) ..
  person(16, 14, .7)))

-- For each season: the look of the town's backdrop, and what floats in its sky.
local seasons = { spring = { "spring", "cherry-blossom" }, summer = { 4, "butterfly" },
  fall = { "autumn", "maple-leaf" },
  winter = { "winter", "snowflake" } }

local function scenery(season, width, height)
  local drawn = backdrop("english", season[1], width, height)
  for i = 1, width // 130 do
    drawn = drawn .. group(thing(season[2], i * 130 - i * 53 % 90, 130 + i * 97 % 170, 26 + i % 3 * 9, i * 40),
      { opacity = .75 })
  end
  return drawn
end

local function ending(season, words, colour, cast)
  return '<clipPath id="card">' .. box(16, 56, 728, 408, 36, white) .. "</clipPath>" ..
    box(0, 50, 760, 440, 48, colours.cream[2]) .. box(0, 40, 760, 440, 48, paper) ..
    group(at(0, 0, scenery(season, 1140, 700), .67) .. box(0, 0, 760, 480, 0, white, .25),
      { clip_path = "url(#card)" }) ..
    box(190, 10, 380, 92, 46, colour[2]) .. box(190, 0, 380, 92, 46, colour[1]) .. text(words, 380, 64, 52, white)
      .. cast
end
local won = thing("panda", 380, 320, 230) .. thing("crown", 410, 190, 100, 12) .. thing("trophy", 180, 350, 150, -8) ..
  thing("glowing-star", 560, 220, 96, 12) .. thing("party-popper", 170, 190, 90)
local lost = thing("panda", 300, 320, 220) .. thing("flexed-biceps", 140, 300, 100) .. at(510, 370, figures.monster,
  1.1)

for name, season in pairs(seasons) do
  -- The road covers the three lanes on which the monsters walk.
  picture("ZazariZuvi/" .. name, 1680, 720, at(0, 0, scenery(season, 1680, 640)) ..
    box(0, 560, 1680, 160, 0, "#E8D3B0") .. line("M20 690H1680", 8, white, "46 44", .6))
  picture("ZazariZuvi/won_" .. name, 760, 490, ending(season, "胜利啦！", colours.english, won))
  picture("ZazariZuvi/lost_" .. name, 760, 490, ending(season, "再试一次吧", colours.knowledge, lost))
end

for name, words in pairs { enter = "小怪兽来啦！", tutorial = "点一点小怪兽，把单词救出来！", warning = "大怪兽来啦，快点它！",
  game_win = "胜利啦！", game_over = "没关系，再试一次吧！" } do
  voice("EnglishNaturaTalk/" .. name, words)
end
voice("EnglishNaturaTalk/Tip", "点这里，一起去救单词吧！")
voice("Write/common", "真棒！")
tune("EnglishNaturaTalk/shot", { { 0, 0, 2, .5 }, { 0, 79, .5 }, { .5, 86, .5 }, { 1, 91, 1 } },
  { beat = .07, instrument = "bell", level = -9, length = .5 })

local winter = {}
for bar, notes in ipairs { { 48, 76, 79, 84 }, { 45, 81, 79, 76 }, { 53, 77, 81, 77 }, { 43, 79, 74, 71 },
  { 48, 76, 79, 84 }, { 53, 84, 81, 77 }, { 43, 74, 79, 71 }, { 48, 72, 76, 72 } } do
  winter[#winter + 1] = { bar * 3 - 3, notes[1], 2.5, .5, "bass" }
  for beat = 1, 3 do winter[#winter + 1] = { bar * 3 - 4 + beat, notes[beat + 1], 1, .45, "bell" } end
end
tune("EnglishNaturaTalk/winter", winter, { beat = .5, room = 40, level = -14, length = 12 })
