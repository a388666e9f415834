-- Levels of word shooting are downloaded from their map and won. Without any taps, the boss wins.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local courses = dofile "tests/play/parts/courses.lua"

local function backToMap()
  tap "btnGameBack"
  extras.waitMap()
end

english.first()
tap "dg_spelling"
extras.waitMap()
picture "map"
local first = points("Level1")[1]
drag({ { first[1] + 300, first[2] }, first }, 0.3)
tap "Level2"
wait(2)
assert(exists "GuideMask(Clone)" and points("Level1")[1][1] == first[1], "the first visit leads to level 1")
for id in courses.pick("English word-shooting levels", 20) do
  extras.tapLevel(id)
  extras.winShooting()
  backToMap()
  local button = points("Level" .. id)[1][1]
  assert(button > 0 and button < 2 * points("scrollLevel")[1][1], "the map shows the level that was played")
  assert(exists("Level" .. id .. "/textName") and not exists("Level" .. id .. "/imgStatus"))
end
picture "map_end"
assert(not exists "GuideMask(Clone)" and pref "UserDefaultKey_FirstZazariZuvi" == 1)

extras.tapLevel(20)
extras.waitShooting()
extras.shootMonsters()
waitFor("button_panel(Clone)", 60)
wait(4)
assert(not exists "boss" and not exists "goldPig")
