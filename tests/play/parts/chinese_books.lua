-- Reads the Chinese picture books. Books 1 to 8 end with a film, books 9 to 16 with coins.
local shelf = {}
local films = dofile "tests/play/parts/films.lua"

function shelf.wait()
  waitFor("bookItem1", 20)
  wait(0.6)
end

-- Opens the shelf of the Chinese books from the literacy map.
function shelf.open()
  tap "btnDraw"
  shelf.wait()
end

function shelf.leave()
  tap "btnBack"
  waitScene("MainScene", 20)
  wait(1)
end

function shelf.cell(id) return ("bookItem%d/item%d"):format((id - 1) // 4 + 2, (id - 1) % 4 + 1) end

function shelf.tapBook(id)
  local tag = (id - 1) // 4 + 2
  tap(("Item%d/caption"):format(tag == 2 and 3 or 2))
  tap(("Item%d/caption"):format(tag))
  wait(0.6)
  tap(shelf.cell(id) .. "/look/cover")
end

function shelf.openBook(id)
  shelf.tapBook(id)
  waitScene(id <= 8 and "BookPlayScene" or "BookPlayScenev3", 30)
  waitFor "pageCount"
  wait(1.5)
end

function shelf.waitPage(page)
  waitUntil(function() return text "pageCount" == page .. "/7" end, 15, "page " .. page)
end

-- Listens to a book, whose pages turn without a tap.
function shelf.listen(id)
  for page = 2, 7 do
    shelf.waitPage(page)
    wait(2)
    if page == 4 then picture("book" .. id) end
  end
end

-- Leaves a book that has not been read to its end.
function shelf.quit()
  tap "btnBack"
  wait(0.5)
  tap "btnLeave"
  shelf.wait()
end

function shelf.closeBook()
  waitFor("btnShelf", 15)
  wait(0.8)
  picture "end"
  tap "btnShelf"
  shelf.wait()
end

-- Reads a book from the shelf until its surprise egg and its film have been shown, and returns to the shelf.
function shelf.readPages(id)
  shelf.openBook(id)
  shelf.listen(id)
  waitFor("endEgg", 10)
  wait(1)
  picture "egg"
  waitFor("reward", 5)
  wait(0.7)
  picture "reward"
  local length = films.waitFor()
  wait(3)
  picture "film"
  waitUntil(function() return exists "btnShelf" end, 20, "the end")
  assert(films.position() > length - 0.1, "the film broke off")
  shelf.closeBook()
end

-- Reads a book from the shelf until its five coins have been earned, and returns to the shelf.
function shelf.readText(id)
  local before = shelf.coins()
  shelf.openBook(id)
  shelf.listen(id)
  shelf.closeBook()
  assert(shelf.coins() == before + 5, "coins: " .. shelf.coins())
end

-- The coins that the map has not counted yet.
function shelf.coins() return pref "kUserSetting_GoldNumTemp" or 0 end

return shelf
