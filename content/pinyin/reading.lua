-- The exercise of reading pinyin aloud: its pictures, and for each activity the list of its letters and syllables. If a
-- lesson has two activities, another list has those of both.
local course, units, art = use "pinyin/course", use "pinyin/units", use "pinyin/drill_art"
local teaching = use "pinyin/teaching"
local blue = art.blue
local kindNames = { initial = "声母", final = "韵母", whole = "整体认读音节" }

local function readList(name, names, lesson)
  local cards, kinds = {}, {}
  for i, unit in ipairs(names) do
    teaching.check(units[unit].shown, lesson)
    cards[i] = { contents = unit, audios = "read_" .. unit }
    if kinds[#kinds] ~= kindNames[units[unit].kind] then kinds[#kinds + 1] = kindNames[units[unit].kind] end
  end
  make("text", "config/ReadConfig/read_chapter_" .. name .. ".json",
    encode { chapterName = "读一读 · " .. table.concat(kinds, "和"), audioPath = "Audios/Read/", detailList = cards })
end
for index, activity in ipairs(course.read) do
  readList(index, activity.units, activity.lesson)
  if activity.second then readList("level_" .. activity.lesson, course.lessons[activity.lesson].units,
    activity.lesson) end
end

-- Makes a picture for phones, and a copy under the name that tablets load.
local function readPicture(name, width, height, body)
  copy("Sprites/Read/Pad/" .. name .. ".png", centred("Read/" .. name, width, height, body))
end

for _, unit in ipairs(units) do
  voice("Read/read_" .. unit.name, unit.spoken:sub(1, -2), unit.spoken)
  readPicture("read_" .. unit.name, 520, 380, at(0, -52, art.grid(490, 76, 3)) ..
    text(unit.shown, 0, -14, 150, blue[2], art.letters) .. thing(unit.picture, -62, 126, 96) ..
    text(unit.word, 6, 142, 46, ink, { text_anchor = "start" }))
end

local function disc(radius, pair, sunk, sign)
  return circle(0, 4, radius, pair[2]) .. circle(0, sunk - 4, radius, pair[1]) .. at(0, sunk - 4, sign, radius / 42)
end
local function button(name, radius, pair, sign, caption)
  local function draw(suffix, face, sunk)
    local below = caption and text(caption, 0, radius + 36, 28) or ""
    readPicture(name .. suffix, 2 * radius + 30, 2 * radius + (caption and 92 or 20),
      disc(radius, face, sunk, sign) .. below)
  end
  draw("", pair, 0)
  draw("_clicked", pair, 6)
  if name == "btn_listen" or name == "btn_confirm" then draw("_disable", { "#DCD9CF", "#C5C1B4" }, 0) end
end
-- The sign for the previous or next sound. It differs from the arrow on the button that leaves this screen.
local function step(side)
  local tip = ("M%d -13 L%d 0 L%d 13 Z"):format(-15 * side, 3 * side, -15 * side)
  return line(("M%d -15 V15"):format(15 * side), 8, ink) .. line(tip, 7, ink) .. shape(tip, ink)
end
button("btn_pre", 50, colours.white, step(-1))
button("btn_next", 50, colours.white, step(1))
button("btn_record", 62, colours.literacy, art.microphone(white), "按住读")
button("btn_listen", 50, blue, line("M-7 -13 L14 0 L-7 13 Z", 9, white) .. shape("M-7 -13 L14 0 L-7 13 Z", white),
  "听一听")
button("btn_confirm", 50, colours.english, art.check(white), "评一评")

for name, look in pairs { right = { colours.english, art.check(white), "读对了" },
  wrong = { colours.knowledge, art.again(white), "再练练" } } do
  local caption = text(look[3], 0, 136, 38)
  readPicture("read_" .. name .. "_bg", 200, 300, disc(80, look[1], 0, look[2]) .. caption)
  readPicture("read_" .. name, 220, 300, circle(0, 2, 100, look[1][1], .3) .. disc(80, look[1], 6, look[2]) .. caption)
end

centred("Read/card", 600, 440, art.tile(580, 430, 48, colours.white, 12))
centred("Read/card_right", 600, 440, art.tile(580, 430, 48, { "#F0FBF3", colours.english[1] }, 12) ..
  at(-232, 150, circle(0, 0, 38, colours.english[1]) .. art.check(white)))

-- An animated round button. Rings spread from it while it records, plays or waits for the score.
local function figure(name, pair, sign, motions)
  local function ring(from)
    return { [0] = { size = 1 + from * 0.6, alpha = 1 - from, ease = "even" },
      [1 - from - 0.04] = { size = 1.6, alpha = 0, ease = "hold" }, [1 - from] = { size = 1, alpha = 1, ease = "even" },
      [1.01] = { size = 1 + from * 0.6, alpha = 1 - from } }
  end
  motions["2"] = { seconds = 1, times = 0, inner = ring(0), outer = ring(0.5) }
  local halo = circle(0, 0, 110, white, .5)
  skeleton("Skeletons/" .. name, { motions = motions, first = "2", parts = {
    { "all" }, { "inner", on = "all", box = { -112, -112, 112, 112 }, halo },
    { "outer", on = "all", box = { -112, -112, 112, 112 }, halo },
    { "disc", on = "all", box = { -112, -112, 112, 112 }, circle(0, 0, 110, pair[1]) .. at(0, 0, sign, 2.8) } } })
end
figure("recorder", colours.literacy, art.microphone(white), {
  ["1"] = { seconds = 0.2, all = { [0] = { size = 0.4, ease = "out" }, [0.2] = {} } },
  ["3"] = { seconds = 0.4, all = { [0] = {}, [0.15] = { size = 1.15 }, [0.4] = { size = 0.05 } } } })
figure("playback", blue, art.speaker(white), {})

voice("Read/judge", "你读对了吗？")
voice("Read/again", "再练练。")
voice("Read/done", "全都读对啦！你真棒！")
