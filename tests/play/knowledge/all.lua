-- Knowledge courses can be completed, with film, questions and summary, and earn their stars in the report.
local know = dofile "tests/play/parts/knowledge.lua"
local courses = dofile "tests/play/parts/courses.lua"
local done, count = {}, 0

-- The place of the first course in the item's album that isn't done.
local function nextPlace(item)
  for place = 0, 3 do
    if not done[(item - 1) // 4 * 4 + place + 1] then return place end
  end
end

know.first()
for item in courses.pick("knowledge courses", 20) do
  know.open(item)
  know.complete()
  tap "gameset_home"
  done[item], count = true, count + 1
  wait(1)
  know.awaitMenu "Level2"
  local place = nextPlace(item)
  assert(not place or ask("Level2", "CurrentIndex") == place, "the next course is not in the middle")
  tap "btnBack"
  know.awaitMenu "Level1"
end
know.openReport()
assert(tonumber(text "doneCourses") == count and tonumber(text "donePoints") == 3 * count)
for item = 1, 20 do assert(know.stars(item) == (done[item] and 3 or 0), item) end
