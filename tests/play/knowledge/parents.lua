-- Parents limit the play time, after which the child must take a break, and delete the progress in the courses.
local know = dofile "tests/play/parts/knowledge.lua"
local parents = dofile "tests/play/parts/parents.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function makersRow(row, words)
  tap("rows/" .. row)
  told(words)
end

options("--date", os.date "%Y-%m-%d %H:%M") -- makes dates follow the simulated clock
know.first()
setPref("KL_kUserDefault_TimeLimit", 1)
restart()
know.again()
tap "btnFish"  -- the fish tank belongs to the literacy sub-app; afterwards, the courses count the play time again
waitScene("FishBowlScene", 30)
wait(1)
tap "btnGameBack"
wait(0.5)
tap "btnLeave"
know.waitHome()
know.choose("Level1", 1)
know.choose("Level2", 1)
know.entry "video"
know.skipFilm()
tap "Complete/next"
waitScene("RestScene", 70)
wait(1)
tap "btnCancel"
parents.answer()
know.waitHome()
know.openReport()
assert(know.stars(1) == 1)

open "MakersScene"
tap "pages/Knowledge"
makersRow("Download kit", "[1-9]%d+ pixels wide: .*cover.png")
makersRow("Refresh the login", "Learner %d")
fail("ErrorPage", "progress/clear", 1)
makersRow("Clear the progress", "Not cleared")
makersRow("Clear the progress", "Cleared")
tap "rows/Enter"
know.waitHome()
know.openReport()
assert(know.stars(1) == 0)
