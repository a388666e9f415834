-- Every kind of question in mathematics quizzes is answered wrongly and reviewed. Then: what a child may do before it
-- answers, and quizzes with a second try, which only the developers' menu opens.
local maths, test = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/math_quizzes.lua"
local function isReady() return ask("static_object/answer", "isSelect") end
local function isAt(object, place)
  local now = points(object)[1]
  return math.abs(now[1] - place[1]) + math.abs(now[2] - place[2]) < 3
end
local function skipTo(number)
  while ask("MathTest", "step") + 1 < number do
    test.choose(test.listen())
    test.submit()
  end
  return test.listen()
end
maths.first()
test.openAll()
picture "list"

-- Together, these three quizzes have all kinds of questions.
for id = 1, 3 do
  test.open(id)
  assert(test.take { true, true, true, true, true } == 0)
  picture("result" .. id)
  tap "btnReview"
  wait(0.3)
  tap "btnPrevious"
  for number = 1, 5 do
    assert(text "txtWrong" == ("错误%d/5"):format(number) and exists("feedback_page/content/card" .. number))
    picture(("review%d_%d"):format(id, number))
    tap "btnNext"
    wait(0.2)
  end
  assert(text "txtWrong" == "错误5/5", "there is no sixth")
  tap "btnResult"
  wait(0.3)
  test.leave()
end

-- The child cannot choose while the question is being read, and cannot answer before it has chosen.
test.open(1)
test.listen()
tap "speaker"
wait(0.3)
tap "object_1"
test.listen()
tap "static_object/answer"
wait(1.5)
assert(not isReady() and text "txtLabel" == "1/5")

-- One picture too many makes the answer wrong, until it is tapped again.
local pictures = skipTo(4)
test.choose(pictures)
for _ = 1, 2 do
  tap "object_2"
  wait(0.4)
end
test.submit()

-- Pictures that the child drags return to their first position if they are dropped outside the answer areas or on a
-- full one, or dragged out of an area.
pictures = test.listen()
local first, fourth = test.piece(pictures, 1), test.piece(pictures, 4)
local home, fourthHome = points(first)[1], points(fourth)[1]
drag({ home, { home[1] + 200, home[2] - 40 } }, 0.2)
wait(0.8)
assert(isAt(first, home))
for i = 1, 4 do test.place(test.piece(pictures, i), "right") end
wait(0.8)
assert(isAt(fourth, fourthHome) and not isAt(first, home))
for i = 1, 3 do
  local at = points(test.piece(pictures, i))[1]
  drag({ at, { at[1], at[2] - 220 } }, 0.3)
  wait(0.8)
end
assert(isAt(first, home) and not isReady())
test.choose(pictures)
test.submit()
assert(text "userScore" == "100")
test.leave()

-- A connecting line that doesn't end at a picture disappears, and the question can no longer be submitted. In the next
-- question, choosing only one of two right pictures counts as a mistake.
test.open(2)
test.choose(skipTo(4))
assert(isReady())
local source = points("object_1")[1]
drag({ source, { source[1] + 30, source[2] + 100 } }, 0.2)
wait(0.2)
assert(not isReady() and not exists "slider/dynamic_object/layout_4/line_1")
test.join(1, 1)
test.submit()
test.listen()
tap "object_2"
wait(0.2)
test.submit()
assert(text "userScore" == "80")
test.leave()

test.openAll "Test with retry"
test.open(1)
test.choose(test.listen(), true)
test.submit()
assert(text "txtLabel" == "1/5" and exists "static_object/back")
for i, choice in ipairs(ask("MathTest", "Question").sprites) do
  if choice.right then tap("object_" .. i) end
end
wait(0.3)
test.submit()
assert(test.take() == 100)
