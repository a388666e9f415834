-- The pictures of pinyin's test papers. Each function makes a picture when it is first needed, and returns its path.
local art, lettering = use "pinyin/drill_art", use "pinyin/lettering"
local blue, tile = art.blue, art.tile
local draw = {}

local function other(name, width, height, body, options) centred("Test/Other/" .. name, width, height, body,
  options) end
local function stretching(name, pair)
  other(name, 100, 100, tile(100, 100, 28, pair), { slice = { 30, 30, 30, 38 }, scale = 2 })
end
stretching("Card", { "#FFFFFF", "#9FD3F5" })
stretching("LinkBG", { "#FFFFFF", "#9FD3F5" })
stretching("LinkBG-Touch", { "#FFF0C2", colours.knowledge[1] })

local function dashed(x, y, width, height, radius, fill, stroke)
  return tag("rect", { x = x, y = y, width = width, height = height, rx = radius, fill = fill, stroke = stroke,
    stroke_width = 4, stroke_dasharray = "12 10", stroke_linecap = "round" })
end
other("Blank", 290, 160, dashed(-135, -74, 270, 148, 32, "#F7ECD2", "#DDBE88"))
-- The base line of a writing field; its ends are empty, so that neighbouring fields don't join.
other("Line", 240, 170, box(-92, -72, 184, 144, 30, "#F7ECD2") .. line("M-66 68 H66", 7, "#DDBE88"),
  { slice = { 70, 0, 70, 0 } })
other("Grid", 880, 316, box(-440, -158, 880, 316, 26, white) .. art.grid(830, 94, 4))
other("GridSmall", 660, 150, art.grid(650, 46, 3))
other("Dot", 34, 34, circle(0, 0, 16, blue[2]) .. circle(0, 0, 7, white))

local function basket(face, rim)
  return box(-245, -82, 490, 172, 40, rim) .. box(-237, -82, 474, 160, 34, face) ..
    box(-115, 62, 230, 62, 31, rim) .. box(-109, 66, 218, 50, 25, white)
end
other("ClassifyCase", 490, 250, basket("#DDF1FD", "#8CCBF5"))
other("ClassifyCase_Touch", 490, 250, basket("#FFF0C2", colours.knowledge[1]))

-- The buttons below a question: a small one for the previous question on the left, a larger one for the next on the
-- right. Their middle is stretched.
for name, side in pairs { Normal = 0, Last = -1, Next = 1 } do
  local back, on = side == -1 and 6 or 0, side == 1 and 6 or 0
  other("btn-" .. name, 400, 140, circle(-156, 26, 44, ink, .2) .. circle(-156, 18 + back, 44, white) ..
    at(-156, 18 + back, art.step(-1, ink)) .. circle(140, 10, 60, blue[2]) .. circle(140, on, 60, blue[1]) ..
    at(140, on, art.step(1, white), 1.5), { slice = { 140, 0, 140, 0 }, scale = 1.5 })
end
other("btn-Submit", 140, 150, circle(0, 10, 64, colours.english[2]) .. circle(0, 0, 64, colours.english[1]) ..
  at(0, -16, art.check(white), 1.2) .. text("交卷", 0, 42, 32, white), { scale = 1.5 })
other("Grade_True", 52, 52, circle(0, 0, 25, colours.english[1]) .. at(0, 0, art.check(white), .72), { scale = 2 })
other("Grade_False", 52, 52, circle(0, 0, 25, colours.literacy[1]) .. at(0, 0, art.cross(white), .72), { scale = 2 })
other("Score", 150, 150, circle(0, 4, 70, colours.knowledge[2]) .. circle(0, -2, 70, colours.knowledge[1]) ..
  circle(0, -2, 58, white))
for name, face in pairs { Mistakes = { "错题", colours.literacy }, Paper = { "试卷", blue } } do
  other("btn-" .. name, 160, 100, tile(160, 100, 46, face[2]) .. text(face[1], 0, 10, 40, white))
end

local made = {}
local function once(key, path, makeIt)
  if not made[key] then
    made[key] = "Sprites/" .. path
    makeIt(path)
  end
  return made[key]
end

