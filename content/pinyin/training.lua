-- The syllable training: 22 levels in four groups. Each level has a topic, and asks for one part of each of ten
-- syllables.
local teaching, options = use "pinyin/teaching", use "pinyin/options"
local art = use "pinyin/drill_art"
local Questions, MostWords, LastLesson = 10, 14, 20

-- For each level: the kind of sound, the sounds of its topic, and the number of parts in its syllables.
local levels = {
  { "声母", "b p m f", 2 }, { "声母", "d t n l", 2 }, { "声母", "g k h", 2 }, { "声母", "j q x", 2 }, { "声母", "z c s", 2 },
  { "声母", "y w", 2 }, { "声母", "zh ch sh r", 2 },
  { "单韵母", "a o e", 2 }, { "单韵母", "i u v", 2 }, { "复韵母", "ai ei ui", 2 }, { "复韵母", "ao ou iu", 2 },
  { "复韵母", "ie ve er", 2 }, { "前鼻韵母", "an en in un vn", 2 }, { "后鼻韵母", "ang eng ing ong", 2 },
  { "整体认读音节", "zhi chi shi ri zi ci si yi wu yu ye yue yuan yin yun ying", 1 },
  { "声母", "d t n l", 3 }, { "声母", "g k h", 3 }, { "声母", "j q x", 3 }, { "声母", "z c s", 3 }, { "声母", "zh ch sh r", 3 },
  { "复韵母", "ai ao", 3 }, { "鼻韵母", "an ang ong", 3 },
}
local groups = {
  { "声母", "两拼音节", "b p m", "spouting-whale", colours.pinyin, 1, 7 },
  { "韵母", "两拼音节", "a o e", "tropical-fish", colours.english, 8, 14 },
  { "整体认读", "音节", "zhi yu", "octopus", colours.math, 15, 15 },
  { "三拼", "音节", "h-u-ā", "crab", colours.knowledge, 16, 22 },
}

