-- What can come between a child and a mathematics level: the introductory film, an update, the parents' decision about
-- skipping, and a reset of the course.
local start, maths = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/math.lua"
local films, parents = dofile "tests/play/parts/films.lua", dofile "tests/play/parts/parents.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"
local function enterAgain()
  restart()
  start.again()
  maths.enter()
end

-- The introductory film plays before the map, and only once.
start.first()
maths.tapIsland()
waitScene("MathMainScene", 20)
films.waitFor()
wait(3)
picture "guide"
assert(not exists "levelItem1")
films.watch()
maths.waitHome()
waitFor "MathGuideMask(Clone)"
picture "finger"
assert(not exists "CommonStartViedo" and pref "kUserSetting_IsShowBootstrapVideoZozid" == 1)

-- An update that the family can postpone.
local update = { version = "9.0", content = "新增了十个关卡。", file_url = "https://h5.sprout.test/app", force_update = false }
serverSettings("math", { newest_version = update })
enterAgain()
waitFor "txtMessage"
picture "update"
assert(text "txtMessage" == update.content)
tap "btnCancel2"
wait(0.5)
assert(not exists "txtMessage")
-- An update that is required: the only button leads to the download.
update.force_update = true
serverSettings("math", { newest_version = update })
enterAgain()
waitFor "PanelMessage"
wait(0.5)
assert(text "txtTitle" == "升级提示" and not exists "btnCancel2")
tap "PanelMessageBg/btnCancel"
waitFor("DevicePage", 5)
update.content = ""
serverSettings("math", { newest_version = update })
enterAgain()

-- The first skip asks a parent. A level whose scenes were all skipped earns one star.
maths.open(1)
waitScene("scene_1", 20)
wait(2)
tap "btnNext"
parents.answer()
waitFor "btnDetermine"
wait(0.5)
picture "skip"
tap "always"
tap "btnDetermine"
wait(0.5)
assert(scene() == "scene_1" and not exists "btnDetermine")
tap "btnNext"
for _, name in ipairs { "MathVideoScene", "scene_2", "scene_3", "scene_4" } do
  waitScene(name, 20)
  wait(2)
  picture(name)
  for _ = 1, 2 do
    if exists "btnNext" then tap "btnNext" end
  end
end
waitFor "MathLevelOver"
wait(3)
picture "over"
maths.leave()
assert(maths.stars(1) == 1)

-- After the course was reset, the stars come back neither from the device nor from the server.
makers.choose("Math parents", "Reset the course")
told "重置课程成功"
enterAgain()
assert(maths.stars(1) == 0 and text "describe" == "0/30" and exists "levelItem1/curStudying")
