-- A guest opens the mathematics sub-app, plays the first level with its film, takes its quiz and watches a knowledge
-- video. After a restart, all progress is still there.
local start = dofile "tests/play/parts/start.lua"
local maths = dofile "tests/play/parts/math.lua"
local test, films = dofile "tests/play/parts/math_quizzes.lua", dofile "tests/play/parts/films.lua"

maths.first()
assert(exists "MathGuideMask(Clone)" and exists "levelItem1/bottomFrame")
assert(text "head/textName" == "小朋友")
maths.open(1)
maths.play(1)
assert(ask("MathLevelOver", "newStar") == 3)
maths.leave()
assert(maths.stars(1) == 3 and exists "levelItem2/curStudying")
assert(not exists "levelItem2/bottomFrame", "the next level has come meanwhile")
local coins = tonumber(text "textGold")
assert(coins >= 20, coins)
assert(text "describe" == "1/30")

tap "img_math_test"
test.waitList()
test.open(1)
assert(test.take { [2] = true } == 80)
tap "btnReview"
wait(0.5)
assert(text "txtWrong" == "错误1/1" and exists "feedback_page/content/card2" and not exists "feedback_page/content/card1")
test.leave()
tap "btnBack"
maths.waitHome()

tap "math_knowledge"
tap "VideoContent/0"
films.watch()
for _ = 1, 2 do
  tap "CanvasBack/btnBack"
  wait(0.3)
end
maths.waitHome()
coins = coins + 5 + 5

restart()
start.again()
maths.enter()
assert(maths.stars(1) == 3 and not exists "levelItem1/bottomFrame" and tonumber(text "textGold") == coins)
tap "img_math_test"
test.waitList()
assert(text "Item0/examScoreBg" == "80" and not exists "Item0/face/panelLock" and exists "Item1/face/panelLock/goLock")
