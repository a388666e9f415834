-- Files of a downloaded literacy level are damaged. The child comes back to the map, and the next tap downloads the
-- level again.
local start = dofile("tests/play/parts/start.lua")
local lesson = dofile("tests/play/parts/lesson.lua")
local told = dofile("tests/play/parts/boxes.lua").told
local function openLevel()
  waitFor("level6/plate", 20)
  tap("level6/plate")
  waitScene("recognizescene_1", 40)
end
local function leave()
  wait(3)
  tap("btnBack")
  wait(0.5)
  tap("btnLeave")
  waitScene("MainScene", 20)
end
local function damage(name, content)
  local file = assert(io.open(data .. "/Levels/Item7/Study/" .. name, "w"))
  file:write(content or "damaged")
  file:close()
end

start.first()  -- without a login, the map would download the level each time that it opens
start.openLiteracy()
openLevel()
damage("resource_android/studyscene_7")
lesson.recognise()
told()
waitScene("MainScene", 20)
openLevel()
lesson.recognise()
waitScene("studyscene_7", 30)

-- The level's script still runs, but its classes are missing.
leave()
damage("../Recognize/dll/ZefProject.dll", "-- cut here")
expectError("there is no class")
openLevel()
told "文件坏了"
waitScene("MainScene", 20)
openLevel()
lesson.recognise()
waitScene("studyscene_7", 30)

-- The file that names the lesson's Chinese character is damaged. The level can still be played, and the next time it is
-- opened, the file is downloaded again.
leave()
damage("lesson.json")
expectError("lesson.json cannot be read")
openLevel()
leave()
assert(io.open(data .. "/Levels/Item7/Study/lesson.json"):read "a" == "damaged")
openLevel()
wait(3)
assert(io.open(data .. "/Levels/Item7/Study/lesson.json"):read "a" ~= "damaged")
