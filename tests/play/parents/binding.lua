-- A guest binds a phone number to the account, with every possible mistake. On another device, the number is then
-- already in use, and can be used to log in.
local start = dofile "tests/play/parts/start.lua"
local forms = dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers, pages = dofile "tests/play/parts/makers.lua", dofile "tests/play/parts/pages.lua"
local mobile = "13800001111"

start.first()
local guest = pref "kUserDefaultsKey_UserId"
start.openLiteracy()
tap "textLoginStatus"
wait(0.8)
assert(text "textId" == "ID:" .. guest)
forms.fill("inputMobile", "1380")
tap "btnCode"
told "请输入正确的手机号码"
forms.takeCode(mobile)
assert(text "countdown":match "^5%ds$")
picture "binding"
local code = forms.code()
forms.fill("inputCaptcha", "12")
tap "btnBind"
told "请输入四位数字验证码"
forms.fill("inputCaptcha", code == "0000" and "1111" or "0000")
tap "btnBind"
told "验证码"
forms.fill("inputCaptcha", code)
network(false)
tap "btnBind"
told "网络"
network(true)
assert(ask("inputMobile", "text") == mobile and ask("inputCaptcha", "text") == code, "what was typed stays")
tap "btnBind"
told "绑定成功"
assert(not exists "btnBind" and pref "kUserDefaultsKey_Mobile" == mobile)
assert(pref "kUserDefaultsKey_UserId" == guest, "the account stays the same")
for _, line in ipairs(log()) do assert(not line:find(mobile), line) end

-- A family whose number is taken can type another one, or log in with the taken one.
forget()
setPref("DeviceIdentifier", "another tablet")
start.first()
assert(pref "kUserDefaultsKey_UserId" ~= guest)
makers.choose("Forms", "Binding hint")
picture "binding_hint"
tap "btnGoBinding"
forms.takeCode(mobile)
tap "btnBind"
waitFor("alreadyBoundOrderphone", 10)
wait(0.4)
assert(text "textPhone" == "138****1111")
code = forms.code()
tap "alreadyBoundOrderphone"
assert(ask("inputMobile", "text") == "" and ask("inputCaptcha", "text") == "")

makers.choose("Forms", "Binding for the store")
picture "binding_store"
makers.choose("Forms", "Knowledge binding")
forms.fill("inputMobile", mobile)
forms.fill("inputCaptcha", code)
tap "btnBind"
waitFor("alreadyBoundLogin", 10)
wait(0.4)
picture "already_bound"
tap "alreadyBoundLogin"
wait(0.5)
assert(not exists "btnBind" and ask("inputMobile", "text") == mobile)
forms.fill("inputCaptcha", code)
tap "btnTick"
tap "btnLogin"
waitScene("MainNewScene", 20)
assert(pref "kUserDefaultsKey_UserId" == guest)

-- After such a login from the parents' page, literacy's island leads the child to the map, and not back to that page.
forget()
setPref("DeviceIdentifier", "third tablet")
start.first()
start.openLiteracy()
pages.open("img_setting", "SettingScene")
tap "btnExit"
wait(1)
tap "btnConfirm"
forms.takeCode(mobile)
tap "btnBind"
tap "alreadyBoundLogin"
wait(0.5)
tap "btnTick"
forms.fill("inputCaptcha", forms.code())
tap "btnLogin"
waitScene("MainNewScene", 20)
start.openLiteracy()
