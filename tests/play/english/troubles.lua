-- An English lesson can be completed without a microphone, a network or an answer of the speech scorer, and with
-- damaged packages. Parents can allow the child to skip parts.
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

-- After a failed download of a book or a lesson, there is a message. Two quick taps then open the lesson only once.
fail("ErrorPage", "files/", 100)
english.open(1, "book")
told "下载失败"
english.open(2)
told "."
fail "None"
english.open(2)
tap "lesson2/activities/course"
assert(#english.watchUntil "ClickCard" == 2)

-- While a word card speaks, neither it nor another card speaks again.
wait(2.5)
tap "Layout_1x4/2"
tap "Layout_1x4/3"
wait(3)
tap "Layout_1x4/2"
wait(3)
assert(ask("Course", "step") == 1)

-- The first skip asks a parent, who allows skipping for good.
tap "Canvas/Button"
parents.answer()
wait(0.5)
picture "skip_choice"
tap "always"
tap "btnDetermine"
wait(0.5)
tap "Canvas/Button"
english.watchUntil "FollowTalk"

-- After three silent tries the lesson goes on to the next sentence, without praise or coins.
microphone()
english.waitRecording()
wait(0.5)
assert(ask("Talk", "GetMaxVolume") == 0 and exists "marker1/current" and not exists "marker1/done")
waitUntil(function()
  assert(not exists "GoldCollecter", "coins for silence")
  return ask("Talk", "step") == 1
end, 60, "the next sentence")
wait(1)
assert(not exists "marker1/done" and exists "marker2/current")
assert(ask("Talk", "use_chance")[1] == 3)

-- The device has no microphone.
microphone(false)
told "没有找到麦克风"
english.waitSentenceOver(1, 60)

-- Speech is scored without a network.
network(false, true)
english.answer "Purple elephants jump."
english.answer(ask("Talk", "Sentence"))
assert(english.takeCoins() == 2)

-- While a parent is asked whether to skip, the recording waits.
english.waitRecording()
tap "Canvas/Button"
wait(8)
picture "skip_talk"
assert(ask("Talk", "record"))
tap "btnSkip"
english.watchUntil "scene_1"

-- The application ends right after the lesson: the lesson and its coins are kept, and reach the server later.
local coins = pref "kUserDefaultsKey_Gold" or 0
english.playGame()
english.watchUntil "EnglishLevelOverScene"
wait(0.3)
restart()
start.again()
english.enter()
wait(4)
assert(english.isDone(2) and tonumber(text "textFishGold") == coins + 5, text "textFishGold")

-- If a lesson's word cards are damaged, the child returns to the English sub-app's home screen, and the next tap
-- downloads them again. If its sentences are damaged, they are skipped.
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
goHome()  -- leaves while the game still explains the task
