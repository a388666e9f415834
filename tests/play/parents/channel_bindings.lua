-- Guests are asked for a phone number before they leave for another application or for a partner company's web page.
local start, forms = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/forms.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local told = dofile("tests/play/parts/boxes.lua").told

-- One app store publishes each sub-app separately. There, the button of another sub-app leads to the store's page.
local device = data .. "/store.json"
assert(os.execute(("mkdir -p %q"):format(data)))
assert(io.open(device, "w")):write '{ "package": "com.wuj.pinying", "answers": { "GetUmConfigTag": "Huawei" } }':close()
options("--host", device)
start.first "PinYinMainNewScene"
wait(2)
local guest = pref "kUserDefaultsKey_UserId"
local function tapIsland()
  tap "Content/literacy"
  wait(1)
end
local function closePage()
  waitFor("DevicePage", 5)
  tap "DevicePage/WebUI/btnClose"
  wait(0.5)
end
tapIsland()
picture "binding_store"
tap "btnCloseForm"
wait(1)
assert(not exists "btnBind" and not exists "DevicePage", "the cross leads nowhere")
tapIsland()
tap "btnLater"
closePage()
tapIsland()
forms.takeCode "13800007777"
tap "btnBind"
closePage()
told "绑定成功"
tapIsland()
assert(not exists "btnBind" and exists "btnYes", "the home knows of the number")
open "PinYinMainNewScene"
wait(3)
assert(pref "kUserDefaultsKey_UserId" == guest, "the account stays the same")

-- A partner company's web page only opens for accounts with a phone number.
options("--host", "devices/tablets/CorbalentZx.json")
forget()
setPref("DeviceIdentifier", "another tablet")
sharing.useDevice { GetUmConfigTag = "CorbalentZx", getMachineId = "tablet", GetKdvChineseAction = "nothing" }
restart()
serverSettings("centre", { kdv_btn_status = 1 })
start.agree()
waitScene("MainNewSceneKDV", 30)
wait(3)
tap "btnKdv"
wait(1)
picture "binding_partner"
forms.takeCode "13800008888"
tap "btnBind"
closePage()
told "绑定成功"
tap "TextMessage/card"  -- closes the notification of the text message, which covers the button on a tablet
tap "btnKdv"
closePage()
for _, line in ipairs(log()) do assert(not line:find "1380000%d%d%d%d", line) end
