-- The word-shooting game, opened with a lesson's button: the tutorial, a lost game, then a won one with its coins and
-- the picture for sharing it.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local films, sharing = dofile "tests/play/parts/films.lua", dofile "tests/play/parts/sharing.lua"

english.first()
local coins = tonumber(text "textFishGold")
-- A child who leaves the game's introductory film early sees it again the next time.
english.open(1, "fun")
films.waitFor()
wait(1)
extras.leave()
english.waitHome()

-- Before the game, the child must write a letter. If the child leaves instead, the next tap opens the game without it.
english.open(1, "fun")
films.watch()
waitFor("strokes", 20)
wait(5)
picture "letter"
tap "btnGameBack"
wait(0.6)
tap "btnReset"
films.watch()
waitFor("strokes", 20)
wait(1)
extras.leave()
english.waitHome()
english.open(1, "fun")
films.watch()
waitFor("WordShooting", 20)
wait(0.5)
waitFor("GuideMaskNoUi", 10)
wait(1.5)
picture "tutorial"
local place = points("monster1")[1][1]
wait(3)
assert(points("monster1")[1][1] == place, "the line waits for the child")
tap "monster1"
wait(0.7)
picture "shot"
wait(2)
assert(not exists "monster1" and not exists "GuideMaskNoUi" and ask("energy", "current") == 2)

-- The game stands still behind the pause panel.
tap "btnGameBack"
wait(0.6)
place = points("monster2")[1][1]
wait(2)
assert(points("monster2")[1][1] == place)
tap "btnContinue"

wait(16)
picture "line"
waitFor("button_panel(Clone)", 60)
wait(1)
picture "lost"
assert(pref "nature_course" == 1 and not exists "hearts" and not exists "monster2")
wait(4)
assert(not exists "goldPig")

tap "replay"
tap "replay"
extras.waitShooting()
wait(9)

-- While the hero raises the wand, a tap on a second monster has no effect, and that monster walks on.
tap "monster1"
tap "monster2"
wait(2.5)
assert(not exists "monster1" and ask("monster2", "start_move") and ask("monster2", "Interactable"))
extras.shootMonsters()
wait(1)
picture "warning"
wait(7)
picture "boss"
extras.beatBoss()
wait(0.5)
picture "won"
waitFor("goldPig", 5)
wait(1)
picture "coins"
wait(12)

tap "buttons/share"
waitFor("wxpy", 5)
wait(0.5)
picture "share"
tap "wxpy"
assert(sharing.decode(sharing.kept()):find "/h5/share" and io.open(data .. "/GameShare/ZazariZuviShare1.png"))
tap "choose"
wait(0.3)
tap "buttons/home"
english.waitHome()
local progress = io.popen(("find %q -name 'EnglishLessonProgress_*.txt' -exec cat {} +"):format(data)):read "a"
assert(progress:find '"Spell":1', progress)
wait(3)
assert(tonumber(text "textFishGold") > coins, "the win has not paid")
