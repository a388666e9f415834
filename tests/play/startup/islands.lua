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
  wait(6)
  tap(island)
  wait(0.5)
end

fail("Late", "v1/", 1000, 12)
choose "math"
assert(exists "PanelLoading", "it answers at once")
picture "entering"
choose "english"
assert(exists "PanelLoading")
tap "PanelLoading/body/btnCancel"
wait(15)
assert(scene() == "MainNewScene" and not exists "txtMessage", "it was given up")
choose "math"
tap "setting"
wait(15)
assert(scene() == "SettingSceneCommon" and not exists "PanelLoading")
tap "btnBack"
waitScene("MainNewScene", 10)
wait(8)
choose "math"
tap "head"
wait(15)
assert(exists "inputMobile" and not exists "PanelLoading", "parents can type in peace")
tap "btnCloseForm"
tap "btnFree"
tap "freeMath"
waitFor "PanelLoading"
tap "btnClose"
wait(15)
assert(scene() == "MainNewScene" and not exists "PanelLoading", "the free lessons were closed")
choose "math"
choose "literacy"
waitScene("FirstSkipScene", 10)
wait(15)
assert(scene() == "FirstSkipScene")
