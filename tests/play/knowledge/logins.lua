-- The login screen of the edition built around the knowledge courses: its links for parents, and logins for which the
-- device provides the phone number.
local start, know = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/knowledge.lua"
local parents, boxes = dofile "tests/play/parts/parents.lua", dofile "tests/play/parts/boxes.lua"

local path = data .. "/carrier.json"
local file = assert(io.open(path, "w"))
file:write [[{ "package": "com.pemor.org", "answers": { "CheckEnvAvailable": true,
  "GetOneLoginToken": [ { "object": "KnowMobileLogin", "method": "LoginSuccess", "text": "a token" } ] } }]]
file:close()

options("--host", path)
start.agree()
waitScene("LoginSceneKnow", 15)
wait(1)
for button, title in pairs { btnReport = "违法和不良信息举报", btnReport2 = "未成年人举报渠道" } do
  tap(button)
  parents.answer()
  waitFor "txtTitle"
  resize(1024, 768)  -- leaves the page open
  wait(1)
  assert(text "head/txtTitle" == title)
  tap "head/btnClose"
  wait(0.5)
end
assert(not table.concat(log()):find "the local server has no")
know.pressStart()
waitScene("PinYinMainNewScene", 20)
assert(pref "KL_kUserDefaultsKey_UserToken")

-- The tablet of a partner company passes the phone number and the code from the text message to the application.
for number, answer in pairs { ["13800138001"] = "OnCorbalentLoginCallBack",
  ["13800138002"] = "OnFenwistorLoginCallBack" } do
  forget()
  options("--host", "devices/editions/knowledge.json")
  start.agree()
  know.pressStart()
  know.waitPhonePanel()
  tap "btnTick"
  tap "inputMobile"
  enterText(number)
  tap "btnVerify"
  waitFor("TextMessage", 5)
  wait(0.3)
  local code = assert(text("TextMessage/card/words"):match "%d%d%d%d")
  host("KnowMobileLogin", answer, ("mobile=%s,captcha=%s"):format(number, code))
  waitScene("PinYinMainNewScene", 20)
  assert(pref "KL_kUserDefaultsKey_Mobile" == number)
  wait(2)
  tap "knowledge"
  waitScene("BookList-ver2", 20)
  assert(pref "KL_kUserDefaultsKey_Mobile" == number, "the courses were opened for somebody else")
end

-- The learner's login was refused. Somebody who then logs in without a network does not get that learner's account.
restart()
waitScene("LoginSceneKnow", 15)
setPref("DeviceIdentifier", "a device that the server does not know")
know.pressStart()
boxes.told "登录已失效"
know.waitPhonePanel()
network(false, true)
host("KnowMobileLogin", "OnFenwistorLoginCallBack", "mobile=13800138003,captcha=1234")
boxes.told "网络"
assert(scene() == "LoginSceneKnow")

-- After a refused login, the child can also start as a guest, and is then a guest in all sub-apps.
network(true, true)
tap "btnTick"
tap "btnGuest"
waitScene("PinYinMainNewScene", 20)
wait(4)
for _, key in ipairs { "KL_kUserDefaultsKey_Mobile", "kUserDefaultsKey_Mobile", "Math_UserDefaultsKey_Mobile" } do
  assert(pref(key) == "", key)
end
