-- The toolbar in the middle of a literacy lesson: pausing, skipping as far as the parents allow it, going back, and
-- leaving.
local parents, lesson = dofile("tests/play/parts/parents.lua"), dofile("tests/play/parts/lesson.lua")

open("MainScene")
waitFor("level1/plate", 20)
tap("level1/plate")
waitScene("recognizescene", 20)
wait(2)

tap("btnPause")
wait(1)
tap("btnBack")
waitFor("PanelConfirm", 1)
tap("btnStay")
assert(not exists("PanelConfirm"))

-- The first skip asks a parent whether the child may skip.
tap("btnNext")
parents.answer()
waitFor("LevelFirstSkip(Clone)", 2)
tap("always")
tap("btnDetermine")
assert(pref("kUserDefault_PassTeaching") == 2)

tap("btnNext")
waitScene("studyscene_1", 20)
wait(2)
waitFor("finger", 15)  -- a hand shows a waiting child what to touch
tap("right1")
assert(not exists("finger"))
tap("btnNext")
waitScene("practisescene_1", 20)
wait(2)
tap("btnPre")
waitScene("studyscene_1", 20)
wait(2)
assert(exists("imgWord"), "the speaker must show the character again after a game has hidden it")

tap("btnBack")
waitFor("PanelConfirm", 1)
tap("btnLeave")
waitScene("MainScene", 20)
assert(not exists("Toolbar"))
waitFor("level1/plate/stateBottomBg/zef", 10)  -- the mascot is still at level 1, since nothing has been learned

-- The child taps the back button at the end of a module, when nothing can be paused any more. The film that follows
-- pauses while the application asks whether to leave.
wait(1)
tap("level1/plate")
waitScene("recognizescene", 20)
lesson.recognise()
waitFor("LevelModuleOver(Clone)", 5)
tap("btnBack")
waitScene("VideoScene", 20)
wait(4)
local place = film()[1]
wait(1)
assert(exists("PanelConfirm") and film()[1] == place)
tap("btnStay")
wait(1)
assert(film()[1] > place)
