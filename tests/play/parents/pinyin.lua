-- The parents' page of the pinyin sub-app: every panel and its switches.
local pinyin, forms = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/forms.lua"
local gate, pages = dofile "tests/play/parts/parents.lua", dofile "tests/play/parts/pages.lua"
local lesson = dofile "tests/play/parts/pinyin_lesson.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function openPage()
  tap "btnSetting"
  gate.answer()
  waitFor("pannelInfo", 5)
  wait(1)
end
local function openLesson(id)
  lesson.open(id)
  tap "btnBegin"
  for _ = 1, 100 do
    if scene() ~= "SpellMainScene" then return end
    wait(0.2)
  end
  error("lesson " .. id .. " does not open")
end
local function menu(entry)
  tap("menu/" .. entry)
  wait(1)
end
local function confirm(button)
  wait(0.5)
  tap("PanelMessageBg/" .. (button or "btnConfirm"))
  wait(0.3)
end

pinyin.first()
openLesson(1)
kill()
pinyin.again()
pinyin.complete(2)
setPref("UserDefault_SettingLevelLimit_Spell", nil)
openPage()

-- The child's profile is edited.
assert(text "textUserId" == pref "UserDefault_UserId_Spell" and text "ways/exit" == "退出/绑定")
tap "btnSave"
told "请输入宝宝昵称"
forms.fill("nickname/input", "小禾")
tap "btnPortrait"
wait(0.5)
tap "btnAvatar7"
network(false)
tap "btnSave"
told "网络"
network(true)
tap "btnSave"
told "修改用户信息成功"
assert(text "babyNameLeft" == "小禾")
menu "system"
menu "user"
assert(ask("pannelInfo", "portrait") == "7",
  "the portrait that was tapped must be kept")
tap "btnVerify"
forms.identify()
wait(0.3)
picture "pinyin_identity"
assert(exists "PrivateTips", "the agreement needs its tick")
wait(2)
assert(not exists "PrivateTips")
tap "btnProtocol"
tap "confirmBtn"
told "实名验证成功"
assert(text "btnVerify/value" == "已认证" and not exists "nameInput")
picture "pinyin_profile"

-- The panels with the child's progress, also without a network, and with its trophies.
menu "study"
assert(text "btnLesson3/NoStudyText" == "未学" and text "Recognize/Text" == "100%" and not exists "Spell")
picture "pinyin_progress"
tap "btnLesson13"
assert(text "lessonNumText" == "第13课" and text "Spell/Text" == "0%")
menu "cup"
picture "pinyin_cups"
network(false)
tap "menu/study"
told "自动读取本地进度"
assert(text "btnLesson2/NoStudyText" == "25%")
network(true)

-- Each switch shows the setting that applies.
menu "system"
picture "pinyin_system"
assert(not ask("LevelLimitSlider", "isOn") and ask("VerifyDownloadIn4GSlider", "isOn"))
tap "LevelLimitSlider"
confirm "btnCancel2"
assert(not pref "UserDefault_SettingLevelLimit_Spell")
tap "LevelLimitSlider"
confirm()
assert(pref "UserDefault_SettingLevelLimit_Spell" == 1 and ask("LevelLimitSlider", "isOn"))
tapAt(points("min90")[1][1], points("timeslider")[1][2])
assert(pref "kUserDefault_TimeLimit_Spell" == 90 and exists "image_90" and not exists "image_120")
tap "FishTankSlider"
assert(not exists "goldCountText")
tap "woBtn"
assert(pref "UserDefault_Subfix_Wo_Spell" == "_wo")
tap "skipBtn"

pages.tap "btnStorage"
wait(0.6)
picture "pinyin_storage"
assert(text "row1/delBtn" == "删除")
forms.delete "row1/delBtn"
assert(text "row1/delBtn" == "未下载")
forms.delete "btnClearAll"
tap "btnCloseStorage"
pages.tap "btnSdk"
wait(1)
local webView = exists "ProtocolWebViewPad(Clone)" and "ProtocolWebViewPad(Clone)" or "ProtocolWebViewPinYin(Clone)"
assert(ask(webView, "protocolURL"):find "zhengce.htm#id_12$")
host(webView, "ClickClose", "")
wait(0.2)

-- A guest who wants to log out has to bind a phone number first. The progress stays until it is reset.
tap "ways/exit"
wait(1)
tap "Protocol1/btnConfirm"
forms.bind "13800006666"
assert(text "ways/exit" == "退出" and text "textMobile" == "138****6666" and text "txtLesson" == "第三课")
pages.tap "resetBtn"
wait(0.5)
picture "pinyin_reset"
tap "btnYes"
told "重置课程成功"
assert(text "resetCountText" == "剩余2次" and text "txtLesson" == "第一课")
picture "pinyin_account"

-- The message centre shows the latest messages.
menu "service"
picture "pinyin_service"
tap "btnMessages"
wait(1)
tap "btnNotice"
wait(1)
assert(text("Cell 0"):find "^通知：" and exists "Cell 0/unread")
tap "Cell 0"
wait(1)
picture "pinyin_message"
tap "btnToList"
wait(1)
picture "pinyin_messages"
assert(not exists "Cell 0/unread" and exists "Cell 1/unread")
network(false)
tap "Cell 1"
told "网络"
network(true)
tap "btnToList"
wait(1)
tap "body/btnClose"
tap "btnApps"
waitFor("Cell 0", 5)
wait(1)
picture "pinyin_apps"

-- If the parents allow skipping, a lesson opens although the one before it is not completed.
tap "NewUI/btnBack"
openLesson(2)
