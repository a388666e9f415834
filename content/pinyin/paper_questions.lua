-- The kinds of questions in the pinyin test papers. Each function gets letters and syllables ("b p"; v stands for ü, a
-- number for a tone) or Chinese characters, and returns a function that makes the question for a lesson. A question
-- has:
--   `type`, `title` (the written task) and `say` (the spoken task).
--   `subs`: the parts of the question, each with its `picture` and its sound file `clip`.
--   `cards`: the possible answers, each with its `text` and `clip`, the number of the part to which it belongs (`sub`),
--     its place there (`order`), and whether it is there from the beginning (`preset`).
--   `units`: the number of answers that earn points separately; 1 if only a completely right solution earns points.
local units, teaching, options = use "pinyin/units", use "pinyin/teaching", use "pinyin/options"
local draw = use "pinyin/paper_pictures"
local ask = {}

local Sort, Link, Supplement, Classify, Choice, Select, DoubleChoice = 0, 1, 2, 3, 4, 5, 6
local toneNames = { "一声", "二声", "三声", "四声" }

-- A card that says its sound when it is touched. Other cards are silent, since the sound would give the answer away.
local function spokenCard(name, lesson, sub)
  local written = teaching.check(name:find("%d$") and pinyin(name) or name:gsub("v", "ü"), lesson)
  return { text = written, sub = sub, clip = teaching.clip(name) }
end

