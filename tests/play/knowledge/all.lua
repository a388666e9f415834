-- Every course of every album can be completed; the films are skipped with the control bar.
local know = dofile "tests/play/parts/knowledge.lua"

know.first()
for album = 1, 5 do
  know.choose("Level1", album)
  for course = 1, 4 do
    assert(ask("Level2", "CurrentIndex") == course - 1)
    know.choose("Level2", course)
    know.entry "video"
    know.skipFilm()
    tap "Complete/next"
    know.answer()
    know.launch()
    tap "gameset_home"
    wait(1)
    know.awaitMenu "Level2"
  end
  tap "btnBack"
  know.awaitMenu "Level1"
end
know.openReport()
assert(text "doneCourses" == "20" and text "donePoints" == "60")
for item = 1, 20 do assert(know.stars(item) == 3, item) end
