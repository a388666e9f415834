-- A shelf with 1,000 stored books, all without pictures, builds only the cells that are near the screen.
local start, shelf = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/chinese_books.lua"
local told = dofile("tests/play/parts/boxes.lua").told
start.first()
start.openLiteracy()
setPref("PicBookCategory_count", 10)
setPref("category_id_array", "1,2,3,4,5,6,7,8,9,10")
for category = 1, 10 do
  local key = "category_id" .. category
  setPref("PicBookImg_name" .. category, "书架" .. category)
  setPref(key .. "-category_id_count", 100)
  for book = 1, 100 do
    setPref(key .. "-PicBookListImg_name" .. book, "名字很长很长的第" .. book .. "本书")
    setPref(key .. "-PicBookListImg_huibenId" .. book, category * 100 + book)
  end
end
network(false)
tap "btnDraw"
waitScene "BookList"
shelf.wait()
assert(exists "bookItem1/item12" and not exists "bookItem1/item30" and not exists "bookItem2/item1")
assert(text "bookItem1/item1" == "名字很长很长的第..")
ask("bookItem4", "SetItemText", { "给还没做出的格子的名字" }, { 18 })

tap "Item4/caption"
wait(1)
picture "large"
assert(exists "bookItem4/item1/look" and not exists "bookItem1/item1/look")
assert(text "bookItem4/item1" == "给还没做出的格子的名字" and text "bookItem4/item2" == "名字很长很长的第..")
tap "bookItem4/item3/look/cover"
told "未获取到场景资源信息"
