-- Plays the character test, which is a penalty shoot-out.
local football = {}

-- Answers all questions and returns the score. `misses` is the set of the questions that are answered wrongly.
function football.play(misses, seen)
  waitScene("ExamGameScene", 20)
  for _ = 1, 600 do
    if exists "resultPlane" then
      wait(1)
      return tonumber(text("person"):match "%d+")
    end
    local right = ask("ExamGame", "RightCard")
    if right >= 0 then
      local number = tonumber(text("countTxt"):match "%d+")
      wait(0.6)
      if seen then seen(number) end
      tap("card" .. math.tointeger((misses or {})[number] and (right + 1) % 4 or right))
    end
    wait(0.5)
  end
  error("the test does not end", 2)
end

-- Plays a whole character test, which the map has suggested or its button opens, and returns to the map.
function football.take(misses)
  local isSuggested = exists "btnGoExam"
  if isSuggested then
    tap "btnGoExam"
  else
    tap "btnTrain"
    waitFor("words/4", 20)
    wait(1)
    for i = 0, 4 do tap("words/" .. i) end
    tap "startBtn"
  end
  local score = football.play(misses)
  tap(isSuggested and "jxxxBtn" or "jxcsBtn")
  if not isSuggested then
    waitFor("slots", 20)
    tap "btnBack"
  end
  waitScene("MainScene", 20)
  wait(1)
  return score
end

-- Closes the map's suggestion of a character test, if there is one.
function football.decline()
  if not exists "btnDecline" then return end
  tap "btnDecline"
  dofile("tests/play/parts/parents.lua").answer()
end

return football
