-- The five kinds of tasks in mathematics. Each works out its answer from the values of its cards, and refuses a task
-- without an answer or with more than one.
--
-- A card is { value, drawing } or { value, text }. Every task has `kind`, `say` (the spoken task), and `answer`, which
-- is spoken when the task is solved. Above its cards, a task may show a wide drawing `stem` and a `formula`.
local tasks = {}

function tasks.card(value, drawing) return { value = value, drawing = drawing } end
function tasks.numeral(value, shown) return { value = value, text = tostring(shown or value) } end

local function check(isSound, task, what)
  if not isSound then error(("%s: %s"):format(task.say, what), 0) end
end

-- Shuffles a task's cards; each build gives the same order.
local function mixed(task, cards)
  local list, seed = { table.unpack(cards) }, 0
  for _, byte in ipairs { (task.say .. task.answer):byte(1, -1) } do seed = (seed * 31 + byte) % 65521 end
  for i = task.keepsOrder and 0 or #list, 2, -1 do
    seed = (seed * 75 + 74) % 65537
    list[i], list[seed % i + 1] = list[seed % i + 1], list[i]
  end
  return list
end

local function placesOf(value, cards)
  local places = {}
  for i, card in ipairs(cards) do
    if card.value == value then places[#places + 1] = i end
  end
  return places
end

-- A task in which the child taps and counts all `cards` with the `wanted` value. Gives `rights`, their places.
function tasks.count(task)
  task.kind, task.cards = "Count", mixed(task, task.cards)
  task.rights = placesOf(task.wanted, task.cards)
  check(task.rights[1], task, "no card has the wanted value")
  task.answer = task.answer:format(#task.rights)
  return task
end

-- A task in which the child chooses the one of the `cards` with the `wanted` value. Gives `right`, its place.
function tasks.choose(task)
  task.kind, task.cards = "Choose", mixed(task, task.cards)
  local places = placesOf(task.wanted, task.cards)
  check(#places == 1, task, #places .. " cards are right instead of one")
  task.right = places[1]
  return task
end

-- A task in which the child drags each of the `cards` into the one of the `groups` that has the same value. Gives
-- `places`, the number of the group for each card.
function tasks.sort(task)
  task.kind, task.cards, task.places = "Sort", mixed(task, task.cards), {}
  for i, card in ipairs(task.cards) do
    local places = placesOf(card.value, task.groups)
    check(#places == 1, task, "a card belongs to " .. #places .. " groups instead of one")
    task.places[i] = places[1]
  end
  return task
end

-- A task in which the child puts the `cards` in order: the smallest value first, or the largest if `falls` is true. The
-- function sets `places`, which tells for each card its number in the right order.
function tasks.order(task)
  task.kind, task.cards, task.places = "Order", mixed(task, task.cards), {}
  local isSolved = true
  for i, card in ipairs(task.cards) do
    check(#placesOf(card.value, task.cards) == 1, task, "two cards have the same value")
    task.places[i] = 1
    for _, other in ipairs(task.cards) do
      if other ~= card and (other.value < card.value) ~= (task.falls or false) then task.places[i] = task.places[i] + 1 end
    end
    isSolved = isSolved and task.places[i] == i
  end
  if isSolved then
    table.insert(task.cards, table.remove(task.cards, 1))
    table.insert(task.places, table.remove(task.places, 1))
  end
  return task
end

-- A task with frames of ten cells, which hold `start` things and must hold `goal`. Gives `cells`, 10 or 20.
function tasks.frame(task)
  task.kind, task.start = "Frame", task.start or 0
  check(task.goal >= 0 and task.goal <= 20 and task.goal ~= task.start, task,
    "the start and the goal must be different numbers up to 20")
  task.cells = math.max(task.goal, task.start) > 10 and 20 or 10
  return task
end

return tasks
