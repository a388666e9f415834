-- Decides which scene and which reward a character gets. Each function returns the object of a scene; `with` has the
-- character, its pinyin and its picture.
local kinds, scenes = use "writing/rewards", {}

local function inTurn(list, turn) return list[(turn - 1) % #list + 1] end
local function scene(template, with, reward)
  with.reward = reward
  return { use = "Lessons/" .. template, with = with }
end

-- A scene in which the child writes the character twice. Some rewards suit only characters with few strokes, because a
-- piece flies to each stroke, or because they have one state for each stroke.
function scenes.written(with, strokes, turn)
  local reward = inTurn(kinds.repeated, turn)
  if strokes > kinds.mostStrokes then reward = kinds.repeated[1] end
  return scene(reward == "new_Drink" and strokes <= 5 and "WritePieces" or "Write", with, reward)
end

-- A scene in which the child colours a single stroke of the character.
function scenes.stroke(with, number, turn)
  with.only = number
  return scene("Colour", with, inTurn(kinds.classic, turn))
end

-- The scene for an example character of the strokes course, which depends on the number of strokes. The older rewards
-- are only used for up to five strokes, because they have no more states.
function scenes.example(with, strokes, turn)
  if strokes == 2 then return scene("Drag", with, inTurn(kinds.classic, turn)) end
  if strokes < 3 or strokes > 5 then return scenes.written(with, strokes, turn) end
  return scene(turn % 2 == 0 and "ColourItems" or "Colour", with, inTurn(kinds.classic, turn))
end

return scenes
