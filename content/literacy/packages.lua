-- The packages of the literacy lessons; the first five lessons are built in. A level's folder "study" has the lesson's
-- Chinese character, pictures and spoken texts. The scenes are made from the templates in assets/Lessons and the
-- scripts of the same names.
local course = use "literacy/course"
local builtIn, own = 5, 11  -- the last built-in level, and the last level with scenes of its own
local games = { "Balloons", "Basket", "Pairs", "Listen" }  -- the games of the practice module, which levels use in turn
local writingScenes = use "writing/scenes"

-- A module whose scenes all have the same game.
local function module(resources, game, sceneNames, files)
  local scenes = {}
  for _, name in ipairs(sceneNames) do scenes[name] = { use = "Lessons/" .. game } end
  return levelEntries { resources = resources, scenes = scenes, files = files,
    scripts = { "lessons/LessonGame", "literacy/Lesson", "literacy/" .. game } }
end

-- The wrong choices beside a character: characters that were learned before, if there are enough.
local function others(place)
  local list = {}
  for i = 1, 7 do
    local other = course.characters[place > 7 and place - i or (place + i - 1) % 8 + 1]
    list[i] = { id = other.id, character = other.character, pinyin = other.pinyin }
  end
  return list
end

-- The picture with which a lesson begins, and the sentence that is spoken then.
local function title(row)
  return pictureFile(256, 256, thing(row.picture, 128, 128, 224), { scale = 1.5 }),
    voiceFile(row.character .. "，" .. row.word, row.pinyin .. ", " .. row.word_pinyin)
end

local function modules(character)
  local level = character.level
  local number = level > 6 and level - 1 or level  -- scene numbers leave out level 6, which is a test
  local picture, sound = title(course.rows[character.id])
  local study = { ["title.png"] = picture, ["1.mp3"] = sound,
    ["lesson.json"] = encode { id = character.id, character = character.character, pinyin = character.pinyin,
      word = character.word, word_pinyin = character.word_pinyin, meaning = character.meaning,
      hasPicture = true, others = others(character.id) } }
  local write = levelEntries { resources = "writeresources",
    scenes = { ["writescene_" .. (level > own and 1 or number)] = writingScenes.written(
      { character = character.character, pinyin = character.pinyin, picture = "Write/title" }, #character.strokes,
      character.id) },
    assets = { ["Write/title.png"] = picture,
      ["Write/" .. character.character .. ".json"] = writing(character.character, character.strokes,
        course.strokeIds) } }
  if level > own then return { Study = study, Write = write } end
  return {
    Recognize = module("recognizeresources", "Recognize", { "recognizescene", "recognizescene_1" }),
    Study = module("studyresources", "Study", { "studyscene_" .. level }, study),
    Practise = module("practiseresources", games[character.id % #games + 1], { "practisescene_" .. number }),
    Write = write,
  }
end

-- Packages that many levels share: one for recognising, one for studying, one for each game.
local function share(id, resources, scene, game, config)
  listPackage("chinese/library/package", { package_id = id, item_id = id, library_id = id, ver = "1.1" },
    "shared" .. id,
    module(resources, game, { scene }, { ["config.txt"] = config }))
end
share(101, "recognizeresources", "recognizescene", "Recognize")
share(102, "studyresources", "studyscene_1", "Study")
for i, game in ipairs(games) do share(200 + i, "practiseresources", "practisescene_" .. game:lower(), game,
  game:lower()) end

-- If a module comes from a shared package, its level still lists a package of its own, with only a note in it. The
-- notes differ, because the application stores downloads by their content and would confuse equal ones.
local standIns = {}
for _, name in ipairs { "recognize", "practise" } do
  standIns[name] = packageOf(name, { ["about.txt"] = "The level's " .. name .. " module comes from a shared package." })
end

local types = { { "Recognize", "know" }, { "Study", "learn" }, { "Practise", "practise" }, { "Write", "write" } }
for id, character in ipairs(course.characters) do
  local level, made = character.level, modules(character)
  local shared = level > own and { Recognize = 101, Study = 102, Practise = 201 + id % #games } or {}
  for i, kind in ipairs(types) do
    local name = kind[1]
    if level <= builtIn then
      builtInPackage("Res/Levels/Item" .. level .. "/" .. name, made[name])
    else
      local file = made[name] and packageOf(level .. "/" .. name:lower(), made[name]) or standIns[name:lower()]
      list("chinese/res-new/package",
        { { package_id = level * 10 + i, item_id = level, res_id = tostring(level * 10 + i),
        scene_id = level, type = kind[2], ver = "1.1", file = file, library_id = shared[name] or 0 } })
    end
  end
end

-- The scenery of the map pages that have none of their own.
for i, look in ipairs { { "day", "green" }, { "morning", "sand" }, { "sea", "green" } } do
  builtInPackage("MainTheme/Common/" .. i, { ["resource_android/mainthemesources_common" .. i] = bundle {
    ["sky.png"] = built("Sprites/Scenery/sky_" .. look[1] .. ".png"),
    ["hills.png"] = built("Sprites/Scenery/hills_" .. look[2] .. "_near.png") } })
end

-- The scenery of the first map page.
listPackage("chinese/scene-new/category-package", { package_id = 1, category_id = 1 }, "theme1", {
  ["resource_android/mainthemesources1"] = bundle {
    ["sky.png"] = built "Sprites/Scenery/sky_day.png", ["hills.png"] = built "Sprites/Scenery/hills_green_near.png" } })
