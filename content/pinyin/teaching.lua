-- The rules by which pinyin is taught: how a syllable is spelled and marked, from which lesson on it may appear, and
-- the words for it. Whatever shows pinyin to a child takes it from `syllable` or passes it through `check`.
local course, units = use "pinyin/course", use "pinyin/units"
local teaching = {}

local real = {}
for found in read("content/kit/syllables.txt"):gmatch("\n(%l+%d) ") do
  real[found], real[found:sub(1, -2)] = true, true
end

local function isKind(name, kind) return units[name] and units[name].name == name and units[name].kind == kind end

-- The sounds that spell some written letters: "juan" is j, v, an; "zhi" stays whole.
local function partsOf(letters)
  if isKind(letters, "whole") or isKind(letters, "final") then return { letters } end
  local initial = letters:match("^[zcs]h") or letters:sub(1, 1)
  local rest = letters:sub(#initial + 1)
  if not isKind(initial, "initial") then return nil end
  if initial:find("[jqxy]") then rest = rest:gsub("^u", "v") end
  if isKind(rest, "final") then return { initial, rest } end
  if rest:find("^[iuv]") and isKind(rest:sub(2), "final") then return { initial, rest:sub(1, 1), rest:sub(2) } end
end

local function analyse(numbered)
  local letters, tone = numbered:gsub("ü", "v"):match("^(%l+)([1-5]?)$")
  if letters and letters:find("^[jqxy]v") then return nil, "ü is written without dots after j, q, x and y" end
  local parts = letters and real[letters .. tone:gsub("5", "")] and partsOf(letters)
  if not parts then return nil, "there is no such syllable in Mandarin" end
  local dropsDots = #parts > 1 and parts[2]:find("^v") ~= nil and parts[1]:find("[jqxy]") ~= nil
  local lesson = math.max(#parts == 2 and course.rules["two parts"] or 1,
    #parts == 3 and course.rules["three parts"] or 1, dropsDots and course.rules["no dots"] or 1)
  for _, part in ipairs(parts) do lesson = math.max(lesson, units[part].lesson) end
  return { spoken = letters .. (tone == "" and "1" or tone), letters = letters, plain = letters:gsub("v", "ü"),
    shown = pinyin(letters .. (tone == "" and "5" or tone)), tone = tonumber(tone), parts = parts, lesson = lesson,
    dropsDots = dropsDots, markAt = letters:find("[ae]") or letters:find("ou") or letters:find("[iouv][^iouv]*$") }
end

-- All facts about a syllable, which is given as it is written, with a number for its tone or without:
--   syllable "ju3" = { spoken = "ju3", letters = "ju", plain = "ju", shown = "jǔ", tone = 3, parts = { "j", "v" },
--     markAt = 2, dropsDots = true, lesson = 8 }
-- A syllable that doesn't exist stops the build.
function teaching.syllable(numbered)
  local found, fault = analyse(numbered)
  return found or error(("pinyin: %s: %s"):format(numbered, fault), 2)
end

function teaching.exists(numbered) return analyse(numbered) ~= nil end

-- The syllable that some sounds make: join({ "j", "v" }, 3) is syllable "ju3". Returns nothing if Mandarin has no such
-- syllable.
function teaching.join(parts, tone)
  local found = analyse(table.concat(parts):gsub("^([jqxy])v", "%1u") .. (tone or ""))
  return found and table.concat(found.parts, " ") == table.concat(parts, " ") and found or nil
end

-- Why `written` ("zh", "ǘ", "jǔ", "ma3") may not be shown in a lesson, or nothing if it may.
function teaching.fault(written, lesson)
  local tone = written:match("%d$") or ""
  local letters = written:gsub("%d$", ""):gsub("ü", "v"):gsub("[\xC3-\xC7][\x80-\xBF]", function(vowel)
    for plain in ("aeiouv"):gmatch(".") do
      for number = 1, 4 do
        if pinyin(plain .. number) == vowel then
          tone = tostring(number)
          return plain
        end
      end
    end
  end)
  local found, fault = units[letters], nil
  local isUnit = isKind(letters, "final") or tone == "" and isKind(letters, "initial")
  if not isUnit then found, fault = analyse(letters .. tone) end
  if not found then return fault end
  if tone ~= "" and not written:find("%d$") and pinyin(letters .. tone) ~= written then
    return "the tone mark belongs as in " .. pinyin(letters .. tone)
  end
  if found.lesson > lesson then return ("it comes in lesson %d, not in %d"):format(found.lesson, lesson) end
end

-- Returns `written`, or stops the build if it is wrong or has not been taught yet. Several syllables are separated by
-- spaces.
function teaching.check(written, lesson)
  for piece in written:gmatch("%S+") do
    local fault = teaching.fault(piece, lesson)
    if fault then complain(("pinyin: %s: %s"):format(piece, fault)) end
  end
  return written
end

-- Characters with a picture that a child would name by that one syllable.
local pictured = [[
鹅八爸妈马木笔鼻爬斧蜜怕笛兔塔梯梨鹿路绿怒鼓鸽骨菇哭裤喝虎狐荷鸡七洗举锯花瓜画火锅家虾加足紫四猪烛车茶尺书树鼠蛇舌十石狮纸热吃日
锁刷爪一衣椅蚁五屋鱼雨羽叶爷牙鸭蛙袜窝握爱菜麦拍奶白黑飞杯贝莓水腿龟锤睡猫帽包刀跑桃豹勺岛药鸟桥表笑狗手口猴豆肉走楼牛六九球鞋蝶写茄蟹
雪靴月耳二山三伞蛋碗蓝盐眼电剪船蒜人门针蚊心金轮裙云羊糖狼房汤象床窗王风灯橙星冰铃镜饼鲸鹰龙虫钟熊红桶]]

local known = {}
for _, row in ipairs(rows "content/characters.csv") do known[row.character] = row end

-- The words that have a picture, in the order of their lessons, and by character: a syllable with its `character` and
-- `picture`.
teaching.words = {}
for place, character in ipairs(charactersOf((pictured:gsub("%s", "")))) do
  local row = known[character]
  if row then
    local word = teaching.syllable(row.pinyin)
    word.character, word.picture, word.place = character, row.picture, place
    teaching.words[#teaching.words + 1], teaching.words[character] = word, word
  else
    complain("pinyin: content/characters.csv has no character " .. character)
  end
end
table.sort(teaching.words, function(a, b) return a.lesson * 1000 + a.place < b.lesson * 1000 + b.place end)

-- The word of a character. The build stops if its sounds have not been taught by that lesson.
function teaching.word(character, lesson)
  local word = teaching.words[character] or error("pinyin: the course has no pictured word " .. character, 2)
  teaching.check(word.spoken, lesson or #course.lessons)
  return word
end

-- The words that a child can spell up to a lesson. With `names` ({ "b", "p" }), only words with one of these sounds.
function teaching.wordsUpTo(lesson, names)
  local found, wanted = {}, " " .. table.concat(names or {}, " ") .. " "
  for _, word in ipairs(teaching.words) do
    local fits = not names or wanted:find(" " .. table.concat(word.parts, "", 2) .. " ", 1, true)
    for _, part in ipairs(word.parts) do fits = fits or wanted:find(" " .. part .. " ", 1, true) end
    if fits and word.lesson <= lesson then found[#found + 1] = word end
  end
  return found
end

function teaching.unitsUpTo(lesson, kind)
  local found = {}
  for _, unit in ipairs(kind and units[kind] or units) do
    if unit.lesson <= lesson then found[#found + 1] = unit end
  end
  return found
end

-- Makes the built-in sound file of a letter or syllable ("zh", "v2", "ma3"), but only once. Returns its path, such as
-- "Audios/Pinyin/zhi1".
local clips = {}
function teaching.clip(written)
  local spoken = spokenUnit(written)
  clips[spoken] = clips[spoken] or voice("Pinyin/" .. spoken, spoken:sub(1, -2), spoken)
  return "Audios/Pinyin/" .. spoken
end

-- Examples that test the rules above: the build stops if a wrong syllable passes or a right one doesn't.
for written, lesson in pairs { ["gūi"] = 20, ["jǚ"] = 20, biu1 = 20, ["dà"] = 4, ["jǔ"] = 7, ["huā"] = 8, zh = 9 } do
  assert(teaching.fault(written, lesson), written .. " should be refused")
end
for written, lesson in pairs { ["guī"] = 14, ["jǔ"] = 8, ["lǜ"] = 6, ["ǘ"] = 2, ["huā"] = 9, ["üe"] = 16 } do
  assert(not teaching.fault(written, lesson), written .. " should be allowed")
end

return teaching
