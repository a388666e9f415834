-- The word-shooting level of each lesson: a letter and words that begin with it. A film introduces the words, the child
-- traces the letter, and the monsters carry the words.
local draw, posters = use "english/drawings", use "sharing/posters"
local pairsOfColours = { colours.english, colours.literacy, colours.pinyin, colours.knowledge, colours.math }

local function marked(word, size)
  return text(('<tspan fill="%s">%s</tspan>%s'):format(colours.literacy[2], word:sub(1, 1), word:sub(2)), 0, 60, size,
    ink, { font_family = "Andika" })
end

-- The sign with a word that a monster carries on a stick.
local function sign(word)
  return pictureFile(190, 240, box(-6, 70, 12, 50, 4, "#B57B45") .. at(0, -24, box(-92, -86, 184, 178, 30,
    colours.milk[2]) .. box(-92, -94, 184, 178, 30, white) .. at(0, -30, draw.of(word[2], 108)) ..
    at(0, 6, marked(word[1], #word[1] > 7 and 31 or 40))), { left = -95, top = -120, scale = 1.5 })
end

local function island(id, letters, word)
  local colour = pairsOfColours[(id - 1) % #pairsOfColours + 1]
  centred("ZazariZuvi/Levels/" .. id, 380, 380, shape("M-172 30Q-150 170 0 182Q150 170 172 30Z", "#B98A5E") ..
    line("M-140 84Q-120 116 -96 128M140 84Q120 116 96 128", 10, "#A2754C") .. ellipse(0, 34, 186, 52, "#7ACB7F") ..
    ellipse(0, 22, 186, 52, "#9BE08F") .. at(-66, -62, box(-82, -74, 164, 164, 34, colour[2]) ..
      box(-82, -84, 164, 162, 34, colour[1]) .. box(-68, -70, 136, 134, 24, white) ..
      draw.words(letters, 0, -4, 78, colour[2]), 1, -5) .. at(92, -30, draw.of(word[2], 132)) ..
    box(-92, 66, 184, 68, 34, colour[2]) .. box(-92, 58, 184, 68, 34, colour[1]))
end

-- The film that introduces a level's letter and words. It says "Letter A" instead of "A", which the synthesiser would
-- read as the article.
local function storyOf(id, letter, words)
  local letters = letter .. letter:lower()
  local story = { world = "english", look = id, lead = .35, pause = .5,
    { english = "Letter " .. letter .. ".", caption = false, { text = letters, size = 300, colour = "english" } } }
  for _, word in ipairs(words) do
    story[#story + 1] = { english = word[1] .. ".", caption = word[1],
      { text = letters, size = 200, colour = "english", at = { 440, 320 } },
      draw.inFilm(word[2], { size = 300, at = { 790, 310 } }) }
  end
  return story
end

for id, lesson in ipairs(use "english/course") do
  local letter, assets, with = string.char(64 + id), {}, { pictures = {}, clips = {} }
  for i, word in ipairs(lesson.letter) do
    assert(word[1]:sub(1, 1) == letter:lower(), word[1] .. " does not begin with " .. letter)
    with.pictures[i], with.clips[i] = "Words/Pictures/" .. word[1], "Words/Audios/" .. word[1]
    assets[with.pictures[i] .. ".png"] = sign(word)
    assets[with.clips[i] .. ".mp3"] = voiceFile(word[1] .. ".")
  end
  island(id, letter .. letter:lower(), lesson.letter[1])
  local word, size = lesson.letter[1], 170
  assets["Letter/picture.png"] = pictureFile(size, size, draw.of(word[2], size), { left = -size / 2, top = -size / 2 })
  assets["Letter/voice.mp3"] = voiceFile("Letter " .. letter .. ".")
  local writing = { use = "Tracing/English",
    with = { letters = letter:lower(), voice = "Letter/voice", word = word[1], picture = "Letter/picture",
      next = "scene_1" } }
  listPackage("english/spell/package", { item_id = id }, "english/spell" .. id, levelEntries {
    scenes = { write_1 = writing, scene_1 = { use = "Prefabs/ZazariZuvi/Game", with = with } }, assets = assets,
    files = { ["talk_1.mp4"] = film(storyOf(id, letter, lesson.letter)), ["Share/share.png"] = posters.english_game } })
end
