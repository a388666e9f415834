-- A guest learns in all five sub-apps, partly without a network; then the parents bind a phone number and delete all
-- downloads: no progress is lost. COURSES=all in the environment also resets another child's progress and adds a second
-- device.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local english, maths = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/math.lua"
local know, pinyin = dofile "tests/play/parts/knowledge.lua", dofile "tests/play/parts/pinyin.lua"
local forms, characters = dofile "tests/play/parts/forms.lua", dofile "tests/play/parts/characters.lua"
local map = dofile "tests/play/parts/map.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local mobile = "13800006666"

local function goOffline()
  allowErrors "连接服务器失败"
  network(false)
end
local function toCentre()
  restart()
  setPref("MainNewScenePageIndex", nil)
  start.again()
end
local function openCourse()
  know.width = points("toRight")[1][1]
  know.enter()
  know.choose("Level1", 1)
  know.choose("Level2", 1)
end
local function checkAll()
  start.openLiteracy()
  assert(text "total" == "1", "literacy")
  toCentre()
  english.enter()
  assert(english.isDone(1), "English")
  toCentre()
  pinyin.enter()
  assert(script "return ProgressService.getInstance():CompleteGame(2)", "pinyin")
  toCentre()
  maths.enter()
  assert(maths.stars(1) == 3, "mathematics")
  toCentre()
  openCourse()
  for _, menu in ipairs { "Level2", "Level1" } do
    tap "btnBack"
    know.awaitMenu(menu)
  end
  know.openReport()
  assert(know.stars(1) > 0, "knowledge")
end

start.first()
start.openLiteracy()
map.open(1)
wait(2)
goOffline()
characters.hurry()
network(true)
toCentre()
english.enter()
goOffline()
english.complete(1)
wait(1)
network(true)
toCentre()
pinyin.enter()
goOffline()
script "for id = 1, 2 do ProgressService.getInstance():UpdateProgressForLevel(id, 0, 100, 3) end"
wait(1)
network(true)
toCentre()
openCourse()
know.entry "video"
know.skipFilm()
toCentre()
maths.enter()
maths.open(1)
maths.play(1)
maths.leave()

tap "imgBinding"
forms.bind(mobile)
assert(not exists "imgBinding")
pages.open("img_setting", "MathSettingScene")
pages.tap "btnStorage"
wait(0.6)
forms.delete "btnClearAll"
toCentre()
checkAll()
if os.getenv "COURSES" ~= "all" then return end

local function logIn(number)
  start.press()
  forms.logIn(number)
  waitScene("MainNewScene", 20)
  wait(0.5)
end
local function reset(gear, page)
  pages.open(gear, page)
  pages.tap "btnReset"
  pages.answer("重置课程后会删除所有学习进度，是否继续？", true)
  told "重置课程成功"
end
local function logOut()
  toCentre()
  pages.openCentre()
  tap "btnExit"
  wait(0.5)
  tap "btnLogOut"
  waitScene("LoginScene", 15)
  restart()
end
logOut()
logIn "13800007777"
start.openLiteracy()
assert(text "total" == "0")
reset("img_setting", "SettingScene")
toCentre()
maths.enter()
assert(maths.stars(1) == 0)
reset("img_setting", "MathSettingScene")
toCentre()
know.enter()
reset("btnSetting", "KnowSettingScene")
logOut()
logIn(mobile)
checkAll()

forget()
setPref("DeviceIdentifier", "another tablet")
start.agree()
logIn(mobile)
checkAll()
