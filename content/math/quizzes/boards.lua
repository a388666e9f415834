-- The positions of the cards for each kind of question, in pixels from the middle of a screen that is 720 pixels high,
-- y upwards. The cards have the same arrangement in the game, on the result page and on the review page.
local ask = use "math/quizzes/ask"
local boards = {}

boards.sizes = {
  [ask.Tall] = { 280, 320 }, [ask.Wide] = { 400, 320 }, [ask.BelowPicture] = { 250, 210 }, [ask.InRow] = { 210, 200 },
  [ask.MultiChoice] = { 230, 220 }, [ask.UpAndDown] = { 210, 200 }, [ask.JoinLines] = { 164, 156 },
  [ask.DragSorting] = { 98, 104 },
}
boards.areas = { { -220, -100 }, { 220, -100 } }

-- In which column the partner of each item is, when items are joined by lines. Partners are at most two columns apart,
-- so that a straight line between them touches no other card.
local crossings = { { 2, 1, 5, 3, 4 }, { 3, 1, 2, 5, 4 }, { 2, 4, 1, 5, 3 }, { 3, 4, 1, 2, 5 } }
function boards.columnOf(question, source) return crossings[#question.say % #crossings + 1][source] end

function boards.placeOf(question, i)
  local kind, count = question.type, #question.items
  if kind == ask.UpAndDown then return 0, 350 - i * 225 end
  if kind == ask.MultiChoice then return ((i - 1) % 3 - 1) * 245, i <= 3 and 120 or -105 end
  if kind == ask.DragSorting then return (i - 3.5) * 140, 165 end
  if kind == ask.JoinLines and i > 5 then return (boards.columnOf(question, i - 5) - 3) * 180, -110 end
  if kind == ask.JoinLines then return (i - 3) * 180, 150 end
  return (i - (count + 1) / 2) * ({ [2] = 440, [3] = 300, [4] = 225 })[count], question.shown and -70 or 0
end

-- A picture as an object for a scene file. The numbers are in the parent's units.
function boards.image(name, path, x, y, width, height, isHidden)
  return { name = name, active = not isHidden, rect = { at = { x, y }, size = { width, height or width } },
    Image = { picture = path } }
end

return boards
