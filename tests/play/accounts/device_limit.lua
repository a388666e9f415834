-- The child's account is used on too many devices: this device gets a new guest account instead, in all sub-apps.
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
tap "btnSkip"  -- nobody is logged in now, so this button asks for a login
waitFor("btnTick", 3)
wait(0.5)
network(true, true)
tap "btnTick"
tap "btnGuest"
waitScene("MainNewScene", 20)
local guest = pref "kUserDefaultsKey_UserId" // 10
assert(guest ~= child and learners() == ("%d %d %d %d"):format(guest, guest, guest, guest))
