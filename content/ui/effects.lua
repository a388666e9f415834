-- Short sounds for touches and events. Some screens wait until a click has ended, so clicks are very short.
local function both(names, notes, options) for _, name in ipairs(names) do tune(name, notes, options) end end

both({ "Main/ui_click", "Main/click_effect", "Effects/click" }, { { 0, 79, .2 }, { .3, 84, .2, .7 } },
  { beat = .1, room = 0, level = -9, length = .16 })
tune("Effects/pop", { { 0, 67, .2 }, { .25, 79, .2 } }, { beat = .1, room = 5, level = -8 })
both({ "Effects/right", "Write/Pickup" }, { { 0, 76 }, { 1, 79 }, { 2, 84, 2 } }, { beat = .09, instrument = "bell" })
-- The sound of a wrong answer is friendly: a soft, low wobble instead of a buzzer.
tune("Effects/wrong", { { 0, 62, 1 }, { 1, 59, 1, .8 }, { 2, 62, 1, .6 }, { 3, 59, 1, .4 } },
  { beat = .09, level = -9 })
tune("Effects/star", { { 0, 84, 1 }, { .7, 88, 1 }, { 1.4, 91, 1 }, { 2.1, 96, 3 } },
  { beat = .1, instrument = "bell", room = 40, level = -7 })
both({ "Effects/coins", "gold/gold_3" },
  { { 0, 95, .3 }, { .5, 100, 1 }, { 1.3, 95, .3, .8 }, { 1.8, 100, 1, .8 }, { 2.7, 95, .3, .6 }, { 3.2, 102, 2, .7 } },
  { beat = .1, instrument = "bell", level = -8 })
both({ "Effects/coin", "gold/gold_2" }, { { 0, 95, .3 }, { .6, 100, 2 } },
  { beat = .1, instrument = "bell", level = -8 })
-- Sounds for coins: "coins_1" to "coins_4" let so many coins fall into the pot, each a little higher than the last.
tune("gold/coin_comes", { { 0, 72 }, { 1, 79 }, { 2, 84 }, { 3, 91, 4 } },
  { beat = .09, instrument = "bell", room = 25, level = -9 })
tune("gold/burst", { { 0, 0, 1, .5 }, { 0, 84, .6 }, { .5, 91, .6 }, { 1, 96, 3 } },
  { beat = .08, instrument = "bell", room = 20, level = -8 })
for count = 1, 4 do
  local notes = {}
  for i = 0, count - 1 do
    notes[#notes + 1] = { i * 2.2, 91 + 2 * i, .4 }
    notes[#notes + 1] = { i * 2.2 + .6, 96 + 2 * i, 1.4 }
  end
  tune("gold/coins_" .. count, notes, { beat = .1, instrument = "bell", room = 15, level = -8 })
end
both({ "Effects/open", "gold/gold_1" }, { { 0, 67 }, { .6, 72 }, { 1.2, 76 }, { 1.8, 79, 2 } },
  { beat = .08, level = -9 })
tune("Effects/close", { { 0, 79 }, { .6, 76 }, { 1.2, 72, 2 } }, { beat = .08, level = -9 })
both({ "Effects/page", "English/Main/drag", "EnglishBook/bookTurnPage" }, { { 0, 0, 2.8 } },
  { beat = .1, level = -12, room = 0 })
both({ "Write/Down", "Effects/down" }, { { 0, 55, .5 }, { .1, 43, 1, .8 } }, { beat = .1, level = -8, room = 5 })
both({ "Write/WriteOver", "EnglishWrite/write_common", "Lesson/lesson_tips1" },
  { { 0, 72 }, { 1, 76 }, { 2, 79 }, { 3, 84, 3 } }, { beat = .1, instrument = "bell", level = -7 })
tune("Effects/water", { { 0, 0, 9, .7 }, { 1, 79, .4, .5 }, { 2.2, 84, .4, .5 }, { 3.6, 81, .4, .5 }, { 5, 88, .6, .5 },
    { 6.4, 84, .4, .4 } }, { beat = .18, level = -12 })
tune("Lesson/lesson_tips2", { { 0, 67 }, { 1, 72, 2 } }, { beat = .12, level = -8 })

local fanfare = { { 0, 67 }, { 1, 67, .5 }, { 1.5, 67, .5 }, { 2, 72, 2 }, { 2, 64, 2, .6 }, { 4, 76 },
  { 4, 67, 1, .6 }, { 5, 79, 4 }, { 5, 72, 4, .7 }, { 5, 64, 4, .6 }, { 5, 48, 4, .8, "bass" } }
tune("Effects/fanfare", fanfare, { beat = .15, room = 30 })
-- The star at the end of a lesson's module appears right after a fanfare, so it has a tune of its own.
both({ "Level/module_over_open", "Write/GameOver" }, { { 0, 65 }, { 0, 69, 1, .6 }, { 0, 72, 1, .6 }, { 1.5, 67 },
    { 1.5, 71, 1, .6 }, { 1.5, 74, 1, .6 }, { 3, 72, 4 }, { 3, 64, 4, .7 }, { 3, 48, 4, .8, "bass" },
    { 4, 79, 1, .7 }, { 5, 84, 1, .7 }, { 6, 88, 2, .7 } }, { beat = .15, room = 30 })
-- The sound for a completed level: the fanfare, then a shower of high notes.
local celebration = { table.unpack(fanfare) }
for i, pitch in ipairs { 84, 88, 91, 96, 91, 96, 100, 103 } do celebration[#celebration + 1] = { 7 + i * .8, pitch, 2,
  .45, "bell" } end
both({ "ChineseTraining/lihua", "Effects/celebration" }, celebration, { beat = .15, room = 35 })
tune("LevelTitle/dengdeng", { { 0, 67, 1 }, { 0, 60, 1, .7 }, { 1.5, 72, 4 }, { 1.5, 64, 4, .7 },
    { 1.5, 48, 4, .7, "bass" } }, { beat = .16, room = 25 })
