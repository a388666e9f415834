-- A child learns its first character, from a new device to the reward, and then a later one, which parents can forbid.
-- All progress is still there after a restart, and on another device.
local start = dofile("tests/play/parts/start.lua")
local lesson = dofile("tests/play/parts/lesson.lua")

-- The loading screen before a module speaks the module's name to its end.
local function hearName()
  local voice = "TransitionLevel/LoadingAudioDub"
  waitUntil(function() return exists(voice) and ask(voice, "IsPlaying") end, 20, "the module's name")
  waitUntil(function() return not ask(voice, "IsPlaying") end, 2, "the name's end")
end
local function play(recognise, study, practise, write)
  waitScene(recognise, 40)
  lesson.recognise()
  hearName()
  waitScene(study, 50)  -- in the first levels a film comes before this module
  lesson.study()
  waitScene(practise, 30)
  lesson.practise()
  waitScene(write, 30)
  lesson.write()
  waitFor("LevelOver", 20)
  waitScene("MainScene", 30)
  wait(3)
end
local function learned(count)
  assert(text("total") == count, "learned: " .. text("total"))
end

start.first()
start.openLiteracy()
learned("0")
assert(exists("level1/plate/stateBottomBg/zef"))  -- the mascot stands at the child's next level
tap("level1/plate/stateBg")  -- the disc with the character, which the mascot holds up
play("recognizescene", "studyscene_1", "practisescene_1", "writescene_1")

-- The second character is next, and the coins have been counted.
learned("1")
assert(exists("level2/plate/stateBottomBg/zef"))
assert(text("textFishGold") == "20", text("textFishGold"))

-- If the parents want it so, a child can only learn the next character.
setPref("kUserDefaultsKey_LearnInOrder", 1)
drag({ { 700, 480 }, { 450, 480 } }, 0.3)
wait(1.5)
tap("level6/plate")
waitFor("MainGuideOneBack(Clone)", 3)
tap("btnClose")
wait(0.5)
assert(scene() == "MainScene")
setPref("kUserDefaultsKey_LearnInOrder", 0)

-- Otherwise it can learn any character, once its level has been downloaded.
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
