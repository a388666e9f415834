-- The film of each level: three steps explain its idea, then one of its tasks is asked and answered. Gives { film,
-- image } for each level; `image` is a picture from the film.
local course, draw = use "math/course", use "math/drawings"

local function plate(width, height)
  return box(-width / 2, 10 - height / 2, width, height, 30, "#CFC6F2") .. box(-width / 2, -height / 2, width, height,
    30, white)
end
local function wide(drawing, y, scale)
  return { drawing = plate(790, 224) .. drawing, scale = scale, size = 224 * scale, at = { 640, y } }
end

-- Adds cards to a shot, side by side, which appear one after the other.
local function cards(shot, drawings, y, largest)
  local step = math.min(largest, 900 / #drawings)
  for i, drawing in ipairs(drawings) do
    shot[#shot + 1] = { drawing = plate(216, 216) .. drawing, scale = step / 236, size = step * .9,
      at = { 640 + (i - (#drawings + 1) / 2) * step, y } }
  end
  return shot
end

local function explained(step)
  local shot = { say = step[1], pause = .9 }
  if step.wide then shot[1] = wide(step.wide, 310, 1.15) else cards(shot, { table.unpack(step, 2) }, 310, 340) end
  for i, prop in ipairs(shot) do prop.does, prop.when = step.wide and "float" or "pulse", (i - .7) / #shot end
  return shot
end

local function faceOf(card) return card.drawing or draw.words(card.text, math.min(130, 330 // #card.text)) end

-- The task that the film shows: one in which the child chooses a card. The level's first scene is searched last.
local function exampleOf(level)
  for i = 1, #level.scenes do
    local task = level.scenes[i % #level.scenes + 1][1]
    if task.kind == "Choose" then return task end
  end
end

local function worked(task, say, pause)
  local shot, faces = { say = say, pause = pause }, {}
  for i, card in ipairs(task.cards) do faces[i] = faceOf(card) end
  cards(shot, faces, task.stem and 440 or 310, task.stem and 190 or 280)
  if task.stem then shot[#shot + 1] = wide(task.stem, 200, 1) end
  return shot
end

local films = {}
for id, level in ipairs(course) do
  local story = { world = "math", look = id,
    cards({ say = "今天我们来学：" .. (level.spoken or level.name) .. "。" }, { level.cover }, 310, 380) }
  story[1][1].does = "hop"
  for _, step in ipairs(level.idea) do story[#story + 1] = explained(step) end

  local task = exampleOf(level)
  local answered = worked(task, task.answer, 1)
  answered[task.right].does = "point"
  story[#story + 1] = worked(task, task.say, 2)
  story[#story + 1] = answered
  story[#story + 1] = { say = "现在，轮到你啦！", { mascot = true, size = 340, at = { 640, 340 } } }
  films[id] = { film = film(story), image = thumbnail(story, 4) }
end

return films
