-- The first and the last Chinese book and one more read themselves to their end; with ALL=1 all sixteen do.
local start, shelf = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/shelf.lua"
local ids = { 1, math.random(2, 15), 16 }
for id = 1, os.getenv "ALL" and 16 or 0 do ids[id] = id end

start.first()
start.openLiteracy()
shelf.open()
shelf.shot "shelf"
for _, id in ipairs(ids) do
  if id <= 8 then shelf.readPages(id) else shelf.readText(id) end
  assert(not exists(shelf.cell(id) .. "/look/cover/badge"), "book " .. id .. " still asks to be downloaded")
  assert(ask("tags", "lastId") == (id - 1) // 4 + 2, "the shelf is not where it was")
end
shelf.shot "shelf_after"
shelf.leave()
shelf.waitUntil(function() return shelf.coins() == 0 end, 15, "the booking of the coins")