-- A card for each word or sound. Words are named by their characters.
local function cardsOf(line, lesson, sub)
  local cards = {}
  for name in line:gmatch("%S+") do
    cards[#cards + 1] = spokenCard(isChinese(name) and teaching.word(name, lesson).spoken or name, lesson, sub)
  end
  return cards
end

local function wordsOf(line, lesson)
  local words = {}
  for character in line:gmatch("%S+") do words[#words + 1] = teaching.word(character, lesson) end
  return words
end

local function pictured(word) return { picture = draw.word(word), clip = teaching.clip(word.spoken) } end
local function heard(name, lesson)
  return { picture = draw.speaker, graded = draw.heard(name, spokenCard(name, lesson).text),
    clip = teaching.clip(name) }
end

-- Adds the right option among the wrong ones. Options are shown in this order, so the right one's place varies.
local turn = 0
local function addOptions(cards, sub, right, wrongs)
  turn = turn * 5 % 23 + 7
  local texts = { table.unpack(wrongs) }
  if #texts == 0 then complain("pinyin test paper: there is no wrong option for " .. right) end
  table.insert(texts, turn % (#texts + 1) + 1, right)
  for place, text in ipairs(texts) do
    cards[#cards + 1] = { text = text, sub = sub, order = text == right and 0 or place }
  end
end

local function textsOf(list, text)
  local texts = {}
  for i, entry in ipairs(list) do texts[i] = text(entry) end
  return texts
end
local function shown(syllable) return syllable.shown end
local function unitShown(name) return units[name].shown end
local function rest(syllable) return (select(2, options.pieces(syllable))) end

local function sorted(title, say, cards)
  local letters = 0
  for place, card in ipairs(cards) do card.sub, letters = place - 1, letters + utf8.len(card.text) end
  if letters > 7 then complain("pinyin test paper: too many letters for the grid: " .. title) end
  return { type = Sort, title = title, say = say, cards = cards, units = 1 }
end

function ask.order(line)
  return function(lesson)
    local cards = cardsOf(line, lesson)
    local say = "听一听，按顺序放进四线三格。" .. table.concat(textsOf(cards, function(card) return card.text end), "，") .. "。"
    return sorted("听一听，按顺序放进四线三格", say, cards)
  end
end

function ask.tones(name)
  return function(lesson)
    return sorted("从一声到四声，排一排", nil, cardsOf(("%s1 %s2 %s3 %s4"):format(name, name, name, name), lesson))
  end
end

-- A question about spelling a word: one card for each of its parts, as that part is written in the word.
function ask.spell(character)
  return function(lesson)
    local word, cards, from = teaching.word(character, lesson), {}, 1
    local letters = charactersOf(word.shown)
    for place, part in ipairs(word.parts) do
      local isLast = place == #word.parts
      cards[place] = { text = table.concat(letters, "", from, from + #part - 1),
        clip = teaching.clip(isLast and part .. word.tone or part) }
      from = from + #part
    end
    return sorted(("拼出“%s”的音节"):format(character), ("拼出这个音节：%s[%s]。"):format(character, word.spoken), cards)
  end
end

function ask.grid(line)
  return function(lesson)
    return { type = Select, title = "把拼音放在四线三格的正确位置", cards = cardsOf(line, lesson, 0), units = 1 }
  end
end

local function linked(title, subs, texts)
  local cards = {}
  for i, text in ipairs(texts) do cards[i] = { text = text, sub = i - 1 } end
  return { type = Link, title = title, subs = subs, cards = cards, units = #subs }
end

function ask.link(line)
  return function(lesson)
    local words = wordsOf(line, lesson)
    return linked("把图片和音节连起来", textsOf(words, pictured), textsOf(words, shown))
  end
end

-- A question about joining sounds with pictures: each sound's picture is the word with which it was taught.
function ask.linkUnits(line)
  return function(lesson)
    local subs, texts = {}, {}
    for name in line:gmatch("%S+") do
      local unit = units[name]
      voice("Test/Word/" .. name, unit.word, unit.reading)
      subs[#subs + 1] = { picture = draw.unit(unit), clip = "Audios/Test/Word/" .. name }
      texts[#texts + 1] = teaching.check(unit.shown, lesson)
    end
    return linked("听听开头的音，连一连", subs, texts)
  end
end

function ask.linkHeard(line)
  return function(lesson)
    local subs, texts = {}, {}
    for name in line:gmatch("%S+") do
      subs[#subs + 1], texts[#texts + 1] = heard(name, lesson), spokenCard(name, lesson).text
    end
    return linked("点喇叭听一听，连一连", subs, texts)
  end
end

-- A question about hearing a sound: the wrong options are similar sounds or, for a sound with a tone, its other tones.
function ask.hear(line)
  return function(lesson)
    local subs, cards = {}, {}
    local count = line:find(" ") and 2 or 3
    for name in line:gmatch("%S+") do
      local wrongs = name:find("%d$") and textsOf({ 1, 2, 3 }, function(step)
        return pinyin(name:sub(1, -2) .. (name:sub(-1) + step - 1) % 4 + 1)
      end) or textsOf(options.like(name, lesson), unitShown)
      -- Sounds that are spoken like the answer cannot be wrong options.
      local sound = spokenUnit(name)
      for i = #wrongs, 1, -1 do
        if spokenUnit(teaching.check(wrongs[i], lesson)) == sound then table.remove(wrongs, i) end
      end
      addOptions(cards, #subs, spokenCard(name, lesson).text, options.inTurn(count, wrongs))
      subs[#subs + 1] = heard(name, lesson)
    end
    return { type = Choice, title = "点喇叭，选出听到的拼音", subs = subs, cards = cards, units = #subs }
  end
end

function ask.choose(line)
  return function(lesson)
    local words, cards = wordsOf(line, lesson), {}
    for i, word in ipairs(words) do
      local wrongs = options.inTurn(#words > 1 and 2 or 3, options.withOtherPart(word, #word.parts, lesson),
        options.withOtherTone(word), #word.parts > 1 and options.withOtherPart(word, 1, lesson) or {})
      addOptions(cards, i - 1, word.shown, textsOf(wrongs, shown))
    end
    return { type = Choice, title = "看图，选出正确的音节", subs = textsOf(words, pictured), cards = cards, units = #words }
  end
end

function ask.both(character)
  return function(lesson)
    local word, cards = teaching.word(character, lesson), {}
    local initial, final = options.pieces(word)
    local others = options.inTurn(1, options.withOtherPart(word, #word.parts, lesson), options.withOtherTone(word))
    addOptions(cards, 0, initial, { unitShown(options.like(initial, lesson)[1]) })
    addOptions(cards, 1, final, textsOf(others, rest))
    return { type = DoubleChoice, title = "看图，选一选，拼成音节", subs = { pictured(word), pictured(word) }, cards = cards,
      units = 1 }
  end
end

-- A question for the first lessons: the child hears a sound and finds its letter and the name of its tone.
function ask.letterAndTone(name)
  return function(lesson)
    local letter, tone, cards = name:sub(1, -2), tonumber(name:sub(-1)), {}
    addOptions(cards, 0, teaching.check(unitShown(letter), lesson), { unitShown(options.like(letter, lesson)[1]) })
    addOptions(cards, 1, toneNames[tone], { toneNames[(tone + 1) % 4 + 1] })
    return { type = DoubleChoice, title = "点喇叭，选出韵母和声调", subs = { heard(name, lesson), heard(name, lesson) },
      cards = cards,
      units = 1 }
  end
end

-- A question about the finals of two words, whose initials are already written.
function ask.addFinals(line)
  return function(lesson)
    local words, cards, seen = wordsOf(line, lesson), {}, {}
    for i, word in ipairs(words) do
      local initial, final = options.pieces(word)
      cards[#cards + 1] = { text = initial, sub = i - 1, order = 0, preset = true }
      cards[#cards + 1], seen[final] = { text = final, sub = i - 1, order = 1 }, true
    end
    for _, word in ipairs(words) do
      local other = options.inTurn(1, options.withOtherPart(word, #word.parts, lesson), options.withOtherTone(word))[1]
      if not seen[rest(other)] then cards[#cards + 1], seen[rest(other)] = { text = rest(other), sub = -1 }, true end
    end
    return { type = Supplement, title = "看图，把音节补充完整", subs = textsOf(words, pictured), cards = cards, units = #words }
  end
end

function ask.addInitial(character)
  return function(lesson)
    local word = teaching.word(character, lesson)
    local initial, final = options.pieces(word)
    local cards = { { text = initial, sub = 0, order = 0 }, { text = final, sub = 0, order = 1, preset = true } }
    for _, name in ipairs(options.inTurn(3, options.like(initial, lesson))) do
      cards[#cards + 1] = { text = name, sub = -1 }
    end
    return { type = Supplement, title = "看图，把声母放到韵母前面", subs = { pictured(word) }, cards = cards, units = 1 }
  end
end

-- A question about sorting cards into two boxes: boxes("声母", "b p m", "韵母", "a o e").
function ask.boxes(first, firstLine, second, secondLine)
  return function(lesson)
    local cards = cardsOf(firstLine, lesson, 0)
    for _, card in ipairs(cardsOf(secondLine, lesson, 1)) do cards[#cards + 1] = card end
    local say = first:find("^标在") and "分[fen1]一分[fen1]。%s的放左边，%s的放右边。" or "分[fen1]一分[fen1]。左边放%s，右边放%s。"
    return { type = Classify, title = "分一分，放进合适的篮子", say = say:format(first, second), cards = cards, units = #cards,
      subs = { { picture = draw.label(plainText(first)) }, { picture = draw.label(plainText(second)) } } }
  end
end

return ask
