-- The back end no longer accepts the login, and says so only while the child is in a lesson: the lesson stops.
local start = dofile "tests/play/parts/start.lua"
local map = dofile "tests/play/parts/map.lua"
local told = dofile("tests/play/parts/boxes.lua").told

start.first()
start.openLiteracy()
setPref("kUserDefaultsKey_UserToken", "gone")
fail("Late", "user/profile", 1, 600)
open "SettingScene"
wait(1)
open "MainScene"
map.open(1)
waitScene("recognizescene", 20)
tap "btnPause"
fail "None"  -- the reply arrives now
waitScene("LoginScene", 20)
wait(1)
assert(not exists "Toolbar")
told "请重新登录"
start.press()
waitFor("CanvasMobileLogin", 5)

-- The back end refuses the login while the next lesson is being loaded: that lesson does not open.
wait(0.4)
tap "btnTick"
tap "btnGuest"
waitScene("MainNewScene", 60)
wait(1)
start.openLiteracy()
wait(4)
setPref("kUserDefaultsKey_UserToken", "gone")
fail("Late", "user/profile", 1, 600)
open "SettingScene"
wait(0.3)
open "MainScene"
waitFor("level1/plate", 20)
tap "level1/plate"
waitScene("TransitionScene", 10)
fail "None"
waitScene("LoginScene", 20)
wait(6)
assert(scene() == "LoginScene" and not exists "Toolbar")
