-- The four packages of each English lesson: films, cards, sentences to repeat, and a game.
local course, draw, questions = use "english/course", use "english/drawings", use "english/questions"
local films, posters = use "english/films", use "sharing/posters"
local green, greenEdge = table.unpack(colours.english)

local function wordVoice(words) return voiceFile(words:find "%p$" and words or words .. ".") end
local function wordPicture(drawing, scale)
  return pictureFile(200, 200, drawing, { left = -100, top = -100, scale = scale })
end

-- The animations of a word card: it shows its back ("1"), turns until only its edge is visible ("2"), and shows one of
-- its words ("3" and later).
local function cardFigure(id, lesson)
  local function card(face, edge) return box(-125, -130, 250, 270, 32, edge) .. box(-125, -140, 250, 270, 32, face) end
  local looks = { back = card(green, greenEdge) .. box(-107, -122, 214, 234, 22, white, .18) ..
    circle(0, -5, 76, paper) .. at(0, -5, draw.of(lesson.picture, 104)) }
  local motions = { ["1"] = { seconds = .4, all = { [0] = { size = .8, ease = "out" }, [.4] = {} } },
    ["2"] = { seconds = .2, all = { [0] = { ease = "in" }, [.2] = { sx = 0, sy = 1.06 } } } }
  for i, word in ipairs(lesson.words) do
    looks["word" .. i] = card(white, colours.white[2]) .. at(0, -42, draw.of(word[3], 164)) ..
      draw.words(word[1], 0, 82, math.min(50, 430 // #word[1]), ink)
    motions[tostring(i + 2)] = { seconds = 1.4, face = { [0] = "word" .. i },
      all = { [0] = { sx = 0, sy = 1.06, ease = "out" }, [.2] = { size = 1.08 }, [1] = { size = 1.08 }, [1.4] = {} } }
  end
  return skeleton("catalogue/english/cards" .. id, { name = "card", first = "1", scale = 1.5, motions = motions,
    parts = { { "all" }, { "face", on = "all", box = { -126, -141, 126, 141 }, looks = looks, look = "back" } } }).files
end

local function cards(id, lesson)
  if #lesson.words < 3 or #lesson.words > 5 then
    complain(("content/english/course.lua: lesson %d has %d words instead of three to five"):format(id,
      #lesson.words))
  end
  local files, folder, listed = cardFigure(id, lesson), ("Animations/ClickCard/%d/"):format(id), {}
  local assets = { [folder .. "skeleton.json"] = files[("cards%d_ske.json"):format(id)],
    [folder .. "texture.json"] = files[("cards%d_tex.json"):format(id)],
    [folder .. "texture.png"] = files[("cards%d_tex.png"):format(id)] }
  for i, word in ipairs(lesson.words) do
    listed[i] = { clip = "word" .. i }
    assets[("ClickCardAudios/%d/word%d.mp3"):format(id, i)] = wordVoice(word[1])
  end
  local entry = { id = id, armature_name = "card", armature_path = id .. "/skeleton", texture_path = id .. "/texture",
    level_info = listed }
  return levelEntries { assets = assets, files = { ["DBConfig.json"] = encode { scene_info = { entry } } } }, entry
end

-- What the child repeats aloud: words from the lesson's assessment, then the assessment's shortest sentences, three to
-- five texts in all.
local function spokenOf(id, lesson)
  local words, sentences = {}, {}
  for _, row in ipairs(questions[id].spoken) do
    local english = films.plain(row[1])
    table.insert(english:find "%p$" and sentences or words, { english, row[3] })
  end
  table.sort(sentences, function(a, b) return #a[1] < #b[1] or #a[1] == #b[1] and a[1] < b[1] end)
  local count = id == 1 and 3 or #lesson.words
  local chosen = { table.unpack(words, 1, math.min(#words, count - math.min(#sentences, 2))) }
  return table.move(sentences, 1, count - #chosen, #chosen + 1, chosen)
end

local function reading(id, lesson)
  local entries, listed = {}, {}
  for i, row in ipairs(spokenOf(id, lesson)) do
    listed[i] = { text = row[1], clip = i .. ".mp3", page_texture = i .. ".png" }
    entries["mp3/" .. listed[i].clip] = wordVoice(row[1])
    entries["texture/" .. listed[i].page_texture] = wordPicture(row[2], 2)
  end
  entries["FileConfig.json"] = encode { scene_info = { { id = id, level_info = listed } } }
  return entries
end

local games = { "Listen", "Pairs", "Balloons", "Basket" }

local function game(id, lesson)
  local kind, assets, texts = games[(id - 1) % #games + 1], {}, {}
  for i, word in ipairs(lesson.words) do
    texts[i] = word[1]
    assets[("Audios/Words/%d.mp3"):format(i)] = wordVoice(word[1])
    assets[("Sprites/Words/%d.png"):format(i)] = wordPicture(draw.of(word[3]), 1.25)
  end
  local scene = { use = "EnglishPrefabs/Lesson/Game",
    with = { script = "English." .. kind, words = table.concat(texts, "|") } }
  return levelEntries { scenes = { scene_1 = scene },
    scripts = { "lessons/LessonGame", "english/Game", "english/" .. kind }, assets = assets,
    files = { ["Share/share.png"] = posters.english_level } }
end

local allCards = {}
for id, lesson in ipairs(course) do
  local packages = { video = films.of(id, lesson), read_game = reading(id, lesson), game = game(id, lesson) }
  packages.card, allCards[id] = cards(id, lesson)
  for number, kind in ipairs { "game", "video", "card", "read_game" } do
    listPackage("english/res/package", { res_id = id * 10 + number, scene_id = id, type = kind },
      ("english/%s%d"):format(kind, id), packages[kind])
  end
  if id == 1 then make("text", "Json/FileConfig.json", packages.read_game["FileConfig.json"]) end
end
make("text", "Json/DBConfig.json", encode { scene_info = allCards })
