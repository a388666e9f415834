-- The edition built around the English sub-app: the agreements, a login by phone number, a restart with the stored
-- account, a guest, and logins through partner companies.
local start, english = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/english.lua"
local parents = dofile "tests/play/parts/parents.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"

local function useDevice(answers)
  local file = os.tmpname()
  assert(io.open(file, "w")):write('{ "package": "com.wuj.app.english", "answers": ' .. answers .. " }"):close()
  options("--host", file)
  return file
end

options("--host", "devices/editions/english.json")
waitFor("Protocol1(Clone)", 10)
wait(0.3)
picture "consent"
tap "btnCancel"
waitFor("Protocol1Again(Clone)", 3)
assert(not pref "EN_UserDefault_ProtocolIndex")
tap "btnConfirm"
waitFor("mobileLogin(Clone)", 5)
wait(0.6)
picture "phone"
tap "btnTick"
tap "btnLogin"
told "请输入手机号码"
english.logIn "13800000017"
assert(pref "EN_UserDefaultsKey_Mobile" == "13800000017" and pref "UserDefaultKey_LoginType" == 2)
wait(3)
english.enter()
assert(exists "headBottom" and not exists "btnBinding")

-- The stored account is checked, and the child then taps the start button.
restart()
waitFor("btnStartLearning", 10)
wait(2)
picture "login"
assert(not exists "mobileLogin(Clone)")
tap "btnService"
parents.answer()
waitFor("SettingWebService(Clone)", 3)
tap "SettingWebService(Clone)/body/btnClose"
tap "btnVideo"
dofile("tests/play/parts/films.lua").watch()
wait(1)
tap "btnReport2"
parents.answer()
dofile("tests/play/parts/pages.lua").answer("此功能需打开浏览器，是否跳转浏览器打开网页？", false)
wait(0.5)
tap "btnShare"
parents.answer()
waitFor("sheet/link", 3)
wait(0.6)
picture "login_share"
tap "qq"
assert(io.open(sharing.kept()):read("a"):find "/h5/share.htm%?channel_id=%d")
tap "choose"
tap "btnStartLearning"
waitScene("PinYinMainNewScene", 20)

-- Without a network, a child with a stored login can continue, and no button replaces its account with a guest's.
local child = pref "EN_UserDefaultsKey_UserId"
restart()
network(false, true)
waitFor("btnStartLearning", 10)
wait(2)
assert(not exists "mobileLogin(Clone)" and not exists "PanelMessageBg")
for _, thing in ipairs(touchable()) do assert(not thing[3]:find "Guest", thing[3]) end
tap "btnStartLearning"
waitScene("PinYinMainNewScene", 20)
network(true, true)
assert(pref "EN_UserDefaultsKey_UserId" == child)

-- A refused login leads to the panel for phone numbers; the buttons behind that panel still work.
restart()
waitFor("btnStartLearning", 10)
-- The stored login becomes invalid, and no other sub-app has a login that could replace it.
setPref("EN_UserDefaultsKey_UserToken", "gone")
restart()
told "请用短信验证码重新登录"
assert(pref "EN_UserDefault_PassStartLearning" == 0)
tap "CloseMobileContent"
wait(0.3)
tap "btnOneClick"
wait(0.6)
assert(exists "mobileLogin(Clone)", "this device has no carrier")
tap "CloseMobileContent"
wait(0.3)
tap "btnShare"
parents.answer()
wait(0.6)
picture "login_share"

-- After a login through a partner company has failed, the child can still start as a guest.
forget()
local file = useDevice '{ "CheckEnvAvailable": true, "GetOneLoginToken": "", "GetUmConfigTag": "Fenwistor" }'
start.agree()
waitScene("EnglishLoginScene", 5)
wait(1)
picture "guest"
fail("ErrorPage", "login-by-guest", 100)
tap "btnGuest"
told "."
fail "None"
host("EnglishLogin", "LoginQQFail", "no")
told "QQ登录失败，错误信息：no"
tap "btnGuest"
waitScene("PinYinMainNewScene", 20)
assert(pref "UserDefaultKey_LoginType" == 1 and pref "EN_UserDefault_PassStartLearning" == 1)

makers.choose("English", "Partner login")
waitFor("LoginFenwistor", 3)
wait(0.6)
picture "partner"
host("LoginFenwistor", "FenwistorCallBack", "openid=tablet,unionid=tablet")
told "Logged in"
assert(pref "UserDefaultKey_LoginType" == 11)

makers.choose("English", "Real name")
wait(0.6)
for _, try in ipairs { { "110", "请正确输入信息！" }, { "11010519491231002X", "实名认证成功！" } } do
  tap "nameInput"
  enterText "王小禾"
  tap "numInput"
  enterText(try[1]:sub(#ask("numInput", "text") + 1))
  tap "confirmBtn"
  waitFor("tips", 5)
  wait(0.6)
  assert(text "tipText" == try[2], text "tipText")
  tap "tipsBtn"
end
assert(not exists "confirmBtn")
os.remove(file)
