-- When a pinyin lesson may be opened, and how the child can go on when something in it fails.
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

-- Lesson 2 is locked until lesson 1 is done, and the activities until their lesson is done.
lesson.open(2)
for _, button in ipairs { "btnBegin", "scene2", "activities/btnWrite", "activities/btnRead" } do tap(button) end
local voice = script 'return FindObject("CanvasMainBg/names"):Get("AudioSource").clip.name'
assert(voice == "main_nogetcup", "the refusal is spoken together with " .. voice)
assert(not ask("CanvasMain", "IsPlaying"), "the refusal is spoken together with the greeting")
wait(4)
assert(scene() == "SpellMainScene" and not exists "activities/btnSpell")
lesson.close()

-- Without a network no lesson can be downloaded.
setPref("UserDefault_Background_Download_Spell", 0)
pinyin.complete(11)
assert(ask("CanvasMainBg",
    "categoryId") == 3 and exists "Level12/levelTags" and exists "Level11/leveltitle/stars(Clone)")
lesson.open(12)
network(false, true)
tap "btnBegin"
told "请检查网络"
network(true, true)

-- A download that the child cancels shows no message.
fail("Late", "files/", 1, 3)
tap "btnBegin"
tap "ButtonDownloadCancel"
wait(1)
assert(scene() == "SpellMainScene" and not exists "PanelMessageBg" and not exists "PanelProgress")

-- The child goes back during a film, while the first game has already been loaded.
tap "btnBegin"
films.waitFor()
films.watch()
wait(1)
tap "btnLeave"
wait(0.5)
tap "PanelMessageBg/btnLeave"
backAtPanel()

-- A lesson without its films begins with its games.
os.execute(("rm -r %q"):format(data .. "/PinYin/LevelVideo/Level12"))
tap "btnBegin"
waitScene "scene_1"
waitFor "right"
leaveGame()

-- A damaged file is reported, and the next try downloads it again.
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

-- A child who opens a single game or writing activity returns to the lesson afterwards, without another trophy.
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

-- A writing activity whose folder was deleted is downloaded again, too.
os.execute(("rm -r %q"):format(data .. "/PinYin/LevelWrite/Level13"))
tap "activities/btnWrite"
told "未检测到此关卡的写一写文件夹"
backAtPanel()
tap "activities/btnWrite"
waitScene("writescene_1", 30)
wait(1)
leaveGame()
lesson.close()

-- The second writing activity of a lesson starts with the scene that follows those of the first one.
pinyin.openCard("write", 6)
assert(table.concat(lesson.play(), " ") == "SpellLoadingScene writescene_4 writescene_5 writescene_6")
