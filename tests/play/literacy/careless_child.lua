-- A child touches everything, drags things off the screen and taps twice: it still gets to the end of each module of a
-- literacy lesson.
local lesson = dofile("tests/play/parts/lesson.lua")

local function place() return { math.random(250, 1250), math.random(100, 610) } end
local function mess()
  for _ = 1, 20 do
    if math.random() < 0.6 then
      local at = place()
      for _ = 1, math.random(2) do tapAt(at[1], at[2]) end
    else
      drag({ place(), place(), { math.random(-200, 1800), math.random(-200, 900) } }, 0.3)
    end
    wait(0.3 * math.random())
  end
end

-- Taps each object of the given names that exists.
local function touch(...)
  for _, name in ipairs { ... } do
    if exists(name) then
      tapAt(table.unpack(points(name)[1]))  -- touches whatever is in front at that place
      wait(0.4)
    end
  end
end
local finish = {
  recognise = function() touch "card" end,
  study = function() touch("right1", "right2", "right3") end,
  practise = function()
    if exists "pairs" then
      for pair = 1, 3 do
        touch("pair" .. pair .. "_1", "pair" .. pair .. "_2")
        wait(1.5)
      end
    end
    for i = 1, 3 do
      if exists("right" .. i) and exists "basket" then drag({ points("right" .. i)[1], points("basket")[1] }, 0.3) end
    end
    touch "right"
  end,
  write = function()
    for stroke = 1, 5 do
      if exists("path" .. stroke) then drag(points("path" .. stroke), 0.3) end
      wait(0.6)
    end
  end,
}

open("MainScene")
for level = 1, 4 do
  waitFor("level" .. level .. "/plate", 30)
  wait(3)
  dofile("tests/play/parts/map.lua").clear()
  tap("level" .. level .. "/plate")
  for _, module in ipairs { "recognise", "study", "practise", "write" } do
    lesson.waitFor(module)
    wait(2)
    local name = scene()
    mess()
    for _ = 1, 80 do
      if scene() ~= name then break end
      finish[module]()
      wait(0.3)
    end
    assert(scene() ~= name, module .. " of level " .. level .. " does not end")
  end
  waitScene("MainScene", 40)
end
