-- The parents accept the agreements, the child learns as a guest, and the parents log in with their phone later.
local start, forms = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/forms.lua"
local parents, told = dofile "tests/play/parts/parents.lua", dofile("tests/play/parts/boxes.lua").told
local function waitAllLoggedIn()  -- the app centre logs in at one back end after the other
  waitUntil(function() return table.concat(log()):find "五门登录完成" end, 10, "the logins of all back ends")
end

waitFor("btnConfirm", 10)
wait(1)
assert(not pref("kUserDefaultsKey_UserId"))
tap("btnConfirm")

-- The parents' pages ask a question that only grown-ups can answer.
waitScene("LoginScene", 15)
waitFor("begin", 15)
tap("btnService")
parents.answer()
assert(not parents.areAsked())
tap("DevicePage/WebUI/btnClose")  -- closes the web page of the customer service

start.press()
waitFor("CanvasMobileLogin")
tap("btnGuest")
assert(exists("selectHint"), "the tick box must ask for its tick")
tap("btnTick")
tap("btnGuest")
waitScene("MainNewScene", 20)
local guest = pref("kUserDefaultsKey_UserId")
assert(guest > 0 and pref("kUserDefaultsKey_Guest") == 1)
waitAllLoggedIn()
for _, key in ipairs { "EN_UserDefaultsKey_UserId", "Math_UserDefaultsKey_UserId", "KL_kUserDefaultsKey_UserId" } do
  assert(pref(key) > 0, key)
end

-- The device knows the child, so the next start needs only one tap.
restart()
start.press()
waitScene("MainNewScene", 20)
assert(pref("kUserDefaultsKey_UserId") == guest)
waitAllLoggedIn()

-- Nobody is logged in: a text message's code proves the phone number, and the child keeps its account.
setPref("kUserDefaultsKey_UserToken", "")
restart()
start.press()
forms.logIn "13800000000"
waitScene("MainNewScene", 20)
assert(pref("kUserDefaultsKey_Mobile") == "13800000000")
assert(pref("kUserDefaultsKey_UserId") == guest, "the progress stays with the child")

-- The preferences were copied to another tablet: the back end asks for a text message's code there, and the panel for
-- it opens.
setPref("DeviceIdentifier", "another tablet")
restart()
start.press()
told()
assert(text("inputMobile") == "13800000000")
