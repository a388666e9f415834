-- A question's card on the result page, and its larger panel on the review page. Both show the question's pictures in
-- the same arrangement as the game, with marks that the game makes visible. The review also shows the right answer.
local ask, boards = use "math/quizzes/ask", use "math/quizzes/boards"
local image = boards.image
local Right, Wrong = "Sprites/MathTest/right", "Sprites/MathTest/wrong"

local function add(list, object)
  list[#list + 1] = object
  return object.name
end

-- The mark at the lower right corner of the i-th picture.
local function markOn(question, i, name, path, isReview)
  local x, y = boards.placeOf(question, i)
  local size = boards.sizes[question.type]
  return image(name, path, x + size[1] / 2 - 28, y - size[2] / 2 + 30, isReview and 72 or 120, nil, not path)
end

local function stroke(name, question, source, target, colour, width)
  local x1, y1 = boards.placeOf(question, source)
  local x2, y2 = boards.placeOf(question, target + 5)
  local dx, dy = x2 - x1, y2 - y1 + 150
  return { name = name, turn = math.deg(math.atan(dy, dx)), Image = { color = colour, radius = width / 2 },
    rect = { at = { x1 + dx / 2, y1 - 75 + dy / 2 }, size = { math.sqrt(dx * dx + dy * dy), width } } }
end

local function caption(name, words, x, y)
  return { name = name, rect = { at = { x, y }, size = { 300, 50 } }, Text = { text = words, size = 36, color = ink } }
end

-- For each kind of question, a function that fills the layers of a card and returns its components.
local fillers = {}

local function singleChoice(question, layers, isReview)
  local fields = { number = "number", describe = "describe" }
  for i = 1, #question.items do
    if not isReview then
      fields["mark" .. i] = add(layers.marks, markOn(question, i, "mark" .. i))
      if i <= 3 then fields["icon" .. i] = "icon" .. i end
    elseif question.right[i] or question.type == ask.UpAndDown then
      add(layers.marks, markOn(question, i, "answer" .. i, question.right[i] and Right or Wrong, true))
    end
  end
  return isReview and {} or { _3squareContentSerialized = fields }
end

-- The review of a single-choice question shows the child's picture beside the right one.
local function ordinary(question, layers, isReview)
  if not isReview then return singleChoice(question, layers) end
  local size, y = boards.sizes[question.type], question.shown and -60 or 30
  local corner = function(name, path, x) return image(name, path, x + size[1] / 2 - 28, y - size[2] / 2 + 30, 72) end
  for i = #layers.pictures, 1, -1 do
    if layers.pictures[i].name ~= "shown" then table.remove(layers.pictures, i) end
  end
  for i, path in ipairs(question.pictures) do
    if question.right[i] then add(layers.pictures, image("answer", path, 220, y, size[1], size[2])) end
  end
  add(layers.pictures, { name = "panel", rect = { at = { -220, y } }, _2or3setPicture = { wrong = "wrong" },
    children = { { name = "wrong", scale = 100, SpriteView = {} } } })
  for _, object in ipairs { corner("isWrong", Wrong, -220), corner("isRight", Right, 220),
    caption("yours", "你的答案", -220, y - size[2] / 2 - 34), caption("ours", "正确答案", 220, y - size[2] / 2 - 34) } do
    add(layers.marks, object)
  end
  return {}
end
fillers[ask.Tall], fillers[ask.Wide], fillers[ask.BelowPicture], fillers[ask.UpAndDown] = ordinary, ordinary, ordinary,
singleChoice

fillers[ask.InRow] = function(question, layers, isReview)
  if isReview then
    local places = {}
    for i = 1, #question.items do
      places[i] = markOn(question, i, "place" .. i, Wrong, true)
      places[i].active = false
    end
    add(layers.marks, { name = "panel", rect = {}, _2or3setPicture = { wrong = "wrong" },
      children = { { name = "wrong", rect = {}, SpriteView = {}, children = places } } })
  end
  return singleChoice(question, layers, isReview)
end

fillers[ask.MultiChoice] = function(question, layers, isReview)
  local fields = { mark = add(layers.marks, image("mark", nil, 420, -150, 120, nil, true)) }
  for i = 1, #question.items do
    local x, y = boards.placeOf(question, i)
    fields["select" .. i] = add(layers.marks,
      image("select" .. i, nil, x + 85, y + 80, isReview and 72 or 96, nil, true))
    if isReview and question.right[i] then add(layers.marks, markOn(question, i, "answer" .. i, Right, true)) end
  end
  return { _multiselectSerialized = fields }
end

fillers[ask.JoinLines] = function(question, layers, isReview)
  local fields = {}
  for source = 1, 5 do
    local lines = {}
    for target = 1, 5 do
      lines[target] = stroke("line_" .. target, question, source, target,
        colours[source == target and "english" or "literacy"][1],
        isReview and 9 or 14)
      lines[target].active = false
    end
    add(layers.lines, { name = "source" .. source, rect = {}, children = lines })
    local mark = "mark" .. boards.columnOf(question, source)
    fields[mark] = add(layers.marks, markOn(question, source + 5, mark))
    if isReview then add(layers.pictures, stroke("answer" .. source, question, source, source, "#9FDDB8", 5)) end
  end
  return { _lineContentSerialized = fields }
end

-- In questions about sorting, each place on the left or right shows one of the pictures that belong there.
fillers[ask.DragSorting] = function(question, layers, isReview)
  local fields, sides = {}, { {}, {} }
  for i = #question.pictures, 1, -1 do
    table.insert(sides[question.right[i] and 1 or 2], question.pictures[i])
    layers.pictures[i] = nil
  end
  for side, area in ipairs(boards.areas) do
    local x, y = area[1], isReview and 50 or -50
    add(layers.pictures, image("tray" .. side, question.trays[side], x, y + 45, 360, 270))
    fields["mark" .. side] = add(layers.marks, image("mark" .. side, nil, x + 150, y - 90, 120, nil, true))
    for k = 1, 3 do
      local item, looks = "item" .. side * 3 - 3 + k, {}
      for look = 1, 2 do
        looks[look] = add(layers.pictures,
          image(item .. "_" .. look, sides[look][k], x + k * 100 - 200, y, 98, 104, true))
      end
      fields[item] = looks
      if isReview then add(layers.pictures,
        image("answer" .. item, sides[side][k], x + k * 100 - 200, -170, 98, 104)) end
    end
    if isReview then add(layers.marks, caption("ours" .. side, "正确答案", x, -88)) end
  end
  return { _dragContentSerialized = fields }
end

return function(question, isReview)
  local layers = { pictures = array {}, lines = array {}, marks = array {} }
  local size = boards.sizes[question.type]
  for i, path in ipairs(question.pictures) do
    local x, y = boards.placeOf(question, i)
    add(layers.pictures, image("icon" .. i, path, x, y, size[1], size[2]))
  end
  if question.shown then add(layers.pictures, image("shown", question.shownPicture, 0, 145, 720, 170)) end
  local card = fillers[question.type](question, layers, isReview)
  card.name, card.use = "card" .. question.number, "MathTest/Card"
  card.with = { number = tostring(question.number), describe = plainText(question.say), pictures = layers.pictures,
    lines = layers.lines, marks = layers.marks }
  if isReview then card.use = "MathTest/ReviewCard" end
  return card
end
