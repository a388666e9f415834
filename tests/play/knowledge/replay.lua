-- The controls in a course's stages, and each button of the panel at its end.
local know = dofile "tests/play/parts/knowledge.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function posts(stage) return select(2, table.concat(log()):gsub("module: " .. stage, "")) end

know.first()
know.choose("Level1", 1)
know.choose("Level2", 1)
know.entry "video"
know.skipFilm()
tap "Complete/replay"
wait(2)
assert(film()[1] > 0.5 and film()[1] < 3 and posts "video" == 1, "the film does not start over")
tapAt(700, 400)
wait(0.3)
assert(ask("display", "rise") > 50, "the control bar lies on the film's sentence")
tap "playBtn"
wait(0.3)
local paused = film()[1]
wait(1)
assert(film()[1] == paused)
tap "playBtn"
waitFor("Complete/next", 60)
wait(0.5)
assert(posts "video" == 2)
tap "Complete/next"

-- A child who does nothing gets a hint, and can hear the question again.
waitUntil(function() return exists "temp_audio" end, 30, "the hint")
assert(not exists "audio_subject")
tap "audio_icon"
waitFor("audio_subject", 1)
know.answer()
tap "Complete/replay"
know.answer()
assert(posts "question" == 2)
tap "Complete/next"

know.launch()
tap "gameset_replay"
waitFor("audio_title", 1)
wait(0.3)  -- the tap's own sound
assert(not exists "One shot audio", "the praise goes on")
know.launch()
tap "gameset_next"
wait(1)
know.awaitMenu "Level3"
know.entry "summary"
know.launch()
tap "gameset_collect"
told "course.json"
know.awaitMenu "Level2"
assert(not exists "Summary" and ask("Level2", "CurrentIndex") == 1)
