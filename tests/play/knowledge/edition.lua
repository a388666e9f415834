-- The edition built around the knowledge courses has a login screen of its own.
local start, know = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/knowledge.lua"
local told = dofile("tests/play/parts/boxes.lua").told

options("--host", "devices/editions/knowledge.json")
start.agree()
know.pressStart()
know.waitPhonePanel()
tap "btnGuest"
wait(1)
assert(not pref "KL_kUserDefaultsKey_UserToken", "a login without the tick")
tap "btnTick"
tap "btnLogin"
told "请输入正确的手机号码"
tap "inputMobile"
enterText "13800138000"
tap "btnLogin"
told "请输入四位数字验证码"
tap "btnVerify"
waitFor("TextMessage", 5)
wait(0.3)
assert(text("btnVerify/countdown"):find "^5%ds$")
picture "login"
local code = assert(text("TextMessage/card/words"):match "%d%d%d%d")
tap "TextMessage/card"
tap "inputCaptcha"
enterText(code)
tap "btnLogin"
waitScene("PinYinMainNewScene", 20)
assert(pref "kUserDefaultsKey_Mobile" == "13800138000")

-- At the next start, the start button is enough to get in.
restart()
know.pressStart()
waitScene("PinYinMainNewScene", 20)
wait(2)
tap "knowledge"
waitScene("BookList-ver2", 20)
wait(1)
assert(exists "head_bottom" and not exists "CommonStartViedo")

-- After a logout, the start button shows a message about it, and then the login panel with the phone number filled in.
local pages = dofile "tests/play/parts/pages.lua"
pages.open("btnSetting", "KnowSettingScene")
tap "btnExit"
pages.answer("是否退出账号", true)
know.pressStart()
waitFor("CanvasLoginAgain(Clone)", 5)
wait(0.5)
picture "logged_out"
assert(text "txtMessage" == "账号138****8000已退出")
tap "btnGoLogin"
know.waitPhonePanel()
picture "again"
assert(text "inputMobile" == "13800138000")
