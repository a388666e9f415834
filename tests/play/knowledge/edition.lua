-- The knowledge edition has a login scene of its own.
local start = dofile "tests/play/parts/start.lua"

local told = dofile("tests/play/parts/boxes.lua").told

local function pressStart()
  start.waitScene("LoginSceneKnow", 15)
  wait(1)
  picture "start"
  tap "btnStar"
end

options("--host", "devices/editions/knowledge.json")
waitFor("btnConfirm", 10)
wait(0.5)
tap "btnConfirm"
pressStart()
waitFor("KnowMobileLogin", 5)
wait(0.5)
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

-- The next time the start button is enough.
restart()
pressStart()
waitScene("PinYinMainNewScene", 20)
wait(2)
tap "knowledge"
waitScene("BookList-ver2", 20)
wait(1)
assert(exists "head_bottom" and not exists "CommonStartViedo")

-- After a logout the start button says so once, and leads back to the account.
local pages = dofile "tests/play/parts/pages.lua"
pages.open("btnSetting", "KnowSettingScene")
tap "btnExit"
pages.answer("是否退出账号", true)
pressStart()
waitFor("CanvasLoginAgain(Clone)", 5)
wait(0.5)
picture "logged_out"
assert(text "txtMessage" == "账号138****8000已退出")
tap "btnGoLogin"
waitFor("KnowMobileLogin", 5)
wait(0.5)
picture "again"
assert(text "inputMobile" == "13800138000")
