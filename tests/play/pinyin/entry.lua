-- The pinyin sub-app is opened while the server fails; then scenes that only the developers' menu opens.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local start = dofile "tests/play/parts/start.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"

serverSettings("pinyin", { newest_version = { version = 9, content = "新的课程", file_url = "https://example.test/a" } })
start.first()
fail("CutOff", "progress/user-progress", 1) -- the sub-app opens with the progress that is stored on the device
pinyin.enter()

-- The pinyin sub-app's home screen checks once a day whether there is an update.
waitFor("txtMessage", 5)
assert(text "txtMessage" == "新的课程" and text "txtTitle" == "升级提示")
picture "update"
tap "btnCancel2"

local function homeRow(caption)
  makers.choose("Pinyin", caption)
  pinyin.waitHome()
end

homeRow "Curtain"
wait(1)
assert(scene() == "SpellMainScene" and not exists "SpellTransitionUGUI")

homeRow "Long welcome"
picture "long_welcome"
waitFor("panelGuideLevel(Clone)", 6)
wait(0.5)
local middle = points("panelGuideLevel(Clone)")[1]
tapAt(middle[1], middle[2] * 0.3)
waitFor("panelGuideLevelBegin(Clone)", 2)
wait(0.6)
picture "long_begin"

homeRow "Long guides"
for _, name in ipairs { "Cup", "Write", "Read", "Exam", "Dictionary" } do waitFor("panelGuide" .. name .. "(Clone)",
  6) end

homeRow "Free lesson tip"
assert(exists "imgMask" and pref "kUserSetting_NeedShowFreeClass" == 0)
picture "free_lesson"

homeRow "Rating at the end"
waitFor("gradeComplete", 3)
wait(0.4)
picture "rating"
tap "btnYes"
assert(pref "UserDefault_IsGrade_Spell" == 1 and #pref "UserDefault_GotoGrade_Spell" == 19)
told()  -- a desktop has no app store to open

homeRow "Gift"
waitFor("MainGift(Clone)/body/gift", 3)
picture "gift"

homeRow "Guest's hint"
assert(exists "Protocol1")
picture "guest"

makers.choose("Pinyin", "Home behind a mask")
waitFor("DeviceMask", 5)
pinyin.waitHome()
assert(not exists "DeviceMask")
makers.choose("Pinyin", "Dictionary behind a mask")
waitScene("DictionaryScene", 10)
wait(1)
assert(not exists "DeviceMask")

makers.choose("Pinyin", "Switch")
tap "SwitchButton(Clone)"
wait(0.5)
assert(text "imageSelect" == "关闭")
tap "SwitchButton(Clone)"
wait(0.5)
assert(exists "PanelMessage" and text "imageSelect" == "关闭")
tap "btnConfirm"
wait(0.5)
assert(text "imageSelect" == "开启")
makers.choose("Pinyin", "Phone hint")
wait(0.5)
picture "phone_hint"

makers.choose("Pinyin", "Log out")
waitScene("LoginScene", 10)
assert(pref "UserDefault_UserId_Spell" == "")
