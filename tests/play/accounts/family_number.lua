-- A tablet that was started as a guest logs in with the family's phone number and gets the family's account: once from
-- the login screen, and once from the app centre of the edition built around the English sub-app, which keeps the
-- account after a restart.
local start = dofile "tests/play/parts/start.lua"
local forms, maths = dofile "tests/play/parts/forms.lua", dofile "tests/play/parts/math.lua"
local number = "13800001111"

start.first()
local child = pref "kUserDefaultsKey_UserId"
tap "head"
forms.bind(number)

forget()
setPref("DeviceIdentifier", "second tablet")
start.first()
assert(pref "kUserDefaultsKey_UserId" ~= child)
maths.enter()
maths.open(1)
waitScene("scene_1", 60)
wait(2)
network(false)  -- the server doesn't learn that this level is done
script "LevelSceneHelper.Complete()"
waitFor("MathLevelOver", 5)
wait(1)
restart()
network(true)
waitScene("LoginScene", 15)
waitFor("btnLoginType", 15)
wait(0.6)
picture "guest"
tap "btnLoginType"
wait(1)
tap "btnMobile"
wait(0.5)
tap "CanvasMobileLogin/body/btnClose"  -- closing the login panel keeps the guest's account
tap "btnLoginType"
wait(1)
tap "btnMobile"
tap "btnTick"
forms.takeCode(number)
local code = forms.code()
fail("Late", "login-by-mobile", 1, 60)
tap "btnLogin"
tap "PanelLoading/body/btnCancel"
tap "CanvasMobileLogin/body/btnClose"
fail "None"  -- the answer arrives now, but the parents have closed the panel
wait(3)
assert(not exists "PanelConfirm/PanelMessageBg")
tap "btnLoginType"
wait(1)
tap "btnMobile"
tap "btnTick"
forms.fill("inputMobile", number)
forms.fill("inputCaptcha", code)
tap "btnLogin"
waitFor("PanelConfirm/PanelMessageBg", 5)
wait(0.5)
picture "leaves_guest"
assert(text("PanelConfirm/PanelMessageBg/txtMessage"):find "会留在这台设备的游客账号里")
tap "PanelConfirm/PanelMessageBg/btnCancel2"
wait(1)
tap "btnLogin"  -- the code is still valid
waitFor("PanelConfirm/PanelMessageBg", 5)
wait(0.5)
tap "PanelConfirm/PanelMessageBg/btnConfirm"
waitScene("MainNewScene", 20)
assert(pref "kUserDefaultsKey_UserId" == child)
waitUntil(function() return (pref "EN_UserDefaultsKey_UserId" or 0) > 0 end, 60, "the English login")
local english = pref "EN_UserDefaultsKey_UserId"

options("--host", "devices/editions/english.json")
forget()
setPref("DeviceIdentifier", "third tablet")
waitFor("Protocol1(Clone)", 10)
tap "btnConfirm"
waitFor("mobileLogin(Clone)", 5)
tap "CloseMobileContent"
wait(1)
tap "btnGuest"
waitScene("PinYinMainNewScene", 20)
assert(pref "EN_UserDefaultsKey_UserId" ~= english)
tap "head"
forms.takeCode(number)
tap "btnBind"
tap "alreadyBoundLogin"
wait(1)
tap "btnTick"
forms.fill("inputCaptcha", forms.code())
tap "answers/btnLogin"
waitUntil(function() return pref "EN_UserDefaultsKey_UserId" == english end, 30, "the family's child")
restart()
tap "btnStartLearning"
waitScene("PinYinMainNewScene", 20)
assert(pref "EN_UserDefaultsKey_UserId" == english)
