-- In the edition built around the knowledge courses, a guest binds a phone number to the account, but the server's
-- answer gets lost. After a restart, the child still has the same account.
local know, forms = dofile "tests/play/parts/knowledge.lua", dofile "tests/play/parts/forms.lua"
local pages = dofile "tests/play/parts/pages.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function openPage()
  waitScene("PinYinMainNewScene", 20)
  wait(2)
  pages.openCentre()
end

options("--host", "devices/editions/knowledge.json")
know.firstOfEdition()
openPage()
local learner = text "userId"
tap "btnExit"
wait(1.5)
tap "Protocol1/btnConfirm"
forms.takeCode "13800001001"
fail("CutOff", "bind-mobile", 1)
tap "btnBind"
told ""

restart()
know.pressStart()
openPage()
assert(text "userId" == learner and text "btnExit" == "退出", "another child, or a guest")
