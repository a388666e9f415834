-- A family shares the application's link and a picture about it, and opens the pages with the current promotion, the
-- free lessons and the company's other applications.
local start = dofile "tests/play/parts/start.lua"
local parents = dofile "tests/play/parts/parents.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local maths = dofile "tests/play/parts/math.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function readPage(title, name)
  waitFor("DevicePage", 5)
  wait(1)
  assert(ask("DevicePage/WebUI/view/Viewport/page", "Title") == title)
  picture(name)
  tap "DevicePage/WebUI/btnClose"
  wait(0.3)
end

local function visit(address)
  create("Prefabs/Device/DevicePage", "DevicePage")
  ask("DevicePage/WebUI", "SetUrl", address)
  readPage("一起来学习吧", "share_page")
  script [[Destroy(FindObject("DevicePage"))]]
end

start.first()
restart()
waitScene("LoginScene", 15)
waitFor("begin_star", 12)
tap "btnShare"
parents.answer()
picture "link"
tap "qq"
visit(assert(io.open(sharing.kept())):read("a"):match "https://%S+%?channel_id=%d+")
tap "choose"
start.again()
start.openLiteracy()
wait(2)
picture "map"

tap(exists "btnActivity" and "btnActivity" or "btnActivityAnim")
parents.answer()
waitScene "WelfareActivitiesScene"
wait(1)
picture "activity"
tap "btnParticipate"
readPage("亲子共读周", "activity_page")
network(false)
tap "btnParticipate"
readPage("打不开", "activity_offline")
network(true)
tap "CanvasWelfare/btnBack"
waitScene("MainScene", 5)
wait(1)

tap "btnMoreApp"
waitFor("AppContent/4", 20)
wait(2)
picture "family"
assert(text "0/DownBt" == "已下载" and not exists "1/VideoBt")
tap "1/ImageBt"
wait(1)
local middle = points("ImgPage")[1]
drag({ { middle[1] * 1.4, middle[2] }, { middle[1] * 0.6, middle[2] } }, 0.3)
wait(1)
assert(ask("ImgPage", "currentPageIndex") == 1)
picture "screenshot"
tap "btnBack"
wait(0.3)
tap "0/VideoBt"
wait(3)
picture "film"
assert(film() and not exists "MainPage")
waitFor("MainPage", 30)
tap "1/DownBt"
readPage("一起来学习吧", "download")
tap "btnBack"
waitScene("MainScene", 20)
wait(3)

local free = points "btnFree"[1]
for _ = 1, 2 do tapAt(free[1], free[2]) end  -- the second tap arrives after the scene has opened
waitScene "FreeClassScene"
wait(1)
picture "free"
assert(pref "kUserSetting_IsShowFreeClass" == 1 and not exists "objGoDownload")
tap "freeChinese" -- the literacy map is still open below this scene, so it is there at once
waitScene("MainScene", 1)
wait(1)
tap "btnFree"
waitScene "FreeClassScene"
wait(1)
network(false)
tap "freeMath"
told()
network(true)
setPref("kUserSetting_IsShowBootstrapVideoZozid", 1)
tap "freeMath"
maths.waitHome()

maths.open(1)
maths.play(1)
tap "btnShare"
waitFor "sheet/poster"
wait(0.5)
picture "math_poster"
tap "wxpyq"
visit(sharing.decode(sharing.kept()))
