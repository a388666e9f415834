-- The character test, a penalty shoot-out: opened before any character has been learned, suggested by the map, with
-- characters that the child has chosen, and left half-way.
local start, football = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/football.lua"
local map, characters = dofile "tests/play/parts/map.lua", dofile "tests/play/parts/characters.lua"
local parents = dofile "tests/play/parts/parents.lua"
local told = dofile("tests/play/parts/boxes.lua").told

start.first()
start.openLiteracy()
tap "btnTrain"
waitScene("ExamScene", 20)
wait(1)
picture "welcome"
tap "btnPlay"
waitFor("dialog", 2)
tap "btnBack"

waitScene("MainScene", 20)
for character = 1, 5 do
  wait(6)  -- time for a new medal's award
  map.open(character)
  characters.hurry()
end
waitFor("btnGoExam", 40)
wait(1)
picture "hint"

-- A test that the map suggests ignores the characters that the child had chosen before a crash. Only a parent may end
-- it early.
setPref("exam_select_word_id", "7 8 9 10 11 ")
tap "btnGoExam"
waitScene("ExamGameScene", 10)
assert(not pref "exam_select_word_id")
wait(5)
tap "btnBack"
wait(1)
tap "btnStay"
assert(football.play({ [2] = true }, function(number) picture("football" .. number) end) == 80)
picture "football_result"
assert(pref "kUserDefaultsKey_LearnTotalTemp" == 0 and exists "jxxxBtn")
tap "btnAgain"
wait(5)
tap "btnBack"
wait(1)
tap "btnLeave"
waitFor("PanelParentalgateUI", 2)
wait(0.5)
assert(text "txtMsg" == "需家长验证是否不进行测试" and not exists "txtWifiMsg")
assert(not ask("audio", "IsPlaying"), "the game repeats what the gate says")
picture "gate"
parents.answer()
waitScene("MainScene", 20)
wait(8)
tap "img_setting"
waitFor("PanelParentalgateUI", 2)
assert(text "txtMsg" == "这里是爸爸妈妈的地方，算对了才能进去")
tap "btnClose"

tap "btnTrain"
waitFor("words/4", 20)
tap "btnLearning"
assert(exists "words/0" and not exists "words/1", "the missed character is still being learned")
tap "btnAll"
for i = 0, 4 do tap("words/" .. i) end
tap "slot1/chosen"
assert(not exists "startBtn" and text "selectCount" == "4")
tap "words/1"
tap "btnTen"
picture "choice"
tap "startBtn"
local score = football.play({ true, true, true, true, [7] = true, [9] = true }, function(number)
  assert(exists "questionTxt" == (number <= 5) and exists "btnLaba" == (number > 5))
  assert(pref "exam_select_word_id" == "5 3 2 1 4 ")
  if number == 1 then picture "football_shown" end
end)
assert(score == 40)
picture "football_result10"
tap "jxcsBtn"
waitFor("slots", 20)
assert(not pref "exam_select_word_id")

-- Too few of the chosen characters exist: a message appears, and the child can go on.
setPref("exam_select_word_id", "1 1 99999 x")
open "ExamGameScene"
told()
waitFor("slots", 20)
