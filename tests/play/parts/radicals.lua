-- Plays the radicals and strokes course.
local radicals = {}
local films = dofile "tests/play/parts/films.lua"

function radicals.enter()
  tap "btnRadical"
  waitFor("radicals/cell1", 20)
  wait(1)
end

function radicals.leave()
  tap "btnBack"
  waitScene("MainScene", 20)
  wait(1)
end

-- Scrolls the grid of radicals and strokes until a cell can be reached, and taps it.
function radicals.tapCell(cell)
  local x, middle = table.unpack(points("board")[1])
  for _ = 1, 12 do
    local y = points(cell)[1][2]
    if y > middle * 0.5 and y < middle * 1.75 then return tap(cell) end
    local way = math.max(-middle / 2, math.min(middle / 2, (middle - y) / 2))
    drag({ { x, middle * 1.1 }, { x, middle * 1.1 + way } }, 0.5)
    wait(1)
  end
  error(cell .. " does not come into sight", 2)
end

function radicals.game()
  waitFor("right1", 30)
  tap "wrong"
  for i = 1, 3 do
    wait(0.8)
    if i == 3 then picture "radical_game" end
    tap("right" .. i)
  end
  waitScene("PlayerChineseRadical", 30)
  wait(1)
end

-- Plays a radical's lesson with its film and game, and returns to the grid.
function radicals.lesson(id)
  radicals.tapCell("radicals/cell" .. id)
  waitScene("PlayerChineseRadical", 30)
  wait(1)
  picture "radical_cover"
  tap "coverplay"
  films.watch()
  radicals.game()
  tap "btnBack"
  waitFor("radicals/cell1", 20)
  wait(1)
end

function radicals.openStroke(id)
  if not exists "strokes/cell1" then
    tap "btnStrokes"
    waitFor("strokes/cell1", 20)
    wait(0.5)
  end
  radicals.tapCell("strokes/cell" .. id)
  for _ = 1, 300 do
    wait(0.1)
    if exists "xiabiao" and ask("Canvas", "TakesTaps") then return end
  end
  error("the examples of stroke " .. id .. " do not open", 2)
end

-- Writes an example of a stroke; example 0 is the stroke itself. In every kind of game, the finger follows each stroke
-- until the game is over.
function radicals.write(example)
  tap("example" .. example)
  waitFor("path1", 20)
  wait(3)
  if example == 0 then picture "stroke_writing" end
  for _ = 1, 15 do
    for stroke = 1, 30 do
      if not exists("path" .. stroke) then break end
      drag(points("path" .. stroke), 0.6)
      wait(0.7)
    end
    wait(2.5)
    if not exists "path1" then
      waitFor("xiabiao", 20)
      return wait(1.5)
    end
  end
  error("the writing of " .. scene() .. " does not end", 2)
end

-- Opens the course from the map, plays one radical and one stroke, and returns.
function radicals.visit(radical, stroke)
  radicals.enter()
  radicals.lesson(radical or 1)
  radicals.openStroke(stroke or 1)
  radicals.write(0)
  radicals.leave()
end

return radicals
