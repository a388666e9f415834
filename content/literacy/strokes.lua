-- The strokes course: a package for each kind of stroke, with a character that has it and three examples to write.
local course, byCharacter = use "literacy/course", {}
for _, character in ipairs(course.characters) do byCharacter[character.character] = character end

for _, kind in ipairs(course.strokes) do
  local scenes, assets, names = {}, {}, {}
  local function add(scene, name)
    local character = byCharacter[name]
    scenes[scene] = { use = "Lessons/Write",
      with = { character = name, pinyin = character.pinyin, picture = "Write/" .. character.id } }
    assets["Write/" .. name .. ".json"] = writing(name, character.strokes, course.strokeIds)
    assets["Write/" .. character.id .. ".png"] = built("Sprites/ChineseNew/1200/" .. name .. ".png")
  end
  add("writescene0_" .. kind.id, kind.character)
  for place, name in ipairs(kind.examples) do
    names[place] = kind.id .. "_" .. place
    add("writescene_" .. names[place], name)
  end
  listPackage("chinese/stroke/category-package", { package_id = kind.id, category_id = kind.id }, "strokes/" .. kind.id,
    levelEntries { resources = "writeresources", scenes = scenes, assets = assets,
      files = { ["resource_android/config.txt"] = table.concat(names, ",") } })
end
