-- What parents have typed stays when the profile arrives late, and when it is loaded again after a phone number was
-- bound.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local forms = dofile "tests/play/parts/forms.lua"
start.first()
start.openLiteracy()
pages.open("img_setting", "SettingScene")
tap "userInfoBtn"
pages.type("name", "小禾")
pages.chooseAge(6)
tap "btnExit"
wait(1.5)
tap "Protocol1/btnConfirm"
forms.bind "13800002222"
wait(1.5)
assert(text "name/input/label" == "小禾" and text "ageBtn/value" == "6岁", "the binding has undone the edits")
tap "btnBack"
pages.answer("是否保存", true)
waitScene("MainScene", 20)
assert(pref "kUserDefaultsKey_Nickname" == "小禾" and pref "kUserDefaultsKey_Age" == 6)
