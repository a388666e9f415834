-- Takes pinyin's test papers, reads aloud and plays the syllable training. Each function begins on a screen that is
-- already open.
local drills = {}
local Sort, Link, Supplement, Classify, Choice, Select, DoubleChoice = 0, 1, 2, 3, 4, 5, 6

local function placeOf(name) return points(name)[1] end
local function card(place) return "Word" .. place - 1 end
local function carry(place, to) drag({ placeOf(card(place)), to }, 0.05) end

-- For each type of question, a function that answers it. If `errs` is true, it gives a complete but wrong answer.
local solvers = {}

solvers[Sort] = function(cards, errs)
  local middle = placeOf "Grid"
  local unit = (placeOf("GridEnd")[1] - middle[1]) / 4.25
  local shown, letters = {}, 0
  for place, word in ipairs(cards) do
    if exists(card(place)) then shown[#shown + 1], letters = place, letters + utf8.len(word.answerString) end
  end
  local passed = 0
  for i, place in ipairs(shown) do
    local length = utf8.len(cards[place].answerString)
    local x = ((passed + length / 2) / letters - 0.5) * math.min(8, letters * 1.6)
    carry(place, { middle[1] + x * unit, middle[2] - (errs and i == 1 and 0.9 * unit or 0) })
    passed = passed + length
  end
end
solvers[Select] = solvers[Sort]

solvers[Link] = function(cards, errs)
  for place, word in ipairs(cards) do
    local sub = word.subQuestionIndex
    carry(place, placeOf("Sub" .. (errs and sub < 2 and 1 - sub or sub)))
  end
end

solvers[Classify] = function(cards, errs)
  for place, word in ipairs(cards) do
    carry(place, placeOf("Sub" .. (errs and place == 1 and 1 - word.subQuestionIndex or word.subQuestionIndex)))
    wait(0.2)
  end
end

solvers[Choice] = function(cards, errs)
  local answered = {}
  for place, word in ipairs(cards) do
    local sub = word.subQuestionIndex
    if not answered[sub] and (word.sortIndex == 0) ~= (errs and sub == 0) then
      carry(place, placeOf("Sub" .. sub .. "/Line"))
      answered[sub] = true
    end
  end
end
solvers[DoubleChoice] = solvers[Choice]

-- To make a mistake, a card is put on the wrong line. If there is only one line, the card is put on the wrong side of
-- the card that is already there.
solvers[Supplement] = function(cards, errs)
  for place, word in ipairs(cards) do
    local sub = word.subQuestionIndex
    if sub >= 0 and word.positionType == 0 then
      local to = placeOf("Sub" .. (errs and exists "Sub1" and 1 - sub or sub) .. "/Line")
      local isBefore = word.sortIndex == 0 and not errs
      carry(place, { to[1] + (isBefore and -40 or 40), to[2] })
    end
  end
end

function drills.question() return ask("QuestionController", "ShownQuestion") end

function drills.answer(errs)
  local question = drills.question()
  solvers[question.questionType](question.questionWordList, errs or false)
end

-- Answers the whole paper, until it can be handed in. `errs(number, question)` returns where to make a mistake;
-- `seen(number, question, isAnswered)` is called before and after each answer.
function drills.answerPaper(errs, seen)
  waitScene("SpellExamScene", 10)
  wait(0.2)
  for number = 1, ask("QuestionController", "QuestionCount") do
    assert(ask("QuestionController", "CurrentQuestionIndex") == number - 1, "the paper did not move on")
    local question = drills.question()
    if seen then seen(number, question, false) end
    drills.answer(errs and errs(number, question))
    if seen then seen(number, question, true) end
    wait(0.9)
  end
  assert(text "txtMessage" == "是否提交试卷？")
end

-- Hands the paper in and returns the score.
function drills.handIn()
  tap "btnConfirm"
  waitScene("GradeScene", 5)
  wait(0.2)
  return tonumber(text "tex-grade")
end

function drills.takePaper(errs, seen)
  drills.answerPaper(errs, seen)
  return drills.handIn()
end

-- Goes through all pages of mistakes from the marked paper, and returns their number.
function drills.review(seen)
  tap "btn-mistake"
  wait(0.8)
  local pages = tonumber(text "tex-mistakeNum")
  for page = 1, pages do
    assert(text "tex-currentIndex" == tostring(page))
    if seen then seen(page) end
    tap "btn-next"
    wait(0.3)
  end
  return pages
end

-- Leaves a paper, its result, reading aloud or the dictionary by the back button.
function drills.leave()
  tap "btnGameBack"
  wait(0.4)
  tap "btnLeave"
  wait(1)
end

function drills.pressInReading(button)
  waitUntil(function() return ask("Read", "TakesTaps") end, 10, "the end of the sound")
  tap(button)
end

function drills.record()
  waitUntil(function() return ask("Read", "TakesTaps") end, 10, "the end of the sound")
  local button = placeOf "btn_record"
  drag({ button, button }, 0.6)
  wait(0.5)
end

-- Reads the text of every card aloud and marks it as right. Returns the cards in their order.
function drills.readAloud()
  waitScene("ReadScene", 10)
  microphone "Audios/Read/read_a"
  local read = {}
  for number = 1, tonumber(text("nums"):match "/(%d+)") do
    if number > 1 then drills.pressInReading "btn_next" end
    drills.record()
    drills.pressInReading "btn_confirm"
    wait(0.3)
    tap "read_right_bg"
    wait(1.1)
    read[number] = ask("Read", "ShownContents")
  end
  return read
end

-- Opens a training level from the first menu of the training, or from one of its pages.
function drills.tapLevel(id)
  waitScene("SpellTrainingScene", 10)
  wait(0.4)
  if not exists("Level" .. id) then
    if not exists "MainMenus" then tap "CanvasTraining/btnBack" end
    wait(0.3)
    tap("MainMenus/" .. (id <= 7 and 0 or id <= 14 and 1 or id == 15 and 2 or 3))
    wait(0.3)
  end
  tap("Level" .. id)
end

-- Answers all questions of a training level, the first `mistakes` of them wrongly.
function drills.answerTraining(mistakes, seen)
  waitScene("scene_1", 20)
  wait(0.2)
  for number = 1, 10 do
    waitUntil(function() return ask("Run", "RightOption") > 0 end, 10, "the next question")
    local right = ask("Run", "RightOption")
    if seen then seen(number) end
    tap("option" .. (number <= (mistakes or 0) and right % 4 + 1 or right))
  end
end

-- Answers all questions of a training level and waits for its result.
function drills.train(mistakes, seen)
  drills.answerTraining(mistakes, seen)
  waitScene("SpellTrainResultScene", 5)
  wait(0.3)
end

return drills
