-- Uses the literacy sub-app's dictionary and word training as a child would.
local start = dofile "tests/play/parts/start.lua"
local lesson = dofile "tests/play/parts/lesson.lua"
local characters = {}

-- Taps a button of the literacy map and waits for the scene that it opens.
function characters.enter(button, sceneName)
  tap(button)
  waitScene(sceneName, 15)
  wait(0.5)
end

function characters.backToMap()
  characters.enter("btnBack", "MainScene")
  wait(1)
end

-- Scrolls a grid towards its beginning if `way` is 1, towards its end if it is -1.
function characters.scroll(grid, way, seconds)
  local x, y = table.unpack(points(grid)[1])
  drag({ { x, y * (1 - way / 2) }, { x, y * (1 + way / 2) } }, seconds or 0.3)
end

-- The name of a cell in a grid; `place` counts from 0.
function characters.cell(place, grid) return (grid or "grid") .. "/window/content/" .. place end

function characters.search(word)
  tap "inputField"
  enterText(word)
  tap "btnSearch"
  wait(0.4)
end

-- The characters that were marked as known, or no longer known, and that the server has not been told of.
function characters.unsent()
  return pref(("Unsent_Chinese_ChineseSkipList_%d"):format(pref "kUserDefaultsKey_UserId"))
end

-- Marks the lesson that was just opened as completed, without playing it, and returns to the map.
function characters.hurry()
  for _, module in ipairs { "Recognize", "Study", "Practise", "Write" } do
    lesson.waitFor(module:lower())
    wait(2)
    script("LevelSceneHelper.Complete" .. module .. "()")
  end
  waitScene("MainScene", 40)
  wait(1)
end

-- Restarts the application on the map for a learner who has learned the first `count` characters, but has downloaded
-- none of their packages.
function characters.restartWith(count)
  local user, levels = pref "kUserDefaultsKey_UserId", {}
  for id = 1, count do levels[id] = ('{"UserId":%d,"LevelId":%d,"Game":1}'):format(user, id + (id - 1) // 5) end
  restart()
  local file = assert(io.open(("%s/Config/NewLessonProgress_%d.txt"):format(data, user), "w"))
  file:write("[", table.concat(levels, ","), "]"):close()
  start.again()
  start.openLiteracy()
end

local function game(member) return ask("Canvas", member) end

-- Plays a level of the word training from its start panel to its result. The first `mistakes` answers are wrong.
-- Returns the characters that were asked for.
function characters.train(mistakes)
  waitScene("ChineseTrainingGame", 5)
  wait(2.2)
  picture "training_start"
  tap "btnStart"
  wait(2.8)
  picture "training_question"
  local asked = {}
  for question = 1, 10 do
    assert(text "question" == question .. "/10", text "question")
    asked[question] = game "CurrentWord"
    for choice = 0, 3 do
      if (text("choice" .. choice) == asked[question]) == (question > mistakes) then
        tap("choice" .. choice)
        break
      end
    end
    wait(1.35)
  end
  waitFor("btnAgain", 3)
  wait(0.4)
  assert(text "rightCount/number" == tostring(10 - mistakes), text "rightCount/number")
  return asked
end

return characters
