-- A script that names a scene of the application as the next one of its lesson does not get the child there.
local start = dofile "tests/play/parts/start.lua"
start.first()
start.openLiteracy()
allowErrors "ZefProject.dll"  -- a lesson of that name has none
for _, call in ipairs {
  [[LevelManager.getInstance():LoadNextScene("SettingScene")]],
  [[LevelSceneHelper.LevelId = 1 LevelSceneHelper.LoadScene("SettingScene", "TransitionLevel", true)]],
} do
  script(call)
  for _ = 1, 40 do
    wait(0.2)
    assert(scene() ~= "SettingScene", call)
  end
  open "MainScene"
end
