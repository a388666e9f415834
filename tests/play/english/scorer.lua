-- An English lesson goes on when the speech scorer never answers.
local english = dofile "tests/play/parts/english.lua"
local parents = dofile "tests/play/parts/parents.lua"
dofile("tests/play/parts/sharing.lua").useDevice { StartRecordEngine = "", StopRecordEngine = "" }
english.first()
english.open(1)
english.watchUntil "ClickCard"
wait(2.5)
picture "cards_guide"
tap "Layout_1x4/2"
wait(3)
assert(ask("Course", "step") == 0, "the guide allows only the first card")
english.playCards()
english.watchUntil "FollowTalk"

english.answer()
wait(9)
assert(ask("Talk", "step") == 0)
english.waitSentenceOver(0)
host("Score", "ScoreCallback", "99+late")
wait(0.3)
assert(not exists "GoldCollecter" and not exists "hint", "a late score does nothing")
assert(ask("Score", "Mp3File") == "late")

-- A parent decides that nothing may be skipped: the exercise continues, and the button for skipping disappears.
english.waitRecording()
tap "Canvas/Button"
wait(0.6)
tap "btnSkip"
parents.answer()
wait(0.5)
tap "never"
tap "btnDetermine"
wait(0.5)
assert(not exists "btnSkip" and not exists "Canvas/Button" and not ask("Talk", "stop"))

-- A recording is also scored if it was not the child who stopped it.
english.waitRecording()
ask("Talk", "ChangeSceneAction")
assert(not ask("Talk", "record"))
host("Score", "ScoreCallback", "41+")
assert(english.takeCoins() == 3)
picture "talk"
