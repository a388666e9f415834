-- The kinds of questions in a mathematics quiz. A question does not state which choices are right: `fits` finds them by
-- their values, and the build stops if their number is wrong.
local ask = { Tall = 0, Wide = 1, BelowPicture = 2, InRow = 3, MultiChoice = 4, UpAndDown = 5, JoinLines = 6,
  DragSorting = 7 }

local function judged(kind, say, items, fits, least, most)
  local test = type(fits) == "function" and fits or function(value) return value == fits end
  local question, count = { type = kind, say = say, items = items, right = {} }, 0
  for i, item in ipairs(items) do
    question.right[i] = test(item.value, items) and true or false
    count = count + (question.right[i] and 1 or 0)
  end
  if count < least or count > most then error(("%s: this kind of question cannot have %d right answers"):format(say,
      count), 3) end
  return question
end

local function extreme(pick)
  return function(value, items)
    for _, item in ipairs(items) do
      if pick(value, item.value) ~= value then return false end
    end
    return true
  end
end
ask.most, ask.least = extreme(math.max), extreme(math.min)

-- A question with two to four choices, one of which is right. `fits` is the right choice's value, or a function that
-- returns true for it. `shown` is a picture above the choices.
function ask.choose(say, items, fits, shown)
  local kind = #items == 4 and ask.InRow or shown and ask.BelowPicture or #items == 2 and ask.Wide or ask.Tall
  local question = judged(kind, say, items, fits, 1, 1)
  question.shown = shown
  return question
end

-- A question about choosing one of two items, which always stand one above the other in the given order.
function ask.upDown(say, items, fits) return judged(ask.UpAndDown, say, items, fits, 1, 1) end

-- A question about choosing all items that fit, two to four of six.
function ask.every(say, items, fits) return judged(ask.MultiChoice, say, items, fits, 2, 4) end

-- A question in which the child draws lines between five pictures and their partners. `partner` returns the partner for
-- a picture's value.
function ask.join(say, items, partner)
  local question, seen = { type = ask.JoinLines, say = say, items = table.move(items, 1, 5, 1, {}), right = {} }, {}
  for i, item in ipairs(items) do
    if seen[item.value] then error(say .. ": two items have the same value", 2) end
    seen[item.value], question.items[i + 5] = true, partner(item.value)
    if question.items[i + 5].value ~= item.value then error(say .. ": an item has no partner", 2) end
  end
  return question
end

-- A question about sorting six items: those that fit belong on the left. `signs` are the items above the two areas.
function ask.sort(say, items, fits, signs)
  local question = judged(ask.DragSorting, say, items, fits, 3, 3)
  question.signs = signs
  return question
end

return ask
