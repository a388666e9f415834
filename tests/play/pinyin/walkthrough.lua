-- A child's first day with the pinyin sub-app: the tutorials, lesson 1 with its films, tracing and games, the trophy
-- and its coins, reading aloud, and the first test paper with one mistake. After a restart, all progress is still
-- there.
local pinyin, lesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local drills, films = dofile "tests/play/parts/pinyin_drills.lua", dofile "tests/play/parts/films.lua"
local told = dofile("tests/play/parts/boxes.lua").told

pinyin.first(true)
setPref("UserDefault_SettingLevelLimit_Spell", 0)
films.watch()
waitFor("btnGuide", 5)
wait(0.5)
picture "1_guide"
local gold = tonumber(text "goldCountText")

tap "btnGuide"
local way = table.concat(lesson.play { seen = function(name)
  assert(exists "panelButtonBar" == (name:find "scene_%d" ~= nil), "only games and writing can be paused: " .. name)
  picture("2_" .. name)
end }, " ")
assert(way == "SpellVideoScene writescene_1 writescene_2 writescene_3 writescene_4 writescene_5 writescene_6 " ..
  "SpellVideoScene scene_1 SpellVideoScene scene_2 SpellLoadingScene scene_3 SpellVideoScene", way)

-- Five coins each for the lesson's film, the writing and the three games, and the bonus for the first lesson.
pinyin.takeCup()
tap "guideClose"
wait(8)
gold = gold + 5 * 5 + 20
assert(tonumber(text "goldCountText") == gold, text "goldCountText")
picture "3_home"

-- Only one new lesson a day is allowed.
lesson.open(2)
tap "btnBegin"
told "一天只能游戏一个关卡，明天再来玩吧"
assert(pref("UserDefault_Time_Course_Click_" .. pref "UserDefault_UserId_Spell"), "the day's lesson was counted")
lesson.close()

-- The child reads aloud; the activity opens from the lesson's panel and leads back to it.
lesson.open(1)
tap "activities/btnRead"
assert(#drills.readAloud() == 3)
drills.leave()
pinyin.waitHome()
lesson.close()

pinyin.openCard("exam", 1)
local score = drills.takePaper(function(number) return number == 1 end)
assert(score >= 80 and score < 100, score)
picture "4_marks"
local pages = drills.review() -- questions come in any order, and some kinds take two pages
assert(pages == 1 or pages == 2, pages)
drills.leave()

restart()
pinyin.again()
assert(text "txtLesson" == "第二课" and tonumber(text "goldCountText") == gold)
assert(exists "Level2/levelTags" and exists "Level1/leveltitle/stars(Clone)")
picture "5_again"
for _, kind in ipairs { "write", "read", "exam" } do
  tap("CanvasMain/PanelBottomButton/btn" .. kind:gsub("^%l", string.upper))
  pinyin.turnTo(kind, 1)
  if kind == "exam" then
    assert(tonumber(text "examItem1/goScore") == score)
  else
    assert(exists(kind .. "Item1/imgComplete"), kind)
  end
  tap "btnBack"
  pinyin.waitHome()
end
