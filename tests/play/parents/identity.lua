-- The form for a real name and an identity number: in the middle of logins, and for an account that is logged in.
local start = dofile "tests/play/parts/start.lua"
local forms = dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"

local function tip(message)
  waitFor("tipsBtn", 10)
  wait(0.4)
  assert(text "tipText" == message, text "tipText")
  picture "identity_tip"
  tap "tipsBtn"
end

-- A login by phone waits for the form; closing the form leads back to the phone panel.
serverSettings("chinese", { ask_identity = 1 })
start.agree()
start.press()
forms.logIn "13800002222"
tap "cancelBtn"
wait(0.5)
assert(not exists "nameInput" and not exists "PanelMessage" and (pref "kUserDefaultsKey_UserToken" or "") == "")
tap "btnLogin"
forms.identify "110"
told "请输入正确的身份证号！"
forms.identify "110105194912310021"
told "姓名与身份证号码不一致"
picture "identity_login"
forms.identify()
waitScene("MainNewScene", 20)
assert(pref "kUserDefaultsKey_Mobile" == "13800002222")
wait(2)

makers.choose("Identity", "Literacy")
tap "confirmBtn"
told "请正确输入信息！"
tap "btnTick"
assert(pref "kUserDefault_ProtocolIndex" == 0)
tap "protocolBtn"
wait(2)
tap "Protocol1/btnConfirm"
wait(1)
assert(pref "kUserDefault_ProtocolIndex" == 1)
network(false)
forms.identify()
told "网络"
network(true)
picture "identity"
tap "confirmBtn"
told "实名认证成功！"
assert(not exists "nameInput")

-- The English sub-app shows errors on the identity form itself. Once the form is completed, it continues the login that
-- had opened the form: there are three kinds of such logins.
makers.choose("Identity", "English account")
forms.identify "110105194912310021"
tip "姓名与身份证号码不一致"
forms.identify()
tip "实名认证成功！"
assert(not exists "nameInput")
for row, mobile in pairs { login = "13800003333", binding = "13800004444", ["one click"] = false } do
  makers.choose("Identity", "English " .. row)
  if mobile then
    forms.takeCode(mobile)
    tap "btnBind"
  end
  forms.identify()
  tip "实名认证成功！"
  told "Logged in"
end

-- The mathematics sub-app has an identity form of its own, which two kinds of logins open.
for row, mobile in pairs { login = "13800003334", binding = "13800004445" } do
  makers.choose("Identity", "Math " .. row)
  forms.takeCode(mobile)
  tap "btnBind"
  forms.identify()
  told "实名认证成功！"
  told "Logged in"
end

-- A login in another sub-app needs a phone number first, and then a real name.
makers.choose("Forms", "Binding at login")
picture "binding_login"
tap "btnCloseForm"
wait(0.5)
assert(not exists "btnBind" and not exists "PanelMessage" and pref "kUserDefaultsKey_Mobile" == "13800002222")
makers.choose("Forms", "Binding at login")
forms.takeCode "13800005555"
tap "btnBind"
forms.identify()
waitScene("MainNewScene", 20)
assert(pref "kUserDefaultsKey_Mobile" == "13800005555")

-- The login through the phone's carrier has no text message's code; after the form it is repeated with the carrier's
-- token.
makers.choose("Identity", "One click at login")
forms.identify()
waitScene("MainNewScene", 20)
assert(pref "kUserDefaultsKey_Mobile" ~= "13800005555")
for _, line in ipairs(log()) do assert(not line:find(forms.card) and not line:find(forms.name), line) end
