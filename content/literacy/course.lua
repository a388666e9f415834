-- The 1,200 Chinese characters of the literacy course, in the order in which they are learned: their pictures, their
-- spoken texts, and the lists of characters, levels and strokes that the server returns.
local characters, strokes = rows "content/characters.csv", rows "content/strokes.csv"

-- The level of a character. Every sixth level is a test, so there are five characters between two tests; a page of the
-- map has 120 levels.
local function level(id) return id + (id - 1) // 5 end
local pages = 12

local strokeIds = {}
for _, row in ipairs(strokes) do strokeIds[row.name] = row.id end

local list, byLevel, shown = {}, {}, {}
for place, row in ipairs(characters) do
  local id, syllables = tonumber(row.id), select(2, row.word_pinyin:gsub("%S+", ""))
  if id ~= place or not row.word:find(row.character, 1, true) or syllables ~= utf8.len(row.word) then
    error(("content/characters.csv: the line of %s has a wrong number, word or pinyin"):format(row.character))
  end
  local isKnown, fault = pcall(thing, row.picture, 0, 0, 1)
  if not isKnown then error(("content/characters.csv: the line of %s: %s"):format(row.character, fault), 0) end
  if shown[row.picture] then
    complain(("content/characters.csv: %s has the same picture as %s"):format(row.character, shown[row.picture]))
  end
  shown[row.picture] = row.character
  picture("ChineseNew/1200/" .. row.character, 128, 128, text(row.character, 64, 108, 124))
  voice("Exam/1200/" .. id, row.character, row.pinyin)
  byLevel[level(id)] = id
  local names = {}
  for name in row.strokes:gmatch "%S+" do names[#names + 1] = name end
  list[id] = { id = id, character = row.character, pinyin = pinyin(row.pinyin), word = row.word,
    word_pinyin = pinyin(row.word_pinyin),
    meaning = row.meaning, picture = row.picture, level = level(id), strokes = names }
end
publish("characters.json", encode(list))

local levels = {}
for number = 1, pages * 120 do
  local id = byLevel[number]
  levels[number] = { level = number, page = (number - 1) // 120 + 1, type = id and "study" or "test",
    character = id or 0,
    name = id and list[id].character or "测试" .. number // 6 }
end
publish("levels.json", encode(levels))

local categories = {}
for _, row in ipairs(strokes) do
  local examples = {}
  for _, code in utf8.codes(row.examples) do examples[#examples + 1] = utf8.char(code) end
  categories[#categories + 1] = { id = tonumber(row.id), name = row.name, pinyin = pinyin(row.pinyin),
    character = row.character,
    stroke = tonumber(row.stroke), examples = examples }
  voice("Strokes/" .. row.id, row.name, row.pinyin)
end
publish("strokes.json", encode(categories))

return { characters = list, levels = levels, rows = characters, strokes = categories, strokeIds = strokeIds }
