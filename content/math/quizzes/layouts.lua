-- The arrangement of the pictures in quiz questions with four choices, several right answers, lines or sorting.
local ask, boards = use "math/quizzes/ask", use "math/quizzes/boards"

local function slots(question, nameOf, finish)
  local layout = { name = "layout_" .. question.number, active = false, children = {},
    TextureManager = { sprites = {} } }
  for i = 1, #question.items do
    local x, y = boards.placeOf(question, i)
    layout.children[i] = { name = nameOf(i), at = { x / 100, y / 100 }, SpriteView = { order = 2 } }
    layout.TextureManager.sprites[i] = nameOf(i)
    finish(layout.children[i], i)
  end
  return layout
end

local function touched(question, method)
  return slots(question, function(i) return "object_" .. i end, function(slot)
    slot.scale, slot.TriggerButtonComponent = 0.9, {}
    slot.on = { ClickEvent = ("TextureManager.%s(@.)"):format(method) }
  end)
end

local function multiChoice(question)
  local layout = touched(question, "MultiTouch")
  layout.MultiSelect = { source = "highlight" }
  table.insert(layout.children, { name = "highlight", active = false,
      SpriteView = { picture = "Sprites/MathTest/highlight" } })
  return layout
end

local function joinLines(question)
  local layout = slots(question, function(i) return i <= 5 and "object_" .. i or "object-" .. i - 5 end,
    function(slot, i)
    slot.children = { { name = "dot", at = { 0, i <= 5 and -0.74 or 0.76 },
        SpriteView = { picture = "Sprites/MathTest/dot", order = 4 } } }
    if i <= 5 then return end
    -- The touch area is narrow at the top, so that a line to a neighbouring card doesn't cross it.
    slot.HitPolygon = { trigger = true,
      points = { { -0.28, 0.86 }, { 0.28, 0.86 }, { 0.78, 0.1 }, { 0.78, -0.75 }, { -0.78, -0.75 }, { -0.78, 0.1 } } }
  end)
  local targets = table.move(layout.children, 6, 10, 1, {})
  for i, target in ipairs(targets) do layout.children[5 + boards.columnOf(question, i)] = target end
  layout.LinePools = { line_obj = "line" }
  table.insert(layout.children, { name = "line", use = "MathTest/Line", active = false })
  return layout
end

local function dragSorting(question)
  local layout = slots(question, function(i) return ("object_%d_%d"):format(i, question.right[i] and 1 or 2) end,
    function(slot)
    -- Only the middle of a dragged piece counts, so that it doesn't touch one area on its way to the other.
    slot.HitBox, slot.UniversalTriggerListener = { size = { 0.5, 0.2 } }, {}
  end)
  local areas = {}
  for side, name in ipairs { "left", "right" } do
    areas[side] = { name = name, at = { boards.areas[side][1] / 100, boards.areas[side][2] / 100 },
      HitBox = { trigger = true, size = { 2.53, 1.5 } },
      children = { { name = "tray", at = { 0, 0.45 }, SpriteView = { picture = question.trays[side] } } } }
  end
  layout.DragListener = {}
  table.insert(layout.children, { name = "trigger_obj", children = areas })
  return layout
end

local makers = {
  [ask.InRow] = function(question) return touched(question, "Touch") end,
  [ask.UpAndDown] = function(question) return { name = "layout_" .. question.number, active = false } end,
  [ask.MultiChoice] = multiChoice, [ask.JoinLines] = joinLines, [ask.DragSorting] = dragSorting,
}
return function(question) return makers[question.type] and makers[question.type](question) end
