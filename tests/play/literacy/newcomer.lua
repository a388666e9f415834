-- A child who opens the literacy sub-app for the first time is asked which characters it knows, and only once.
local start, characters = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/characters.lua"

start.first()
start.tapIsland "literacy"
waitScene("FirstSkipScene", 20)
local function fingerComesTo(name)  -- a hand shows where to tap, for children who cannot read
  assert(not exists "finger")
  waitFor("finger", 6)
  local finger, wanted = points "finger"[1], points(name)[1]
  assert(math.abs(finger[1] - wanted[1]) < 2 and math.abs(finger[2] - wanted[2]) < 2, "the finger is not on " .. name)
  tap(name)
end
fingerComesTo "book1"
picture "books"
fingerComesTo "btnSelect"
fingerComesTo "btnBegin"
waitScene("MainScene", 20)
forget()
start.first()
start.tapIsland "literacy"
waitScene("FirstSkipScene", 20)
kill()  -- the application ends before the child has answered
start.again()
start.tapIsland "literacy"
start.asBeginner()
waitScene("MainScene", 20)
waitFor("GuideMask2(Clone)", 3)
picture "map"

restart()
start.again()
start.tapIsland "literacy"
waitScene("MainScene", 20)

-- A child who already knows characters can tick them without a network; the server gets them at the next login.
forget()
start.first()
start.tapIsland "literacy"
waitScene("FirstSkipScene", 20)
tap "book2"
local onward = points "btnSelect"[1]
for _ = 1, 5 do  -- quick taps do not close the list before the child has seen it
  tapAt(onward[1], onward[2])
  wait(0.2)
end
assert(exists "Dialog3")
wait(0.6)
local function isKnown(index) return exists(characters.cell(index, "choice") .. "/skipImg") end
assert(not isKnown(0) and not isKnown(1), "nothing is chosen before the child has chosen it")
tap "btnFinish"
wait(0.6)
assert(exists "noneKnown" and not exists "someKnown")
picture "none_known"
tap "Dialog4/btnPrevious"
wait(0.6)
tap(characters.cell(1, "choice"))
assert(not isKnown(0) and isKnown(1))
resize(1024, 768)
wait(2)
assert(isKnown(1), "a resized window has undone the choice")
tap "btnFinish"
wait(0.6)
network(false)
allowErrors "获取公告失败"
tap "btnStudy"
waitScene("MainScene", 30)
assert(characters.unsent() == "[2]")
network(true)
restart()
start.again()
waitUntil(function() return not characters.unsent() end, 20, "the list on its way to the server")

-- A new device gets the learner's progress with the login.
characters.restartWith(2)
setPref("kUserDefaultsKey_MainFirstSkip", 0)
restart()
start.again()
start.tapIsland "literacy"
waitScene("MainScene", 20)
