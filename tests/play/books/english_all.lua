-- Reads English books to their end: the first, the last and two by chance, or all with BOOKS=all.
local english = dofile "tests/play/parts/english.lua"
local books = dofile "tests/play/parts/english_books.lua"

local chosen = { 1, math.random(2, 10), math.random(11, 19), 20 }
if os.getenv "BOOKS" == "all" then
  for id = 1, #books.course do chosen[id] = id end
end

english.first()
books.skipGuides()
setPref("IsAutoClip", 1)
books.openList()
for _, id in ipairs(chosen) do
  books.read(id)
  for spread, page in ipairs(books.course[id].book) do
    english.waitUntil(("page %d of book %d"):format(spread, id), 10, function()
      return books.spread() == spread and not ask("Desk", "IsTurning") and ask("Narrator", "IsPlaying")
    end)
    assert(books.sentence(spread) == page[1], books.sentence(spread))
  end
  waitFor("theEnd", 10)
  wait(0.5)
  books.waitGold()
  tap "btnGameBack"
  books.waitList()
end
