-- The child's account is used on too many devices. Sub-apps whose back end says so stay closed, also after a restart
-- without the server. The account stays stored on the device until a login as a new guest has succeeded, who is then
-- the guest of all sub-apps.
local start = dofile "tests/play/parts/start.lua"
local forms = dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function learners()  -- without its last digit, a learner's number is the same in all back ends
  wait(4)
  local found = {}
  for _, key in ipairs { "kUserDefaultsKey_UserId", "EN_UserDefaultsKey_UserId", "Math_UserDefaultsKey_UserId",
    "KL_kUserDefaultsKey_UserId" } do
    found[#found + 1] = pref(key) // 10
  end
  return table.concat(found, " ")
end

start.first()
tap "textLoginStatus"
forms.bind "13800001234"
local child = pref "kUserDefaultsKey_UserId" // 10
assert(learners() == ("%d %d %d %d"):format(child, child, child, child))

local homes = { math = "MathMainScene", pinyin = "SpellMainScene", english = "EnglishMainSceneNew" }
for _, film in ipairs { "Abc", "Zozid", "Pinyin" } do setPref("kUserSetting_IsShowBootstrapVideo" .. film, 1) end
setPref("UserDefault_GuideStatus_Spell", 9)
for island, home in pairs(homes) do
  start.tapIsland(island)
  waitScene(home, 30)
  wait(1.5)
  tap "btnBack"
  waitScene("MainNewScene", 20)
  wait(1)
  serverSettings(island, { devices_allowed = 0 })
end
restart()
start.again()
wait(4)
restart()
network(false, true)
start.again()
for island in pairs(homes) do
  start.tapIsland(island)
  told "网络"
end

serverSettings("chinese", { devices_allowed = 0 })
restart()
start.press()
told "登录设备数超过了最大值"
tap "btnClose"
tap "btnSkip"  -- the skip button is no way around the device limit
told "登录设备数超过了最大值"
tap "btnTick"
network(false, true)
tap "btnGuest"
told "网络"
tap "btnClose"
restart()
network(false, true)
start.press()  -- the device still knows that the account was refused
told "网络"
serverSettings("chinese", { devices_allowed = 5 })
restart()
start.again()  -- the account needs no code when it may be used again
assert(learners() == ("%d %d %d %d"):format(child, child, child, child))

serverSettings("chinese", { devices_allowed = 0 })
restart()
start.press()
told "登录设备数超过了最大值"
tap "btnTick"
tap "btnGuest"
waitScene("MainNewScene", 20)
local guest = pref "kUserDefaultsKey_UserId" // 10
assert(guest ~= child and learners() == ("%d %d %d %d"):format(guest, guest, guest, guest))
