-- Opens the mathematics sub-app and plays its levels as a child would.
local start = dofile "tests/play/parts/start.lua"
local films = dofile "tests/play/parts/films.lua"
local maths = {}

function maths.waitHome()
  waitScene("MathMainScene", 20)
  waitFor("levelItem1", 10)
  wait(2.5)
end

-- Opens the mathematics sub-app from the app centre, without its introductory film.
function maths.enter()
  setPref("kUserSetting_IsShowBootstrapVideoZozid", 1)
  setPref("Math_UserDefault_LevelLimit", 0)
  setPref("Math_UserDefault_TimeLimit", 0)
  maths.tapIsland()
  maths.waitHome()
end

function maths.tapIsland() start.tapIsland "math" end

function maths.first()
  start.first()
  maths.enter()
end

-- Scrolls to a level's button and taps it.
function maths.open(level)
  local card = "levelItem" .. level
  for _ = 1, 60 do
    local x = points(card)[1][1]
    if x > 150 and x < 850 then break end
    drag(x > 500 and { { 800, 400 }, { 450, 400 }, { 450, 400 } } or { { 300, 400 }, { 650, 400 }, { 650, 400 } }, 0.6)
    wait(1)
  end
  tap(card)
end

-- Waits until the scene accepts touches. Returns false if another scene opens instead.
function maths.waitTask()
  local name = scene()
  for _ = 1, 200 do
    if scene() ~= name or exists "MathLevelOver" then return false end
    if ask("Level", "Hint") then
      wait(0.7)
      return true
    end
    wait(0.2)
  end
  error("no task came in " .. name, 2)
end

-- Solves a task by making the moves that the pointing finger would show.
function maths.solve()
  for _ = 1, 30 do
    local hint = ask("Level", "Hint")
    if not hint then return end
    local from = "board/" .. hint[1]
    if hint[2] then drag({ points(from)[1], points("board/" .. hint[2])[1] }, 0.2) else tap(from) end
    wait(0.25)
  end
  error("a task of " .. scene() .. " does not end", 2)
end

-- Solves all tasks of a scene. `before` is called with the number of each task before it is solved. Returns the number
-- of tasks.
function maths.playScene(number, before)
  waitScene("scene_" .. number, 60)
  wait(2)
  local count = 0
  while maths.waitTask() do
    count = count + 1
    if before then before(count) end
    maths.solve()
  end
  return count
end

-- Plays a level from its first scene to its stars; `before` also gets the scene's number. Returns the film's length.
function maths.play(id, before)
  local seconds
  for number = 1, (id == 2 or id == 4) and 5 or 4 do
    local count = maths.playScene(number, before and function(task) before(number, task) end)
    assert(count == 3, ("level %d, scene %d has %d tasks"):format(id, number, count))
    if number == 1 then
      seconds = films.waitFor()
      films.watch()
    end
  end
  waitFor("MathLevelOver", 5)
  wait(3)
  return seconds
end

function maths.leave()
  tap "btnReturn"
  maths.waitHome()
end

function maths.stars(id)
  local stars = 0
  while exists(("levelItem%d/stars/Star%d"):format(id, stars + 1)) do stars = stars + 1 end
  return stars
end

return maths
