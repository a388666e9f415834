-- Takes English assessments, plays word shooting and opens songs as a child would.
local films = dofile "tests/play/parts/films.lua"
local tracing = dofile "tests/play/parts/tracing.lua"
local extras = {}

-- Leaves a game by its back button, and confirms that.
function extras.leave()
  tap "btnGameBack"
  wait(0.6)
  tap "btnReturn"
end

-- ---- The lists of assessments and songs ----

function extras.waitList(name)
  waitScene(name, 20)
  waitFor("Item0", 10)
  waitUntil(function() return ask("Canvas", "canTouch") end, 10, "the end of the guide")
  wait(1.5)
end

function extras.tapCard(id, pageSize)
  while ask("pages", "currentPageIndex") < (id - 1) // pageSize do
    local middle = points("pages")[1]
    drag({ { middle[1] + 300, middle[2] }, { middle[1] - 300, middle[2] } }, 0.3)
    wait(0.6)
  end
  tap("Item" .. id - 1)
end

-- ---- Assessments ----

local function game(member) return ask("bj1", member) end
local function waitInput() waitUntil(function() return game "isWorking" end, 15, "the child's turn") end

function extras.waitAssessment()
  waitFor("bj1", 20)
  wait(0.5)
end

-- Chooses a picture for the current question, and confirms the choice as soon as the game accepts it.
function extras.choose(isRight)
  waitInput()
  local tables, number = game "tables", game "QuestionNumber"
  local count, answer = #tables.Firstpass_List[number], tables.Answerlist[number]
  tap((count == 2 and "Hearings" or "hearing") .. (isRight and answer or answer % count + 1))
  wait(0.3)
  picture(("heard_%d_%d"):format(game "Checkpoint", number))
  waitUntil(function()
    tap "queding"
    return game "isqueding"
  end, 20, "the confirmation")
  wait(1.7)
end

-- Records the current sentence, or other `words`, and waits for the buttons that follow.
function extras.record(words)
  waitInput()
  films.say(words or text("Texttwo"):gsub("？", "?"):gsub("，", ", "))
  waitUntil(function() return not game "over" end, 5, "the recording")
  wait(2.6)
  picture(("spoken_%d_%d"):format(game "Checkpoint", game "QuestionNumber2"))
  tap "luyin"
  waitFor("complete", 6)
  waitInput()
end

function extras.speak(words)
  extras.record(words)
  tap "complete"
  waitFor("zefscore", 9)
  wait(1.2)
  picture(words and "scored_low" or "scored_high")
  wait(2)
end

function extras.waitSheet()
  waitFor("bj2", 10)
  waitUntil(function() return game "isRetest" end, 10, "the score sheet's turn")
  wait(0.4)
end

-- Which listening questions and which spoken sentences were right, as two texts of digits.
function extras.results() return table.concat(game "Judgelist"), table.concat(game "MyChoice2") end

-- Takes an assessment from its beginning to the score sheet. `mistakes.heard` and `mistakes.spoken` are the numbers of
-- the questions that are answered wrongly.
function extras.takeAssessment(mistakes)
  mistakes = mistakes or {}
  extras.waitAssessment()
  for number = 1, #game "Judgelist" do extras.choose(number ~= mistakes.heard) end
  for number = 1, #game "MyChoice2" do extras.speak(number == mistakes.spoken and "Purple elephants jump." or nil) end
  extras.waitSheet()
  return extras.results()
end

-- ---- Word shooting ----

function extras.waitMap()
  waitScene("EnglishZazariZuviListScene", 20)
  waitUntil(function() return ask("Canvas", "canTouch") end, 10, "the list")
  wait(1.5)
end

function extras.tapLevel(id)
  local middle = points("scrollLevel")[1]
  for _ = 1, 60 do
    local beyond = points("Level" .. id)[1][1] - middle[1]
    if math.abs(beyond) < middle[1] - 100 then break end
    local way = beyond > 0 and 300 or -300
    drag({ { middle[1] + way, middle[2] }, { middle[1] - way, middle[2] }, { middle[1] - way, middle[2] + 60 } }, 0.6)
    wait(1)
  end
  tap("Level" .. id)
end

-- Watches a level's film and, the first time, traces its letter; then the game begins.
function extras.waitShooting()
  films.watch()
  waitUntil(function() return exists "WordShooting" or exists "strokes" end, 20, "the level's first scene")
  if exists "strokes" then
    tracing.pass()
    waitFor("WordShooting", 20)
  end
  wait(0.5)
end

local function nearestMonster()
  local hero, right = points("hero")[1][1], 2 * points("seasons")[1][1]
  local nearest, place
  for i = 1, 8 do
    for _, name in ipairs { "monster" .. i, "monster" .. i .. "(Clone)" } do
      local x = exists(name) and ask(name, "Interactable") and points(name)[1][1]
      if x and x > hero and x < (place or right - 60) then nearest, place = name, x end
    end
  end
  return nearest
end

function extras.shootMonsters()
  waitUntil(function()
    local monster = nearestMonster()
    if monster then tap(monster) end
    wait(0.4)
    return ask("line", "isBossLevel")
  end, 120, "the boss")
end

function extras.beatBoss()
  waitUntil(function()
    local place = exists "boss" and points("boss")[1]
    if place then tapAt(math.min(place[1], 2 * points("seasons")[1][1] - 10), place[2]) end
    wait(0.2)
    return exists "button_panel(Clone)"
  end, 60, "the end")
end

-- Plays a level of word shooting from its film to the panel at its end, and waits for the coins.
function extras.winShooting()
  extras.waitShooting()
  extras.shootMonsters()
  extras.beatBoss()
  wait(0.5)
  picture "won"
  waitFor("goldPig", 5)
  waitUntil(function() return not exists "panelMask" end, 20, "the end of the coins")
  wait(0.5)
end

return extras
