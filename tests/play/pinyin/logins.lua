-- Logins of the pinyin sub-app: by phone number, and with a test user that the device provides. On too many devices,
-- the account is refused.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local start = dofile "tests/play/parts/start.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local forms = dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told

start.agree()
start.press()
forms.logIn "13800000001"
waitScene("MainNewScene", 20)
wait(0.5)

-- The child is logged in at the app centre, so the pinyin sub-app opens although its own login fails.
fail("CutOff", "pinyin/v1/user/login-by-other-app", 1)
pinyin.enter()
assert(not pref "UserDefault_LoginType_Spell")
tap "btnBack"
waitScene("MainNewScene", 10)

pinyin.enter()
assert(pref "UserDefault_LoginType_Spell" == 5 and exists "imgUserPortrait" and not exists "btnLogin")
local id, token = pref "UserDefault_UserId_Spell", pref "UserDefault_UserToken_Spell"
pinyin.complete(5)
picture "member"
tap "btnBack"
waitScene("MainNewScene", 10)
assert(pref "UserDefault_UserId_Spell" == id and pref "UserDefault_UserToken_Spell" == token)

local function guestWithTestUser(device)
  forget()
  sharing.useDevice { getMachineId = "tablet " .. device, getTestUserInfo = id .. "$" .. token }
  start.first()
end

for device = 2, 5 do
  guestWithTestUser(device)
  pinyin.enter()
  assert(pref "UserDefault_UserId_Spell" == id and text "txtLesson" == "第六课")
  assert(not pref "UserDefault_LoginType_Spell")
  assert(not table.concat(log(), "\n"):find(token, 1, true), "the token is a secret")
end

guestWithTestUser(6)
pinyin.tapIsland()
told("此账号（" .. id .. "）登录设备数超过了最大值")
wait(1)
assert(scene() == "MainNewScene" and not exists "GameManagerSpell" and not exists "PanelLoading")
