-- A spoken sentence is recorded and scored through the calls that level scripts make to the device.
local start = dofile "tests/play/parts/start.lua"
local films = dofile "tests/play/parts/films.lua"

local told = dofile("tests/play/parts/boxes.lua").told
local function answer()
  tap "rows/Say: I like noodles"
  local said = told()
  return tonumber(said:match "^(%d+)%+") or said
end

start.first()
open "MakersScene"
tap "pages/Speech"
wait(0.3)
assert(answer() == 0)  -- silence scores 0
films.say "I like noodles."
assert(answer() > 80)
films.say "Close the door."
assert(answer() <= 40)
microphone(false)
assert(answer():find "^error.*麦克风")
