-- Pinyin has two spellings: scripts and synthesisers use numbers for the tones ("lv4 se4", 5 for the light tone),
-- children read marks ("lǜ sè").
local toned = { a = "āáǎà", e = "ēéěè", i = "īíǐì", o = "ōóǒò", u = "ūúǔù", ["ü"] = "ǖǘǚǜ" }

-- Turns numbers into tone marks: "lv4" becomes "lǜ".
function pinyin(words)
  return (words:gsub("ü", "v"):gsub("(%a+)(%d)", function(letters, tone)
    -- The tone mark stands on a or e, on the o of "ou", else on the last vowel.
    local place = letters:find("[ae]") or letters:find("ou") or letters:find("[iouv][^iouv]*$")
    if tone == "5" or not place then return (letters:gsub("v", "ü")) end
    local vowel = charactersOf(toned[letters:sub(place, place):gsub("v", "ü")])[tonumber(tone)]
    return ((letters:sub(1, place - 1) .. vowel .. letters:sub(place + 1)):gsub("v", "ü"))
  end))
end

local function setOf(characters)
  local set = {}
  for character in characters:gmatch(utf8.charpattern) do set[character] = true end
  return set
end

-- The plain letter and the tone of each vowel with a mark: "ǘ" is v and 2.
local marked = { ["ü"] = { "v" } }
for vowel, forms in pairs(toned) do
  for tone = 1, 4 do
    marked[utf8.char(utf8.codepoint(forms, utf8.offset(forms, tone)))] = { vowel == "ü" and "v" or vowel, tone }
  end
end

-- The syllables that teachers say for initials and finals that stand alone.
local alone = { b = "bo", p = "po", m = "mo", f = "fo", d = "de", t = "te", n = "ne", l = "le", g = "ge", k = "ke",
  h = "he", j = "ji", q = "qi", x = "xi", zh = "zhi", ch = "chi", sh = "shi", r = "ri", z = "zi", c = "ci", s = "si",
  y = "yi", w = "wu", i = "yi", u = "wu", v = "yu", ui = "wei", iu = "you", ie = "ye", ve = "yue", ["in"] = "yin",
  un = "wen", vn = "yun", ing = "ying", ia = "ya", ua = "wa", uo = "wo", iao = "yao", ian = "yan", iang = "yang",
  iong = "yong", uai = "wai", uan = "wan", uang = "wang", van = "yuan" }

-- How a piece of written pinyin is spoken: "b" as "bo1", "ǘ" as "yu2", "mā" as "ma1", "ma" as "ma1".
function spokenUnit(unit)
  local tone = unit:match("%d$") or 1
  local letters = unit:gsub("%d$", ""):gsub("[\xC3-\xC7][\x80-\xBF]", function(vowel)
    tone = marked[vowel] and marked[vowel][2] or tone
    return marked[vowel] and marked[vowel][1]
  end)
  return (alone[letters] or letters) .. tone
end

local readings, syllables, words
local function loadTables()
  readings, syllables, words = {}, { ong = true, eng = true, ei = true }, {}
  for syllable, characters in read("content/kit/syllables.txt"):gmatch("\n(%w+) (%S+)") do
    syllables[syllable:sub(1, -2)] = true
    for character in characters:gmatch(utf8.charpattern) do
      readings[character] = readings[character] and readings[character] .. " " .. syllable or syllable
    end
  end
  local function learn(word, reading)
    if words[word] and words[word] ~= reading then
      complain(("%s is read %s in one table, but %s in another"):format(word, words[word], reading))
    end
    words[word] = reading
  end
  for _, row in ipairs(rows "content/characters.csv") do
    -- Phrases like 一颗星 are left out of the dictionary of words: they would take the first half of 星星 in 一颗星星.
    if row.word ~= row.character and not row.word:find("^一......") then learn(row.word, row.word_pinyin) end
  end
  for _, path in ipairs(files("content", "/readings.csv")) do
    for _, row in ipairs(rows("content/" .. path)) do learn(row.word, row.pinyin) end
  end
end

local digits = { [0] = "零", "一", "二", "三", "四", "五", "六", "七", "八", "九" }

