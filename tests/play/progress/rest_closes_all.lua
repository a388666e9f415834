-- When the break that follows the allowed play time begins, whatever is open or being loaded closes, and nothing opens
-- until the break is over. No break begins while parents use their pages.
local start, gate = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/parents.lua"

options("--date", os.date "%Y-%m-%d %H:%M")  -- makes dates follow the simulated clock
start.first()

-- Sets the limit to one minute of play time, and lets the child play for `seconds` of it.
local function countFrom(seconds, app)
  setPref("kUserDefault_TimeLimit" .. (app or ""), 1)
  script(('Bus.Send("%s")'):format(app and "Rest_Time_Limit_Change_Spell" or "Main_LearningTimeChanged"))
  wait(seconds)
end
local function rest(name)
  waitScene(name, 65)
  wait(1)
  for _, place in ipairs(touchable()) do assert(place[3]:find "btnCancel", place[3]) end
end
local function restEnds(home)
  waitUntil(function() return scene() == home end, 310, "the end of the rest")
  wait(2)
end

start.openLiteracy()
countFrom(50)
tap "img_setting"
wait(1)
assert(gate.areAsked())
rest "RestScene"
open "ExamListScene"  -- stands for a scene that a late answer would open
waitScene "ExamListScene"
rest "RestScene"
restEnds "MainScene"

countFrom(57)
fail("Late", "files/", 1, 4)
tap "fishTankObj/btnFish"
rest "RestScene"
wait(5)
restEnds "MainScene"
tap "fishTankObj/btnFish"
waitScene("FishBowlScene", 30)
wait(2)
countFrom(50)
script [[FindObject("GameManager"):Get("GameManager"):ShowConfirmBox("?")]]
rest "RestScene"
restEnds "FishBowlScene"
-- While a child is asked whether to leave, the game stands still, so the break begins after the answer.
countFrom(50)
tap "btnGameBack"
waitFor "btnStay"
wait(20)
tap "btnStay"
rest "RestScene"
