-- The literacy levels that test learned characters can be completed; one is repeated after mistakes.
local start = dofile "tests/play/parts/start.lua"
local courses = dofile "tests/play/parts/courses.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function rightSlot()
  for _ = 1, 150 do
    local slot = exists "game" and ask("game", "RightSlot") or 0
    if slot > 0 then return math.tointeger(slot) end
    wait(0.2)
  end
  error("the cards do not open in " .. scene(), 2)
end

local function play(misses)
  for turn = 1, 10 do
    local slot = rightSlot()
    assert(exists "wordCard" == (turn <= 5), "the character is shown in the first pass only")
    if misses[turn] then
      tap("KpCard" .. slot % 5 + 1)
      rightSlot()
      picture("cards" .. turn)
    end
    tap("KpCard" .. slot)
    wait(1)
  end
  waitFor("textPercent", 10)
  wait(2)
  return text "textPercent"
end

local function enter(level)
  open "TestScene"
  tap("btnExam" .. level)
  wait(1)
  if exists "btnCancel" then  -- the first tap also downloads the list of packages, and may show a question about that
    tap "btnCancel"
    wait(1)
    tap("btnExam" .. level)
  end
end

start.first()
start.openLiteracy()
for number in courses.pick("literacy test levels", 5) do
  local level = 6 * number
  enter(level)
  if level == 6 then
    -- The first and the sixth turn ask for the same word, since the game asks for each word twice.
    assert(play { true, [6] = true, [7] = true, [8] = true } == "60%")
    picture "cards_result"
    tap "btnReplay"
    wait(3)
  end
  assert(play {} == "100%")
  tap "btnDone"
  waitScene("MainScene", 20)
  wait(1)
end

assert(not table.concat(log(), "\n"):find '"word_id":0,', "a test level is no character")

-- A level's script can limit the wrong taps. The cards are then locked until the script continues, which may skip the
-- other questions about the same words.
enter(6)
rightSlot()
ask("game", "DownKp", false)
ask("game", "ShowKp", 2)
local slot = rightSlot()
for _, wrong in ipairs { slot % 5 + 1, slot % 5 + 1, (slot + 1) % 5 + 1 } do
  assert(rightSlot() == slot, "the same wrong card counts once")
  tap("KpCard" .. wrong)
end
wait(6)
assert(ask("game", "RightSlot") == 0)
ask("game", "DownKp", true)
assert(script "return LevelSceneHelper.KpCount" == 5)
ask("game", "ShowKp", 0)
rightSlot()

-- In level 1 a hand points at the first card, also after a wrong tap.
enter(24)
slot = rightSlot()
assert(exists "wordCard", "a game that was left in its second pass leaves nothing behind")
script "LevelSceneHelper.LevelId = 1"
tap("KpCard" .. slot % 5 + 1)
waitFor("Tips", 10)
wait(0.5)
picture "cards_hand"
local beside = points("Tips")[1][1] - points("KpCard" .. slot)[1][1]
assert(beside > 0 and beside < 120, beside)
tap("KpCard" .. slot)
wait(0.2)
assert(not exists "Tips")

-- A damaged test level is downloaded again, also if the server has another package by then.
local bundle = assert(io.open(data .. "/Exam/Item4/resource_android/levelresources", "w"))
bundle:write "damaged"
bundle:close()
restart()
start.again()
start.openLiteracy()
dofile("tests/play/parts/servers.lua").changePackages("/server", "tests/4", "of a new build")
open "TestScene"
tap "btnExam24"
told()
waitScene("MainScene", 20)
wait(1)
enter(24)
rightSlot()
