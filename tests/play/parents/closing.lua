-- Parents close the account: a web page says how, and afterwards the server has nothing about the child.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local gate = dofile "tests/play/parts/parents.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function close(button)
  tap(button or "cancellationBtn")
  waitFor("DevicePage", 3)
  wait(1)
  picture "service"
  -- Taps down the web page until it hits the button, because scripts cannot find parts of a web page by name.
  for y = 100, 700, 20 do
    if not exists "DevicePage" then break end
    tapAt(260, y)
    wait(0.1)
  end
  gate.answer()
  picture "question"
  pages.answer("注销后，服务器会删除孩子的资料、手机号、地址、金币和五门课程的学习进度，不能恢复。\n确定注销账号吗？", true)
end

start.first()
start.openLiteracy()
local learner = pref "kUserDefaultsKey_UserId"
pages.open("img_setting", "SettingScene")
tap "userInfoBtn"
pages.type("name", "小禾")
pages.type("postAddress", "花园路一号")
tap "btnSave"
told()

fail("ErrorPage", "user/close", 3)
close()
told()
assert(pref "kUserDefaultsKey_UserId" == learner, "the account still exists")
fail "None"
fail("CutOff", "user/close", 1)  -- the server closes the account, but its answer gets lost
close()
told()
close()
waitScene("LoginScene", 10)
told "账号已注销，服务器上的资料和学习进度都已删除。"
for _, key in ipairs { "kUserDefaultsKey_Nickname", "kUserDefaultsKey_UserToken", "kUserDefault_PostAddress" } do
  assert(pref(key) == "", key)
end

-- In the edition built around the pinyin sub-app, the app centre's parents' page closes the account that it shows, even
-- if nobody is logged in to the pinyin sub-app.
restart()
options("--host", "devices/editions/pinyin.json")
start.press()
waitFor("CanvasMobileLogin", 5)
tap "btnTick"
tap "btnGuest"
waitScene("PinYinMainNewScene", 60)
wait(0.5)
tap "setting"
waitScene("SettingSceneCommon", 10)
wait(1)
tap "customerServiceBtn"
wait(1)
close "btnService"
waitScene("LoginScene", 10)
told "账号已注销，服务器上的资料和学习进度都已删除。"
