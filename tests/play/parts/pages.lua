-- Functions that use the parents' pages as a parent would.
local gate = dofile "tests/play/parts/parents.lua"
local pages = {}

-- Opens a sub-app's parents' page from its home screen: taps the gear and passes the parental gate.
function pages.open(gear, sceneName)
  tap(gear)
  gate.answer()
  waitScene(sceneName, 10)
  wait(1.5)
end

-- Opens the app centre's page for parents, whose gear asks no question.
function pages.openCentre()
  tap "setting"
  waitScene("SettingSceneCommon", 10)
  wait(1.5)
end

-- Scrolls the panel of learning settings until a row is well inside it, and taps the row.
function pages.tap(row)
  for _ = 1, 12 do
    local middle = points("card")[1][2]
    local below = points(row)[1][2] - middle
    if math.abs(below) < middle * 0.84 then break end
    local from = { points(exists "panelSystem" and "panelSystem/rail" or "learningPanel/rail")[1][1] - 10, middle }
    local to = { from[1], middle - (below > 0 and 1 or -1) * middle * 0.6 }
    drag({ from, to, to, to }, 0.6)
    wait(0.6)
  end
  tap(row)
  wait(0.3)
end

-- Answers a dialog, which must contain `question`.
function pages.answer(question, isYes)
  wait(0.6)
  for _, thing in ipairs(touchable()) do
    local box = thing[3]:match "([^/]+)/btnConfirm$"
    if box then
      assert(text(box .. "/txtMessage") == question, text(box .. "/txtMessage"))
      tap(box .. (isYes and "/btnConfirm" or exists(box .. "/btnCancel2") and "/btnCancel2" or "/btnCancel"))
      return wait(0.6)
    end
  end
  error("nobody asks " .. question, 2)
end

function pages.type(row, words)
  tap(row .. "/input")
  enterText(words)
  tapAt(table.unpack(points("pageTitle")[1]))  -- a tap outside the field ends the typing
  wait(0.2)
end

-- Turns the wheel with the child's age, which begins at 5, one year at a time.
function pages.chooseAge(age)
  tap "ageBtn"
  wait(0.6)
  local at = points("wheel")[1]
  local to = { at[1], at[2] + points("age5")[1][2] - points(age > 5 and "age6" or "age4")[1][2] }
  for _ = 1, math.abs(age - 5) do
    drag({ at, to, to }, 0.4)
    wait(0.5)
  end
  picture "age"
  tap "body/btnConfirm"
  wait(0.3)
end

return pages
