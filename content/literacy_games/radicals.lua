-- The radicals course, made from radicals.csv: for each radical a film and the tables of the game; and the lists of the
-- strokes course.
local course, glyphs = use "literacy/course", use "literacy_games/glyphs"
local coral, blue, game = colours.literacy[1], colours.pinyin[2], 301

listPackage("chinese/library/package", { package_id = game, item_id = game, library_id = game }, "shared" .. game,
  levelEntries { scenes = { scene_1 = { use = "Radicals/Game" } },
    scripts = { "lessons/LessonGame", "literacy_games/RadicalGame" } })

local function rowOf(character)
  return (glyphs.byCharacter[character] or error("radicals.csv: content/characters.csv has no character "
        .. character)).row
end
local function coloured(character, size) return glyphs.character(character, size, glyphs.radicalOf(character),
  coral) end
local function spokenWord(character)
  local row = rowOf(character)
  return character .. "，" .. row.word, row.pinyin .. ", " .. row.word_pinyin
end

local function story(lesson, look)
  local function card(size)
    return { id = "radical", size = size, label = lesson.name,
      drawing = glyphs.plate(size, size, colours.milk) .. glyphs.alone(lesson.radical, size * .66, coral) }
  end
  local examples = { say = {}, pinyin = {}, caption = "带" .. lesson.name .. "的字" }
  local summary = { say = { "它们都有" .. lesson.name .. "。", "一起去找一找吧！" },
    pinyin = { "ta1 men5 dou1 you3 " .. lesson.pinyin, "yi4 qi3 qu4 zhao3 yi5 zhao3 ba5" } }
  for i, character in ipairs(charactersOf(lesson.examples)) do
    local function example()
      return { id = character, size = 220, at = { 370 + (i - 1) * 270, 290 }, label = rowOf(character).word,
        drawing = glyphs.plate(220, 220, colours.milk) .. coloured(character, 190) }
    end
    examples.say[i], examples.pinyin[i] = spokenWord(character)
    examples[i], summary[i] = example(), example()
    examples[i].comes = (i - 1) / 3
    summary[i].does, summary[i].when = "hop", i / 8
  end
  local radical = card(260)
  radical.at, radical.comes = { 800, 290 }, .3
  return { world = "literacy", look = look, pause = .4,
    { say = "看，这是" .. lesson.thing .. "。", { lesson.picture, size = 300, at = { 640, 300 }, does = "sway" } },
    { say = { "这是" .. lesson.name .. "。", "它和[he2]" .. lesson.about .. "有关。" },
      pinyin = { "zhe4 shi4 " .. lesson.pinyin }, { lesson.picture, size = 240, at = { 470, 290 } }, radical },
    examples, summary }
end

-- The radical's card. Its animation N shows the Nth example, with the radical in colour.
local function cardFigure(examples)
  local looks, motions = {}, {}
  for i, character in ipairs(examples) do
    looks[tostring(i)] = coloured(character, 138)
    motions[tostring(i)] = { seconds = .6, word = { [0] = tostring(i) },
      card = { [0] = { sx = 0, ease = "out" }, [.3] = { size = 1.18 }, [.6] = {} } }
  end
  return { name = "adsuaiwosd", motions = motions, parts = {
    { "card", box = { -90, -94, 96, 98 },
      glyphs.plate(176, 176, colours.english) .. box(-80, -80, 160, 160, 25, white) },
    { "word", on = "card", box = { -74, -74, 74, 74 }, looks = looks, look = "1" } } }
end

for id, lesson in ipairs(rows "content/literacy_games/radicals.csv") do
  local examples, others = charactersOf(lesson.examples), {}
  for i, character in ipairs(charactersOf(lesson.others)) do others[i] = character .. ":" .. rowOf(character).id end
  local told = story(lesson, id)
  local entries = {
    ["radical.mp4"] = film(told), ["cover.png"] = thumbnail(told, 2, 960, 540),
    ["side.mp3"] = voiceFile(lesson.name, lesson.pinyin),
    ["words.txt"] = table.concat({ lesson.name, table.concat(examples, ","), table.concat(others, ",") }, "|"),
    ["Audio/PPImage.png"] = glyphs.file(200, 200, glyphs.alone(lesson.radical, 170, coral)),
    ["Audio/task.mp3"] = voiceFile("找一找带" .. lesson.name .. "的字。",
      "zhao3 yi5 zhao3 dai4 " .. lesson.pinyin .. " de5 zi4."),
  }
  for i, character in ipairs(examples) do
    local words, reading = spokenWord(character)
    entries["Audio/word" .. i .. ".mp3"] = voiceFile(words, reading)
  end
  glyphs.addSkeleton(entries, "GameWord", "radicals/card" .. id, cardFigure(examples))
  local image = glyphs.file(150, 112, at(-28, 2, glyphs.alone(lesson.radical, 84, coral)) ..
    thing(lesson.picture, 44, 12, 56))
  list("chinese/stroke/list",
    { { radical_id = tostring(id), name = lesson.name, rank = tostring(id), image = address(image) } })
  listPackage("chinese/stroke/radical-package", { package_id = id, radical_id = id, library_id = game },
    "radicals/" .. id, entries)
end

-- Which strokes of a character are of a kind. characters.csv names the flat 捺 (平捺) just 捺.
local function placesOf(kind, character)
  local marked, wanted = {}, kind.name == "平捺" and "捺" or kind.name
  for i, name in ipairs(glyphs.byCharacter[character].strokes) do marked[i] = name == wanted or nil end
  return next(marked) and marked or error(("strokes.csv: according to characters.csv, %s has no stroke %s"):format(character,
      wanted))
end

-- The lists of the strokes course. Its packages are made in literacy/strokes.lua.
for _, kind in ipairs(course.strokes) do
  local stroke = glyphs.alone(kind.character, 100, blue, { [kind.stroke] = true })
  local images = { address(glyphs.file(150, 150, at(0, 0, stroke, 1.25))) }
  for _, character in ipairs(kind.examples) do
    local drawing = glyphs.character(character, 146, placesOf(kind, character), blue)
    images[#images + 1] = address(glyphs.file(150, 150, drawing))
  end
  local id = tostring(kind.id)
  list("chinese/stroke/category",
    { { category_id = id, name = kind.name, rank = id, image = address(glyphs.file(150, 112, stroke)) } })
  list("chinese/stroke/example", { { category_id = id, name = kind.name, rank = id, images1 = images } })
end

-- The page of the radicals and strokes course looks like a folder with two tabs.
for i, name in ipairs { "radicals", "strokes" } do
  local pair = i == 1 and colours.literacy or colours.pinyin
  local function tab(place) return 250 + (place - 1) * 240 end
  picture("Radicals/board_" .. name, 960, 696, box(tab(3 - i), 14, 220, 130, 34, white, .8) ..
    box(0, 108, 960, 588, 44, pair[2]) .. box(tab(i), 0, 220, 140, 34, pair[1]) .. box(0, 100, 960, 588, 44, pair[1]) ..
    box(12, 112, 936, 564, 34, paper))
end
centred("Radicals/marker", 56, 28, shape("M-28 14L-6 -10Q0 -16 6 -10L28 14Z", "#C4E6FB"), { scale = 2 })
