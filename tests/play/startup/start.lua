-- A family's first start; then a second start, which needs one tap; and a start without a network.
local start = dofile "tests/play/parts/start.lua"
local pressStart = start.press

-- Before the parents have accepted the agreements, nothing is sent and nobody is logged in.
waitFor("btnConfirm", 5)
assert(pref("kUserDefault_ProtocolIndex") == nil)
assert(io.popen(("stat -c %%a '%s'"):format(data)):read "l" == "700", "others can read the child's data")
wait(0.5)
tap("btnConfirm")

pressStart()
waitFor("CanvasMobileLogin", 5)
tap("btnTick")
tap("btnGuest")
focus(false)  -- a phone call interrupts the application
wait(1)
focus(true)

-- The first visit to the app centre begins with a tutorial, which any tap closes. The child then looks at another
-- island and comes back.
waitScene("MainNewScene", 20)
wait(0.5)
assert(exists("mask"))
tap("names/math")
wait(0.5)
assert(not exists("mask"))
wait(3.5)
for _, page in ipairs { "english", "pinyin", "literacy", "knowledge", "math" } do
  tap("names/" .. page)
  wait(0.3)
  assert(exists("names/" .. page .. "/present"), page)
end
wait(4)
tap("names/pinyin")
wait(4)
setPref("UserDefault_GuideStatus_Spell", 9)
setPref("kUserSetting_IsShowBootstrapVideoPinyin", 1)
tap("pinyin")
waitScene("SpellMainScene", 20)
assert(pref "UserDefault_UserId_Spell" ~= "")
wait(1)
tap("btnBack")
waitScene("MainNewScene", 10)
wait(1.6)
tap("toRight")
wait(4)
tap("literacy")
start.asBeginner()
waitFor("CanvasStage", 10)
tap("btnBack")
waitScene("MainNewScene", 10)

restart()
pressStart()
waitScene("MainNewScene", 20)
assert(pref("MainNewScenePageIndex") == 3)

restart()
network(false)
pressStart()
waitScene("MainNewScene", 20)  -- a child with a stored login can use what has been downloaded
