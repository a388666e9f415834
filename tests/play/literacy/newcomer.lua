-- Who enters literacy for the first time is asked which characters it knows, and is asked only once.
local start, characters = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/characters.lua"

start.first()
start.tapIsland "literacy"
waitScene("FirstSkipScene", 20)
wait(1)
picture "books"
kill()  -- an answer is still owed
start.again()
start.tapIsland "literacy"
start.asBeginner()
start.waitScene("MainScene", 20)
waitFor("GuideMask2(Clone)", 3)
picture "map"

restart()
start.again()
start.tapIsland "literacy"
start.waitScene("MainScene", 20)

-- Who knows some goes on without a network, too, and the server hears of it with the next login.
forget()
start.first()
start.tapIsland "literacy"
waitScene("FirstSkipScene", 20)
tap "book2"
local onward = points "btnSelect"[1]
for _ = 1, 5 do  -- a child that taps on is not past the list before it has seen it
  tapAt(onward[1], onward[2])
  wait(0.2)
end
assert(exists "Dialog3")
wait(0.6)
tap "btnFinish"
wait(0.6)
network(false)
allowErrors "获取公告失败"
tap "btnStudy"
start.waitScene("MainScene", 30)
local unsent = ("ChineseSkipList_Unsent_%d"):format(pref "kUserDefaultsKey_UserId")
assert(pref(unsent))
network(true)
restart()
start.again()
waitUntil(function() return not pref(unsent) end, 20, "the list on its way to the server")

-- A new device knows the learner's progress from the login.
characters.restartWith(2)
setPref("kUserDefaultsKey_MainFirstSkip", 0)
restart()
start.again()
start.tapIsland "literacy"
start.waitScene("MainScene", 20)
