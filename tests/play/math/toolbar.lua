-- The toolbar of mathematics levels at awkward moments: parents are asked about skipping during a pause and during the
-- film, the child skips while the last answer is spoken, and a film is damaged.
local maths, films = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/films.lua"
local parents = dofile "tests/play/parts/parents.lua"
local told = dofile("tests/play/parts/boxes.lua").told
maths.first()
maths.open(1)
waitScene("scene_1", 20)
wait(2)

tap "btnPause"
wait(0.5)
assert(ask("Level", "pitch") == 0, "the task is read aloud during the pause")
tap "panelNext"
parents.answer()
waitFor("btnDetermine", 2)
tap "LevelFirstSkipMath(Clone)/body/btnClose"
wait(0.3)
tap "btnContinue"

maths.playScene(1)
films.waitFor()
wait(2)
tap "LevelTool/btnNext"
wait(0.2)
local seen = film()[1]
wait(1)
assert(film()[1] == seen, "the film goes on behind the parents' question")
parents.answer()
wait(8)
assert(exists "btnDetermine", "the film has hidden the parents' dialog")
tap "always"
tap "btnDetermine"
assert(pref "Math_UserDefault_PassTeaching" == 2)
films.watch()

-- The child goes back to the film, and on again.
waitScene("scene_2", 20)
wait(3)
tap "LevelTool/btnPre"
films.waitFor()
wait(3)
if not exists "LevelTool/btnNext" then tapAt(700, 300) end
tap "LevelTool/btnNext"
for number = 2, 3 do maths.playScene(number) end

waitScene("scene_4", 20)
wait(2)
for _ = 1, 3 do
  assert(maths.waitTask())
  maths.solve()
end
tap "LevelTool/btnNext"
wait(10)
assert(pref "kUserSetting_GoldNumTemp" == 20, "the level has ended twice")
assert(ask("MathLevelOver", "newStar") == 3, "nothing was left out")
maths.leave()
assert(text "describe" == "1/30")

maths.open(2)
maths.playScene(1)
films.waitFor()
films.watch()
for number = 2, 4 do maths.playScene(number) end
waitScene("scene_5", 20)
wait(2)
tap "LevelTool/btnNext"
waitFor("MathLevelOver", 5)
wait(1)
assert(ask("MathLevelOver", "newStar") == 1, "the last scene was skipped")
maths.leave()

local file = assert(io.open(data .. "/math/Math_Game/Item1/Video/lesson.mp4", "w"))
file:write "damaged"
file:close()
allowErrors()
maths.open(1)
maths.playScene(1)
told "视频无法播放"
waitScene("scene_2", 20)
wait(2)
tap "btnPause"
wait(0.5)
maths.leave()
maths.open(1)
maths.playScene(1)
assert(films.waitFor() > 20, "the film has been fetched again")
