-- Who may open a lesson, and the ways on when something goes wrong in one.
local pinyin, lesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local films = dofile "tests/play/parts/films.lua"

local told = dofile("tests/play/parts/boxes.lua").told
local function backAtPanel()
  pinyin.waitHome()
  assert(exists "btnBegin" and not exists "panelButtonBar", "the lesson's panel is open again")
end
local function leaveGame()
  tap "btnGameBack"
  wait(0.5)
  tap "panelBackTips/body/btnExit"
  backAtPanel()
end
local function spoil(path)
  local file = assert(io.open(data .. "/PinYin/" .. path, "w"))
  file:write "damaged"
  file:close()
end

pinyin.first()

-- Lesson 2 waits for lesson 1, and the activities wait for their lesson.
lesson.open(2)
for _, button in ipairs { "btnBegin", "scene2", "activities/btnWrite", "activities/btnRead" } do tap(button) end
wait(4)
assert(scene() == "SpellMainScene" and not exists "activities/btnSpell")
lesson.close()

-- Without a network nothing can be fetched.
setPref("UserDefault_Background_Download_Spell", 0)
pinyin.complete(11)
assert(ask("CanvasMainBg",
    "categoryId") == 3 and exists "Level12/levelTags" and exists "Level11/leveltitle/stars(Clone)")
lesson.open(12)
network(false, true)
tap "btnBegin"
told "请检查网络"
network(true, true)

-- A download that is given up says nothing.
fail("Late", "files/", 1, 3)
tap "btnBegin"
tap "ButtonDownloadCancel"
wait(1)
assert(scene() == "SpellMainScene" and not exists "PanelMessageBg" and not exists "PanelProgress")

-- "Back" in a film, while the first game is held ready.
tap "btnBegin"
films.waitFor()
films.watch()
wait(1)
tap "btnLeave"
wait(0.5)
tap "PanelMessageBg/btnConfirm"
backAtPanel()

-- Without its films a lesson goes straight to its games.
os.execute(("rm -r %q"):format(data .. "/PinYin/LevelVideo/Level12"))
tap "btnBegin"
waitScene "scene_1"
waitFor "right"
leaveGame()

-- A damaged file is told, and the next attempt fetches it again.
for _, file in ipairs { "resource_android/levelresources", "resource_android/scene_1.scene", "dll/ZefProject.dll" } do
  spoil("LevelGame/Level12/" .. file)
  if file:find "dll" then expectError "ZefProject.dll" end
  tap "btnBegin"
  told "请返回重试"
  backAtPanel()
  tap "btnBegin"
  waitScene("scene_1", 30)
  waitFor "right"
  leaveGame()
end
lesson.close()

-- One game of a finished lesson leads home again, without a cup; so does its writing.
lesson.open(11)
tap "scene2"
assert(table.concat(lesson.play(), " ") == "SpellVideoScene scene_2")
backAtPanel()
lesson.close()
pinyin.complete(13)
lesson.open(13)
tap "activities/btnWrite"
assert(table.concat(lesson.play(), " ") == "SpellLoadingScene writescene_1 writescene_2")
backAtPanel()

-- Writing whose folder has gone is fetched again, too.
os.execute(("rm -r %q"):format(data .. "/PinYin/LevelWrite/Level13"))
tap "activities/btnWrite"
told "未检测到此关卡的写一写文件夹"
backAtPanel()
tap "activities/btnWrite"
waitScene("writescene_1", 30)
wait(1)
leaveGame()
lesson.close()

-- The second writing activity of a lesson begins behind the first.
pinyin.openCard("write", 6)
assert(table.concat(lesson.play(), " ") == "SpellLoadingScene writescene_4 writescene_5 writescene_6")
