-- Parents delete downloads of the literacy sub-app: in its own list, on the page that appears when the disk is full,
-- and in the mathematics sub-app's list, which contains the fish tank, too.
local start, forms = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/forms.lua"
local maths, pages = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/pages.lua"
local characters, map = dofile "tests/play/parts/characters.lua", dofile "tests/play/parts/map.lua"
local makers, gate = dofile "tests/play/parts/makers.lua", dofile "tests/play/parts/parents.lua"
local function has(path) return os.rename(data .. path, data .. path) ~= nil end

start.first()
tap "fish"
waitScene("FishBowlScene", 30)
restart()
start.again()
start.openLiteracy()
characters.restartWith(5)
map.open(6)
characters.hurry()
assert(has "/Levels/Item7")
open "TestScene"
tap "btnExam24"
wait(1)
if exists "btnCancel" then  -- the first tap also downloads the list of packages, and may show a question about that
  tap "btnCancel"
  wait(1)
  tap "btnExam24"
end
waitFor("game", 30)
restart()
start.again()

makers.choose("Forms", "Literacy storage")
picture "storage_literacy"
forms.delete "row7/delBtn"
assert(not has "/Levels/Item7" and text("row7/delBtn"):find "未下载")
tap "tab2"
picture "storage_exams"
assert(text("summary"):find "^已下载 1 /" and has "/Exam/Item4", text "summary")
tap "btnCloseStorage"

makers.choose("Forms", "Full disk")
gate.answer()
wait(0.6)
picture "storage_everything"
assert(text "row1/levelIndex" == "测试" and text("row1/delBtn"):find "删除")
tap "tab4"
assert(text("summary"):find "^已下载 0 /")
tap "tab1"
forms.delete "row1/delBtn"
assert(not has "/Exam/Item4" and text("row1/delBtn"):find "未下载")

restart()
start.again()
maths.enter()
pages.open("img_setting", "MathSettingScene")
pages.tap "btnStorage"
wait(0.6)
tap "tab3"
assert(text "summary" == "已下载")
forms.delete "btnClearAll"
assert(not has "/SingleModule/Item1" and not has "/Config/FishBackpack.txt" and text "summary" == "未下载")