-- All characters whose syllable has a tone. Things that an emoji shows come before words that need a drawing.
local words = {}
for _, isThing in ipairs { true, false } do
  for _, row in ipairs(rows "content/characters.csv") do
    if (row.picture:find "^%w" ~= nil) == isThing and row.pinyin:find("[1-4]$") and teaching.exists(row.pinyin) then
      local word = teaching.syllable(row.pinyin)
      word.id, word.character, word.picture = row.id, row.character, row.picture
      words[#words + 1] = word
    end
  end
end

local function askedPart(level, word) return level[1] == "声母" and 1 or #word.parts end

-- The words of a level: equally many for each sound of its topic, with as few repeated syllables as possible.
local function wordsOf(level)
  local lists = {}
  for name in level[2]:gmatch("%l+") do
    local fresh, repeated, seen = {}, {}, {}
    for _, word in ipairs(words) do
      if word.parts[askedPart(level, word)] == name and (#word.parts == level[3] or name == "er") then
        table.insert(seen[word.spoken] and repeated or fresh, word)
        seen[word.spoken] = true
      end
    end
    lists[#lists + 1] = table.move(repeated, 1, #repeated, #fresh + 1, fresh)
  end
  return options.inTurn(math.max(MostWords, #lists), table.unpack(lists))
end

-- The choices for an initial: the right one, the one with which it is most often confused, then others of the topic.
local function initialsFor(level, initial)
  local alike, found, seen = options.like(initial, LastLesson), {}, {}
  for name in table.concat({ initial, alike[1], level[2], table.unpack(alike) }, " "):gmatch("%l+") do
    if #found < 4 and not seen[name] then found[#found + 1], seen[name] = name, true end
  end
  return found
end

-- The text before and after the blank, and four options, the first of which is right.
local function question(level, word)
  local initial, rest = options.pieces(word)
  if level[1] == "声母" then return "", rest, initialsFor(level, initial) end
  local others = options.withOtherPart(word, #word.parts, LastLesson)
  local near = options.inTurn(3, { others[1], others[2] }, options.withOtherTone(word), { table.unpack(others, 3) })
  local texts = { rest }
  for _, other in ipairs(near) do texts[#texts + 1] = (select(2, options.pieces(other))) end
  -- If Mandarin has too few similar syllables, the remaining options are the final in its other tones.
  for tone = 1, 4 do
    if #texts < 4 and not teaching.join(word.parts, tone) then
      texts[#texts + 1] = pinyin(word.letters .. tone):sub(#initial + 1)
    end
  end
  return initial, "", texts
end

local function titleOf(level)
  if level[3] == 1 then return level[1] end
  return ("%s%s的%s拼音节"):format(level[1], level[2]:gsub("v", "ü"), level[3] == 2 and "两" or "三")
end

for id, level in ipairs(levels) do
  local lines, assets = {}, {}
  for i, word in ipairs(wordsOf(level)) do
    local before, after, texts = question(level, word)
    if #texts ~= 4 then complain(("pinyin training, level %d: %s has %d options instead of 4"):format(id,
        word.shown, #texts)) end
    assets["Sprites/" .. word.id .. ".png"] = pictureFile(190, 190, thing(word.picture, 95, 95, 186))
    lines[i] = ('{ id = %s, character = "%s", before = "%s", after = "%s", "%s" },'):format(word.id,
      word.character, before, after, table.concat(texts, '", "'))
  end
  if #lines < Questions then complain(("pinyin training, level %d: there are only %d words"):format(id, #lines)) end

  assets["about.txt"] = titleOf(level)
  local entries = levelEntries { scripts = { "lessons/LessonGame", "pinyin/Training" }, assets = assets,
    background = "#C4E6FF",
    scenes = { scene_1 = { use = "Prefabs/Train/Run", with = { title = "Sprites/Train/title_" .. id } } } }
  entries["dll/ZefProject.dll"] = ("%sTraining.count, Training.words = %d, {\n%s\n}\n"):format(
    entries["dll/ZefProject.dll"], Questions, table.concat(lines, "\n"))
  listPackage("pinyin/res", { res_id = tostring(9000 + id), scene_id = id, type = "train" }, "pinyin/train" .. id,
    entries)
  centred("Train/title_" .. id, 560, 56, art.mixed(titleOf(level), 0, 12, 33, ink), { scale = 1.5 })
end

-- The buttons of the groups and of their pages, placed in world coordinates.
local function button(name, picture, x, y)
  return { name = name, at = { x, y }, SpriteView = { picture = "Sprites/" .. picture, order = 2 }, HitBox = {} }
end
local buttons, pages = {}, {}
for place, group in ipairs(groups) do
  local title, subtitle, sample, animal, pair, first, last = table.unpack(group)
  centred("Train/group_" .. place, 270, 400, art.tile(270, 400, 44, pair, 14) .. box(-121, -186, 242, 232, 32, white) ..
    thing(animal, 0, -102, 136) .. text(sample, 0, 18, 50, pair[2], art.letters) .. text(title, 0, 112, 52, white) ..
    text(subtitle, 0, 160, 32, white))
  buttons[place] = button(tostring(place - 1), "Train/group_" .. place, (place - 2.5) * 3, -0.05)

  local tiles = {}
  for id = first, last do
    local level, i = levels[id], id - first
    local names = level[3] == 1 and "zhi chi shi" or level[2]:gsub("v", "ü")
    centred("Train/level_" .. id, 280, 220, art.tile(280, 220, 40, pair, 12) .. box(-128, -98, 256, 128, 30, white) ..
      text(names, 0, -18, math.min(58, 450 // utf8.len(names)), pair[2], art.letters) ..
      circle(-96, 64, 24, white) .. text(id, -96, 74, 28, pair[2], art.letters) .. text(level[1], 24, 76,
        level[3] == 1 and 30 or 36, white))
    local x, y = i < 4 and (i - 1.5) * 3 or (i - 5) * 3, i < 4 and 1.15 or -1.25
    tiles[#tiles + 1] = button("Level" .. id, "Train/level_" .. id, first == last and 0 or x, first == last and 0 or y)
    if first == last then tiles[1].scale = 1.5 end
  end
  pages[place] = { name = "Group" .. place, active = false, PopIn = {}, children = tiles }
end
make("text", "Prefabs/Train/MainMenus.json", encode { PopIn = {}, children = buttons })
make("text", "Prefabs/Train/Menus.json", encode { children = pages })

-- Tone marks for letter cards, in white, so that the screen can give them any colour.
for tone, outline in ipairs { "M-8 0H8", "M-6 4L6 -4", "M-8 -4L0 4L8 -4", "M-6 -4L6 4" } do
  centred("Train/tone_" .. tone, 24, 16, line(outline, 4, white), { scale = 2 })
end

voice("Train/levelSelect", "选一组音节，开始训练吧！")
voice("Train/task", "听一听，选出缺少[shao3]的拼音。")
voice("Train/allRight", "全都答[da2]对啦！你真棒！")
voice("Train/hasWrong", "做完啦！再练一次会更好。")
