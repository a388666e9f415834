-- Rare logins of the edition built around the English sub-app: through the phone's carrier, with an identity check,
-- with a mandatory phone number, and with an account that is used on too many devices.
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

-- A login through the phone's carrier waits for the identity check, and is then stored as a guest's login.
serverSettings("english", { ask_identity = 1 })
begin()
picture "buttons"
host("EnglishLogin", "onClickOneLogin", "carrier")
giveName()
isLoggedIn(1)

-- If a login through a partner company needs a phone number, a panel asks for it, which can be closed or completed.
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

-- The next login through the same partner company uses that phone number without asking for it.
forget()
begin()
host("EnglishLogin", "FenwistorCallBack", "openid=sample")
isLoggedIn(11)
assert(pref "EN_UserDefaultsKey_Mobile" == "13800000018")

-- The stored login is refused as long as the account is used on too many devices. Meanwhile, the family can log in with
-- another phone number.
wait(3)  -- the app centre repeats the login without a tap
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
