-- The English edition's less common logins: through the phone's carrier, with a real name, with a phone number that
-- must be given, and on too many devices.
local start, english = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/english.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"

local device = os.tmpname()
assert(io.open(device, "w")):write [[{ "package": "com.wuj.app.english", "answers": { "CheckEnvAvailable": true,
  "GetOneLoginToken": [] } }]]:close()
options("--host", device)

local function begin()
  start.agree()
  waitScene("EnglishLoginScene", 5)
  wait(1)
end

local function giveName()
  tap "nameInput"
  enterText "王小禾"
  tap "numInput"
  enterText "11010519491231002X"
  picture "real_name"
  tap "confirmBtn"
  tap "tipsBtn"
end

local function isLoggedIn(loginType)
  waitScene("PinYinMainNewScene", 20)
  assert(pref "UserDefaultKey_LoginType" == loginType, pref "UserDefaultKey_LoginType")
end

-- A login through the carrier waits until a real name has been given, and then counts as a guest's.
serverSettings("english", { ask_identity = 1 })
begin()
picture "buttons"
host("EnglishLogin", "onClickOneLogin", "carrier")
giveName()
isLoggedIn(1)

-- A partner's login that needs a phone number opens the panel for it, which can be closed and can be completed.
makers.choose("English", "Phone binding")
waitFor("BindingBackBtn", 5)
wait(0.6)
picture "binding"
assert(text "mobileBinding(Clone)/body/btnLogin" == "绑定")
tap "BindingBackBtn"
assert(not exists "mobileBinding(Clone)" and not exists "BindingBackBtn")
makers.choose("English", "Phone binding")
waitFor("BindingBackBtn", 5)
wait(0.6)
english.sendNumber "13800000018"
giveName()
isLoggedIn(11)

-- The next login through the partner finds that phone number by itself.
forget()
begin()
host("EnglishLogin", "FenwistorCallBack", "openid=sample")
isLoggedIn(11)
assert(pref "EN_UserDefaultsKey_Mobile" == "13800000018")

-- The stored login is refused while it is used on too many devices, and accepted again once there is room. Meanwhile
-- the family can log in with another phone number.
wait(3)  -- the home repeats the login by itself
local function comeAgain(devices)
  serverSettings("english", { devices_allowed = devices })
  restart()
  waitFor("btnStartLearning", 10)
  wait(1)
  waitUntil(function() return not exists "PanelLoading" end, 20, "the answer about the stored login")
  tap "btnStartLearning"
end
comeAgain(0)
told "登录设备数超过了最大值"
comeAgain(5)
isLoggedIn(11)
comeAgain(0)
told "登录设备数超过了最大值"
picture "refused"
serverSettings("english", { devices_allowed = 5 })
tap "btnTick"
english.sendNumber "13800000019"
giveName()
isLoggedIn(2)
os.remove(device)
