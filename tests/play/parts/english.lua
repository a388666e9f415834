-- Opens the English sub-app and plays its lessons as a child would.
local start = dofile "tests/play/parts/start.lua"
local forms = dofile "tests/play/parts/forms.lua"
local films = dofile "tests/play/parts/films.lua"
local english = {}

function english.waitHome()
  waitScene("EnglishMainSceneNew", 20)
  wait(2.5)
end

function english.tapIsland() start.tapIsland "english" end

-- Opens the English sub-app from the app centre, without its introductory film.
function english.enter()
  setPref("kUserSetting_IsShowBootstrapVideoAbc", 1)
  setPref("EN_UserDefault_TimeLimit", 0)
  english.tapIsland()
  english.waitHome()
end

function english.first()
  start.first()
  english.enter()
end

-- Logs in by phone number, in the edition built around the English sub-app.
function english.sendNumber(number)
  forms.takeCode(number)
  tap "btnLogin"
end

function english.logIn(number)
  english.sendNumber(number)
  waitScene("PinYinMainNewScene", 20)
end

-- The first start of the edition built around the English sub-app, up to its app centre.
function english.firstOfEdition()
  waitFor("Protocol1(Clone)", 10)
  tap "btnConfirm"
  waitFor("mobileLogin(Clone)", 5)
  tap "btnTick"
  english.logIn "13800000017"
end

function english.turnTo(lesson)
  for _ = 1, 30 do
    local shown = ask("pages", "currentindex") + 1
    if shown == lesson then break end
    drag(shown < lesson and { { 700, 220 }, { 300, 220 } } or { { 300, 220 }, { 700, 220 } }, 0.3)
    wait(0.5)
  end
end

-- Turns the pages of the English sub-app's home screen to a lesson and taps one of its buttons: "course" (the main
-- part), "book", "test" (the assessment) or "fun" (the word-shooting game).
function english.open(lesson, activity)
  english.turnTo(lesson)
  tap(("lesson%d/activities/%s"):format(lesson, activity or "course"))
end

-- Marks a part of a lesson as done without playing it: 0 is the main part, 1 the book, 2 the assessment, 3 the
-- word-shooting game.
function english.complete(lesson, part)
  script(("EnglishStudyProgressService.getInstance():UpdateProgressForLevel(%d, %d, 1)"):format(lesson, part or 0))
end

function english.isDone(lesson)
  return script(("return EnglishStudyProgressService.getInstance():CompleteGame(%d)"):format(lesson))
end

-- Watches all films until the named scene opens. Returns the films' lengths.
function english.watchUntil(name)
  local lengths = {}
  waitUntil(function()
    if film() and film()[1] < film()[2] - 1 then
      table.insert(lengths, film()[2])
      films.watch()
    end
    return scene() == name
  end, 40, name)
  return lengths
end

function english.layout()
  for count = 3, 5 do
    if exists("Layout_1x" .. count) then return "Layout_1x" .. count, count end
  end
  error("there are no cards", 2)
end

-- Taps every word card of the lesson. `after` is called with the number of each card that has spoken.
function english.playCards(after)
  wait(2.5)
  local layout, count = english.layout()
  for card = 1, count do
    tap(layout .. "/" .. card)
    wait(0.3)
    waitUntil(function() return not ask(layout, "stop_touched") end, 8, "the end of the word")
    if after then after(card) end
  end
end

function english.waitRecording()
  waitUntil(function() return ask("Talk", "record") end, 30, "the recording")
end

-- Speaks a sentence into the recording and ends it; without `words` there is silence. The microphone reads its sound
-- file when the recording begins, so the file is written before that.
function english.answer(words)
  if words then films.say(words) else microphone() end
  english.waitRecording()
  wait(3)
  tap "btnMic"
end

-- Taps the coins that a spoken sentence has earned, and waits for the next sentence or the end. Returns the number of
-- coins.
function english.takeCoins()
  local step = ask("Talk", "step")
  waitFor("GoldCollecter", 15)
  wait(1.2)
  local coins = ask("GoldCollecter", "coinCount")
  tap "GoldCollecter/coin"
  english.waitSentenceOver(step)
  return coins
end

function english.waitSentenceOver(step, seconds)
  waitUntil(function() return ask("Talk", "isOver") or ask("Talk", "step") > step end, seconds or 30,
    "the next sentence")
end

-- Speaks all remaining sentences correctly.
function english.playTalk()
  while not ask("Talk", "isOver") do
    local sentence = ask("Talk", "Sentence")
    english.answer(sentence)
    assert(english.takeCoins() == 3, sentence .. " was not understood")
  end
end

-- Plays the game of an English lesson by making the moves that the pointing finger would show. `before` is called with
-- the number of each move. Returns the number of moves.
function english.playGame(before)
  local moves = 0
  waitUntil(function()
    if scene() ~= "scene_1" then return true end
    if not ask("Game", "Hint") then return false end
    wait(1.6)
    moves = moves + 1
    if before then before(moves) end
    local target = "field/" .. ask("Game", "Hint")
    if exists "Game/basket" then drag({ points(target)[1], points("Game/basket")[1] }, 0.3) else tap(target) end
  end, 60, "the end of the game")
  return moves
end

-- Plays the main part of a lesson, from the tap on its button to its end.
function english.play(lesson)
  english.open(lesson)
  local lengths = english.watchUntil "ClickCard"
  assert(#lengths == 2 and lengths[1] < 10, "the story and the lesson's film")
  english.playCards()
  assert(english.watchUntil("FollowTalk")[1] < 10)
  english.playTalk()
  assert(english.watchUntil("scene_1")[1] < 10)
  assert(english.playGame(function(move) if move == 2 then picture("game" .. lesson) end end) >= 4)
  assert(english.watchUntil("EnglishLevelOverScene")[1] < 10)
  wait(2)
end

function english.leave()
  tap "btnReturn"
  english.waitHome()
end

return english