-- A whole number below 10,000 in characters.
function chineseNumber(number)
  if number < 10 then return digits[number] end
  if number < 20 then return "十" .. (number > 10 and digits[number - 10] or "") end
  local said, gap = "", false
  for _, unit in ipairs { { 1000, "千" }, { 100, "百" }, { 10, "十" }, { 1, "" } } do
    local digit = number // unit[1] % 10
    if digit > 0 then said = said .. (gap and "零" or "") .. digits[digit] .. unit[2] end
    gap = digit == 0 and said ~= ""
  end
  return said
end

local signs = { ["+"] = "加", ["-"] = "减", ["−"] = "减", ["="] = "等于", [">"] = "大于", ["<"] = "小于" }
local pauses = { ["，"] = ",", ["、"] = ",", ["；"] = ",", ["："] = ",", ["…"] = ",", ["—"] = ",", ["。"] = ".",
  ["！"] = "!", ["？"] = "?", [","] = ",", [":"] = ",", [";"] = ",", ["."] = ".", ["!"] = "!", ["?"] = "?" }
local numerals = setOf "零一二三四五六七八九十"
local measures = setOf "个只条本朵颗块辆张把根片支头匹棵位件双杯碗盘点天次遍种份排行层边步座艘架粒群堆组队格"
local beforeOrdinal, afterPlainOne = setOf "第初期周", setOf "加减等和比是到"
local counting = setOf "一两三四五六七八九十几这那哪每"
local particles = setOf "啊呀哇啦哦哟嘿哈呢吧嘛咦哎嗯喔噢"

local function isCharacter(sign) return #sign == 3 and sign >= "一" and sign <= "\u{9FFF}" end

-- A text as it is shown: without the readings that its writer put in brackets, as in "长[chang2]".
function plainText(sentence) return (sentence:gsub("%[[%lü]+%d%]", "")) end

