-- The mascot plays the animation that a button chooses. An animal glides to the Chinese character that belongs to it,
-- and back from a wrong one. Coins fly.
local function place(name) return points(name)[1] end
local function isAt(name, there)
  local here = place(name)
  return math.abs(here[1] - there[1]) < 2 and math.abs(here[2] - there[2]) < 2
end

open "MotionScene"
tap "btnWave"
tap "btnJump"

local home = place "cardCat"
drag({ home, place "place" })
assert(isAt("cardCat", home) == false)
wait(1)
assert(isAt("cardCat", home), "a wrong animal glides back")

drag({ place "cardRabbit", place "place" })
waitFor("coin_0", 3)
assert(isAt("cardRabbit", place "place"), "the rabbit stays at its character")

wait(2)
assert(not exists "coin_3", "all coins have arrived")
