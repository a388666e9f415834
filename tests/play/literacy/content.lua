-- The lessons of the first levels, each from its title to its reward, and of five later ones, whichever the seed
-- picks.
local start = dofile("tests/play/parts/start.lua")
local map = dofile("tests/play/parts/map.lua")
local lesson = dofile("tests/play/parts/lesson.lua")
local football = dofile("tests/play/parts/football.lua")

local function play(character)
  print("character " .. character)
  map.open(character)
  for _, module in ipairs { "recognise", "study", "practise", "write" } do
    lesson.waitFor(module)
    lesson[module]()
  end
  start.waitScene("MainScene", 40)
  wait(3)
  football.decline()
  wait(6)  -- a medal may be shown
end

start.first()
start.openLiteracy()
for character = 1, 5 do play(character) end
for game = 1, 5 do play(math.random(6 + (game - 1) * 239, game * 239 + 5)) end
