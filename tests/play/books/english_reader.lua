-- The list of English books with its tutorials, the dialog before a book, and the reader's controls when a child taps
-- impatiently.
local english = dofile "tests/play/parts/english.lua"
local books = dofile "tests/play/parts/english_books.lua"
local told = dofile("tests/play/parts/boxes.lua").told

english.first()
books.openList()
picture "guide"
tap "btnBack"
english.waitHome()
setPref("isTalkBook", nil)
books.openList()
tap "Item1"
wait(4)
assert(exists "shadowBtn" and not exists "BouncedObj", "the guide lets only the first book be tapped")
tap "shadowBtn"
waitFor("BouncedObj", 20)
wait(1.5)
picture "question"
wait(6)
assert(not exists "tipsBtn" and pref "isTalkBook1" == 2)
tap "BouncedObj/btnClose"
wait(1)
assert(not exists "BouncedObj")
picture "list"

-- After a failed download, the book can be tapped again.
allowErrors()
network(false)
tap "Item2"
wait(15)
network(true)
assert(not exists "BouncedObj")
if exists "btnConfirm" then tap "btnConfirm" end
wait(1)

-- After the failed download, the second one succeeds, but doesn't open the book without another tap.
tap "Item2"
waitUntil(function() return not exists "Item2/panelLock" end, 20, "the book")
wait(1)
assert(not exists "BouncedObj")

-- Only the first answer in the dialog counts.
books.choose(3)
tap "playObj"
tap "RecordObj"
tap "BouncedObj/btnClose"
books.waitReader()
waitFor("tipsClick", 6)
wait(0.6)
picture "hint"
assert(not exists "Page2/translation")
tap "openFy"
assert(text "Page2/translation" == "早上好，太阳！" and pref "IsAutoTranslate" == 1)

-- Two taps and a drag while a page turns make it turn only once.
tap "btnNext"
for frame = 1, 4 do
  wait(0.17)
  picture("turn" .. frame)
end
tap "btnNext"
drag({ books.point(0.9, -0.4), books.point(0, 0) }, 0.1)
wait(1.5)
assert(books.spread() == 2 and not ask("Desk", "IsTurning"))
tap "btnPre"
wait(0.35)
picture "turn5"
wait(1.2)
assert(books.spread() == 1 and not exists "btnPre")

-- Automatic reading is switched on while a page turns: the new page's sentence is not skipped.
waitUntil(function() return not ask("Narrator", "IsPlaying") end, 10, "the sentence's end")
wait(1)
tap "btnNext"
wait(0.4)
tap "clip"
wait(1.8)
assert(books.spread() == 2)
tap "cliped"
tap "btnPre"
wait(1.5)

-- A page that is lifted at its corner and put down again falls back, in both directions.
local function lift(side)
  local way = { books.point(side * 0.9, -0.4), books.point(side * 0.5, -0.3) }
  for i = 1, 100 do table.insert(way, books.point(side * (0.99 + i % 2 * 0.01), -0.495)) end
  drag(way, 3)
  wait(0.6)
end
lift(1)
assert(books.spread() == 1)
books.dragPage(1)
lift(-1)
assert(books.spread() == 2)
books.dragPage(-1)
picture "fallen"
books.dragPage(-1)
assert(books.spread() == 1)

for _ = 1, 6 do books.dragPage(1) end
assert(books.spread() == 6 and not exists "btnNext")
lift(-1)
books.waitEnd()
tap "gotozaicibofang"
wait(1)
assert(books.spread() == 1 and exists "Page2/translation" and not exists "theEnd")
tap "btnGameBack"
books.waitList()
tap "btnBack"
english.waitHome()

-- An incomplete cover is downloaded again, and so is a book whose pages are missing.
local cover, bundles = data .. "/english/BookThumb/thumb_2.png", data .. "/english/Book/Item1/resource_android/"
assert(io.open(cover, "w")):write("\x89PNG"):close()
assert(os.execute(("cp %q %q"):format(data .. "/english/Book/Item3/resource_android/levelresources", bundles)))
books.openList()
waitUntil(function()
  local file = io.open(cover)
  return file and file:seek "end" > 1000
end, 10, "the cover")
books.read(1)
told "文件坏了"
books.waitList()
books.read(1)
assert(books.sentence(1) == "Hello, bird!")

-- The home screen of the English sub-app shows a message if it cannot refresh the list of books, even if an older list
-- is stored.
restart()
assert(os.remove(data .. "/english/Config/english/EnglishCacheTime.txt"))
dofile("tests/play/parts/start.lua").again()
allowErrors()
fail("CutOff", "v1/book/list", 1)
english.enter()
told "获取绘本信息失败"
