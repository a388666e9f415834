-- The mathematics levels on the server: the catalogue, and for each level a package with its game and one with its
-- film. The level's tasks stand at the end of the game's script.
local course, films, covers = use "math/course", use "math/films", use "math/pictures"

-- Writes a value as Lua source code.
local function literal(value)
  if type(value) ~= "table" then return type(value) == "string" and ("%q"):format(value) or tostring(value) end
  local parts = {}
  for i, member in ipairs(value) do parts[i] = literal(member) end
  for name, member in pairs(value) do
    if type(name) == "string" then parts[#parts + 1] = name .. "=" .. literal(member) end
  end
  return "{" .. table.concat(parts, ",") .. "}"
end

-- The formula of a task with the answer in place of the question mark.
local function solutionOf(task)
  local missing = task.wanted or task.formula:find("?$") and task.goal or task.goal - task.start
  return (task.formula:gsub("?", missing))
end

local function game(level)
  local assets, paths, count = {}, {}, 0
  -- Makes a file for a picture or sentence, once for all tasks that use the same one.
  local function asset(source, ending, makeFile)
    if not paths[source] then
      count = count + 1
      paths[source] = "Level/" .. count
      assets[paths[source] .. ending] = makeFile(source)
    end
    return paths[source]
  end
  local function drawn(drawing, width)
    return asset(width .. drawing, ".png", function() return pictureFile(width, 200, at(width / 2, 100, drawing),
        { scale = width > 200 and 1 or 1.25 }) end)
  end
  local function faces(cards)
    local list = {}
    for i, card in ipairs(cards or {}) do list[i] = { text = card.text,
      picture = card.drawing and drawn(card.drawing, 200) } end
    return list
  end

  local scenes, played = {}, { id = level.id, scenes = {} }
  for number, tasks in ipairs(level.scenes) do
    scenes["scene_" .. number] = { use = "MathPrefabs/Lesson/Scene", with = { kind = tasks[1].kind } }
    played.scenes[number] = {}
    for i, task in ipairs(tasks) do
      played.scenes[number][i] = { question = plainText(task.say), say = asset(task.say, ".mp3", voiceFile),
        result = plainText(task.answer), answer = asset(task.answer, ".mp3", voiceFile),
        formula = task.formula, solution = task.formula and solutionOf(task),
        stem = task.stem and drawn(task.stem, 760),
        cards = faces(task.cards), groups = faces(task.groups), right = task.right, rights = task.rights,
        places = task.places, start = task.start, goal = task.goal, cells = task.cells,
        thing = task.thing and drawn(thing(task.thing, 0, 0, 190), 200) }
    end
  end
  local code = scripts { "lessons/LessonGame", "math/Level", "math/Count", "math/Choose", "math/Drag", "math/Sort",
    "math/Order",
    "math/Frame" }
  return levelEntries { scenes = scenes, assets = assets, background = "#4B3F9E",
    files = { ["dll/ZefProject.dll"] = code .. "MathLevel = " .. literal(played) .. "\n" } }
end

for id, name in ipairs(course.categories) do
  list("math/scene/category", { { category_id = id, name = name, audio = address(voiceFile(name)) } })
end

for id, level in ipairs(course) do
  local tasks = 0
  for _, scene in ipairs(level.scenes) do tasks = tasks + #scene end
  list("math/scene/list", { { scene_id = id, category_id = level.category, name = level.name, scene_status = "prod",
    task_num = tasks, image = address(covers[id]) } })
  for i, package in ipairs { { "game", game(level) }, { "video", { ["lesson.mp4"] = films[id].film } } } do
    listPackage("math/res/package", { res_id = tostring(id * 10 + i), item_id = id, scene_id = id, type = package[1] },
      "math/" .. package[1] .. id, package[2])
  end
end
