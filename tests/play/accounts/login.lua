-- A family agrees, the child learns as a guest, and the parents log in with their phone later.
local function start(button)
  waitScene("LoginScene", 15)
  waitFor(button, 15)
  wait(0.5)
  tap(button)
end
local function allLoggedIn()  -- at the home, one back end after the other
  for _ = 1, 40 do
    for _, line in ipairs(log()) do
      if line:match("五门登录完成") then return end
    end
    wait(0.25)
  end
  error("the home has not logged in everywhere")
end
local function code()  -- of the last text message
  local found
  for _, line in ipairs(log()) do found = line:match("验证码：(%d%d%d%d)") or found end
  return found
end

waitFor("btnConfirm", 10)
wait(1)
assert(not pref("kUserDefaultsKey_UserId"))
tap("btnConfirm")

-- What is for parents asks for one.
waitScene("LoginScene", 15)
waitFor("begin", 15)
wait(1)
tap("btnService")
waitFor("PanelParentalgateUI")
wait(0.5)
local answer = tostring(text("txtFactor1") * text("txtFactor2") // 1 | 0)
tap("btn" .. answer:sub(1, 1))
tap("btn" .. answer:sub(2, 2))
wait(0.5)
assert(not exists("PanelParentalgateUI"))
tap("DevicePage/WebUI/btnClose")  -- the page of the customer service

start("begin")
waitFor("CanvasMobileLogin")
wait(0.5)
tap("btnGuest")
assert(exists("selectHint"), "the tick box must ask for its tick")
tap("btnTick")
tap("btnGuest")
waitScene("MainNewScene", 20)
local guest = pref("kUserDefaultsKey_UserId")
assert(guest > 0 and pref("kUserDefaultsKey_Guest") == 1)
allLoggedIn()
for _, key in ipairs { "EN_UserDefaultsKey_UserId", "Math_UserDefaultsKey_UserId", "KL_kUserDefaultsKey_UserId" } do
  assert(pref(key) > 0, key)
end

-- The child is known, so one tap is enough.
restart()
start("begin_star")
waitScene("MainNewScene", 20)
assert(pref("kUserDefaultsKey_UserId") == guest)
allLoggedIn()

-- Nobody is logged in: the phone's owner gets a code and keeps the child's account.
setPref("kUserDefaultsKey_UserToken", "")
restart()
start("begin")
waitFor("CanvasMobileLogin")
wait(0.5)
tap("btnTick")
tap("inputMobile")
enterText("13800000000")
tap("btnVerify")
wait(2)
tap("inputCaptcha")
enterText(code())
tap("btnLogin")
waitScene("MainNewScene", 20)
assert(pref("kUserDefaultsKey_Mobile") == "13800000000")
assert(pref("kUserDefaultsKey_UserId") == guest, "the progress stays with the child")

-- Its preferences were copied to another tablet: the back end wants a code there, and the way to it is open.
setPref("DeviceIdentifier", "another tablet")
restart()
start("begin_star")
waitFor("PanelMessage", 20)
wait(0.5)
tap("btnCancel")
wait(0.5)
assert(text("inputMobile") == "13800000000")
