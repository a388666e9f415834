-- In the edition built around the English sub-app, the parents' page of the app centre shows and changes the account of
-- the English sub-app.
local pages = dofile "tests/play/parts/pages.lua"
local english, forms = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function openPage()
  wait(2)
  pages.openCentre()
end
local function goBack()
  tap "btnBack"
  waitScene "PinYinMainNewScene"
end

options("--host", "devices/editions/english.json")
english.firstOfEdition()
local learner = pref "EN_UserDefaultsKey_UserId"
openPage()
picture "edition"
assert(text "textPhoneNum" == "账号138****0017" and text "btnExit" == "退出" and text "userId" == "ID : " .. learner)
assert(pref "EN_UserDefaultsKey_UserId" == learner)
tap "btnPrivacy"
wait(1)
picture "privacy"
tap "closeBtn"
wait(0.5)
tap "realNameBtn"
forms.identify()
told "实名认证成功"
goBack()
openPage()
assert(text "realNameBtn/value" == "已认证", "the back end knows it too")
goBack()

network(false)
openPage()
told()
network(true)
tap "btnExit"
wait(0.5)
tap "btnLogOut"
waitScene("LoginScene", 15)
assert(pref "EN_UserDefaultsKey_UserId" == 0)
