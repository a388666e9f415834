-- The home screen of the English sub-app: the scenery and the buttons of each lesson.
local course, draw = use "english/course", use "english/drawings"
local green, greenEdge = table.unpack(colours.english)
local gold, goldEdge = "#FFD75E", "#E6A82E"

copy("Audios/English/Main/bgm.ogg", built "Audios/Music/home.ogg")
copy("Audios/English/Main/ui_click.ogg", built "Audios/Effects/click.ogg")
for name, words in pairs {
  taphere = "点这里，一起学英语吧！", finishFirst = "第一课学完啦，真棒！", todraw = "去读一读绘本吧！",
  totest = "再来测一测吧！", tohome = "休息一下，看看别的地方吧！",
  reward = "恭喜你得到金币！",
} do voice("English/Main/" .. name, words) end
-- The spoken hints of the English sub-app's home screen, in English for parents who have chosen that language.
for name, words in pairs {
  taphere = "Tap here. Let's learn English!", finishFirst = "You finished lesson one. Well done!",
  todraw = "Let's read a picture book!", totest = "Now let's take a little test!",
  tohome = "Take a rest, and look around!",
} do voice("English/Main/" .. name .. "_en", words) end

picture("EnglishMainNew/board", 770, 188, box(0, 10, 770, 178, 44, colours.cream[2]) .. box(0, 0, 770, 178, 44, paper))
centred("EnglishMainNew/chain", 64, 64, line("M-18 -18L0 0L-18 18M4 -18L22 0L4 18", 16, white) ..
  line("M-18 -18L0 0L-18 18M4 -18L22 0L4 18", 8, greenEdge))

-- The buttons of a lesson's activities: main part, book, assessment and word-shooting game. Their animations: at rest
-- ("0"), becoming the next activity ("1"), being the next activity ("2") and done ("11").
local function face(fill, edge) return box(-90, -88, 180, 186, 32, edge) .. box(-90, -98, 180, 186, 32, fill) end
local tick = circle(68, -78, 21, white) .. circle(68, -78, 17, green) .. line("M60 -78l6 6l10 -12", 5, white)
local function shows(part, look, more)
  local motion = more or { seconds = .1 }
  motion[part] = { [0] = look }
  return motion
end
skeleton("Animations/EnglishMainNew/activity", { first = "0", scale = 1.5,
  parts = {
    { "glow", box = { -100, -108, 100, 106 }, looks = { on = box(-98, -106, 196, 210, 40, white, .85) } },
    { "face", box = { -92, -100, 92, 100 }, look = "plain", looks = { plain = face(white, colours.white[2]),
      current = face(gold, goldEdge), done = face("#DDF5E5", "#9BD7B2") .. tick } },
  },
  motions = { ["0"] = shows("face", "plain"), ["1"] = shows("face", "current"), ["11"] = shows("face", "done"),
    ["2"] = shows("face", "current", { seconds = 4, glow = { [0] = "on", [.6] = "none", [1] = "on" } }) } })

-- The plate behind an activity's name: plain ("1"), for the next activity ("5", or "2" while the mascot arrives there)
-- and done ("4").
local function plate(fill) return box(-83, -21, 166, 42, 21, fill) end
skeleton("Animations/EnglishMainNew/title", { first = "1",
  parts = { { "all" }, { "plate", on = "all", box = { -84, -22, 84, 22 }, look = "plain",
    looks = { plain = plate("#EEF5F1"), current = plate(paper), done = plate(white) } } },
  motions = { ["1"] = shows("plate", "plain"), ["4"] = shows("plate", "done"), ["5"] = shows("plate", "current"),
    ["2"] = shows("plate", "current", { seconds = .4, all = { [0] = {}, [.2] = { size = 1.08 }, [.4] = {} } }) } })

-- The sign with a lesson's number, topic and words. The words pop up ("1"), and hop one after the other while the next
-- activity belongs to this lesson ("2").
local function scene(id, lesson)
  local topic = lesson.topic:gsub("^%l", string.upper)
  local parts = { { "heading", box = { -372, -70, -112, 70 }, box(-330, -60, 176, 46, 23, green) ..
    draw.words("Lesson " .. id, -242, -38, 32, white) .. draw.words(topic, -242, 22, #topic > 10 and 31 or 46, ink) } }
  local coming, hopping = { seconds = .6 }, { seconds = 6, times = 0 }
  local step = 470 / #lesson.words
  for i, word in ipairs(lesson.words) do
    local name, x, from = "word" .. i, math.floor(-112 + (i - .5) * step), i * .3
    local half = math.floor(step * .46)
    parts[#parts + 1] = { name, joint = { x, half }, box = { x - half, -half, x + half, half },
      at(x, 0, draw.of(word[3], half * 2)) }
    coming[name] = { [0] = { size = .7, ease = "out" }, [.1 + i * .1] = {} }
    hopping[name] = { [0] = {}, [from] = { ease = "out" }, [from + .2] = { y = -18, ease = "in" }, [from + .4] = {} }
  end
  skeleton(("Animations/EnglishMainNew/lessons/%d/%d"):format(id, id),
    { parts = parts, first = "1", scale = 1.5, motions = { ["1"] = coming, ["2"] = hopping } })
end

local function icon(path, drawing) centred("EnglishMainNew/item/lessons/" .. path, 120, 120, drawing,
  { scale = 1.5 }) end
local covers = { "literacy", "pinyin", "math", "knowledge" }

for id, lesson in ipairs(course) do
  local cover, spine = table.unpack(colours[covers[id % #covers + 1]])
  picture("EnglishMainNew/bg/" .. id, 1680, 720, backdrop("english", id, 1680, 720))
  scene(id, lesson)
  icon("1/" .. id, draw.of(lesson.picture, 108) .. circle(40, 36, 19, white) .. circle(40, 36, 16, green) ..
    shape("M35 27l14 9l-14 9Z", white))
  icon("2/" .. 10000 + id, box(-44, -52, 90, 106, 12, spine) .. box(-34, 40, 78, 10, 4, paper) ..
    box(-32, -52, 78, 92, 10, cover) .. circle(7, -6, 33, paper) .. at(7, -6, draw.of(lesson.words[1][3], 48)))
  icon("3/" .. 10000 + id, box(-44, -48, 88, 102, 12, "#C9935E") .. box(-36, -38, 72, 84, 6, paper) ..
    box(-18, -56, 36, 18, 7, "#A9B4C6") .. at(0, -6, draw.of(lesson.words[2][3], 50)) ..
    line("M-24 31l6 6l10 -12", 5, green) .. line("M2 33h22", 5, colours.cream[2]))
  icon("4/" .. 10000 + id, circle(0, 0, 54, colours.literacy[1]) .. circle(0, 0, 45, white) ..
    at(0, 0, draw.of(lesson.letter[1][2], 64)) .. line("M0 -56v14M0 56v-14M-56 0h14M56 0h-14", 6, colours.literacy[2]))
end
