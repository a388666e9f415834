-- Two devices that help with the login: one shows the agreements itself, and the tablet of a partner company logs in
-- with its own account.
local start = dofile "tests/play/parts/start.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function openDialog(device)
  options("--host", "devices/" .. device .. ".json")
  start.agree()
  start.press()
  waitFor("CanvasMobileLogin", 5)
  wait(0.5)
end

openDialog "channels/Kestrom"
ask("bottom", "ClickHyperlinks", 2)
waitFor("DevicePage", 5)
wait(1)
picture "device_page"
tap "DevicePage/WebUI/btnClose"
forget()

openDialog "tablets/CorbalentZx"
tap "btnTick"
for _, answer in ipairs { "btnDeviceFail", "btnDeviceSucceed" } do
  tap "LoginCorbalent"
  waitFor(answer, 5)
  wait(0.5)
  assert(not pref "kUserDefaultsKey_UserId")
  tap(answer)
  wait(1)
  if answer == "btnDeviceFail" then told() end
  wait(0.5)
end
waitScene("MainNewSceneKDV", 20)
local learner = pref "kUserDefaultsKey_UserId"
assert(learner > 0 and pref "kUserSetting_IsKdvLogin" == 1)
wait(5)
assert(scene() == "MainNewSceneKDV" and pref "kUserDefaultsKey_UserId" == learner)

-- The partner's tablet doesn't wait long for a server that doesn't answer, either.
restart()
waitScene("LoginScene", 15)
wait(3)
fail("Late", "v1/", 100, 60)
start.press()
waitScene("MainNewSceneKDV", 12)
assert(pref "kUserDefaultsKey_UserId" == learner)
