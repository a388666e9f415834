-- The literacy lessons: the first five are built in, all others are packages. A level's study folder holds what
-- the lesson is about; the scenes come from a few templates in assets/Lessons, their scripts from
-- content/lessons.
local builtIn, own = 5, 11  -- levels up to these ship with the application, or have scenes of their own
local games = { "Balloons", "Basket", "Pairs", "Listen" }  -- for practising; they take turns
local rewards = { "Write", "WriteBath" }  -- for writing, likewise

local scripts = read "content/lessons/lesson.lua"
local camera = { name = "Main Camera", tag = "MainCamera", Camera = { background = "#FFF7E4" } }

-- A module's bundles: its scenes, made from templates, and their resources.
local function module(resources, scenes, entries)
  local files = { ["resource_android/" .. resources] = { zip = entries or { ["Assets/Resources/about.txt"] = resources } } }
  for name, content in pairs(scenes) do
    local text = encode { objects = { camera, { use = "Lessons/" .. content[1], with = content[2] } } }
    files["resource_android/" .. name] = { zip = { ["Scenes/" .. name .. ".json"] = text } }
  end
  if resources ~= "writeresources" then files["dll/ZefProject.dll"] = scripts end
  return files
end

-- What stands beside a character when it has to be told apart: what was learned before, as far as there is enough.
local function others(place)
  local list = {}
  for i = 1, 7 do
    local other = course.characters[place > 7 and place - i or (place + i - 1) % 8 + 1]
    list[i] = { id = other.id, character = other.character, pinyin = other.pinyin }
  end
  return list
end

-- The picture that a lesson opens with, and what is said then.
local function title(folder, character, row)
  local drawing = row.picture ~= "" and thing(row.picture, 128, 128, 224) or text(row.character, 128, 212, 220)
  make("picture", folder .. "title.png", ('<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256">%s</svg>'):format(drawing))
  make("command", folder .. "1.mp3", speech(row.character, row.pinyin .. ", " .. row.word_pinyin, 110, 48))
end

