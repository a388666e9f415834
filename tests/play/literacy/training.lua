-- The word training: mistakes, questions that run out of time, stars, leaving, and the last level.
local start = dofile "tests/play/parts/start.lua"
local characters = dofile "tests/play/parts/characters.lua"
local courses, pages = dofile "tests/play/parts/courses.lua", dofile "tests/play/parts/pages.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function row(level) return characters.cell(level - 1, "levels") end
local function openList(button)
  characters.enter(button, "ChineseTraining")
  wait(2.5)
end

start.first()
start.openLiteracy()
openList "btnTrainNew"
assert(exists(row(1) .. "/tishi") and exists(row(2) .. "/lock"))
tap(row(2))
wait(0.3)
assert(scene() == "ChineseTraining")

tap(row(1))
characters.train(0)
assert(exists "perfect")
tap "btnNext"
characters.train(2)  -- this level has no star yet, although the first one has
picture "training_end"
assert(text "txtTitle" == "第2关" and exists "imperfect")
assert(pref "kUserSetting_GoldNumTemp" == 10)

-- The countdown stops while the application asks aloud whether to leave. A question whose time is over accepts no answer.
tap "btnAgain"
wait(2.2)
tap "btnStart"
wait(3)
tap "btnBack"
wait(0.2)
assert(ask("PanelConfirm", "IsPlaying"))
picture "training_leave"
wait(8)
tap "btnStay"
wait(0.2)
assert(text "question" == "1/10" and text "timerTxt" == "5")
wait(6)
assert(text "question" == "2/10")
tap "btnRestart"
wait(0.3)
assert(text "question" == "1/10" and text "timerTxt" == "5" and not exists "startBG", "it starts over at once")
tap "btnBack"
host("PanelConfirm", "ShowConfirmBox", "another question")
wait(0.2)
tap "btnConfirm"
wait(6.5)
assert(text "question" == "2/10", "the game goes on after a question that replaced its own")
tap "btnBack"
wait(0.5)
openList "btnLeave"
characters.scroll("levels", 1)
wait(1.5)
picture "training"
assert(text "starCountTxt" == "1" and exists(row(1) .. "/star") and exists(row(2) .. "/noStar"))

-- The button for the next level leads on to the last one; levels that are skipped in this way have no result.
tap(row(1))
waitScene("ChineseTrainingGame", 5)
local reached = 1
for level in courses.pick("literacy training levels", 120) do
  for _ = reached + 1, level do
    if exists "btnNext" then tap "btnNext" else ask("Canvas", "OnClickNext") end
  end
  characters.train(0)
  assert(text "txtTitle" == ("第%d关"):format(level), text "txtTitle")
  reached = level
end
if reached < 120 then return end
assert(not exists "btnNext")
openList "btnList"
assert(ask("group2", "on"))
for _ = 1, 24 do characters.scroll("levels", -1, 0.15) end
wait(2)
assert(text(row(60)) == "120" and exists(row(60) .. "/star"))

-- Without a network the device's own results are shown.
local stars = text "starCountTxt"
characters.backToMap()
network(false)
openList "btnTrainNew"
assert(text "starCountTxt" == stars and ask("group2", "on"))

-- A star that is won without a network is sent at the next login, so it is there even if the device loses its
-- data. With ./test --courses, the level already has its star.
tap(row(1))
characters.train(0)
local all = ("%d"):format(math.min(stars + 1, 120))
restart()
network(true)
start.again()
wait(3)
local device = pref "DeviceIdentifier"
forget()
setPref("DeviceIdentifier", device)
start.first()
start.openLiteracy()
openList "btnTrainNew"
assert(text "starCountTxt" == all, text "starCountTxt")

-- Resetting the course also takes the stars.
characters.backToMap()
pages.open("img_setting", "SettingScene")
pages.tap "btnReset"
pages.answer("重置课程后会删除所有学习进度，是否继续？", true)
told "重置课程成功"
restart()
start.again()
start.openLiteracy()
openList "btnTrainNew"
assert(text "starCountTxt" == "0", text "starCountTxt")
