-- The films of a pinyin lesson; `entries(id)` gives the files of its video package. A lesson's main film has a chapter
-- for each sound or word.
local course, units, teaching = use "pinyin/course", use "pinyin/units", use "pinyin/teaching"
local story, rounds, lettering = use "pinyin/story", use "pinyin/rounds", use "pinyin/lettering"
local strokes = use "tracing/letters"
local FramesPerSecond = 20

local kindColours = { initial = "pinyin", final = "literacy", whole = "english" }
local function card(name, when)
  return { text = units[name].shown, colour = kindColours[units[name].kind], when = when }
end
local function cards(names)
  local list = {}
  for i, name in ipairs(names) do list[i] = card(name) end
  return table.unpack(list)
end
local function listed(names) return (table.concat(names, "，"):gsub("v", "ü")) end

-- A sound whose letters are written stroke by stroke on the four-line grid.
local function written(unit)
  local band, traces, width = 92, {}, 0
  for _, letter in ipairs(charactersOf(unit.shown)) do
    local left, right = math.huge, -math.huge
    for _, stroke in ipairs(strokes[letter]) do
      for _, node in ipairs(stroke) do left, right = math.min(left, node[1]), math.max(right, node[1]) end
    end
    for _, stroke in ipairs(strokes[letter]) do
      local trace = {}
      for i, node in ipairs(stroke) do trace[i] = { (node[1] - left + width) * band, (.5 - node[2]) * band } end
      traces[#traces + 1] = trace
    end
    width = width + right - left + .38
  end
  for _, trace in ipairs(traces) do
    for _, point in ipairs(trace) do point[1] = point[1] - (width - .38) * band / 2 end
  end
  local half = math.max(170, width * band / 2 + 40) // 1
  local grid = box(-half, -162, 2 * half, 340, 36, colours.milk[2]) .. box(-half, -170, 2 * half, 340, 36, white)
  for i = -1.5, 1.5 do grid = grid .. line(("M%g %gH%g"):format(24 - half, i * band, half - 24), 3, "#A8DBFB") end
  return { trace = traces, width = 17, drawing = grid, size = 2 * half, colour = kindColours[unit.kind] }
end

local function unitShot(unit, isShort)
  local say = (isShort and "%s，%s。" or "%s，%s，%s。"):format(unit.word, unit.shown, unit.shown)
  local reading = (isShort and "%s, %s." or "%s, %s, %s."):format(unit.reading, unit.spoken, unit.spoken)
  return { say = say, pinyin = reading, chapter = true, pause = isShort and .9 or 1.3,
    { unit.picture, size = 230, does = "hop" }, written(unit) }
end

local function spellingShot(word, id)
  local shot, said = { chapter = true, pause = 1 }, {}
  for i, part in ipairs(word.parts) do
    said[i] = i < #word.parts and units[part].shown or pinyin(part .. word.tone)
    shot[i] = card(part, (i - 1) / (#word.parts + 1))
    shot[i].text = said[i]
  end
  shot.say = ("%s，%s。"):format(table.concat(said, "，"), teaching.check(word.shown, id))
  shot.caption = ("%s → %s"):format(table.concat(said, " + "), word.shown)
  shot[#shot + 1] = { word.picture, label = word.shown, card = true, when = #word.parts / (#word.parts + 1) }
  return shot
end

local function toneShot(name)
  local shot, said = { chapter = true, pace = 105 }, {}
  for tone = 1, 4 do
    said[tone] = pinyin(name .. tone)
    shot[tone] = { text = said[tone], colour = "literacy", when = said[tone] }
  end
  shot.say = table.concat(said, "，") .. "。"
  return shot
end

local function toneMarks()
  local shot = { say = "一声平，二声扬，三声拐弯，四声降。", chapter = true,
    pinyin = "yi1 sheng1 ping2, er4 sheng1 yang2, san1 sheng1 guai3 wan1, si4 sheng1 jiang4." }
  for tone, word in ipairs { "一", "二", "三", "四" } do
    shot[tone] = { drawing = circle(0, 0, 90, white) .. lettering.mark(tone, 50, 18, colours.literacy[1]), size = 180,
      when = word }
  end
  return shot
end

local function becomes(from, to, when) return { text = from, into = { text = to, colour = "english" }, when = when } end

-- What the films of some lessons say about a spelling rule. Some teachers read the letter o as "wo". Only the first
-- lesson has a second film for them, so the films of later lessons never say the single letter o.
local rules = {
  [1] = { say = "a，o，e 住在四线三格的中格。", pinyin = "a1, o1, e1 zhu4 zai4 si4 xian4 san1 ge2 de5 zhong1 ge2.",
    written { shown = "aoe", kind = "final" } },
  [2] = { say = "i 戴上声调，就要去掉小点。", becomes("i", "ǐ", "去掉") },
  [3] = { say = "声母要读得[de5]又轻又短。", card("b", "声"), card("p", "读"), card("m", "轻"), card("f", "短") },
  [4] = { say = "前音轻短，后音重[zhong4]，两音相[xiang1]连猛一碰。", card("b", "前"), card("a", "后") },
  [6] = { say = "n，l 和 ü 做朋友，两点不能丢。", { text = "nǚ", when = "n" }, { text = "lǜ", when = "l" } },
  [7] = { say = "g，k，h 用舌根，j，q，x 用舌面。", card("g", "g"), card("j", "j") },
  [8] = { say = "小 ü 见到 j，q，x，去掉两点还[hai2]读 ü。", becomes("jü", "ju", "去掉"), becomes("qü", "qu", "去掉"),
    becomes("xü", "xu", "去掉") },
  [9] = { say = "声母，介母和韵母，三个连着[zhe5]读。", card("g", "声"), card("u", "介"), card("a", "韵") },
  [10] = { say = "z，c，s 后面加上 h，舌头翘[qiao4]起来。", becomes("z", "zh", "加上"), becomes("c", "ch", "加上"),
    becomes("s", "sh", "加上") },
  [11] = { say = "整体认读音节不用拼，直接读出来。", card "zi", card "zhi" },
  [12] = { say = "z，c，s 舌头平，zh，ch，sh 舌头翘[qiao4]。", card("z", "z"), card("zh", "zh") },
  [13] = { say = "y 带着[zhe5] i，w 带着[zhe5] u，整体认读不用拼。", card("yi", "y"), card("wu", "w") },
  [14] = { say = "有 a 标在 a 上，没[mei2]有 a，就找 e。", { text = "ài", when = "有" }, { text = "ēi", when = "找" } },
  [15] = { say = "i，u 并排，声调标在后面。", { text = "iú" }, { text = "uǐ" } },
  [19] = { say = "前鼻音，后鼻音，仔细听一听。", card("an", "前"), card("ang", "后") },
  [20] = { say = "声母，韵母，整体认读音节，你都[dou1]学会啦！", card("b", "声"), card("a", "韵"), card("zhi", "整") },
}

local function lessonStory(id)
  local lesson, shots = course.lessons[id], {}
  local function add(shot) shots[#shots + 1] = shot end
  local isMany = #lesson.units > 4
  add { say = lesson.new and ("今天学习%s。"):format(lesson.title) or "今天我们来拼一拼。",
    cards { table.unpack(lesson.new and lesson.units or id == 9 and { "i", "u" } or lesson.about, 1,
      math.min(#lesson.about, id == 9 and 2 or 4)) } }
  for _, name in ipairs(lesson.units) do add(unitShot(units[name], isMany or id == 1)) end
  if id == 1 then add(toneMarks()) end
  for _, name in ipairs(({ { "a" }, { "u", "v" } })[id] or {}) do add(toneShot(name)) end
  add(rules[id])
  local words = {}
  for _, word in ipairs(rounds.spelledWordsOf(id)) do
    if word.parts[#word.parts] ~= "o" then words[#words + 1] = word end
  end
  local count = math.min(#words, lesson.new and (#lesson.units > 5 and 1 or 2) or id == 6 and 6 or 5)
  for i = 0, count - 1 do add(spellingShot(words[i * #words // count + 1], id)) end
  if lesson.new and not isMany and id > 2 then
    add { say = ("跟我读：%s。"):format(listed(lesson.units)), pace = 105, cards(lesson.units) }
  end
  add { say = "你学会了吗？", { mascot = true, size = 380, does = "hop" } }
  shots.world, shots.look = "pinyin", id
  return shots
end

-- The same film for families whose teachers read the letter o as "wo".
local function withWo(shots)
  local changed = { world = shots.world, look = shots.look }
  for i, shot in ipairs(shots) do
    changed[i] = {}
    for key, value in pairs(shot) do changed[i][key] = value end
    changed[i].pinyin = shot.pinyin and shot.pinyin:gsub("%f[%l]o1", "wo1")
  end
  return changed
end

local function clip(look, say, ...) return film { world = "pinyin", look = look, music = false, { say = say, ... } } end

local shared = {
  ["scene_1.mp4"] = clip(1, "游戏开始啦！", { "balloon", does = "float" }),
  ["scene_2.mp4"] = clip(2, "真棒，往前走！", { "footprints", does = "hop" }),
  ["scene_3.mp4"] = clip(3, "还[hai2]有最后一关！", { "triangular-flag", does = "sway" }),
  ["lesson_2.mp4"] = clip(4, "写得[de5]真好[hao3]！", { "pencil", does = "sway" }),
  ["end.mp4"] = clip(5, "闯关成功啦！", { "trophy", does = "hop" }),
}

-- The width of a chapter's button as a share of the shortest progress bar. A chapter has no button if it would cover
-- the one before.
local chapterWidth = 100 / 840

local function chapters(shots, entries)
  local marked = {}
  for i, shot in ipairs(shots) do
    if shot.chapter then
      marked[#marked + 1] = i
      entries[("slice/%d.png"):format(i)] = thumbnail(shots, i, 160, 90)
    end
  end
  return filmText(shots, function(starts, seconds)
    local slices = {}
    local free = 0
    for _, i in ipairs(marked) do
      if starts[i] >= free then
        slices[#slices + 1] = { frame = math.floor(starts[i] * FramesPerSecond), image = i .. ".png" }
        free = starts[i] + chapterWidth * seconds
      end
    end
    return encode { lessonframeCount = math.floor(seconds * FramesPerSecond), lessonslice = slices }
  end)
end

local function entries(id)
  local shots, next = lessonStory(id), story[id + 1]
  local found = { ["lesson_1.mp4"] = film(shots),
    ["open.mp4"] = clip(id, story[id].name .. "！", { story[id].landmark, does = "hop" }),
    ["trailer.mp4"] = clip(id + 1, next and ("下一节，%s。"):format(next.name) or "你是拼音小博士！",
      { next and next.landmark or "graduation-cap", does = "sway" }) }
  if id == 1 then found["lesson_1_wo.mp4"] = film(withWo(shots)) end
  for name, file in pairs(shared) do found[name] = file end
  found["video.txt"] = chapters(shots, found)
  return found
end

return { entries = entries }
