-- Pinyin films that belong to no lesson: the greeting, and those of the writing list and of the dictionary.
local function single(name, story)
  story.world = "pinyin"
  film("PinYin/res/SingleVideo/" .. name .. ".mp4", story)
end

local function card(words, when, colour) return { text = words, when = when, colour = colour or "pinyin" } end

single("open", { look = 1,
  { say = "你好！欢迎来到拼音王国。", { mascot = true, size = 400 }, { "castle", when = "拼音" } },
  { say = "这里住着声母：b，p，m。", card("b", "b"), card("p", "p"), card("m", "m") },
  { say = "还有韵母：a，i，u。", card("a", "a", "literacy"), card("i", "i", "literacy"), card("u", "u", "literacy") },
  { say = "我们去和它们交朋友吧！", { mascot = true, size = 400, does = "hop" } },
})

-- The four-line grid has three bands of 100 pixels each; small letters of this size fill the middle one.
local band, letterSize = 100, 196
local function grid(lit)
  local drawn = box(-380, -182, 760, 380, 34, colours.milk[2]) .. box(-380, -190, 760, 380, 34, white)
  for _, place in ipairs(lit) do drawn = drawn .. box(-340, (place - 2.5) * band, 680, band, 0, "#FFF0C2") end
  for i = -1.5, 1.5 do drawn = drawn .. line(("M-340 %gH340"):format(i * band), 4, colours.pinyin[1]) end
  return { drawing = drawn, at = { 660, 310 }, id = "grid" }
end
local function onGrid(sentence, lit, letters)
  local shot = { say = sentence, pause = 1, grid(lit) }
  for i, letter in ipairs(letters) do
    shot[i + 1] = { drawing = text(letter, 0, band / 2, letterSize, ink,
        { font_family = "Andika", font_weight = "normal" }),
      at = { 660 + (i - (#letters + 1) / 2) * 200, 310 }, when = letter }
  end
  return shot
end

single("write", { look = 2,
  onGrid("四线三格，是拼音的家。", {}, {}),
  onGrid("a，e，u 住在中格。", { 2 }, { "a", "e", "u" }),
  onGrid("b，d，l 住在上格和中格。", { 1, 2 }, { "b", "d", "l" }),
  onGrid("p，q，y 住在中格和下格。", { 2, 3 }, { "p", "q", "y" }),
  { say = "拿起笔，写一写吧！", { "pencil", does = "sway" } },
})

-- A second film for families whose teachers read the letter o as "wo".
local function tones(o)
  local marks = { { { -90, 0 }, { 90, 0 } }, { { -80, 60 }, { 80, -60 } }, { { -90, -50 }, { 0, 60 }, { 90, -50 } },
    { { -80, -60 }, { 80, 60 } } }
  local story = { look = 4, { say = "拼音有四个声调。", card("ō"), card("ó"), card("ǒ"), card("ò") } }
  for tone, name in ipairs { "一声平", "二声扬", "三声拐弯", "四声降" } do
    local letter = pinyin("o" .. tone)
    local reading = ({ "yi1 sheng1 ping2", "er4 sheng1 yang2", "san1 sheng1 guai3 wan1", "si4 sheng1 jiang4" })[tone]
    story[#story + 1] = { say = name .. "，" .. letter .. "。", pinyin = reading .. ", " .. o .. tone .. ".",
      { trace = { marks[tone] }, width = 30, colour = "literacy", drawing = circle(0, 0, 140, white) },
      card(letter, letter) }
  end
  story[#story + 1] = { say = "声调标在 a，o，e，i，u，ü 上。",
    pinyin = "sheng1 diao4 biao1 zai4 a1, " .. o .. "1, e1, yi1, wu1, yu1 shang4.",
    card("ā", "a"), card("ō", "o"), card("ē", "e"), card("ī", "i"), card("ū", "u"), card("ǖ", "ü") }
  story[#story + 1] = { say = "两个三声在一起，前一个读二声。", { text = "nǐ", into = card("ní", nil, "literacy"), when = "读" },
    card("hǎo") }
  story[#story + 1] = { say = "你好！", pause = 1, card("ní", nil, "literacy"), card("hǎo"),
    { "waving-hand", does = "sway" } }
  return story
end
single("dictionary1", tones "o")
single("dictionary1_wo", tones "wo")

-- The letters b, d, p and q: a stem with a bowl on its right (1) or left (-1) side, in writing order.
local function letter(side, goesUp, when)
  local bowl, x = {}, -side * 52
  local stem = goesUp and { { x, -120 }, { x, 110 } } or { { x, -110 }, { x, 120 } }
  for step = 0, 20 do
    local angle = math.rad(-150 + step * 15)
    bowl[step + 1] = { side * (2 + 60 * math.cos(angle)), (goesUp and 52 or -52) + 58 * math.sin(angle) }
  end
  return { trace = side == 1 and { stem, bowl } or { bowl, stem }, colour = side == 1 and "pinyin" or "english",
    size = 280, when = when,
    drawing = box(-140, -162, 280, 340, 40, colours.milk[2]) .. box(-140, -170, 280, 340, 40, white) }
end

single("dictionary2", { look = 5, pause = 1,
  { say = "b 和 d，p 和 q，怎么分？", card("b", "b"), card("d", "d", "english"), card("p", "p"), card("q", "q", "english") },
  { say = "右下半圆，b，b，b。", letter(1, true) },
  { say = "左下半圆，d，d，d。", letter(-1, true) },
  { say = "右上半圆，p，p，p。", letter(1, false) },
  { say = "左上半圆，q，q，q。", letter(-1, false) },
  { say = "看清半圆在哪边，就不会认错啦！", card("b"), card("d", nil, "english"), card("p"), card("q", nil, "english") },
})
