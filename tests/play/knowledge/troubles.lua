-- Lists, pictures, spoken texts and films fail to load, and the child goes back at awkward moments: there is always a
-- message or a way on.
local know = dofile "tests/play/parts/knowledge.lua"
allowErrors()

local function confirmAlert()
  waitFor("NetworkAlert", 40)
  tap "NetworkAlert/body/btnConfirm"
  wait(0.5)
end

local function leaveStage()
  tapAt(700, 400) -- the film's back button is hidden until the film is touched
  wait(0.2)
  tap "btnBack"
  wait(0.5)
  tap "btnLeave"
  wait(0.6)
  know.awaitMenu "Level3"
  for _, cover in ipairs { "loadingBG", "Dialog", "Video", "Question", "Summary", "Complete/panel" } do
    assert(not exists(cover), cover .. " stays")
  end
end

-- When the list of courses cannot be loaded, the scene starts again.
know.first()
fail("ErrorPage", "album-item/list", 1)
tap "Level1/Viewport/Content/item1/img"
confirmAlert()
know.awaitMenu "Level1"

-- Without any pictures and sounds, the menus still open. The back button works even if the progress cannot be saved.
fail("ErrorPage", "files/", 1000)
know.choose("Level1", 1)
fail("ErrorPage", "get-course-progress", 1000)
tap "Level2/Viewport/Content/item1/img"
confirmAlert()
tap "btnBack"
wait(0.3)
know.awaitMenu "Level2"
fail "None"
know.choose("Level2", 1)

-- The child leaves before the film has begun, and right after its beginning.
for _, seconds in ipairs { 0.1, 1.6 } do
  know.entry "video"
  wait(seconds)
  leaveStage()
end

-- A film that stops again and again because of the network says so, does not count as watched, and goes on when it can.
fail("CutOff", "files/", 1000)
know.entry "video"
waitFor("NetworkAlert", 90)
assert(not exists "Complete/panel" and not table.concat(log()):find "module: video")
confirmAlert()
network(false, true)
tap "btnBack"
wait(0.5)
tap "btnStay"
wait(20)
assert(exists "btnBack", "no way out of a film that waits for the network")
fail "None"
network(true, true)

-- The film waits while the application asks whether to leave, and then goes on where it was. It ends without a network:
-- the stage still counts, even after the application was killed.
waitUntil(function() return not ask("MainCanvas", "isLoading") and exists "ProgressCanvas" end, 60, "the film")
fail("ErrorPage", "save-course-progress", 1000)
tapAt(700, 400)
wait(0.2)
tap "btnBack"
wait(0.2)
assert(ask("Dialog", "IsPlaying"), "the question is not spoken")
local reached = film()[1]
wait(30)
assert(film()[1] == reached and exists "Dialog")
tap "btnStay"
wait(1)
assert(film()[1] > reached and film()[1] < reached + 2)
confirmAlert()
waitFor("Question", 15) -- the countdown after the film opens the question
kill()

allowErrors()
know.again()
fail "None"
know.choose("Level1", 1)
know.choose("Level2", 1)

-- Questions that cannot be loaded are requested again. A child who leaves at any step finds no part of them on the next
-- screen.
fail("ErrorPage", "question/all", 1)
know.entry "question"
confirmAlert()
waitUntil(function() return ask("Question", "m_canClick") end, 20, "a question")
leaveStage()
fail("ErrorPage", "question/all", 1000)
know.entry "question"
confirmAlert()
leaveStage() -- the next network alert comes so late that the child can go back to the menu before it
fail "None"
for seconds = 0.2, 5, 1.2 do
  know.entry "question"
  wait(seconds)
  leaveStage()
end

-- The course's questions, and the rockets at its end, can be completed without their pictures and sounds.
fail("WrongBytes", "files/", 1000)
know.entry "question"
for question = 0, 2 do
  confirmAlert()
  waitUntil(function() return ask("Question", "m_canClick") end, 20, "a question")
  tap("Border/" .. ask("Question", "m_currentRight") + 1)
end
know.launch()
fail "None"

-- When the child repeats the last stage, in which rockets are launched, the launch button stays locked until the first
-- rocket has appeared.
tap "gameset_replay"
wait(0.5)
assert(not ask("Summary", "m_canTouch"))
leaveStage()

tap "btnBack"
wait(0.3)
know.awaitMenu "Level2"
tap "btnBack"
know.awaitMenu "Level1"
know.openReport()
assert(know.stars(1) == 3, "a stage has not reached the server")

-- Without a network the scene requests its data twice, then waits until the network is back.
network(false, true)
tap "btnBack"
confirmAlert()
confirmAlert()
wait(2)
assert(not exists "NetworkAlert" and exists "homebackbtn")
network(true, true)
know.awaitMenu "Level1"
