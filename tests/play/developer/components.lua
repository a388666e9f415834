-- The panel with all login methods, and components that are only used in the developers' menu.
local start = dofile "tests/play/parts/start.lua"
local makers = dofile "tests/play/parts/makers.lua"
local function row(name)
  makers.choose("Spare parts", name)
  wait(0.3)
end
local function isAt(name, x, y)  -- whether an object is at a place in world coordinates
  return script(([[local at = FindObject("%s"):Position()
    return math.abs(at.x - %f) + math.abs(at.y - %f) < 0.01]]):format(name, x, y))
end
local function openWays()
  tap "btnLoginType"
  waitFor("LoginWeixin", 2)
  wait(0.7)
end

start.agree()
waitFor("btnLoginType", 25)
wait(1)
picture "login"
openWays()
picture "ways"
assert(pref "kUserSetting_OtherLoginList" == "LoginQQ,LoginWeixin")
assert(isAt("heading", 0, 2.5) and isAt("ways", 0, 0) and isAt("BtnContent", 0, -2.6))
tap "ways/btnClose"
assert(not exists "ways")
openWays()
tap "btnMobile"
assert(exists "CanvasMobileLogin" and not exists "ways")

local accounts = {}
for _, way in ipairs { "LoginQQ", "LoginWeixin" } do
  setPref("kUserDefaultsKey_UserToken", "")
  restart()
  waitFor("btnLoginType", 25)
  wait(1)
  openWays()
  tap(way)
  assert(exists "selectHint" and not exists "btnDeviceSucceed", "no login without the tick")
  tap "btnTick"
  tap(way)
  tap "btnDeviceSucceed"
  waitScene("MainNewScene", 20)
  accounts[way] = pref "kUserDefaultsKey_UserId"
  wait(5)
end
assert(accounts.LoginQQ > 0 and accounts.LoginWeixin ~= accounts.LoginQQ)
restart()
waitFor("begin_star", 25)
assert(exists "btnLoginType", "an account without a number can still take the family's")
start.again()
assert(pref "kUserDefaultsKey_UserId" == accounts.LoginWeixin, "the next start comes back to the same account")
wait(5)

row "Login flight"
assert(not isAt("mascot", 0.12, -1.63), "the panda takes longer than the plane")
wait(0.2)
assert(isAt("plane", -0.11, -1.9))
wait(3)
assert(isAt("mascot", 0.12, -1.63))
picture "flight"

row "Plain agreement"
picture "agreement"
tapAt(500, 400)
assert(exists "BtnBack")
tap "BtnBack"
wait(0.1)
assert(not exists "BtnBack")

row "Pinyin consent"
picture "consent"
assert(not pref "UserDefault_Private_Spell" and ask("txtMessage", "folder") == "pinyin")
tap "btnAgree"
assert(pref "UserDefault_Private_Spell" == 1 and not exists "btnAgree")

row "Customer service"
tap "CustomerService(Clone)"
waitFor("DevicePage", 5)
tap "DevicePage/WebUI/btnClose"

setPref("kUserDefaultsKey_Nickname", "豆豆")
row "Learner card"
picture "learner"
assert(text "textName" == "豆豆")
assert(text "textProgress" == "第1课" and text "speedOfProgress" == "1/1439")

local folder = "file://" .. script "return PathHelper.GetSaveDirectory()"
shot(data .. "/avatar.png")
setPref("kUserDefaultsKey_Avatar", folder .. "avatar.png")
row "Learner card"
assert(script [[return FindObject("imgHead"):Get("Image").picture.name]] ~= "10001", "the child's own picture")

local function speaks() return ask("LevelSpell(Clone)", "IsPlaying") end
row "Picture card"
picture "card"
assert(speaks())
wait(30)  -- the animation repeats itself twice
assert(not speaks())
tap "speaker"
assert(speaks())

row "Home of four"
wait(4)
assert(exists "Content/math" and not exists "Content/knowledge" and not exists "names/knowledge")
tap "toRight"
wait(4)
picture "home"
assert(not exists "toRight", "mathematics is the last page")

row "Back to pinyin"
tap "TransitionPinYinBack(Clone)"
waitScene("SpellMainScene", 10)
