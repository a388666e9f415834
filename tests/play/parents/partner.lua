-- On a partner company's tablet, a guest logs in with the tablet's own account from each parents' page, and then logs
-- out again.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local function askToBind()
  assert(text "btnExit" == "退出/绑定")
  tap "btnExit"
  wait(1.5)
  picture "guest"
  tap "Protocol1/btnConfirm"
  waitScene("KdvBindScene", 5)
  wait(0.6)
end
local function logInAsLearner(id)
  askToBind()
  host("LoginCorbalent", "LoginCorbalentCallBack", ("openid=%s,unionid=%s"):format(id, id))
end

for _, way in ipairs {
  { "chinese_main", "MainScene", "img_setting", "SettingScene" },
  { "math_main", "MathMainScene", "img_setting", "MathSettingScene" },
  { "abc_main", "EnglishMainSceneNew", "btn_set_up", "EnglishSettingScene" },
  { "nothing_known", "MainNewSceneKDV" },
} do
  local action, home, gear, page = table.unpack(way)
  local function openPage()
    waitScene(home, 30)
    wait(3)
    if gear then return pages.open(gear, page) end
    pages.openCentre()
  end
  forget()
  sharing.useDevice { GetUmConfigTag = "CorbalentZx", getMachineId = action, GetKdvChineseAction = action }
  setPref("kUserSetting_IsShowBootstrapVideoZozid", 1)
  setPref("kUserSetting_IsShowBootstrapVideoAbc", 1)
  start.agree()
  openPage()
  local pageScene = scene()
  askToBind()
  tap "LoginCorbalent/btnClose"
  waitScene(pageScene, 2)
  wait(0.5)
  picture "back"
  logInAsLearner(action)
  if not gear then  -- the login opens the sub-app from which it was started
    waitScene("MainScene", 30)
    wait(3)
    tap "btnBack"
  end
  openPage()
  assert(pref "kUserSetting_IsKdvLogin" == 1 and text "btnExit" == "退出" and not exists "textPhoneNum", action)
  tap "btnExit"
  wait(0.5)
  if exists "btnLogOut" then tap "btnLogOut" else pages.answer("是否退出账号", true) end
  waitScene("LoginScene", 15)
  assert(pref "kUserSetting_IsKdvLogin" ~= 1, action)
end
