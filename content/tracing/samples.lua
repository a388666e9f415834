-- Every letter in every kind of tracing scene, for the developers' menu. One bundle has all scenes; their names, such
-- as "Older_a", consist of the kind and the letter.
local letters = use "tracing/letters"

local spoken = { a = "a1", o = "o1", e = "e1", i = "yi1", u = "wu1", ["ü"] = "yu1", b = "bo1", p = "po1", m = "mo1",
  f = "fo1", d = "de1", t = "te1", n = "ne1", l = "le1", g = "ge1", k = "ke1", h = "he1", j = "ji1", q = "qi1",
  x = "xi1",
  z = "zi1", c = "ci1", s = "si1", r = "ri1", y = "yi1", w = "wu1", zh = "zhi1", ["üe"] = "yue1", ang = "ang1",
  ing = "ying1" }
-- A word that begins with each letter, and the name of its picture if that differs.
local words = { a = { "apple", "red-apple" }, b = { "bus" }, c = { "cat" }, d = { "dog" }, e = { "egg" },
  f = { "fish" },
  g = { "goat" }, h = { "hat", "top-hat" }, i = { "ice" }, j = { "jeans" }, k = { "kite" }, l = { "lion" },
  m = { "monkey" }, n = { "nose" }, o = { "orange", "tangerine" }, p = { "pig" }, q = { "queen", "princess" },
  r = { "rabbit" }, s = { "sun" }, t = { "tiger" }, u = { "up", "up-arrow" }, v = { "violin" }, w = { "watch" },
  x = { "fox" }, y = { "yo-yo" }, z = { "zebra" } }

local scenes = {}
local function add(name, object)
  for path, text in pairs(sceneBundle(name, object).zip) do scenes[path] = text end
end

for i, unit in ipairs(table.move({ "zh", "üe", "ang", "ing" }, 1, 4, #letters.order + 1,
    { table.unpack(letters.order) })) do
  if spoken[unit] then
    local sound = "Tracing/Samples/pinyin_" .. i
    voice(sound, unit, spoken[unit])
    add("Teaching_" .. unit, { use = "Tracing/Teaching", with = { letters = unit, voice = "Audios/" .. sound } })
    for _, kind in ipairs { "NewVersion", "Older" } do
      add(kind .. "_" .. unit, { use = "Tracing/" .. kind,
          with = { letters = unit, voice = "Audios/" .. sound, trail = i % 6 } })
    end
  end
  if words[unit] then
    local word, sound = words[unit], "Tracing/Samples/english_" .. unit
    voice(sound, unit:upper() .. ".")
    add("English_" .. unit, { use = "Tracing/English",
        with = { letters = unit, voice = "Audios/" .. sound, word = word[1],
      picture = "Sprites/Things/170/" .. (word[2] or word[1]), next = "TracingScene" } })
  end
end
-- A sample of `skipStart`: the middle of the letter l is drawn without the child.
add("Older_skip", { use = "Tracing/Older", with = { letters = "l" }, LetterSheet = { skipStart = 8, skipSize = 8 } })
zip("Developer/tracing", scenes)
