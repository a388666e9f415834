-- If the break that follows the allowed play time begins during a game, the child is back in that game afterwards. It
-- can still be paused and left. No break begins while parents use their page.
local pinyin, lesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local drills, parents = dofile "tests/play/parts/pinyin_drills.lua", dofile "tests/play/parts/parents.lua"

options("--date", os.date "%Y-%m-%d %H:%M")  -- makes dates follow the simulated clock
pinyin.first()

local function rest(minutes, name)
  setPref("kUserDefault_TimeLimit_Spell", minutes)
  script 'Bus.Send("Rest_Time_Limit_Change_Spell")'
  waitScene(name, 320)
  wait(1)
end
local function leave(name)
  assert(exists "panelButtonBar" and exists "btnGameBack")
  tap "btnGameBack"
  wait(0.5)
  tap "panelBackTips/body/btnExit"
  waitScene(name, 20)
end

setPref("kUserDefault_TimeLimit_Spell", 1)
script 'Bus.Send("Rest_Time_Limit_Change_Spell")'
tap "btnSetting"
parents.answer()
wait(70)
tap "NewUI/btnBack"
waitScene("SpellRestScene", 3)
rest(0, "SpellMainScene")

tap "btnTrain"
waitScene "SpellTrainingScene"
wait(0.6)
drills.tapLevel(9)
waitScene("scene_1", 30)
rest(1, "SpellRestScene")
rest(0, "scene_1")
leave "SpellTrainingScene"
open "MainLoadingScene"
wait(0.2)
pinyin.waitHome()

pinyin.complete(2)
lesson.open(2)
tap "scene2"
waitScene("scene_2", 60)
rest(1, "SpellRestScene")
rest(0, "scene_2")
leave "SpellMainScene"

-- If the lesson closes at the moment in which the break begins, the child is on the home screen afterwards.
wait(1)
lesson.open(2)
tap "scene2"
waitScene("scene_2", 60)
rest(1, "SpellRestScene")
open "MainLoadingScene"
waitScene "SpellMainScene"
waitScene "SpellRestScene"
rest(0, "SpellMainScene")
