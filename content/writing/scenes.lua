-- Which scene and reward a character gets. Each function gives the object of a scene; `with` names the character,
-- its pinyin and its picture.
local kinds, scenes = use "writing/rewards", {}

local function inTurn(list, turn) return list[(turn - 1) % #list + 1] end
local function scene(template, with, reward)
  with.reward = reward
  return { use = "Lessons/" .. template, with = with }
end

-- Written twice. Pieces fly only from few strokes, and machines have only so many states.
function scenes.written(with, strokes, turn)
  local reward = inTurn(kinds.repeated, turn)
  if strokes > kinds.mostStrokes then reward = kinds.repeated[1] end
  return scene(reward == "new_Drink" and strokes <= 5 and "WritePieces" or "Write", with, reward)
end

-- One stroke of the character alone.
function scenes.stroke(with, number, turn)
  with.only = number
  return scene("Colour", with, inTurn(kinds.classic, turn))
end

-- An example of the strokes course. The classic rewards have states for five strokes.
function scenes.example(with, strokes, turn)
  if strokes == 2 then return scene("Drag", with, inTurn(kinds.classic, turn)) end
  if strokes < 3 or strokes > 5 then return scenes.written(with, strokes, turn) end
  return scene(turn % 2 == 0 and "ColourItems" or "Colour", with, inTurn(kinds.classic, turn))
end

return scenes
