-- An impatient child taps the buttons of the Chinese picture books: on the shelf, and in both scenes that show an open
-- book.
local start, shelf = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/chinese_books.lua"
local makers = dofile "tests/play/parts/makers.lua"
local function isPage(page) assert(text "pageCount" == page .. "/7", text "pageCount") end

start.first()
start.openLiteracy()
shelf.open()
drag({ { 900, 400 }, { 200, 400 } }, 0.5)
wait(2)
assert(ask("tags", "lastId") > 1, "the tags do not follow the strip")

shelf.openBook(6)
tap "autoPage"
assert(pref "PicBookAutoPageOn" == 0)
waitFor("Reader/reading/finger", 10)
wait(0.5)
picture "cover"
isPage(1)
tap "right"
tap "right"
wait(1)
isPage(2)
tap "btnAudio"
tap "left"
wait(1)
isPage(1)
for _ = 1, 7 do
  tap "right"
  wait(0.7)
end
waitFor("endEgg", 1)
tap "endEgg"
waitFor("reward", 0.5)
-- While the application asks aloud whether to leave, neither the film nor the pages go on.
waitUntil(function() return film() and film()[1] > 1 end, 20, "the film")
tap "btnBack"
wait(0.2)
assert(ask("option", "IsPlaying") and ask("option", "pitch") == 1)
local position = film()[1]
wait(10)
assert(film()[1] == position and not exists "btnReplay")
tap "btnStay"
waitFor("btnReplay", 20)
tap "btnReplay"
wait(1.5)
isPage(1)
tap "autoPage"
tap "btnBack"
local page = tonumber(text "pageCount":match "%d")
wait(10)
picture "question"
isPage(page)
tap "btnStay"
shelf.waitPage(page + 1)
tap "autoPage"
tap "btnBack"
tap "btnLeave"
shelf.wait()
assert(shelf.coins() == 0, "page books give no coins")

shelf.openBook(13)
wait(6)
isPage(1)
tap "autoPage"
isPage(2)
wait(2)
tap "right"  -- turns the page in the middle of a sentence; the new page's sentence is still read completely
wait(5)
isPage(3)
tap "btnBack"
wait(10)
isPage(3)
tap "btnStay"
shelf.waitPage(4)
tap "left"
isPage(3)
local x, y = table.unpack(points("right")[1])
for _ = 1, 9 do tapAt(x, y) end
assert(exists "btnReplay" and shelf.coins() == 5, "coins: " .. shelf.coins())
wait(0.5)
tap "btnReplay"
wait(1)
tap "btnBack"
wait(10)
isPage(1)
tap "btnStay"
shelf.waitPage(2)
shelf.quit()
local files = io.popen(("ls $(find %q -name Item13)"):format(data)):read "a"
assert(files == "res0.dat\n", "left behind: " .. files)

makers.choose("Chinese books", "Five eggs fly")
waitFor("endEgg", 10)
assert(ask("Egg(Clone)", "index") == 5)
