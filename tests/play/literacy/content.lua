-- Literacy lessons can be completed from their title to their reward: the five built-in ones, with their films, and
-- downloaded ones.
local start = dofile("tests/play/parts/start.lua")
local map = dofile("tests/play/parts/map.lua")
local lesson = dofile("tests/play/parts/lesson.lua")
local football = dofile("tests/play/parts/football.lua")
local courses = dofile "tests/play/parts/courses.lua"

local function play(character)
  local learned = tonumber(text "total")
  map.open(character)
  lesson.play()
  football.decline()
  wait(6)  -- time for a new medal's award
  assert(tonumber(text "total") == learned + 1, "character " .. character .. " does not count")
end

start.first()
start.openLiteracy()
for character in courses.pick("built-in literacy lessons", 5) do play(character) end
for later in courses.pick("fetched literacy lessons", 1195, 95) do play(5 + later) end
