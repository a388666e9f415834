-- Without a network, lists whose pictures were never downloaded show built-in ones, so that children who cannot read can
-- still choose.
local start = dofile "tests/play/parts/start.lua"
local english, maths = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/math.lua"

local function isRead(name) return table.concat(filesRead(), "\n"):find("Sprites/" .. name .. ".png", 1,
  true) ~= nil end
local function assertAllRead(name, count)
  for id = 1, count do assert(isRead(name .. id), name .. id) end
end

english.first()
network(false, true)
for door, pictures in pairs { dg_picture_book = "bookicon/", btn_evaluating = "EnglishAssessment/cover" } do
  tap(door)
  waitFor "Item0"
  assertAllRead(pictures, 20)
  open "EnglishMainSceneNew"
  english.waitHome()
end

-- The list of word cards is only downloaded when it is opened, with the pictures of its first category.
network(true, true)
tap "dg_magic_card"
waitFor "Item0"
network(false, true)
for category = 1, 2 do
  ask("MenuItem" .. category, "ClickMenu")
  wait(0.5)
end
assertAllRead("EnglishPaintList/card", 12)

network(true, true)
restart()
start.again()
maths.enter()
network(false, true)
tap "math_knowledge"
for category = 0, 3 do
  waitFor("VideoContent/5", 10)
  tap("categoryContent/" .. category)
  wait(0.5)
end
assert(not isRead "MathTest/no_picture", "a video has no picture of its own")
