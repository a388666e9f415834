-- The last page of the literacy map opens at its first character, and arrows lead from page to page.
local start = dofile "tests/play/parts/start.lua"
local map, characters = dofile "tests/play/parts/map.lua", dofile "tests/play/parts/characters.lua"
local function seen(name)
  local x = points(name)[1][1]
  return x > 0 and x < 1000
end
local function settle(name)
  waitFor(name, 20)
  wait(2.5)
end

start.first()
start.openLiteracy()
assert(not exists "pageBefore", "there is no page before the first")

resize(1280, 720)  -- another window size makes the map open again
wait(2)
assert(math.abs(points("btnSwitchMove")[1][1] - points("btnSwitch1")[1][1]) < 2, "the mark has left its number")

-- Another scene opens while the map is turning a page.
for page, level in ipairs { "level1/plate", "level101/plate" } do
  tap("btnSwitch" .. page)
  wait(page * 0.05)
  tap "btnFree"
  waitScene("FreeClassScene", 10)
  wait(1)
  tap "btnClose"
  settle(level)
  assert(not exists "CanvasLoading(Clone)", "the cover stays for ever")
end

map.page(11)
settle "level1001/plate"
for _ = 1, 80 do
  if exists "pageAfter" then break end
  drag({ { 900, 300 }, { 100, 300 } }, 0.15)
  wait(0.2)
end
wait(1.5)
tap "pageAfter"
settle "level1101/plate"
assert(seen "level1101/plate", "the last page must open at its beginning")

-- The arrow back to the child's level is hidden while the panel with the map's stages is open, since both have the same
-- place.
assert(exists "imgQuickReturnLeft")
tap "btnStage"
wait(0.6)
assert(not exists "imgQuickReturnLeft")
tap "btnStage"
wait(0.6)
tap "imgQuickReturnLeft"
settle "level1/plate"

tap "level1/plate"
waitScene("recognizescene", 30)
wait(1)
assert(pref "kUserSetting_TodayCenterAppStartChinese", "the course must have been counted")

-- The dialog of the map's stages leads to each stage that is open.
characters.restartWith(200)
map.clear()
for stage, level in ipairs { "level1/plate", "level201/plate" } do
  tap "btnStages"
  wait(0.5)
  tap("dialogLevel" .. stage)
  waitScene("LoadingScene", 5)
  waitScene("MainScene", 20)
  settle(level)
end

-- The next character to learn is the first one of its page: no other button covers its button.
local x, y = table.unpack(points("level201/plate/stateBg")[1])
tapAt(x + 30, y - 30)
waitScene("recognizescene", 30)
