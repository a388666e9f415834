-- A parent sets up the application: a time limit, the child's profile, a new beginning, and a look at every page.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local characters, map = dofile "tests/play/parts/characters.lua", dofile "tests/play/parts/map.lua"
local gate = dofile "tests/play/parts/parents.lua"
local function openPage()
  map.clear()
  pages.open("img_setting", "SettingScene")
end
local function backToMap()
  tap "btnBack"
  start.waitScene("MainScene", 20)
  wait(1)
end

options("--date", os.date "%Y-%m-%d %H:%M") -- so that the calendar follows the game's time
start.first()
start.openLiteracy()
characters.restartWith(3)

-- The time limit. The test does not sit through an hour: it sets one minute afterwards.
openPage()
tapAt(points("min60")[1][1], points("timeslider")[1][2])
assert(pref "kUserDefault_TimeLimit" == 60)
backToMap()
setPref("kUserDefault_TimeLimit", 1)
focus(false)
focus(true)
waitScene("RestScene", 90)
wait(1)
tap "btnCancel"
gate.answer()
start.waitScene("MainScene", 20)
wait(1)

-- Name, age and avatar.
openPage()
tap "userInfoBtn"
pages.type("name", "小禾")
pages.chooseAge(7)
tap "avatarBtn"
wait(0.5)
tap "avatar2"
tap "body/btnConfirm"
wait(0.3)
tap "btnBack"
pages.answer("是否保存", true)
start.waitScene("MainScene", 20)
assert(pref "kUserDefaultsKey_Nickname" == "小禾" and pref "kUserDefaultsKey_Age" == 7)
assert(pref "kUserDefaultsKey_NewAvatar" == 1)
wait(1)
pages.picture "home"

-- A reset that fails leaves everything; then it succeeds.
assert(text "total" == "3")
openPage()
fail("ErrorPage", "progress/reset-new", 1)
for _, isReset in ipairs { false, true } do
  pages.tap "btnReset"
  pages.answer("重置课程后会删除所有学习进度，是否继续？", true)
  assert((pages.told() == "重置课程成功") == isReset)
end
backToMap()
assert(text "total" == "0")

-- The other pages.
restart()
start.again()
tap "setting"
start.waitScene("SettingSceneCommon", 10)
wait(1)
assert(text "babyNameLeft" == "小禾")
pages.picture "centre"
tap "btnBack"
waitScene "MainNewScene"
wait(1)
local know = dofile "tests/play/parts/knowledge.lua"
know.width = points("toRight")[1][1]
for _, app in ipairs {
  { dofile("tests/play/parts/english.lua").enter, "btn_set_up", "EnglishSettingScene" },
  { dofile("tests/play/parts/math.lua").enter, "img_setting", "MathSettingScene" },
  { know.enter, "btnSetting", "KnowSettingScene" },
} do
  app[1]()
  pages.open(app[2], app[3])
  assert(exists "timeslider" and not exists "PanelMessage")
  restart()
  start.again()
end
