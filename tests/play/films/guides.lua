-- The introductory films of the app centre and, in the edition built around the mathematics sub-app, of the literacy
-- sub-app; also without a network.
local start = dofile "tests/play/parts/start.lua"
local films = dofile "tests/play/parts/films.lua"

start.first()
restart()
wait(3)
kill()  -- quits the application before it shows the film
start.again(true)
assert(not exists "CanvasViedo")
restart()
start.again(true)
films.waitFor()
picture "introduction"
assert(not exists "CanvasViedo/btnClose")
wait(9.6)
tap "CanvasViedo/btnClose"
assert(not exists "CanvasViedo" and pref "kUserSetting_IsShowMainVideo" == 1)

local function openGuide()
  restart()
  start.press()
  for _ = 1, 200 do
    if scene():find "MainNewScene" then break end
    wait(0.1)
  end
  wait(3)
end
options("--host", "devices/editions/math.json")
openGuide()
fail("ErrorPage", "files/", 1000)
start.openLiteracy()
waitFor("CommonHintDialog", 8)
wait(0.5)
fail("None")
tap "btn2"  -- opens the film again
films.waitFor()
tap "CommonStartViedo/btnClose"
waitFor("level1/plate", 5)
assert(pref "kUserSetting_IsShowBootstrapVideoAgainShizi" == 1 and not pref "kUserSetting_IsShowBootstrapVideoShizi")

openGuide()
start.openLiteracy()
films.watch()
waitFor("level1/plate", 5)
assert(pref "kUserSetting_IsShowBootstrapVideoShizi" == 1)
