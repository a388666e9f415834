-- The packages of the strokes course. For each kind of stroke, the child colours the stroke, and writes or colours
-- three characters with it.
local course, writingScenes, byCharacter = use "literacy/course", use "writing/scenes", {}
for _, character in ipairs(course.characters) do byCharacter[character.character] = character end
local strokeRows = rows "content/strokes.csv"

for _, kind in ipairs(course.strokes) do
  local scenes, assets, names = {}, {}, {}
  local function add(name)
    local character = byCharacter[name]
    assets["Write/" .. name .. ".json"] = writing(name, character.strokes, course.strokeIds)
    assets["Write/" .. character.id .. ".png"] = built("Sprites/ChineseNew/1200/" .. name .. ".png")
    return { character = name, pinyin = character.pinyin, picture = "Write/" .. character.id }
  end
  scenes["writescene0_" .. kind.id] = writingScenes.stroke(add(kind.character), kind.stroke, kind.id)
  for place, name in ipairs(kind.examples) do
    names[place] = kind.id .. "_" .. place
    scenes["writescene_" .. names[place]] = writingScenes.example(add(name), #byCharacter[name].strokes,
      kind.id + place)
  end
  listPackage("chinese/stroke/category-package", { package_id = kind.id, category_id = kind.id }, "strokes/" .. kind.id,
    levelEntries { resources = "writeresources", scenes = scenes, assets = assets,
      files = { ["resource_android/config.txt"] = table.concat(names, ","),
        ["strokes.mp3"] = voiceFile(kind.name, strokeRows[kind.id].pinyin) } })
end
