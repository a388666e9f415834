-- Parents delete downloads of the mathematics, English and literacy sub-apps. What was deleted is downloaded again when
-- it is needed.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local forms, test = dofile "tests/play/parts/forms.lua", dofile "tests/play/parts/math_quizzes.lua"
local maths, english = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/english.lua"
local makers = dofile "tests/play/parts/makers.lua"
local function has(path) return os.rename(data .. path, data .. path) ~= nil end
local function openStorage(gear, page)
  pages.open(gear, page)
  pages.tap "btnStorage"
  wait(0.6)
end

-- A level and a quiz of mathematics are deleted.
maths.first()
test.openAll()
test.open(1)
test.leave()
restart()
start.again()
maths.enter()
maths.open(1)
maths.playScene(1)
restart()
start.again()
maths.enter()
openStorage("img_setting", "MathSettingScene")
picture "storage_math"
assert(text "row1/delBtn" == "删除" and text "row4/delBtn" == "未下载" and text "row1" == "第一关")
tap "row1/delBtn"
wait(0.5)
tap "PanelMessageBg/btnCancel2"
wait(0.5)
assert(has "/math/Math_Game/Item1", "cancelling changes nothing")

-- Deleting fails if the folder of downloads is replaced by a link to the built-in folder, which cannot be changed.
local module = data .. "/math/Math_Game"
assert(os.rename(module, module .. "_away"))
local builtIn = table.concat(filesRead(), "\n"):match "([^\n]+/assets)/Sprites/"
assert(os.execute(('ln -s "%s/Res/Levels" "%s"'):format(builtIn, module)))
expectError "删除资源文件夹失败"
forms.delete("row1/delBtn", "有1项资源没能删除")
assert(text "row1/delBtn" == "删除", "what is still there stays downloaded")
assert(os.remove(module) and os.rename(module .. "_away", module))

forms.delete "row1/delBtn"
assert(text "row1/delBtn" == "未下载" and not has "/math/Math_Game/Item1")
tap "tab2"
assert(text "row1/delBtn" == "删除")
forms.delete "btnClearAll"
assert(text "row1/delBtn" == "未下载" and not has "/math/Math_ExamListModule/Item1")
assert(has "/math/Math_ExamListModule/Config/Res.txt")
tap "tab3"
picture "storage_fish"
assert(not ask("btnClearAll", "interactable"))
tap "btnCloseStorage"
tap "btnBack"
maths.waitHome()
maths.open(1)
waitFor("Level", 60)
assert(has "/math/Math_Game/Item1/Game")

-- The page for English downloads has six tabs.
restart()
start.again()
english.enter()
english.open(1)
english.watchUntil "ClickCard"
restart()
start.again()
english.enter()
openStorage("btn_set_up", "EnglishSettingScene")
picture "storage_english"
assert(text "row1/delBtn" == "删除")
forms.delete "btnClearAll"
assert(text "row1/delBtn" == "未下载" and not has "/english/Game/Item1")
tap "tab4"
picture "storage_empty"
assert(exists "tipsText" and not exists "btnClearAll")

-- The list of the literacy sub-app's downloads has a row for each level that is not built in.
makers.choose("Forms", "Literacy storage")
picture "storage_literacy"
assert(exists "row6" and not exists "row5" and not exists "row100")
