-- A word card is chosen from its list, downloaded and painted.
local english = dofile "tests/play/parts/english.lua"
local painting = dofile "tests/play/parts/painting.lua"
local courses = dofile "tests/play/parts/courses.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function waitList()
  waitScene("EnglishPaintListScene", 20)
  waitFor("Item0", 10)
  wait(1)
end
local function paint(item)
  tap(item)
  waitScene("scene_1", 20)
  wait(3)
  painting.paintAll(3)
  painting.finish("word_card", "EnglishPaintListScene")
  waitList()
end

english.first()
setPref("paint_course", 1)
allowErrors "连接服务器失败"
network(false)
tap "dg_magic_card"
told "获取识字魔卡分类信息失败"
network(true)
tap "Canvas/btnBack"
english.waitHome()

-- The tutorial allows only taps on the first card, and only after it has been spoken.
tap "dg_magic_card"
waitList()
wait(5)
picture "word_cards_guide"
tap "Item1"
wait(1)
assert(ask("Canvas", "canTouch") and exists "Item1/window/goDownload" and scene() == "EnglishPaintListScene")

-- After a damaged download, the next tap downloads the card again.
fail("WrongBytes", "files/", 100)
tap "Item0"
wait(3)
assert(scene() == "EnglishPaintListScene" and exists "Item0/window/goDownload")
fail "None"
paint "Item0"
assert(not exists "Item0/window/panelLock")
picture "word_cards"

tap "MenuItem1"
wait(0.5)
assert(ask("audioDub", "IsPlaying"), "the category's name")
assert(text "Item0/textTitle" == "apple" and pref "kUserDefault_CurCategory" == 2)
for card in courses.pick("English word cards", 12) do
  tap("MenuItem" .. (card - 1) // 4)
  wait(0.5)
  paint("Item" .. (card - 1) % 4)
end

-- Without a network the stored lists are used.
tap "Canvas/btnBack"
english.waitHome()
network(false)
tap "dg_magic_card"
waitFor("Item0", 20)
wait(0.3)
assert(ask("GameAudio", "IsPlaying") and not ask("audioDub", "IsPlaying"), "one sentence at a time")
