-- A lesson goes on without a microphone, a score or a network, and with damaged packages; parents let it be skipped.
local english = dofile "tests/play/parts/english.lua"
local parents = dofile "tests/play/parts/parents.lua"
local start = dofile "tests/play/parts/start.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function damage(path) assert(io.open(data .. "/english/Game/" .. path, "w")):write("damaged"):close() end
local function goHome()
  tap "btnGameBack"
  wait(0.6)
  tap "btnReturn"
  english.waitHome()
end

english.first()
english.complete(1)
allowErrors "连接服务器失败"

-- The download fails; two quick taps then open the lesson once.
fail("ErrorPage", "files/", 100)
english.open(2)
told "."
fail "None"
english.open(2)
tap "lesson2/activities/course"
assert(#english.watchUntil "ClickCard" == 2)

-- A card speaks once, and no other one meanwhile.
wait(2.5)
tap "Layout_1x4/2"
tap "Layout_1x4/3"
wait(3)
tap "Layout_1x4/2"
wait(3)
assert(ask("Course", "step") == 1)

-- The first skip asks a parent, who allows it for good.
tap "Canvas/Button"
parents.answer()
wait(0.5)
picture "skip_choice"
tap "always"
tap "btnDetermine"
wait(0.5)
tap "Canvas/Button"
english.watchUntil "FollowTalk"

-- Silence: the third try ends the sentence, without praise or coins.
microphone()
english.waitRecording()
wait(0.5)
assert(ask("Talk", "GetMaxVolume") == 0 and exists "marker1/current" and not exists "marker1/done")
waitUntil(function()
  assert(not exists "GoldCollecter", "coins for silence")
  return ask("Talk", "step") == 1
end, 60, "the next sentence")
wait(1)
assert(exists "marker1/done" and exists "marker2/current")
assert(ask("Talk", "use_chance")[1] == 3)

-- No microphone at all.
microphone(false)
told "没有找到麦克风"
english.waitSentenceOver(1, 60)

-- Nobody needs a network to be understood.
network(false, true)
english.answer "Purple elephants jump."
english.answer(ask("Talk", "Sentence"))
assert(english.takeCoins() == 2)

-- The skip button waits for an answer; the recording waits with it.
english.waitRecording()
tap "Canvas/Button"
wait(8)
picture "skip_talk"
assert(ask("Talk", "record"))
tap "btnSkip"
english.watchUntil "scene_1"

-- The lesson and its coins are kept although the application ends at once, and reach the server later.
local coins = pref "kUserDefaultsKey_Gold" or 0
english.playGame()
english.watchUntil "EnglishLevelOverScene"
wait(0.3)
restart()
start.again()
english.enter()
wait(4)
assert(english.isDone(2) and tonumber(text "textFishGold") == coins + 5, text "textFishGold")

-- Damaged cards lead back and are fetched again; damaged sentences are passed over.
allowErrors "levelresources"
damage "Item2/Card/resource_android/levelresources"
english.open(2)
for _ = 1, 2 do dofile("tests/play/parts/films.lua").watch() end
told "."
english.waitHome()
damage "Item2/Read/FileConfig.json"
english.open(2)
english.watchUntil "ClickCard"
english.playCards()
english.watchUntil "scene_1"
wait(1.5)
goHome()  -- while the game still says what to do
