-- A level's script names one of the application's own scenes as the lesson's next scene: that scene does not open.
local start = dofile "tests/play/parts/start.lua"
start.first()
start.openLiteracy()
allowErrors "ZefProject.dll"  -- the log says that no lesson of that name has a script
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
