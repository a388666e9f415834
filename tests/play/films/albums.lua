-- Poems and mathematics videos play to their end, earn their coins and lead on to the next one in the list.
local start, films = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/films.lua"
local maths = dofile "tests/play/parts/math.lua"
local courses = dofile "tests/play/parts/courses.lua"

local function watchForCoins()
  local before = pref "kUserSetting_GoldNumTemp" or 0
  wait(0.5)
  assert(films.waitFor() > 10 and films.position() < 2)
  films.watch()
  wait(0.5)
  assert(pref "kUserSetting_GoldNumTemp" == before + 5, "the film does not count as watched")
end

start.first()
start.openLiteracy()
tap "btnAncient"
waitScene("PlayerVideoScene", 20)
films.waitFor()
for poem in courses.pick("poems", 18) do
  local row = (poem - 1) % 6
  tap("topItem" .. (poem - 1) // 6)
  wait(1)
  if not exists(("rightItem%d/face/playImg"):format(row)) then ask("rightItem" .. row, "Click") end
  watchForCoins()
  assert(exists(("rightItem%d/face/playImg"):format((row + 1) % 6)), "no poem follows " .. poem)
end
assert(not exists "topItem3" and not exists "rightItem6", "there are more poems")

restart()
start.again()
maths.enter()
tap "math_knowledge"
local categories = { 9, 8, 6, 7 }  -- the number of videos in each category
for video in courses.pick("math videos", 30) do
  local category, row = 1, video - 1
  while row >= categories[category] do category, row = category + 1, row - categories[category] end
  waitFor("categoryContent/" .. category - 1)
  wait(1)
  tap("categoryContent/" .. category - 1)
  wait(0.5)
  for _ = 1, row < 6 and 0 or 2 do drag({ { 800, 550 }, { 800, 250 } }, 0.3) end
  wait(1)
  tap("VideoContent/" .. row)
  watchForCoins()
  assert(ask("CanvasViedo", "playIndex") == (row + 1) % categories[category], "no video follows " .. video)
  tap "CanvasBack/btnBack"
end
