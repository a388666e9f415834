-- Solves the quizzes of mathematics, whatever their questions are.
local makers = dofile "tests/play/parts/makers.lua"
local test = {}
local MultiChoice, JoinLines, DragSorting = 4, 6, 7

function test.waitList()
  waitScene("MathExamListScene", 20)
  waitFor("Item0", 10)
  wait(2)
end

-- Turns to a quiz's page and taps it.
function test.tap(id)
  while ask("pages", "currentPageIndex") < (id - 1) // 8 do
    local middle = points("pages")[1]
    drag({ { middle[1] + 300, middle[2] }, { middle[1] - 300, middle[2] } }, 0.3)
    wait(0.6)
  end
  tap("Item" .. id - 1)
end

function test.open(id)
  test.tap(id)
  waitScene("scene_1", 20)
  wait(2)
end

function test.leave()
  tap "btnGameBack"
  wait(0.6)
  tap "btnLeave"
  test.waitList()
end

-- Waits until the question has been read aloud. Returns its pictures, each with `type` and `right`.
function test.listen()
  for _ = 1, 100 do
    if ask("MathTest", "IsListening") then return ask("MathTest", "Question").sprites end
    wait(0.2)
  end
  error("the question is never over", 2)
end

function test.join(source, target)
  drag({ points("object_" .. source)[1], points("object-" .. target)[1] }, 0.25)
  wait(0.1)
end

function test.place(piece, side)
  drag({ points(piece)[1], points("trigger_obj/" .. side)[1] }, 0.25)
  wait(0.1)
end

function test.piece(pictures, i) return ("object_%d_%d"):format(i, pictures[i].right and 1 or 2) end

-- Chooses the right answer, or a wrong one with `errs`.
function test.choose(pictures, errs)
  local kind = pictures[1].type
  for i, picture in ipairs(pictures) do
    if kind == JoinLines then
      if i <= 5 then test.join(i, errs and i <= 2 and 3 - i or i) end
    elseif kind == DragSorting then
      test.place(test.piece(pictures, i), picture.right == not errs and "left" or "right")
    elseif picture.right == not errs then
      tap("object_" .. i)
      wait(0.1)
      if kind ~= MultiChoice then break end
    end
  end
  wait(kind == DragSorting and 0.7 or 0.1)
end

function test.submit()
  assert(ask("static_object/answer", "isSelect"), "the answer button is not ready")
  tap "static_object/answer"
  wait(1.4)
end

-- Answers all questions, wrongly those whose numbers are keys of `mistakes`. `chosen` is called with the number and
-- type of each question before the answer is given. Returns the score.
function test.take(mistakes, chosen)
  for number = ask("MathTest", "step") + 1, ask("MathTest", "max_step") do
    local pictures = test.listen()
    test.choose(pictures, mistakes and mistakes[number])
    if chosen then chosen(number, pictures[1].type) end
    test.submit()
  end
  assert(ask("MathTest", "isOver"), "the test is not over")
  return tonumber(text "userScore")
end

-- Opens the list of quizzes with all quizzes unlocked, as a link from a partner company's tablet does.
function test.openAll(row)
  makers.choose("Math parents", row or "All tests")
  test.waitList()
end

return test
