-- Two children on the same server find each other in the ranking and follow each other.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local told = dofile("tests/play/parts/boxes.lua").told

options("--host", "tests/play/pinyin/other_device.json")
pinyin.first()
pinyin.complete(6)
forget()
options("--host", "devices/editions/pinyin.json")
dofile("tests/play/parts/start.lua").first("PinYinMainNewScene")
pinyin.enter()
pinyin.complete(2)

local function choose(button)
  tap(button)
  wait(0.6)
end

-- The home screen asks for the ranking as it opens, which may be before the server has got the lessons.
for _ = 1, 5 do
  if exists "rank1" then break end
  pinyin.complete(2)
end
assert(exists "rank1" and not exists "rank2", "the child is not alone among its friends")
choose "btnRank"
assert(exists "Cell 0/textSelf" and not exists "Cell 1")
choose "tabCountry"
assert(text "Cell 0/textLastLevel" == "第6课" and text "Cell 0/btnFollow" == "关注" and exists "Cell 1/textSelf")

network(false)
choose "Cell 0/btnFollow"
told "操作失败,错误:"
assert(text "Cell 0/btnFollow" == "关注")
network(true)
choose "Cell 0/btnFollow"
assert(text "Cell 0/btnFollow" == "取消")
picture "ranking"

choose "inputSearch"
enterText "没有的人"
choose "btnSearch"
assert(exists "nobody" and not exists "Cell 0")
choose "btnClose"
assert(exists "rank2" and not exists "rank3")
picture "best_three"

choose "btnRank"
choose "Cell 0/btnFollow"
assert(exists "Cell 0/textSelf" and not exists "Cell 1")
