-- A tablet whose date was lost, and one that is twenty minutes slow: both find in as soon as the server answers.
local start = dofile "tests/play/parts/start.lua"
start.first()
for _, date in ipairs { "2000-01-01 00:05", os.date "%Y-%m-%d %H:%M" } do
  restart()
  options("--date", date)
  start.again()
end

forget()
options("--host", "devices/editions/knowledge.json", "--date", os.date("%Y-%m-%d %H:%M", os.time() - 20 * 60))
waitFor("btnConfirm", 10)
wait(0.5)
tap "btnConfirm"
start.waitScene("LoginSceneKnow", 15)
wait(1)
tap "btnStar"
waitFor("KnowMobileLogin", 5)
wait(0.5)
tap "btnTick"
tap "btnGuest"
waitScene("PinYinMainNewScene", 20)
