-- Pinyin's test papers can be completed with full marks, and every type of question can be answered wrongly and
-- reviewed.
local pinyin, drills = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_drills.lua"
local courses = dofile "tests/play/parts/courses.lua"
pinyin.first()
pinyin.complete(20)

local best = {}
for index in courses.pick("pinyin test papers", 15) do
  pinyin.openCard("exam", index)
  local score = drills.takePaper(nil, function(_, question, isAnswered)
    assert(index > 2 or question.questionType ~= 6 or exists "Label/mark", "tones are words only")
    picture(("paper%02d_%02d%s"):format(index, question.questionIndex, isAnswered and "b" or "a"))
  end)
  assert(score == 100 and not exists "btn-mistake", ("test %d gives %d"):format(index, score))
  best[index] = score
  drills.leave()
end

-- Every type of answer can be corrected; after a correction the paper does not go on by itself.
pinyin.openCard("exam", 4)
waitScene "SpellExamScene"
wait(0.3)
local function turn(side)
  -- The button's two arrows are in the corners of the screen, so a tap on its middle hits neither.
  local middle = points("btn_Change")[1]
  tapAt(side < 0 and 74 or 2 * middle[1] - 90, middle[2])
  wait(0.9)
end
local count = ask("QuestionController", "QuestionCount")
for number = 1, count do
  drills.answer(true)
  wait(0.9)
  if number < count then turn(-1) else tap "btnCancel2" end
  wait(0.4)
  drills.answer()
  wait(0.3)
  drills.answer() -- a line cannot end at a card that already has one
  wait(0.9)
  assert(ask("QuestionController", "CurrentQuestionIndex") == number - 1)
  turn(1)
end
tap "btn_Submit"
wait(0.4)
tap "btnConfirm"
waitScene "GradeScene"
wait(0.2)
assert(text "tex-grade" == "100", text "tex-grade")
drills.leave()

-- Going back and forth changes no answers; at the first question there is no button back.
pinyin.openCard("exam", 3)
waitScene "SpellExamScene"
wait(0.3)
for _, step in ipairs { { -1, 0 }, { 1, 1 }, { -1, 0 } } do
  turn(step[1])
  assert(ask("QuestionController", "CurrentQuestionIndex") == step[2] and not exists "btn_Submit")
end

-- Paper 3 has all seven types of questions. Its two Link questions and its Classify question take two pages each in the
-- review.
local types = {}
local score = drills.takePaper(function(_, question)
  types[question.questionType] = true
  return true
end)
for type = 0, 6 do assert(types[type], "no question of type " .. type) end
assert(score > 0 and score < 50, score)
picture "marks"
assert(drills.review(function(page) picture("mistake" .. page) end) == 13)
tap "btn-mistake"
wait(0.8)
assert(exists "Examination" and not exists "Mistake")
drills.leave()

restart()
pinyin.again()
tap "CanvasMain/PanelBottomButton/btnExam"
pinyin.turnTo("exam", 3)
assert(tonumber(text "examItem3/goScore") == (best[3] or score), "the better score is kept")
