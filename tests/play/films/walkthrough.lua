-- The film in the first lesson of the literacy sub-app; then the films of poems: playing, seeking, another category,
-- and leaving.
local start = dofile "tests/play/parts/start.lua"
local lesson = dofile "tests/play/parts/lesson.lua"
local films = dofile "tests/play/parts/films.lua"

start.first()
start.openLiteracy()
tap "level1/plate/stateBg"
lesson.waitFor "recognise"
lesson.recognise()

-- The film waits until its introduction has been spoken, and while the toolbar pauses it. The buttons for the previous
-- and next film have no effect in a lesson.
waitScene("VideoScene", 20)
waitFor("LessonBeginTips(Clone)", 5)
wait(2)
assert(films.position() < 0.1)
assert(not exists "btnPre" and not exists "btnNext")
wait(4)
tap "btnPause"
local paused = films.position()
wait(2)
assert(paused > 1 and films.position() == paused)
tap "btnPause"
films.watch()
waitFor("GoldCollecter", 2)
lesson.waitFor "study"
waitFor("btnPre", 3)
tap "Toolbar/btnBack"
wait(0.6)
tap "btnLeave"
waitScene("MainScene", 20)
wait(3)

assert(text "btnAncient" == "古诗")
tap "btnAncient"
waitScene("PlayerVideoScene", 20)
local length = films.waitFor()
assert(text "rightItem0" == "咏鹅" and exists "rightItem0/face/playImg")
wait(2)
assert(text("progressText"):find "^00:0[12]/00:%d%d$", text "progressText")

-- A paused film stays paused while its position is dragged; a playing one goes on afterwards.
tap "btnPauseOrPlay"
drag({ points("progressBar/knob")[1], points("progressBar")[1] }, 0.3)
wait(1)
assert(math.abs(films.position() - length / 2) < 0.5, films.position())
tap "btnPause"
wait(6.5)
assert(not exists "objProgress")
tap "tapArea"
tap "btnScreen"
tap "btnBack"
assert(scene() == "PlayerVideoScene" and exists "btnScreen")

-- Of two quick taps on categories, the second one counts. The film plays on; the next film is from the new category.
fail("Late", "video/list", 1, 0.3)
tap "topItem2"
tap "topItem1"
waitFor "rightItem5"
wait(1)
assert(text "rightItem0" == "春晓" and not exists "rightItem6" and not exists "rightItem0/face/playImg")
films.watch()
assert(exists "rightItem1/face/playImg")
assert(pref "kUserSetting_GoldTypeTemp" == "ChineseAncientPoetry")

-- Without a network the film's failure is reported, earns nothing, and the film can be tried again.
network(false)
tap "rightItem2"
waitFor("btnRetry", 5)
wait(30)
assert(exists "rightItem2/face/playImg")
network(true)
tap "btnRetry"
films.waitFor()

tap "rightItem3"  -- leaves while the film is loading
tap "btnBack"
waitScene("MainScene", 20)
