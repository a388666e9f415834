-- A guest completes a course with one wrong answer, sees it in the report, and finds it completed after a restart.
local know = dofile "tests/play/parts/knowledge.lua"
local told = dofile("tests/play/parts/boxes.lua").told

know.first()
assert(pref "KL_kUserDefault_TimeLimit" == 30)
picture "albums"
know.choose("Level1", 1)
picture "courses"
know.choose("Level2", 1)
picture "entries"
know.entry "question"
waitFor("block_unLearning_audio", 1)
assert(not exists "item_clip", "two voices speak")
wait(1)
assert(not exists "Question", "the questions are open before the film")

know.complete(1)
picture "course_end"
tap "gameset_home"
wait(1)
know.awaitMenu "Level2"
assert(not exists "Summary" and not exists "loadingBG")
assert(ask("Level2", "CurrentIndex") == 1, "the next course is not in the middle")
waitUntil(function() return text "textFishGold" == "15" end, 20, "the coins")
picture "done"
waitUntil(function() return not exists "textGoldMove" end, 5, "the end of the gain")

tap "btnBack"
know.awaitMenu "Level1"
know.openReport()
assert(text "doneCourses" == "1" and text "donePoints" == "3")
assert(know.stars(1) == 3 and know.stars(2) == 0 and know.stars(20) == 0)
picture "report"
tap "top/element2/strip/Viewport/Content/item1/Image"
told "course.json"

restart()
know.again()
know.choose("Level1", 1)
assert(exists "Level2/Viewport/Content/item1/img/complete" and not exists "Level2/Viewport/Content/item2/img/complete")
