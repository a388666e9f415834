-- A child's first character, from an empty device to the reward; what comes later waits its turn; and all of it
-- is there again after a restart, and on a new device.
local start = dofile("tests/play/parts/start.lua")
local lesson = dofile("tests/play/parts/lesson.lua")

local function play(recognise, study, practise, write)
  waitScene(recognise, 40)
  lesson.recognise()
  waitScene(study, 50)  -- in the first levels a film comes before it
  lesson.study()
  waitScene(practise, 30)
  lesson.practise()
  waitScene(write, 30)
  lesson.write()
  waitFor("LevelOver", 20)
  start.waitScene("MainScene", 30)
  wait(3)
end
local function learned(count)
  assert(text("total") == count, "learned: " .. text("total"))
end

start.first()
start.openLiteracy()
learned("0")
assert(exists("level1/plate/stateBottomBg/zef"))  -- the panda waits where the child begins
tap("level1/plate/stateBg")  -- the character that it holds up
play("recognizescene", "studyscene_1", "practisescene_1", "writescene_1")

-- The second character comes next, and the coins are in the tank.
learned("1")
assert(exists("level2/plate/stateBottomBg/zef"))
assert(text("textFishGold") == "20", text("textFishGold"))

-- Characters are learned in their order, if the parents want it so.
setPref("kUserDefaultsKey_LearnInOrder", 1)
drag({ { 700, 480 }, { 450, 480 } }, 0.3)
wait(1.5)
tap("level6/plate")
waitFor("MainGuideOneBack(Clone)", 3)
tap("btnClose")
wait(0.5)
assert(scene():find "^MainScene")
setPref("kUserDefaultsKey_LearnInOrder", 0)

-- Else any of them, once it has been fetched.
tap("level6/plate")
play("recognizescene_1", "studyscene_7", "practisescene_6", "writescene_6")
learned("2")

local function isAllThere()
  start.openLiteracy()
  wait(2)
  learned("2")
  assert(exists("level2/plate/stateBottomBg/zef"))
  assert(text("textFishGold") == "40", text("textFishGold"))
end
restart()
start.again()
setPref("kUserDefaultsKey_LearnInOrder", 1)
isAllThere()
assert(exists "level3/plate/level_lock" and not exists "level2/plate/level_lock")

local device = pref("DeviceIdentifier")
forget()
setPref("DeviceIdentifier", device)
start.first()
isAllThere()
