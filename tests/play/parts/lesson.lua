-- Plays the modules of a literacy lesson as a child would.
local lesson = {}

-- Waits until a finger can reach an object of that name, and returns its place.
local function reachable(name)
  for _ = 1, 80 do
    for _, thing in ipairs(touchable()) do
      if thing[3]:find("/" .. name .. "$") then return thing[1], thing[2] end
    end
    wait(0.1)
  end
  error(name .. " does not come within reach")
end
local covered = 2  -- seconds until the loading screen before a new scene is gone
lesson.shown = 5  -- seconds from the opening of a writing scene until a child can write

-- Waits for a module's scene, whatever its name is, and watches a film that comes before it.
function lesson.waitFor(module)
  local name = module == "recognise" and "recognize" or module
  for _ = 1, 600 do
    if scene():find("^" .. name .. "scene") then return end
    wait(0.1)
  end
  error("the module " .. module .. " did not come; it is still " .. scene(), 2)
end

function lesson.recognise()
  wait(covered)
  for _ = 1, 3 do
    waitFor("finger", 12)
    tap("card")
    wait(1)
  end
end

function lesson.study()
  wait(covered)
  waitFor("right1", 12)
  wait(0.6)
  tap("right1")
  waitFor("field", 6)
  wait(1)
  for i = 1, 3 do tap("right" .. i) wait(0.3) end
end

-- Plays the practice module, whichever game it has.
function lesson.practise()
  wait(covered)
  waitFor("field", 12)
  wait(1)
  if exists("basket") then
    for i = 1, 3 do
      drag({ points("right" .. i)[1], points("basket")[1] }, 0.4)
      wait(0.4)
    end
  elseif exists("listen") then
    for _ = 1, 4 do
      waitFor("right", 6)
      wait(0.6)
      tap("right")
      wait(1)
    end
  elseif exists("pairs") then
    wait(3.2)
    for pair = 1, 3 do
      for side = 1, 2 do
        tap("pair" .. pair .. "_" .. side)
        wait(0.4)
      end
      wait(1.2)
    end
  else
    for _ = 1, 4 do
      waitFor("right", 8)
      wait(2.5)
      tapAt(reachable "right")
      wait(0.3)
    end
  end
end

-- Writes the character twice, along each stroke.
function lesson.write()
  wait(covered + lesson.shown)
  for _ = 1, 2 do
    waitFor("finger", 15)
    for stroke = 1, 30 do
      if not exists("path" .. stroke) then break end
      drag(points("path" .. stroke), 0.4)
      wait(0.5)
    end
    wait(2)
  end
end

-- Plays a whole lesson, from the tap on the map to the return to the map.
function lesson.play()
  for _, module in ipairs { "recognise", "study", "practise", "write" } do
    lesson.waitFor(module)
    lesson[module]()
  end
  waitScene("MainScene", 40)
  wait(3)
end

return lesson
