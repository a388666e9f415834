-- Pinyin's four lists of activities: locked ones, completed ones, and scores.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function record(index, kind, value)
  script(("ProgressService.getInstance():UpdateProgressForIndex(%d, %d, %s)"):format(index, kind, value))
end
local function browse(kind, count)
  tap("CanvasMain/PanelBottomButton/btn" .. kind:gsub("^%l", string.upper))
  for index = 1, count, 3 do
    pinyin.turnTo(kind, index)
    picture(("%s_%02d"):format(kind, index))
  end
  assert(not exists "btnRight" and not exists(kind .. "Item" .. count + 1))
end
local function goHome()
  tap "btnBack"
  pinyin.waitHome()
end

pinyin.first()
pinyin.complete(7)
local Spell, Write, Read, Exam = 1, 2, 3, 5
record(6, Write, 100)
record(1, Read, 100)
record(1, Spell, 100)
record(2, Exam, 92.5)

browse("write", 14)
assert(exists "writeItem6/imgComplete" and not exists "writeItem5/imgComplete")
assert(exists "writeItem7/imgLock" and not exists "writeItem6/imgLock")
pinyin.openCard("write", 7)
told "您需要完成第十节关卡，才能解锁第七课"
goHome()

browse("read", 18)
assert(exists "readItem1/imgComplete")
goHome()
browse("spell", 11)
assert(exists "spellItem1/imgComplete" and exists "spellItem3/imgLock")
goHome()
browse("exam", 15)
assert(text "examItem2/goScore" == "92.5" and not exists "examItem1/goScore")
assert(text "examItem15/textTitle" == "综合测试二")
