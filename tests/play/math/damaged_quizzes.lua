-- When a mathematics quiz cannot be downloaded or is damaged, a message says so, and the next tap downloads it again.
local maths, test = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/math_quizzes.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function bundleOf(id) return ("%s/math/Math_ExamListModule/Item%d/resource_android/levelresources"):format(data,
  id) end

maths.first()
network(false)
tap "img_math_test"
told "获取同步测试"
network(true)
tap "btnBack"
maths.waitHome()
-- The local server uses this file in place of its own list.
local ownList = data .. "/server/content/math/test/package.json"
assert(os.execute(("mkdir -p $(dirname %q) && echo [] > %q"):format(ownList, ownList)))
tap "img_math_test"
test.waitList()
test.tap(2)
told "需要学习完第二关，才能解锁这个测试关卡"

test.openAll()
test.tap(1)
waitFor "PanelMessage"
wait(1.5)
assert(text "PanelMessageBg/txtMessage" == "未获取到资源信息")
assert(os.remove(ownList))
tap "btnConfirm"
wait(2)
for _, failure in ipairs { "WrongBytes", "ErrorPage" } do
  fail(failure, ".zip", 1)
  test.tap(1)
  told "下载失败"
  assert(scene() == "MathExamListScene" and exists "Item0/face/panelLock/goDownload", failure)
end
fail("Late", ".zip", 1, 600)
test.tap(1)
wait(1)
assert(scene() == "MathExamListScene" and not exists "Item0/face/panelLock/goDownload", "the download is under way")
tap "btnBack"
maths.waitHome()
assert(not exists "PanelMessage")
tap "img_math_test"
test.waitList()
test.tap(2)
told "需要学习完第二关"  -- quiz 2 is locked again: a link had unlocked all quizzes, but only until the child left the list
test.openAll()
test.open(1)
test.leave()

-- Of two downloads, the one that was started later opens its quiz.
fail("Late", ".zip", 1, 600)
test.tap(2)
wait(0.1)
test.open(3)
fail "None"
assert(ask("MathTest", "id") == 2)
test.leave()
assert(not exists "Item1/face/panelLock/goDownload" and not exists "Item2/face/panelLock/goDownload")

local damages = {
  { "未找到同步测试资源", function(file) assert(os.remove(file)) end },
  { "请返回重试", function(file) assert(os.execute(("echo damaged > %q"):format(file))) end },
  { "资源不完整", function(file) assert(os.execute(("zip -qd %q '*/question.json'"):format(file .. ".zip"))) end, true },
  { "资源不完整", function(file) assert(os.execute(("zip -qd %q '*/3/1.png'"):format(file .. ".zip"))) end, true },
}
allowErrors()
for _, damage in ipairs(damages) do
  local file = bundleOf(1)
  if damage[3] then assert(os.rename(file, file .. ".zip")) end
  damage[2](file)
  if damage[3] then assert(os.rename(file .. ".zip", file)) end
  test.tap(1)
  told(damage[1])
  test.waitList()
  test.open(1)
  assert(test.listen())
  test.leave()
end

network(false)
test.open(1)
assert(test.take() == 100, "a fetched test needs no network")
test.leave()

-- The application ends while one quiz is being downloaded and another one has just been saved.
network(true)
fail("Late", ".zip", 1, 20)
test.tap(4)
wait(0.1)
test.tap(5)
wait(2)
assert(exists "Item3/face/panelLock/goProgressBg")
restart()
dofile("tests/play/parts/start.lua").again()
maths.enter()
test.openAll()
test.open(4)
