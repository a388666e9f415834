-- The lists of the literacy course's pages, levels and characters on the local server.
local course = use "literacy/course"
local pages, levels, words = {}, {}, {}

for _, level in ipairs(course.levels) do
  pages[level.page] = { category_id = level.page, name = "第" .. level.page .. "站", image = "", audio = "" }
  -- Levels that are tests have the character number 0; without one, clients would use the level's number.
  levels[level.level] = { scene_id = level.level, category_id = level.page, name = level.name, image = "",
    scene_status = "release", word_id = tostring(level.character), type = level.type }
end
for id, character in ipairs(course.characters) do
  words[id] = { word_id = id, word = character.character, scene_id = character.level, status = 1, x = "", y = "" }
end

list("chinese/scene-new/category", pages)
list("chinese/scene-new/list", levels)
list("chinese/word-new/all", words)

-- Groups of characters that sound the same, tone included, each as one text. A test never shows two characters of a
-- group together. The groups are also built in, one on each line, for use until the list has been downloaded.
local groups, sounds, lines = {}, {}, {}
for _, character in ipairs(course.characters) do
  if not groups[character.pinyin] then sounds[#sounds + 1] = character.pinyin end
  groups[character.pinyin] = (groups[character.pinyin] or "") .. character.character
end
for _, sound in ipairs(sounds) do
  if utf8.len(groups[sound]) > 1 then lines[#lines + 1] = groups[sound] end
end
list("chinese/tongyinzi/list", lines)
make("text", "config/homophones.txt", table.concat(lines, "\n"))
