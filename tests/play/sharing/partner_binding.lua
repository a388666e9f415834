-- On a partner company's tablet, a guest binds a phone number to the account, or logs in with the tablet's own account.
local start = dofile "tests/play/parts/start.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local number = "13800138000"

local function openBinding(button)
  wait(3)
  tap(button)
  waitScene("KdvBindScene", 5)
  wait(0.6)
end

local function bind()
  if text "inputMobile/label" == "" then
    tap "inputMobile"
    enterText(number)
  end
  tap "btnVerify"
  waitFor("TextMessage", 5)
  wait(0.5)
  local code = text("TextMessage/card/words"):match "%d%d%d%d"
  tap "TextMessage/card"
  tap "inputCaptcha"
  enterText(code)
  wait(0.2)
  picture "binding"
  tap "btnBind"
end

local function arrive(device)
  sharing.useDevice { GetUmConfigTag = "CorbalentZx", getMachineId = device, GetKdvChineseAction = "chinese_main" }
  start.agree()
  waitScene("MainScene", 30)
  return pref "kUserDefaultsKey_UserId"
end

local guest = arrive "first"
openBinding "textLoginStatus"
tap "LoginCorbalent/btnClose"
waitScene("MainScene", 2)
openBinding "textLoginStatus"
bind()
waitScene("MainScene", 30)
assert(pref "kUserDefaultsKey_UserId" == guest and pref "kUserDefaultsKey_Mobile" == number)
assert(pref "kUserSetting_IsKdvLogin" ~= 1, "a number is no partner's account")
restart()
waitScene("MainScene", 30)
assert(pref "kUserDefaultsKey_UserId" == guest)

-- On another tablet, the phone number already belongs to an account, so the guest logs in with the tablet's own account
-- instead.
forget()
guest = arrive "second"
openBinding "textLoginStatus"
bind()
waitFor("textPhone", 5)
wait(0.5)
picture "already_bound"
assert(text "textPhone" == "138****8000")
tap "alreadyBoundOrderphone"
for _, answer in ipairs { "btnDeviceFail", "btnDeviceSucceed" } do
  tap "btnPartner"
  waitFor(answer, 5)
  wait(0.5)
  tap(answer)
  if answer == "btnDeviceFail" then assert(told():find "^澜栖堂登录失败") end
end
waitScene("MainScene", 30)
local learner = pref "kUserDefaultsKey_UserId"
assert(pref "kUserSetting_IsKdvLogin" == 1 and pref("kUserSetting_KdvLoginData"):find "unionid")
restart()
waitScene("MainScene", 30)
assert(pref "kUserDefaultsKey_UserId" == learner and pref "kUserSetting_IsKdvLogin" == 1)

-- The login starts from the mathematics sub-app, whose back end does not answer: a message appears, then the app centre
-- for the partner company's tablets.
forget()
sharing.useDevice { GetUmConfigTag = "CorbalentZx", getMachineId = "third", GetKdvChineseAction = "math_main" }
setPref("kUserSetting_IsShowBootstrapVideoZozid", 1)
start.agree()
waitScene("MathMainScene", 30)
wait(3)
tap "imgBinding"
waitScene "KdvBindScene"
fail("CutOff", "/math/v1/user/", 2)
host("LoginCorbalent", "LoginCorbalentCallBack", "openid=third,unionid=third")
told()
waitScene("MainNewSceneKDV", 10)
assert(pref "kUserSetting_IsKdvLogin" == 1)

-- The login starts from the app centre for the partner company's tablets. The tablet's own account already belongs to a
-- learner.
forget()
options("--host", "devices/tablets/CorbalentZx-page.json")
start.agree()
waitScene("MathMainScene", 30)
wait(2)
open "MainNewSceneKDV"
waitScene "MainNewSceneKDV"
wait(3)
tap "head"
waitScene "KdvBindScene"
wait(0.6)
tap "btnPartner"
waitScene("MainNewSceneKDV", 10)
wait(5)
assert(pref "kUserSetting_IsKdvLogin" == 1 and pref("kUserSetting_KdvLoginData"):find "learner%-1")
