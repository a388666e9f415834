-- The answer to a binding gets lost in the knowledge edition: the next start still finds the same child.
local start, forms = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/forms.lua"
local pages = dofile "tests/play/parts/pages.lua"

local function pressStart()
  start.waitScene("LoginSceneKnow", 15)
  wait(1)
  tap "btnStar"
end
local function openPage()
  waitScene("PinYinMainNewScene", 20)
  wait(2)
  pages.openCentre()
end

options("--host", "devices/editions/knowledge.json")
waitFor("btnConfirm", 10)
wait(0.5)
tap "btnConfirm"
pressStart()
waitFor("KnowMobileLogin", 5)
wait(0.5)
tap "btnTick"
tap "btnGuest"
openPage()
local learner = text "userId"
tap "btnExit"
wait(1.5)
tap "Protocol1/btnConfirm"
forms.takeCode "13800001001"
fail("CutOff", "bind-mobile", 1)
tap "btnBind"
forms.told ""

restart()
pressStart()
openPage()
assert(text "userId" == learner and text "btnExit" == "退出", "another child, or a guest")
