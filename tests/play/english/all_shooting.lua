-- Word-shooting levels are fetched from their map and can be won; ALL=1 plays all twenty. A boss that is left alone wins.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"

local function backToMap()
  tap "btnGameBack"
  extras.waitMap()
end

english.first()
tap "dg_spelling"
extras.waitMap()
english.shot "map"
for _, id in ipairs(extras.some(20)) do
  extras.tapLevel(id)
  extras.winShooting()
  backToMap()
  local button = points("Level" .. id)[1][1]
  assert(button > 0 and button < 2 * points("scrollLevel")[1][1], "the map shows the level that was played")
  assert(exists("Level" .. id .. "/textName") and not exists("Level" .. id .. "/imgStatus"))
end
english.shot "map_end"

extras.tapLevel(20)
extras.waitShooting()
extras.shootMonsters()
waitFor("button_panel(Clone)", 60)
wait(4)
assert(not exists "boss" and not exists "goldPig")
