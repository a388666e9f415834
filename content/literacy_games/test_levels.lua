-- The test levels of the literacy sub-app: a card game about the five characters of the levels before. Three of them
-- are built in, two are packages.
local course, glyphs = use "literacy/course", use "literacy_games/glyphs"
local tests, builtIn = 5, 3

-- A word card has five animations for each word: it appears, leaves, is right, is wrong, or rests.
local function cardFigure(words)
  local looks, motions = {}, {}
  for n, word in ipairs(words) do
    local look = tostring(n)
    looks[look] = text(word.character, 0, 36, 104, ink, { font_weight = "normal" })
    for i, motion in ipairs {
      { seconds = .5, card = { [0] = { sx = 0, ease = "out" }, [.35] = { size = 1.06 }, [.5] = {} } },
      { seconds = .5, plate = { [0] = "right" }, card = { [0] = { y = -70, size = 1.2 }, [.5] = {} } },
      { seconds = .8, plate = { [0] = "right" },
        card = { [0] = { ease = "out" }, [.3] = { y = -84, size = 1.26 }, [.5] = { y = -70, size = 1.2 } } },
      { seconds = .6, plate = { [0] = "wrong" },
        card = { [0] = {}, [.1] = { turn = -9 }, [.25] = { turn = 8 }, [.4] = { turn = -5 }, [.6] = { size = .9 } } },
      { seconds = .1 },
    } do
      motion.word = { [0] = look }
      motions[tostring(5 * (n - 1) + i)] = motion
    end
  end
  local function plate(pair, face) return glyphs.plate(146, 172, pair) .. box(-64, -77, 128, 154, 19, face) end
  return { name = "kapai", motions = motions, parts = {
    { "card" },
    { "plate", on = "card", box = { -74, -88, 74, 96 }, look = "plain",
      looks = { plain = plate(colours.knowledge, white),
      right = plate(colours.english, white), wrong = plate(colours.asleep, "#F4F6F5") } },
    { "word", on = "card", box = { -58, -62, 58, 58 }, looks = looks, look = "1" } } }
end

-- The hand that points at the first card in level 1. The game places it at the card's lower right corner, so the
-- fingertip is drawn up and left of the hand's origin.
local tips, away = {}, { x = 16, y = 20, turn = 6 }
glyphs.addSkeleton(tips, "Common/tips", "test_levels/tips", { name = "drt",
  parts = { { "hand", box = { -90, -44, 34, 80 }, thing("backhand-index-pointing-up", -28, 18, 120) } },
  motions = { ["2"] = { seconds = 1, times = 0, hand = { [0] = away, [.4] = {}, [.6] = {}, [1] = away } } } })

for test = 1, tests do
  local level, words, names, files = test * 6, {}, {}, {}
  for n = 1, 5 do
    words[n] = course.rows[(test - 1) * 5 + n]
    names[n] = words[n].character
    files["Common/Audio/" .. n .. ".mp3"] = voiceFile(words[n].character, words[n].pinyin)
  end
  for path, file in pairs(tips) do files[path] = file end
  glyphs.addSkeleton(files, "Common/GameCard", "test_levels/cards" .. test, cardFigure(words))
  local entries = levelEntries { scripts = { "literacy_games/CardLevel" }, files = files,
    scenes = { scene_1 = { use = "TestLevels/Cards", with = { sky = test % 2 == 0 and "morning" or "day",
      season = ({ "green", "blossom", "autumn" })[(test - 1) % 3 + 1] } } },
    assets = { ["GameCard.txt"] = "10|x|5-0,5-1",
      ["Config/" .. level .. "/config.txt"] = encode { words = table.concat(names, ",") } } }
  list("chinese/test/list", { { test_id = test, name = "测试" .. test, image = "", scene_id = level, library_id = 0 } })
  if test <= builtIn then
    builtInPackage("Res/Game/Item" .. test .. "/Game", entries)
  else
    listPackage("chinese/test/package", { package_id = test, item_id = test }, "tests/" .. test, entries)
  end
end

voice("tips", "听一听，点一点对的卡片！")
voice("wrong1", "再听一听。")
voice("wrong2", "再想一想。")
voice("wrong3", "再试一次。", "zai4 shi4 yi2 ci4.")
tune("kapai", { { 0, 76 }, { 1, 79 }, { 2, 84, 2 } }, { instrument = "bell", beat = .09 })
picture("TestLevels/stage", 340, 70, ellipse(170, 42, 168, 27, "#D9A86C") .. box(2, 28, 336, 14, 0, "#D9A86C") ..
  ellipse(170, 28, 168, 27, "#F6D9A4"))
picture("TestLevels/bubble", 240, 200, box(28, 0, 212, 200, 48, white) .. shape("M40 90L0 140L40 136Z", white))
