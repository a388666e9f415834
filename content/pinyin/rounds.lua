-- The questions of the games in a pinyin lesson. All pinyin that they show passes the checks in pinyin/teaching.lua.
--
-- A question's `picture` is the name of an emoji or drawing. `sound` and `after` are built-in sound files: the letter
-- or syllable, and the word that is spoken after the right answer.
local course, units, teaching = use "pinyin/course", use "pinyin/units", use "pinyin/teaching"
local rounds = {}

-- Picks `count` entries of a list at even distances; another `shift` picks others.
local function spread(list, count, shift)
  local taken = {}
  for i = 0, math.min(count, #list) - 1 do
    taken[i + 1] = list[(i * #list // math.min(count, #list) + shift) % #list + 1]
  end
  return taken
end

-- The words that belong to a lesson, without any two that sound the same.
function rounds.wordsOf(id)
  local lesson, found, heard = course.lessons[id], {}, {}
  for _, word in ipairs(teaching.wordsUpTo(id, lesson.about)) do
    local isWanted = lesson.rule ~= "three parts" or #word.parts == 3
    if id == 19 then isWanted = word.letters:find("ng?$") end
    if isWanted and not heard[word.spoken] then
      -- Words that show the lesson's spelling rule come first.
      table.insert(found, lesson.rule == "no dots" and word.dropsDots and 1 or #found + 1, word)
      heard[word.spoken] = true
    end
  end
  return found
end

-- The lesson's words that consist of several parts, such as an initial and a final.
function rounds.spelledWordsOf(id)
  local found = {}
  for _, word in ipairs(rounds.wordsOf(id)) do
    if #word.parts > 1 then found[#found + 1] = word end
  end
  return found
end

local wordClips = {}
local function wordClip(unit)
  local path = "Pinyin/Words/" .. unit.name
  wordClips[path] = wordClips[path] or voice(path, unit.word, unit.reading)
  return "Audios/" .. path
end

local function choice(written, id) return { text = teaching.check(written, id), sound = teaching.clip(written) } end

-- The choices for a sound: the right one, then others of its kind that sound different from it and from the `word` that
-- contains it. Sounds of the same lesson come first, then the newest.
local function choicesFor(unit, id, count, shift, word)
  local list, heard = { choice(unit.shown, id) }, { [unit.spoken] = true }
  if word then heard[word.spoken:gsub("%d", "1")] = true end
  for lesson = id + 1, 1, -1 do
    local names = course.lessons[lesson > id and unit.lesson or lesson].units
    for _, name in ipairs(spread(names, #names, shift)) do
      local other = units[name]
      if #list < count and other.kind == unit.kind and not heard[other.spoken] then
        list[#list + 1], heard[other.spoken] = choice(other.shown, id), true
      end
    end
  end
  return list
end

-- Questions of the game Hear: the child hears a sound and taps its letters. In all games the first choice is the right
-- one.
function rounds.hear(id)
  local names, list = course.lessons[id].units, {}
  for i = 1, math.max(#names, 5) do
    local unit = units[names[(i - 1) % #names + 1]]
    list[i] = { picture = unit.picture, sound = teaching.clip(unit.name), after = wordClip(unit),
      choices = choicesFor(unit, id, i > 3 and 4 or 3, i) }
  end
  return list
end

-- Questions of the game Pair: the child gives each sound its picture, first for the lesson's new sounds, then for
-- words.
function rounds.pair(id)
  local list = {}
  local function add(pairs)
    if #pairs > 4 then
      list[#list + 1] = { pairs = { table.unpack(pairs, 1, 3) } }
      pairs = { table.unpack(pairs, 4) }
    end
    if #pairs > 1 then list[#list + 1] = { pairs = pairs } end
  end
  for _, kind in ipairs { "initial", "final", "whole" } do
    local pairs = {}
    for _, name in ipairs(course.lessons[id].units) do
      local unit = units[name]
      if unit.kind == kind then
        pairs[#pairs + 1] = choice(unit.shown, id)
        pairs[#pairs].picture, pairs[#pairs].after = unit.picture, wordClip(unit)
      end
    end
    add(pairs)
  end
  local words = {}
  for i, word in ipairs(spread(rounds.wordsOf(id), 3 * (2 - math.min(#list, 2)), 1)) do
    words[i] = choice(word.shown, id)
    words[i].picture, words[i].after = word.picture, words[i].sound
  end
  add(words)
  list[2] = list[2] or list[1] -- the first lessons have no words yet, so the same pairs come again in another order
  return list
end

-- Questions of the game Tone: the child hears a syllable and chooses its tone. In lessons before the first words, the
-- syllables are simple finals.
function rounds.tone(id)
  local list, words = {}, rounds.wordsOf(id)
  if id >= course.rules["two parts"] then
    for i, word in ipairs(spread(words, 5, 2)) do
      list[i] = { picture = word.picture, plain = word.plain, marked = teaching.check(word.shown, id),
        tone = word.tone, sound = teaching.clip(word.spoken) }
    end
  end
  local finals = id <= 2 and course.lessons[id].units or { "a", "u", "e", "i", "v" }
  for i = #list + 1, 5 do
    local whole = id == 20 and ({ "yuan2", "yin1", "ying3" })[i % 3 + 1]
    local numbered = whole or finals[(i - 1) % #finals + 1] .. ({ 1, 4, 2, 3, 4 })[i]
    list[i] = { picture = "ear", plain = numbered:sub(1, -2):gsub("v", "ü"), tone = tonumber(numbered:sub(-1)),
      marked = teaching.check(pinyin(numbered), id), sound = teaching.clip(numbered) }
  end
  return list
end

-- Questions of the game Join: the child hears a word and joins its parts.
function rounds.join(id)
  local list = {}
  for i, word in ipairs(spread(rounds.spelledWordsOf(id), 4, 0)) do
    local steps = {}
    for k, part in ipairs(word.parts) do
      local isMedial = #word.parts == 3 and k == 2
      steps[k] = choicesFor(units[part], isMedial and units[part].lesson or id, 3, i + k, word)
      -- Where ü is written without its dots, u would look right as well, so it is no choice.
      for place = #steps[k], 2, -1 do
        if word.dropsDots and steps[k][place].text == "u" then table.remove(steps[k], place) end
      end
    end
    list[i] = { picture = word.picture, marked = teaching.check(word.shown, id), sound = teaching.clip(word.spoken),
      steps = steps }
  end
  return list
end

return rounds
