-- A character is learned without a network, then the battery is empty. The next start sends the progress, so that a new
-- device has it, too.
local start = dofile("tests/play/parts/start.lua")
local lesson = dofile("tests/play/parts/lesson.lua")
local told = dofile("tests/play/parts/boxes.lua").told
local function isLearned()
  wait(2)
  assert(text("total") == "1", text("total"))
  assert(exists("level2/plate/stateBottomBg/zef"))
end

start.first()
start.openLiteracy()
expectError("获取公告失败")
network(false)
tap("level1/plate")
waitScene("recognizescene", 20)
lesson.recognise()
lesson.waitFor "study"
lesson.study()
waitScene("practisescene_1", 30)
lesson.practise()
waitScene("writescene_1", 30)
lesson.write()
waitScene("MainScene", 40)
isLearned()

-- A lesson that has not been downloaded cannot be played without a network; a message says so, and the child stays on
-- the map.
tap("level6/plate")
told()
assert(scene() == "MainScene")

kill()
start.again()
start.openLiteracy()
isLearned()

local device = pref("DeviceIdentifier")
forget()
setPref("DeviceIdentifier", device)
start.first()
start.openLiteracy()
isLearned()
assert(text("today") == "1", text("today"))
