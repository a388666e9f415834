-- English picture books can be read to their last page.
local english = dofile "tests/play/parts/english.lua"
local books = dofile "tests/play/parts/english_books.lua"
local courses = dofile "tests/play/parts/courses.lua"

english.first()
books.skipGuides()
setPref("IsAutoClip", 1)
books.openList()
for id in courses.pick("English books", #books.course) do
  books.read(id)
  for spread, page in ipairs(books.course[id].book) do
    waitUntil(function()
      return books.spread() == spread and not ask("Desk", "IsTurning") and ask("Narrator", "IsPlaying")
    end, 10, ("page %d of book %d"):format(spread, id))
    assert(books.sentence(spread) == page[1], books.sentence(spread))
  end
  waitFor("theEnd", 10)
  wait(0.5)
  books.waitGold()
  tap "btnGameBack"
  books.waitList()
end
