-- A parent sets the application up: a time limit, the child's profile, a phone number, storage, a reset, and a look at
-- every page.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local characters, map = dofile "tests/play/parts/characters.lua", dofile "tests/play/parts/map.lua"
local gate, forms = dofile "tests/play/parts/parents.lua", dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function openPage()
  map.clear()
  pages.open("img_setting", "SettingScene")
end
local function backToMap()
  tap "btnBack"
  waitScene("MainScene", 20)
  wait(1)
end

options("--date", os.date "%Y-%m-%d %H:%M") -- makes dates follow the simulated clock
start.first()
start.openLiteracy()
characters.restartWith(3)

-- The parent chooses an hour's limit; the script then shortens it to one minute.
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
waitScene("MainScene", 20)
wait(1)

-- The parent edits the child's name, age and profile picture.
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
waitScene("MainScene", 20)
assert(pref "kUserDefaultsKey_Nickname" == "小禾" and pref "kUserDefaultsKey_Age" == 7)
assert(pref "kUserDefaultsKey_NewAvatar" == 1)
wait(1)
picture "home"

-- A downloaded level is deleted, and is downloaded again when the child opens it.
local function downloads()
  return #assert(io.popen(("find '%s' -name lesson.json"):format(data))):read "a"
end
map.open(6)
characters.hurry()
assert(downloads() > 0)
openPage()
pages.tap "btnStorage"
wait(0.5)
picture "storage"
forms.delete "btnClearAll"
assert(downloads() == 0)
if exists "btnCloseStorage" then tap "btnCloseStorage" end
wait(0.3)
backToMap()
map.open(6)
characters.hurry()
assert(downloads() > 0 and text "total" == "4")

-- The guest gets a phone number, with which a second device finds the child and its progress.
local mobile = "13800002222"
openPage()
assert(text "btnExit" == "退出/绑定")
tap "btnExit"
wait(1.5)
tap "Protocol1/btnConfirm"
forms.bind(mobile)
wait(1.5)
assert(text "btnExit" == "退出" and text "textPhoneNum" == "账号138****2222")
tap "userInfoBtn"
tap "realNameBtn"
forms.identify()
told "实名认证成功"
assert(text "realNameBtn/value" == "已认证")
picture "bound"
backToMap()

forget()
setPref("DeviceIdentifier", "another tablet")
start.agree()
start.press()
forms.logIn(mobile)
waitScene("MainNewScene", 20)
wait(0.5)
start.openLiteracy()
assert(pref "kUserDefaultsKey_Nickname" == "小禾" and text "total" == "4")

openPage()
tap "btnReport"
pages.answer("进入学习报告", true)
waitScene "ProgressScene"
wait(1)
assert(text "total/known" == "4 / 1200" and text "page1/known" == "4 / 100")
picture "report"
tap "btnBack"
waitScene("SettingScene", 10)
wait(1.5)

-- A reset that fails changes nothing; the next one succeeds.
fail("ErrorPage", "progress/reset-new", 1)
for _, isReset in ipairs { false, true } do
  pages.tap "btnReset"
  pages.answer("重置课程后会删除所有学习进度，是否继续？", true)
  assert((told() == "重置课程成功") == isReset)
end
backToMap()
assert(text "total" == "0")

-- All other parents' pages are opened.
restart()
start.again()
pages.openCentre()
assert(text "babyNameLeft" == "小禾")
picture "centre"
tap "btnBack"
waitScene "MainNewScene"
wait(1)
local know = dofile "tests/play/parts/knowledge.lua"
know.width = points("toRight")[1][1]
local function toCentre(home)
  tap "btnBack"
  waitScene(home, 20)
  wait(3)
  tap "btnBack"
  waitScene("MainNewScene", 20)
  wait(1)
end
dofile("tests/play/parts/english.lua").enter()
pages.open("btn_set_up", "EnglishSettingScene")
assert(text "textPhoneNum" == "账号138****2222")
toCentre "EnglishMainSceneNew"
tap "toRight"
wait(4)
dofile("tests/play/parts/math.lua").enter()
pages.open("img_setting", "MathSettingScene")
assert(text "babyNameLeft" == "小禾")
toCentre "MathMainScene"
know.enter()
pages.open("btnSetting", "KnowSettingScene")
assert(text "btnExit" == "退出")
restart()
start.again()
for _ = 1, 3 do
  if points("Content/pinyin")[1][1] > 100 then break end
  tap "toLeft"
  wait(4)
end
dofile("tests/play/parts/pinyin.lua").enter()
tap "btnSetting"
gate.answer()
waitFor "pannelInfo"

-- The parent logs out.
restart()
start.again()
pages.openCentre()
tap "btnExit"
wait(0.5)
picture "log_out"
tap "btnLogOut"
waitScene("LoginScene", 15)
assert(pref "kUserDefaultsKey_Mobile" == "")
