-- The page with the English sub-app's downloads: each tab shows what has been downloaded, and can delete it. The fish
-- tank has a tab, too, although its files belong to the literacy sub-app.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local forms, books = dofile "tests/play/parts/forms.lua", dofile "tests/play/parts/english_books.lua"
local function has(path) return os.rename(data .. path, data .. path) ~= nil end
local function comeAgain()
  restart()
  start.again()
  english.enter()
end

local function openCard()
  tap "dg_magic_card"
  extras.waitList "EnglishPaintListScene"
  tap "Item0"
  waitScene("scene_1", 20)
end
local function openBook()
  books.openList()
  books.read(1)
end
local function openSong()
  tap "dg_children_song"
  extras.waitList "SongListScene"
  tap "Item0"
  waitScene("SongScene", 20)
end
local function openGame()
  english.open(1, "fun")
  extras.waitShooting()
end
local function openTank()
  tap "btnFish"
  waitScene("FishBowlScene", 30)
end
local tabs = {
  { tab = 2, open = openCard, module = "/english/Paint" },
  { tab = 3, open = openBook, module = "/english/Book" },
  { tab = 4, open = openSong, module = "/english/Song" },
  { tab = 5, open = openGame, module = "/english/ZazariZuvi" },
  { tab = 6, open = openTank, module = "/SingleModule", hasNoRows = true },
}

-- Downloads everything, then deletes it with the given button of each tab.
local function round(button)
  for _, one in ipairs(tabs) do
    one.open()
    assert(has(one.module .. "/Item1"), one.module)
    comeAgain()
  end
  pages.open("btn_set_up", "EnglishSettingScene")
  pages.tap "btnStorage"
  wait(0.6)
  for _, one in ipairs(tabs) do
    tap("tab" .. one.tab)
    wait(0.2)
    picture("storage_tab" .. one.tab)
    assert(text("summary"):find(one.hasNoRows and "^已下载" or "^已下载 1 /"), one.module .. ": " .. text "summary")
    forms.delete(one.hasNoRows and "btnClearAll" or button)
    assert(text("summary"):find(one.hasNoRows and "^未下载" or "^已下载 0 /"))
    assert(not has(one.module .. "/Item1") and has(one.module .. "/Config/Res.txt"), one.module)
  end
  assert(not has "/english/SingleModule")
  comeAgain()
end

english.first()
setPref("paint_course", 1)
books.skipGuides()
round "row1/delBtn"
round "btnClearAll"