local function modules(character, row, picture)
  local level = character.level
  local number = level > 6 and level - 1 or level  -- of scenes that were there before the tests
  local made = {
    Study = { ["lesson.json"] = encode { id = character.id, character = character.character, pinyin = character.pinyin,
      word = character.word, word_pinyin = character.word_pinyin, meaning = character.meaning,
      hasPicture = character.picture ~= "", others = others(character.id) } },
    Write = module("writeresources", { ["writescene_" .. (level > own and 1 or number)] =
        { rewards[character.id % #rewards + 1], { character = character.character, pinyin = character.pinyin, picture = "Write/title" } } },
      { ["Assets/Resources/Write/" .. character.character .. ".json"] = writing(row.character, character.strokes, course.strokeIds),
        ["Assets/Resources/Write/title.png"] = { file = picture } }),
  }
  if level <= own then
    made.Recognize = module("recognizeresources", { recognizescene = { "Recognize" }, recognizescene_1 = { "Recognize" } })
    made.Practise = module("practiseresources", { ["practisescene_" .. number] = { games[character.id % #games + 1] } })
    for name, entry in pairs(module("studyresources", { ["studyscene_" .. level] = { "Study" } })) do made.Study[name] = entry end
  end
  return made
end

-- Shared packages: one for recognising, one for studying, one for each game.
local library = {}
local function share(id, resources, scene, template, config)
  local entries, file = module(resources, { [scene] = { template } }), "packages/shared" .. id .. ".zip"
  entries["config.txt"] = config
  zip("catalogue/" .. file, entries)
  library[#library + 1] = { package_id = id, item_id = id, library_id = id, ver = "1.1", file = "~/" .. file }
end
share(101, "recognizeresources", "recognizescene", "Recognize")
share(102, "studyresources", "studyscene_1", "Study")
for i, game in ipairs(games) do share(200 + i, "practiseresources", "practisescene_" .. game:lower(), game, game:lower()) end
publish("chinese/library/package.json", encode(library))
-- A module that a shared package serves still has a package of its own. They differ, since a level's packages are
-- stored by their content until they are unpacked.
for _, name in ipairs { "recognize", "practise" } do
  zip("catalogue/packages/" .. name .. ".zip", { ["about.txt"] = "The level's " .. name .. " module comes from a shared package." })
end

local list, types = {}, { { "Recognize", "know" }, { "Study", "learn" }, { "Practise", "practise" }, { "Write", "write" } }
for id, character in ipairs(course.characters) do
  local level = character.level
  local folder = level <= builtIn and "Res/Levels/Item" .. level .. "/Study/" or "catalogue/titles/" .. id .. "/"
  title(folder, character, course.rows[id])
  local made = modules(character, course.rows[id], (level <= builtIn and "assets/" or "") .. folder .. "title.png")
  if level <= builtIn then
    for name, files in pairs(made) do
      for path, entry in pairs(files) do
        local to = "Res/Levels/Item" .. level .. "/" .. name .. "/" .. path
        if entry.zip then zip(to, entry.zip) else make("text", to, entry) end
      end
    end
  else
    made.Study["title.png"], made.Study["1.mp3"] = { file = folder .. "title.png" }, { file = folder .. "1.mp3" }
    local shared = level > own and { Recognize = 101, Study = 102, Practise = 201 + id % #games } or {}
    for i, kind in ipairs(types) do
      local name = kind[1]
      local file = "packages/" .. name:lower() .. ".zip"
      if made[name] then
        file = ("packages/%d/%s.zip"):format(level, name:lower())
        zip("catalogue/" .. file, made[name])
      end
      list[#list + 1] = { package_id = level * 10 + i, item_id = level, res_id = tostring(level * 10 + i), scene_id = level,
        type = kind[2], ver = "1.1", file = "~/" .. file, library_id = shared[name] or 0 }
    end
  end
end
publish("chinese/res-new/package.json", encode(list))

-- The strokes course: a package for each kind of stroke, with a character that has it and three examples to write.
local byCharacter, kinds = {}, {}
for _, character in ipairs(course.characters) do byCharacter[character.character] = character end
for i, kind in ipairs(course.strokes) do
  local scenes, entries, names = {}, {}, {}
  local function add(scene, name)
    local character = byCharacter[name]
    scenes[scene] = { "Write", { character = name, pinyin = character.pinyin, picture = "Write/" .. character.id } }
    entries["Assets/Resources/Write/" .. name .. ".json"] = writing(name, character.strokes, course.strokeIds)
    entries["Assets/Resources/Write/" .. character.id .. ".png"] = { file = "assets/Sprites/ChineseNew/1200/" .. name .. ".png" }
  end
  add("writescene0_" .. kind.id, kind.character)
  for place, name in ipairs(kind.examples) do
    names[place] = kind.id .. "_" .. place
    add("writescene_" .. names[place], name)
  end
  local package, file = module("writeresources", scenes, entries), "packages/strokes/" .. kind.id .. ".zip"
  package["resource_android/config.txt"] = table.concat(names, ",")
  zip("catalogue/" .. file, package)
  kinds[i] = { package_id = kind.id, category_id = kind.id, ver = "1.0", file = "~/" .. file }
end
publish("chinese/stroke/category-package.json", encode(kinds))

-- The art of a part of the map.
zip("catalogue/packages/theme1.zip", { ["resource_android/mainthemesources1"] = { zip = {
  ["Assets/Resources/sky.png"] = { file = "assets/Sprites/Scenery/sky_day.png" },
  ["Assets/Resources/hills.png"] = { file = "assets/Sprites/Scenery/hills_green_near.png" } } } })
publish("chinese/scene-new/category-package.json", encode { { package_id = 1, category_id = 1, ver = "1.0", file = "~/packages/theme1.zip" } })
