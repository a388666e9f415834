-- The spelling game: its word lists, cards and animations.
local course, units, teaching = use "pinyin/course", use "pinyin/units", use "pinyin/teaching"
local lettering, panda = use "pinyin/lettering", use "mascot/panda"

-- The six words of each spelling activity.
local lists = { "爸马笔爬木斧", "兔塔梨鹿绿笛", "鼓喝虎鸡举洗", "花瓜火家虾锅", "足猪车书蛇热", "牙鸭蛙袜窝握", "菜白飞贝水龟",
  "猫桃狗手牛球", "鞋蝶茄雪写耳", "山蛋门针心轮", "糖床灯星龙虫" }

local function soundName(numbered)
  local spoken = spokenUnit(numbered)
  -- The name of the sound file for a letter or syllable. Names for o end with "_o", so that the game can replace them
  -- by "wo".
  return spoken:find("^o%d$") and spoken:sub(2) .. "_o" or teaching.clip(numbered):match("[^/]*$")
end
for tone = 1, 4 do voice(("Pinyin/%d_o"):format(tone), "o", "o" .. tone) end

local function wordEntry(character, lesson)
  local word = teaching.word(character, lesson)
  if units[word.parts[1]].kind == "whole" then complain("pinyin: " .. word.shown
      .. " is not spelled, but read whole") end
  things { "170/" .. word.picture }
  local entry = { chinese = character, chineseAudio = soundName(word.spoken), tone = word.tone, tone_pos = word.markAt,
    picture = "Sprites/Things/170/" .. word.picture, spells = {}, chooseSpells = {} }
  for place, part in ipairs(word.parts) do
    if part == "vn" then complain("pinyin: the spelling game has no card ün for " .. character) end
    entry.chooseSpells[place] = { spell = part, spell_audio = soundName(part), spell_count = #part }
    for i = 1, #part do
      local letter, isMarked = part:sub(i, i), #entry.spells + 1 == word.markAt
      table.insert(entry.spells, { spell = letter,
        spell_audio = i < #part and "none" or soundName(place == #word.parts and part .. word.tone or part),
        ischange = letter == "i" and isMarked and "i" or letter == "v" and word.dropsDots and "v" or "" })
    end
  end
  return entry
end

local function wordList(name, characters, lesson)
  local words = {}
  for i, character in ipairs(charactersOf(characters)) do words[i] = wordEntry(character, lesson) end
  make("text", ("config/spell_chapter_%s.json"):format(name), encode { audioPath = "Audios/Pinyin/", words = words })
end
for index, activity in ipairs(course.spell) do wordList(index, lists[index], activity.lesson) end
wordList("level_19", "伞人金羊冰钟", 19)

-- A letter of the answer. It stands on a grid whose bands are 62 high; the middle band is around the origin.
local red = colours.literacy[2]
local function answer(name, letter, colour)
  centred("Spells/" .. name, 110, 200, lettering.text(letter, 0, 31, 122, colour, "normal"), { scale = 1.5 })
end
local function card(inner, colour)
  return box(-56, -60, 112, 132, 26, colours[colour][2]) .. box(-56, -72, 112, 132, 26, colours[colour][1]) .. inner
end

for letter in ("abcdefghijklmnopqrstuvwxyz"):gmatch(".") do
  answer("spell_" .. letter, letter, ink)
  answer("spell_red_" .. letter, letter, red)
end
answer("spell_i_none", "ı", ink)
answer("spell_red_i_1", "ı", red)
for _, unit in ipairs(units) do
  if unit.kind ~= "whole" and unit.name ~= "vn" then
    local size = lettering.fit(unit.name, 96, 76)
    centred(("Spells/spell_%s_1"):format(unit.name), 116, 148,
      card(lettering.text(unit.name, 0, size * .25 - 4, size, ink), "milk"), { scale = 1.5 })
  end
end
for tone = 1, 4 do
  centred("Spells/spell_tone_" .. tone, 60, 44, lettering.mark(tone, 21, 9, ink), { scale = 1.5 })
  centred("Spells/spell_red_tone_" .. tone, 60, 44, lettering.mark(tone, 21, 10, red), { scale = 1.5 })
  centred("Spells/choose_tone_" .. tone, 152, 148, box(-74, -60, 148, 132, 30, colours.milk[2]) ..
    box(-74, -72, 148, 132, 30, white) .. at(0, -26, lettering.mark(tone, 36, 14, colours.literacy[1])) ..
    text(chineseNumber(tone) .. "声", 0, 42, 30), { scale = 1.5 })
end

local board = box(-310, -112, 620, 236, 40, colours.milk[2]) .. box(-310, -124, 620, 238, 40, white)
for i = -1.5, 1.5 do board = board .. line(("M-284 %gH284"):format(i * 62), 3, "#C4E6FB") end
centred("Spells/board", 624, 252, board, { scale = 1.5 })
centred("Spells/line", 72, 12, box(-34, -5, 68, 10, 5, colours.knowledge[1]), { scale = 1.5 })
centred("Spells/word", 424, 204, box(-210, -88, 420, 188, 44, colours.cream[2]) .. box(-210, -100, 420, 190, 44, paper))
centred("Spells/word_card", 174, 184, box(-85, -78, 170, 168, 36, colours.english[2]) ..
  box(-85, -90, 170, 170, 36, colours.english[1]), { scale = 1.5 })
centred("Spells/count", 150, 64, box(-75, -32, 150, 64, 32, white, .9))
-- The castle stands further in, so that screens of 16:9 show all of it.
picture("Spells/scenery", 1680, 720, backdrop("pinyin", 1, 1680, 720, { castle = 320 }))
picture("Spells/scenery_pad", 1280, 768,  -- tablets have no room for the castle and the boat
  backdrop("pinyin", 1, 1280, 768, { castle = false, boat = false }))

for i, words in ipairs { "再听一听。", "再试一次。", "想一想。", "换一个试试。", "仔细听一听。" } do voice("Spells/wrong_" .. i, words) end

local moves = panda.motions
skeleton("Skeletons/Spells/panda", { parts = panda.parts,
  motions = { ["1"] = moves.idle, ["3"] = moves.happy, ["4"] = moves.wave } })
skeleton("Skeletons/Spells/crab", {
  parts = { { "crab", joint = { 0, 0 }, box = { -70, -136, 70, 4 }, thing("crab", 0, -66, 136) } },
  motions = {
    ["5"] = { seconds = 7, times = 0, crab = { [0] = {}, [.5] = { x = 10, turn = 4 }, [1.2] = { x = -8, turn = -4 },
      [1.8] = {} } },
    ["7"] = { seconds = .9, crab = { [0] = { sy = .85 }, [.2] = { y = -50, turn = -10 }, [.4] = {},
      [.6] = { y = -36, turn = 10 }, [.9] = {} } },
    ["8"] = { seconds = .8, crab = { [0] = {}, [.2] = { turn = 10 }, [.5] = { turn = -10 }, [.8] = {} } },
  } })
skeleton("Skeletons/Spells/speaker", {
  parts = {
    { "disc", box = { -50, -50, 50, 58 }, circle(0, 8, 48, colours.pinyin[2]) .. circle(0, 0, 48, colours.pinyin[1]) ..
      shape("M-27 -10h12l16 -14v48l-16 -14h-12Z", white) .. line("M-27 -10h12l16 -14v48l-16 -14h-12Z", 4, white) },
    { "waves", on = "disc", box = { 6, -26, 36, 26 }, line("M12 -9q7 9 0 18M21 -19q15 19 0 38", 6, white) },
  },
  motions = {
    ["1"] = { seconds = .1, disc = { [0] = { size = 1 } }, waves = { [0] = { alpha = 1 } } },
    ["2"] = { seconds = .6, times = 0, disc = { [0] = {}, [.3] = { size = 1.08 }, [.6] = {} },
      waves = { [0] = {}, [.3] = { alpha = .3 }, [.6] = {} } },
  } })