-- Splits a sentence into syllables: { character = } or, for written pinyin, { unit = }. `settled` is the reading that
-- the writer gave in brackets, `pause` the punctuation mark that follows.
local function piecesOf(sentence)
  local pieces, all, i = {}, charactersOf(sentence), 1
  local function take(pattern)
    local from = i
    while all[i] and (all[i]:find(pattern) or pattern == "^%a" and marked[all[i]]) do i = i + 1 end
    return table.concat(all, "", from, i - 1)
  end
  local function add(characters, isDigit)
    for character in characters:gmatch(utf8.charpattern) do
      pieces[#pieces + 1] = { character = character, isDigit = isDigit }
    end
  end
  while all[i] do
    local sign, last = all[i], pieces[#pieces]
    if sign:find("^%d") then
      local number = tonumber(take "^%d")
      while all[i] == " " do i = i + 1 end
      local isPair = number == 2 and measures[all[i]] and not (last and beforeOrdinal[last.character])
      add(isPair and "两" or chineseNumber(number), number < 100)
    elseif sign:find("^%a") or marked[sign] then
      pieces[#pieces + 1] = { unit = take "^%a" }
    elseif sign == "[" and last then
      last.settled = take("^[^%]]"):sub(2):gsub("ü", "v")
    else
      if isCharacter(sign) then add(sign) end
      if signs[sign] then add(signs[sign]) end
      if pauses[sign] and last then last.pause = pauses[sign] end
      i = i + 1
    end
  end
  return pieces
end

-- Finds the longest known word that begins at `pieces[first]`, and stores the reading of its characters. Returns the
-- number of its characters.
local function readWord(pieces, first)
  local word, found, length = "", nil, 1
  for i = first, math.min(first + 3, #pieces) do
    if not pieces[i].character then break end
    word = word .. pieces[i].character
    if words[word] then found, length = words[word], i - first + 1 end
    if pieces[i].pause then break end
  end
  local place = first
  for syllable in (found or ""):gmatch("%S+") do
    pieces[place].reading, pieces[place].inWord = syllable, length > 1
    place = place + 1
  end
  return length
end

-- Whether 一 or 不 stands in a doubled verb, as in 比一比 and 好不好, but not in 一步一步 or 一加一加一.
local function isInDoubledVerb(pieces, i)
  local start, first, piece, second = pieces[i - 2], pieces[i - 1], pieces[i], pieces[i + 1]
  if piece.character ~= "一" and piece.character ~= "不" or piece.isDigit or piece.pause then return false end
  if not first or not second or first.pause or first.character ~= second.character then return false end
  return not numerals[first.character] and (not start or start.pause or not counting[start.character])
end

-- The characters 一 and 不 change their tone with the syllable that follows.
local function changedTone(before, piece, after)
  local isOne, previous = piece.character == "一", before and not before.pause and before.character
  local own = isOne and "yi1" or "bu4"
  if not after or piece.pause or isOne and (beforeOrdinal[previous] or numerals[previous]) then return own end
  if isOne and (numerals[after.character] or afterPlainOne[after.character]) then return own end
  if piece.isDigit and not measures[after.character] then return own end
  if (after.settled or after.reading or ""):find("4$") then return own:sub(1, 2) .. 2 end
  return own:sub(1, 2) .. 4
end

local afterCount = { ["只"] = "zhi1", ["种"] = "zhong3", ["行"] = "hang2" }

-- The syllables of a sentence, each with its reading if it is known.
local function readPieces(sentence)
  if not readings then loadTables() end
  local pieces, place = piecesOf(sentence), 1
  while pieces[place] do place = place + readWord(pieces, place) end
  for i, piece in ipairs(pieces) do
    local known = readings[piece.character]
    if piece.unit then
      piece.reading = spokenUnit(piece.unit)
    elseif afterCount[piece.character] and i > 1 and counting[pieces[i - 1].character] and not pieces[i - 1].pause then
      piece.reading = afterCount[piece.character]
    elseif not piece.reading and known and not known:find(" ") then
      piece.reading = known
    end
  end
  for i, piece in ipairs(pieces) do
    local isCounted = i > 1 and (beforeOrdinal[pieces[i - 1].character] or numerals[pieces[i - 1].character])
    if isInDoubledVerb(pieces, i) then
      piece.reading, piece.inWord = piece.character == "一" and "yi5" or "bu5", true
    elseif piece.character == "一" and (isCounted or not piece.inWord) or
        piece.character == "不" and not piece.inWord then
      piece.reading = changedTone(pieces[i - 1], piece, pieces[i + 1])
    end
    piece.reading = piece.settled or piece.reading
  end
  return pieces
end

-- The pinyin from which a Chinese sentence is spoken. A character with several readings is refused unless a known word
-- decides, or the writer has put the reading in brackets: "长[chang2]". Numbers, + - = < > and written pinyin may stand
-- in the text.
function pinyinOf(sentence)
  local said = {}
  for i, piece in ipairs(readPieces(sentence)) do
    if not piece.reading then
      complain(("%s: write how %s is read, as in %s[%s] (%s)"):format(sentence, piece.character, piece.character,
        (readings[piece.character] or "ma1"):match("%S+"), readings[piece.character] or "not in the table"))
      return nil
    end
    said[i] = piece.reading .. (piece.pause or "")
  end
  return table.concat(said, " ")
end

local function mayBeRead(character, syllable)
  local known = readings[character]
  if not known or particles[character] then return true end
  local anyTone = syllable:find("5$") or character == "一" or character == "不" or character == "儿"
  return (" " .. known):find(" " .. (anyTone and syllable:sub(1, -2) .. "%d" or syllable)) ~= nil
end

-- Whether the sentence is a single word, which is read the same way in every sentence.
local function isWord(pieces)
  for i = 1, #pieces - 1 do
    if pieces[i].pause then return false end
  end
  return #pieces > 1 and #pieces <= 4
end

-- Describes the mistake in the pinyin that is given for a sentence, if there is one.
function pinyinFault(sentence, spoken)
  local pieces, count = readPieces(sentence), 0
  local isOneWord = isWord(pieces)
  for syllable in spoken:gsub("ü", "v"):gmatch("[^%s%p]+") do
    count = count + 1
    if not syllables[syllable:match("^(%l+)[1-5]$")] then return "there is no syllable " .. syllable end
    local piece = pieces[count]
    if not piece then return "syllables and characters have different numbers" end
    if piece.character and not mayBeRead(piece.character, syllable) then
      return ("%s is not read %s, but %s"):format(piece.character, syllable, readings[piece.character])
    end
    if piece.character and piece.reading and piece.reading ~= syllable and (piece.inWord or isOneWord) then
      return ("%s is read %s here; if the text means another reading, write %s[%s]"):format(piece.character,
        piece.reading,
        piece.character, syllable)
    end
  end
  if count ~= #pieces or count == 0 then return "syllables and characters have different numbers" end
end

-- Sentences with a Chinese character, and formulas with a Chinese full stop, such as "5-2=3。", are Chinese.
function isChinese(sentence) return (sentence:find("[\xE4-\xE9]") or sentence:find(".。")) ~= nil end
