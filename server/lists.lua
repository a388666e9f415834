-- The lists that the local back end hands out, in the form of its replies: one file for each, named by back end
-- and path. The literacy course comes from content/characters.lua.
local pages, levels, words = {}, {}, {}

for _, level in ipairs(course.levels) do
  pages[level.page] = { category_id = level.page, name = "第" .. level.page .. "站", image = "", audio = "" }
  -- The character's number is 0 for tests: without one, clients would take the level's number for it.
  levels[level.level] = { scene_id = level.level, category_id = level.page, name = level.name, image = "",
    scene_status = "release", word_id = tostring(level.character), type = level.type }
end
for id, character in ipairs(course.characters) do
  words[id] = { word_id = id, word = character.character, scene_id = character.level, status = 1, x = "", y = "" }
end

publish("chinese/scene-new/category.json", encode(pages))
publish("chinese/scene-new/list.json", encode(levels))
publish("chinese/word-new/all.json", encode(words))

for _, page in ipairs(files "server/pages") do publish("h5/" .. page, read("server/pages/" .. page)) end
