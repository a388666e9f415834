-- A sample of every kind of writing scene and of every reward, for the developers' menu. One bundle has all scenes and
-- strokes.
local course, kinds = use "literacy/course", use "writing/rewards"
local entries = {}
for _, character in ipairs(course.characters) do
  if ("又山水"):find(character.character, 1, true) then
    entries["Assets/Resources/Write/" .. character.character .. ".json"] =
      writing(character.character, character.strokes, course.strokeIds)
  end
end

local shown = { ["又"] = { "yòu", "raised-hand" }, ["山"] = { "shān", "mountain" }, ["水"] = { "shuǐ", "droplet" } }
local function add(name, template, character, reward, object)
  object = object or {}
  object.use = "Lessons/" .. template
  object.with = { character = character, pinyin = shown[character][1],
    picture = "Sprites/Things/170/" .. shown[character][2],
    reward = reward }
  for path, text in pairs(sceneBundle("Writing_" .. name, object).zip) do entries[path] = text end
end
for _, kind in ipairs(kinds.repeated) do add(kind, "Write", "山", kind) end
for _, kind in ipairs(kinds.classic) do add(kind, "Colour", "山", kind) end
add("stroke", "Colour", "山", "Robot", { change = { ["board/paper"] = { CharacterSheet = { only = 2 } } } })
add("pieces", "WritePieces", "水", "new_Drink")
add("items", "ColourItems", "水", "BeatBalloon")
add("beta", "ColourItems", "水", "Bath", { change = { game = { PaintController = { isBetaMode = true } } } })
add("drag", "Drag", "又", "EatFoodAndChangeColor")
zip("Developer/writing", entries)
