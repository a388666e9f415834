-- Chinese picture books read themselves aloud to their last page.
local start, shelf = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/chinese_books.lua"
local courses = dofile "tests/play/parts/courses.lua"

start.first()
start.openLiteracy()
shelf.open()
picture "shelf"
for id in courses.pick("Chinese books", 16) do
  if id <= 8 then shelf.readPages(id) else shelf.readText(id) end
  assert(not exists(shelf.cell(id) .. "/look/cover/badge"), "book " .. id .. " still asks to be downloaded")
  assert(ask("tags", "lastId") == (id - 1) // 4 + 2, "the shelf is not where it was")
end
picture "shelf_after"
shelf.leave()
waitUntil(function() return shelf.coins() == 0 end, 15, "the booking of the coins")
