-- Finds any of the 1,200 characters on the literacy map, as a child would.
local map = {}
local stages = { { 1, 2 }, { 3, 6 }, { 7, 12 } }  -- the first and the last page of each stage

local function presentStage() return exists "btnSwitch6" and 3 or exists "btnSwitch4" and 2 or 1 end

function map.page(page)
  local stage = page < 3 and 1 or page < 7 and 2 or 3
  local first, last = table.unpack(stages[stage])
  if stage ~= presentStage() then  -- a stage opens at its first page
    tap("btnStage")
    wait(0.6)
    tap(stage == (presentStage() == 1 and 2 or 1) and "stageOther1" or "stageOther2")
    waitFor("btnSwitch" .. last - first + 1, 10)
    if page == first then return end
    wait(2)
  end
  tap("btnSwitch" .. page - first + 1)
end

-- Closes what the map shows when it opens: the suggestion of a character test, then a new medal.
function map.clear()
  dofile("tests/play/parts/football.lua").decline()
  for _ = 1, 80 do
    if not exists "logoCanvas" then return end
    wait(0.1)
  end
  error("the medal does not go", 2)
end

-- Opens a character's page, scrolls until its button can be reached, and taps it.
function map.open(character)
  local plate, last = "level" .. character .. "/plate", nil
  map.clear()
  if not exists(plate) then map.page((character - 1) // 100 + 1) end
  waitFor(plate, 20)
  wait(1.5)
  for _ = 1, 60 do
    local x = points(plate)[1][1]
    if (last and math.abs(x - last) < 5) or (x > 200 and x < 800) then return tap(plate) end
    last = x
    -- After the drag the map glides on.
    drag({ { 500, 300 }, { 500 - math.max(-400, math.min(400, (x - 500) / 2)), 300 } }, 0.3)
    wait(0.7)
  end
  error("the map does not come to character " .. character)
end

return map
