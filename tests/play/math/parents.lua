-- The parents' pages of the mathematics sub-app: the report, the account with its identity check, and the agreements.
local maths = dofile "tests/play/parts/math.lua"
local makers = dofile "tests/play/parts/makers.lua"
local function show(row)
  makers.choose("Math parents", row)
  wait(1)
end
local told = dofile("tests/play/parts/boxes.lua").told
local function fill(field, words)
  tap(field)
  enterText(words)
  tap "form/title"
  wait(0.2)
end

-- A level that is left after the first of its four scenes counts as a quarter done.
maths.first()
maths.open(1)
maths.playScene(1)
restart()
dofile("tests/play/parts/start.lua").again()
maths.enter()
show "Report"
picture "report"
local done = text "progressItem1/itemFinishText"
assert(text "progressIndexText" == "已学1课" and done:find "完成3题,共12题", done)
assert(text("progressItem1/track/itemPercentText"):find ">25%%<" and not exists "progressItem2/starLight")

show "Account"
tap "userInfoBtn"
picture "account"
tap "realNameBtn"
wait(0.5)
tap "protocolBtn"
wait(0.3)
tap "protocolBtn"
wait(2)
picture "agreement"
assert(math.abs(points("btnConfirm")[1][2] - points("confirmBtn")[1][2]) < 150, "the dialog has come down")
tap "btnConfirm"
wait(1)
assert(not exists "btnConfirm" and pref "kUserDefault_ProtocolIndex" == 1, "two taps open one dialog")
fill("nameInput", "王小明")
fill("numInput", "110")
told "请正确输入18位身份证号！"
tap "confirmBtn"
told "请正确输入信息！"
fill("numInput", "10519491231002X")
picture "real_name"
tap "confirmBtn"
told "实名认证成功！"
wait(0.3)
assert(text "realNameBtn/value" == "已认证" and pref "Math_UserDefault_NeedRealNameIndex" == 1 and not exists "form")

host("userInfoCtrl", "CustomerAvatarCallback", "/proc/self/cwd/build/assets/Sprites/Things/96/rocket.png")
wait(2)
assert(pref("Math_UserDefaultsKey_Avatar"):find "^http")

show "Agreements"
picture "agreements"
tap "btnPolicy"
wait(1)
assert(ask("ProtocolWebView(Clone)", "protocolURL"):find "/h5/zozid/zhengce.htm$")

show "Real name at login"
fill("nameInput", "王小明")
fill("numInput", "11010519491231002X")
tap "confirmBtn"
told "实名认证成功！"
wait(0.5)
assert(not exists "form" and text("PanelMessageBg/txtMessage"):find "^Logged in", "the opener gets the login")
