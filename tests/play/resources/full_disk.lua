-- The disk is full. The application says so, offers to free storage, and never shows a lesson as learned that it could
-- not store. When there is space again, everything goes on, and the lesson counts.
local start = dofile "tests/play/parts/start.lua"
local parents = dofile "tests/play/parts/parents.lua"
local question = "存储空间不足"
local function asked()
  waitFor("PanelConfirm/PanelMessageBg", 30)
  wait(0.5)
  assert(text("PanelConfirm/PanelMessageBg/txtMessage"):find(question))
end

-- The disk is full before the first start. Parents free storage, and the start continues.
options("--full-disk")
allowErrors()
asked()
picture "full_at_start"
tap "PanelConfirm/PanelMessageBg/btnConfirm"
parents.answer()
waitFor("btnCloseStorage", 10)
wait(0.5)
picture "storage"
fullDisk(false)
tap "btnCloseStorage"
start.first()
start.openLiteracy()

-- The disk fills up during a lesson.
local learned = tonumber(text "total")
dofile("tests/play/parts/recovery.lua").openLesson(6)
wait(2)
fullDisk(true)
script "LevelSceneHelper.CompleteLevel()"
waitFor("LevelOver", 20)
wait(3)
tap "LevelOver/btnGoBack"
waitScene("MainScene", 30)
asked()
picture "full_after_lesson"
tap "PanelConfirm/PanelMessageBg/btnCancel2"
wait(1)
assert(tonumber(text "total") == learned, text "total")
fullDisk(false)
wait(8)
tap "btnBack"
waitScene("MainNewScene", 20)
wait(1)
start.openLiteracy()
assert(tonumber(text "total") == learned + 1, text "total")
