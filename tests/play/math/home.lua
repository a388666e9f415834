-- The home screen of the mathematics sub-app, apart from its levels: the introductory film, links from a partner
-- company's tablet, the categories, and the break that follows the allowed play time.
local start, maths = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/math.lua"
local makers = dofile "tests/play/parts/makers.lua"

local told = dofile("tests/play/parts/boxes.lua").told
local function follow(link, page) makers.choose(page or "Math", link) end

start.first()
maths.tapIsland()
waitScene("MathMainScene", 20)
waitFor("btnBenotin", 10)
wait(2)
assert(not exists "levelItem1")
tap "btnBenotin"
maths.waitHome()
assert(exists "MathGuideMask(Clone)")

open "MathMainScene"
tap "img_free"
waitScene("FreeClassScene", 5)
tap "btnClose"
maths.waitHome()
assert(points("rocket")[1][1] > 0, "the rocket comes in again")

follow "Third category"
waitFor("classifyLevelItem4", 20)
wait(2)
assert(text "textSelect" == "几何与空间" and not exists "classifyLevelItem1")
tap "classifyLevelItem4"
waitScene("scene_1", 20)
wait(2)
assert(text "imgTitle" == "认识图形")
tap "btnPause"
wait(0.5)
maths.leave()

follow "Level 1"
waitScene("scene_1", 20)
wait(2)
assert(text "imgTitle" == "数到3")
tap "btnPause"
wait(0.5)
maths.leave()

for row, words in pairs { ["Rocket's flight"] = "has arrived", ["Download panel"] = "is here" } do
  follow(row, "Math pieces")
  told(words)
end

setPref("Math_UserDefault_TimeLimit", 1)
options("--date", "2030-05-01 10:00")  -- makes dates follow the simulated clock
restart()
start.again()
-- Resets the play time that the server has returned: for the server, it is still the same day.
setPref("Math_UserDefaultKey_TotalPlayTime", 0)
maths.tapIsland()
maths.waitHome()
wait(40)
assert(scene() == "MathMainScene")
waitScene("RestScene", 30)
wait(2)
wait(290)
assert(scene() == "RestScene")
maths.waitHome()
