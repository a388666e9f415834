-- After a guest has bound a phone number, a restart opens the same account. This holds for the editions built around
-- the literacy, pinyin or mathematics sub-app, and even if the server's answers got lost.
local start, forms = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/forms.lua"
local pages = dofile "tests/play/parts/pages.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function loseAnswer(mobile)
  forms.takeCode(mobile)
  fail("CutOff", "bind-mobile", 1)
  tap "btnBind"
  told ""
end
local function tryAgain(mobile)
  loseAnswer(mobile)
  tap "btnBind"
  told "绑定成功"
end
local function loseLogin(mobile)
  fail("ErrorPage", "login-by-other-app", 1)
  forms.bind(mobile)
end

for number, case in ipairs {
  { "literacy", loseAnswer }, { "literacy", tryAgain }, { "literacy", loseLogin },
  { "pinyin", forms.bind }, { "pinyin", loseAnswer }, { "math", loseLogin }, { "math", loseAnswer },
} do
  local edition, way = table.unpack(case)
  local home = edition == "literacy" and "MainNewScene" or "PinYinMainNewScene"
  local function openPage()
    wait(2)
    pages.openCentre()
  end
  options("--host", ("devices/editions/%s.json"):format(edition))
  forget()
  setPref("DeviceIdentifier", "tablet " .. number)
  start.first(home)
  openPage()
  local learner = text "userId"
  tap "btnExit"
  wait(1.5)
  tap "Protocol1/btnConfirm"
  way("1380000100" .. number)
  restart()
  start.press()
  for _ = 1, 10 do
    wait(3)
    if scene() == home then break end
    -- Some editions built around one sub-app open the literacy sub-app first if the account has a phone number.
    if scene() == "MainScene" then tap "btnBack" end
  end
  openPage()
  assert(text "userId" == learner and text "btnExit" == "退出", ("case %d: another child, or a guest"):format(number))
end

-- A second device, with the edition built around the mathematics sub-app, finds the child's account by its phone
-- number.
options("--host", "devices/editions/math.json")
forget()
setPref("DeviceIdentifier", "another tablet")
start.agree()
start.press()
forms.logIn "13800001006"
waitScene("PinYinMainNewScene", 20)
wait(4)
assert(pref "Math_UserDefaultsKey_Mobile" == "13800001006", "mathematics has taken the family for a guest")
