-- The app centre: the mascot walks from island to island. On a slow network each island reacts at once, and the last
-- one that the child taps is opened.
local start = dofile "tests/play/parts/start.lua"
start.first()
wait(12)
tap "toLeft"
wait(0.3)
tap "btnFree"
waitScene("FreeClassScene", 5)
tap "btnClose"
waitScene("MainNewScene", 5)
wait(4)
assert(points("zef")[1][1] > 0, "the mascot comes in again")
tap "toLeft"
wait(6)
assert(not exists "toLeft", "English is the first page")

local function choose(island)
  tap("names/" .. island)
  wait(1)
  tap(island)
  wait(0.5)
end
-- The server replies only when the child has chosen. Then there is time for everything that its replies could open.
local function delay() fail("Late", "v1/", 1000, 600) end
local function answer()
  wait(0.5)
  fail "None"
  wait(15)
end

delay()
choose "math"
assert(exists "PanelLoading", "it answers at once")
picture "entering"
choose "english"
assert(exists "PanelLoading")
tap "PanelLoading/body/btnCancel"
answer()
assert(scene() == "MainNewScene" and not exists "txtMessage", "it was given up")
delay()
choose "math"
tap "setting"
answer()
assert(scene() == "SettingSceneCommon" and not exists "PanelLoading")
tap "btnBack"
waitScene("MainNewScene", 10)
wait(8)
delay()
choose "math"
tap "head"
answer()
assert(exists "inputMobile" and not exists "PanelLoading", "parents can type in peace")
tap "btnCloseForm"
delay()
tap "btnFree"
tap "freeMath"
waitFor "PanelLoading"
tap "btnClose"
answer()
assert(scene() == "MainNewScene" and not exists "PanelLoading", "the free lessons were closed")
delay()
choose "math"
choose "literacy"
answer()
assert(scene() == "FirstSkipScene")
