-- A family reads the picture books: Chinese ones, then an English one, also without a network and after a restart.
local english = dofile "tests/play/parts/english.lua"
local books = dofile "tests/play/parts/english_books.lua"
local start = dofile "tests/play/parts/start.lua"
local shelf = dofile "tests/play/parts/chinese_books.lua"

start.first()

-- On the Chinese shelf, the child reads a book that ends with a film, and one that ends with coins.
start.openLiteracy()
shelf.open()
shelf.readPages(1)
shelf.readText(13)

-- After a restart without a network, the shelf shows the same category as before, and the downloaded book opens.
restart()
start.again()
start.openLiteracy()
network(false, true)
shelf.open()
assert(ask("tags", "lastId") == 5)
shelf.openBook(1)
shelf.waitPage(2)
network(true, true)
restart()
start.again()

-- An English book opens right after its lesson, whose script is still loaded.
english.enter()
english.play(1)
english.leave()
english.open(1, "book")
books.waitReader()
assert(books.sentence(1) == "Hello, bird!" and not exists "btnPre")
waitUntil(function() return ask("Narrator", "IsPlaying") end, 3, "the narration")
wait(4)
picture "reader"
books.dragPage(1)
books.dragPage(1)
assert(books.spread() == 3)
books.dragPage(-1)
assert(books.spread() == 2)
tap "clip"
books.waitEnd()
assert(books.spread() == 6)
picture "end"

-- Recording a lesson's book marks it as done. Once the lesson's main part and assessment are done, too, the child gets
-- a reward.
english.complete(1, 2)
assert((pref "UserDefault_Reward" or "") == "")
tap "gotogendu"
books.waitRecorder()
books.record(1)
picture "work"
assert(pref "finishWord1" == 1 and pref "UserDefault_Reward" == "2")
tap "plane/buttons/playBtn"
waitScene "EnglishMyWordScene"
waitUntil(function() return ask("Desk/AudioSource", "IsPlaying") end, 5, "the recording")
picture "player"
waitFor("plane", 40)
assert(ask("Desk", "currentIndex") == 5 and not exists "isSaveBtn")
tap "btnGameBack"
english.waitHome()
assert(books.isTicked(1))

-- After a restart without a network, the English book still opens, and the child's recording still plays.
restart()
start.again()
english.enter()
network(false, true)
books.skipGuides()
books.openList()
books.read(1)
books.waitEnd()
tap "btnGameBack"
books.waitList()
tap "btnWorks"
waitScene "EnglishMyWordListScene"
waitFor "Item0"
tap "Item0"
waitScene("EnglishMyWordScene", 20)
waitUntil(function() return ask("Desk/AudioSource", "IsPlaying") end, 5, "the recording")

-- The stored lists are up to date, so the home screen of the English sub-app needs no request and shows no error.
waitFor("plane", 40)
tap "btnGameBack"
books.waitList()
tap "btnBack"
english.waitHome()
assert(not exists "PanelMessageBg")
