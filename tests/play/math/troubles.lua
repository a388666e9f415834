-- Errors in the mathematics sub-app: it cannot be opened, packages are damaged, the child leaves during a download, a
-- level is played without a network, and the daily limit is reached.
local start = dofile "tests/play/parts/start.lua"
local maths = dofile "tests/play/parts/math.lua"

local told = dofile("tests/play/parts/boxes.lua").told

start.first()
fail("ErrorPage", "user-progress", 100)
maths.tapIsland()
told "."
assert(scene():find "MainNewScene")
fail "None"
wait(3)  -- the app centre ignores a second tap for a while
fail("ErrorPage", "math/v1/scene/list", 1)  -- afterwards, the map requests the list of levels again
maths.enter()

-- After a failed download, the next tap downloads the level again. The child leaves meanwhile: the download goes on,
-- but opens nothing.
fail("ErrorPage", "files/", 100)
maths.open(1)
told "下载失败"
fail "None"
fail("Late", "files/", 100, 600)
for _ = 1, 2 do tap "levelItem1" end
wait(1)
assert(scene() == "MathMainScene" and exists "levelItem1/levelProgress", "the download is under way")
tap "btnBack"
waitScene("MainNewScene", 10)
fail "None"
wait(5)
assert(scene():find "MainNewScene" and not exists "txtMessage", "a level that was left stays away")
maths.enter()
assert(not exists "levelItem1/bottomFrame" and not exists "levelItem1/levelProgress", "it is ready")
maths.open(1)
waitScene("scene_1", 5)
wait(2)
tap "btnPause"
wait(0.5)
maths.leave()

-- A downloaded level opens although another one is still being downloaded.
fail("Late", "files/", 100, 600)
maths.open(3)
wait(1)
assert(exists "levelItem3/levelProgress")
maths.open(1)
waitScene("scene_1", 5)
fail "None"
wait(2)
tap "btnPause"
wait(0.5)
maths.leave()

-- A package is damaged on the device.
local file = assert(io.open(data .. "/math/Math_Game/Item1/Game/resource_android/levelresources", "w"))
file:write "damaged"
file:close()
allowErrors()
maths.open(1)
told "重试"
maths.waitHome()
assert(exists "levelItem1/bottomFrame")
maths.open(1)
waitScene("scene_1", 20)

-- Stars are saved at once; the stars and the coins reach the server later.
network(false)
maths.play(1)
maths.leave()
assert(maths.stars(1) == 3 and text "textGold" == "0")
setPref("Math_UserDefault_LevelLimit", 1)
maths.open(2)
told "一天只能学习一个关卡"
network(true)
restart()
start.again()
maths.enter()
assert(tonumber(text "textGold") >= 20)
restart()
os.execute(("rm %q/math/Config/math/LessonProgress_*"):format(data))
start.again()
maths.enter()
assert(maths.stars(1) == 3, "the server has them")

-- The fish tank belongs to the literacy sub-app, but its back button returns to the mathematics map.
tap "img_fish_tank"
waitScene("FishBowlScene", 30)
wait(3)
tap "btnGameBack"
wait(1)
tap "btnLeave"
maths.waitHome()
assert(maths.stars(1) == 3 and not exists "levelItem1/bottomFrame")

-- The server has newer categories: until they arrive, the old ones are shown.
local function openCategories()
  tap "img_classification"
  waitFor("classifyLevelItem1", 10)
end
openCategories()
restart()
assert(os.execute(([[sed -i 's/"LocalSceneCategoryTime":[0-9]*/"LocalSceneCategoryTime":1/' %q/math/Config/math/CacheTime.txt]])
  :format(data)))
start.again()
maths.enter()
network(false)
openCategories()

-- The child taps the fish tank, whose list of packages arrives late, and opens a level meanwhile: the level stays open.
network(true)
restart()
os.remove(data .. "/SingleModule/Config/Res.txt")
fail("CutOff", "v1/module/package", 1)
start.again()
maths.enter()
fail("Late", "v1/module/package", 1, 3)
tap "img_fish_tank"
maths.open(1)
waitScene("scene_1", 20)
wait(5)
assert(scene() == "scene_1")