-- A picture on a card, with a second one for the time while it is touched.
local function framed(name, body)
  return once(name, "Test/Pictures/" .. name, function(path)
    centred(path, 200, 208, tile(200, 208, 34, colours.milk) .. body)
    centred(path .. "-Touch", 200, 208, tile(200, 208, 34, { "#FFF0C2", colours.knowledge[1] }) .. body)
  end)
end
local function captioned(name, emoji, caption)
  return framed(name, thing(emoji, 0, -28, 122) .. text(caption, 0, 78, 38) .. at(74, 68, art.speaker(blue[1]), .55))
end
function draw.word(word) return captioned(("%s_%x"):format(word.spoken, utf8.codepoint(word.character)), word.picture,
  word.character) end
function draw.unit(unit) return captioned("unit_" .. unit.name, unit.picture, unit.word) end
draw.speaker = framed("speaker", circle(0, -4, 70, blue[1]) .. at(0, -4, art.speaker(white), 1.8))
-- On the marked paper, a question's loudspeaker also shows the sound's letters.
function draw.heard(name, written)
  return once("heard " .. name, "Test/Pictures/heard_" .. name, function(path)
    centred(path, 200, 208, tile(200, 208, 34, colours.milk) .. circle(0, -48, 38, blue[1]) ..
      at(0, -48, art.speaker(white)) .. lettering.text(written, 0, 66, 68, ink))
  end)
end

function draw.title(title, name)
  return once("title " .. title, "Test/Titles/" .. name,
    function(path) centred(path, 720, 70, text(title, 0, 15, 44)) end)
end

-- The pictures of the four tones: their marks with their names.
local toneNames = { "一声", "二声", "三声", "四声" }
for tone, name in ipairs(toneNames) do
  centred("Test/Tones/" .. name, 140, 112, at(0, -20, lettering.mark(tone, 32, 15, colours.literacy[1])) ..
    text(name, 0, 48, 36, ink), { scale = 1.5 })
  toneNames[name] = tone
end

-- The text on a box; it is white, since the box gives it its colour.
local labels = 0
function draw.label(words)
  labels = labels + 1
  return once("label " .. words, "Test/Labels/" .. labels, function(path)
    local tone = toneNames[words]
    centred(path, 190, 50, tone and at(-46, 0, lettering.mark(tone, 18, 9, white)) .. text(words, 26, 12, 36, white) or
      art.mixed(words, 0, 12, 36, white))
  end)
end

-- The animations of a card or picture in a test paper: at rest ("1"), touched ("2") and let go ("3"). The card's
-- picture is put into the slot "body".
local card = skeleton("catalogue/test/card", {
  parts = { { "body", box = { -2, -2, 2, 2 }, circle(0, 0, 2, white, 0) } },
  motions = {
    ["1"] = { seconds = 0.1, body = { [0] = { size = 1 } } },
    ["2"] = { seconds = 0.4, body = { [0] = {}, [0.1] = { turn = 3, size = 1.05 }, [0.3] = { turn = -3, size = 1.05 },
      [0.4] = {} } },
    ["3"] = { seconds = 0.25, body = { [0] = { size = 1.08 }, [0.12] = { sx = 1.05, sy = 0.93 }, [0.25] = {} } } } })
draw.skeleton = "Skeletons/Test/"
for from, to in pairs { ["_ske.json"] = "skeleton.json", ["_tex.json"] = "texture.json",
  ["_tex.png"] = "texture.png" } do
  copy(draw.skeleton .. to, card.files["card" .. from])
end

-- Stars that fly apart where a card has been put.
local parts, burst = {}, { seconds = 0.5 }
for i = 1, 7 do
  local x, y = 110 * math.sin(i * 2 * math.pi / 7), 110 * math.cos(i * 2 * math.pi / 7)
  parts[#parts + 1] = { "way" .. i }
  parts[#parts + 1] = { "star" .. i, on = "way" .. i, box = { -20, -20, 20, 20 },
    looks = { lit = thing("star", 0, 0, 38) } }
  burst["way" .. i] = { [0] = { size = 0.5, ease = "out" }, [0.3] = { x = x, y = y },
    [0.5] = { x = x, y = y, size = 0.1 } }
  burst["star" .. i] = { [0] = "lit", [0.46] = "none" }
end
skeleton("Skeletons/touch_effect", { parts = parts, first = "rest",
  motions = { ["1"] = burst, rest = { seconds = 0.1, way1 = { [0] = { size = 1 } } } } })

return draw
