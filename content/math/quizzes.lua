-- The quiz of each level: its package, and its row in the list of quizzes. See docs/math-quizzes.md.
local course, questions = use "math/course", use "math/quizzes/questions"
local ask, boards = use "math/quizzes/ask", use "math/quizzes/boards"
local layoutOf, cardOf = use "math/quizzes/layouts", use "math/quizzes/cards"

local function around(width, height, body)
  return pictureFile(width, height, body, { left = -width / 2, top = -height / 2 })
end

local function card(item, size)
  local width, height = size[1], size[2]
  local radius, margin = math.min(28, width / 6), math.min(20, width / 14)
  return around(width, height, box(-width / 2, -height / 2 + 8, width, height - 8, radius, "#CFC6F5") ..
    box(-width / 2, -height / 2, width, height - 8, radius, white) ..
    at(0, -4, item.draw(width - 2 * margin, height - 8 - 2 * margin)))
end

local function tray(sign, colour)
  return around(360, 270, box(-180, -45, 360, 180, 34, colour[2]) .. box(-180, -45, 360, 170, 34, colour[1]) ..
    box(-164, -20, 328, 130, 22, white, 0.35) .. box(-75, -135, 150, 110, 28, colour[1]) .. box(-68, -128, 136, 96, 22,
      white) ..
    at(0, -80, sign.draw(120, 82)))
end

-- Makes the pictures and the spoken text of a question, adds them to `assets`, and stores their paths in the question.
local function makeFiles(question, assets)
  local function put(name, ending, file)
    local path = ("MathTest/%d/%s"):format(question.number, name)
    assets[path .. ending] = file
    return path
  end
  question.voice, question.pictures = put("voice", ".mp3", voiceFile(question.say)), {}
  for i, item in ipairs(question.items) do question.pictures[i] = put(i, ".png",
    card(item, boards.sizes[question.type])) end
  if question.shown then question.shownPicture = put("shown", ".png",
    around(720, 170, question.shown.draw(700, 166))) end
  if question.signs then
    question.trays = { put("left", ".png", tray(question.signs[1], colours.pinyin)),
      put("right", ".png", tray(question.signs[2], colours.knowledge)) }
  end
end

local function entriesOf(id, test)
  local assets = {
    ["MathTest/audio_object.prefab.json"] = encode { use = "MathTest/Speaker" },
    ["MathTest/back.prefab.json"] = encode { use = "MathTest/Back" },
    ["MathTest/test_mode_selection.prefab.json"] = encode { use = "MathTest/ModeSwitch" },
  }
  local with, texts = { id = id }, {}
  for _, name in ipairs { "questions", "clips", "layouts", "layoutNames", "panels", "panelNames", "cards",
    "reviews" } do
    with[name] = array {}
  end
  for number, question in ipairs(test) do
    question.number = number
    makeFiles(question, assets)
    local sprites, layout = {}, layoutOf(question)
    for i, path in ipairs(question.pictures) do sprites[i] = { sprite = path, type = question.type,
      right = question.right[i] } end
    with.questions[number], with.clips[number] = { sprites = sprites }, question.voice
    with.cards[number], with.reviews[number] = cardOf(question, false), cardOf(question, true)
    texts[number] = { text = plainText(question.say) }
    if layout then
      table.insert(with.layouts, question.type == ask.JoinLines and 1 or #with.layouts + 1, layout)
      table.insert(with.layoutNames, layout.name)
    end
    if question.shown then
      table.insert(with.panelNames, "special_" .. number)
      table.insert(with.panels, { name = "special_" .. number, use = "MathTest/SpecialText",
        with = { text = texts[number].text, picture = question.shownPicture } })
      texts[number].text = "特殊" .. #with.panels
    end
  end
  assets[("Json/%d/question.json"):format(id)] = encode { questions = texts }
  local scene = { name = "MathTest", use = "MathTest/Game", with = with, MathGameManager = { id = id },
    change = { ["slider/dynamic_object"] = { children = with.layouts },
      ["over_page/content"] = { children = with.cards },
      ["feedback_page/content"] = { children = with.reviews } } }
  with.id, with.layouts, with.cards, with.reviews = nil
  return levelEntries { scenes = { scene_1 = scene }, assets = assets, background = "#2B2A5A" }
end

local kindsAsked = {}
for id, level in ipairs(course) do
  local test = questions[id](level.thing)
  assert(#test == 5, "quiz " .. id .. " must have five questions")
  for _, question in ipairs(test) do kindsAsked[question.type] = true end
  local thumb = pictureFile(206, 170,
    at(-70, 0, backdrop("math", id), 0.27) .. circle(103, 88, 62, white, 0.9) .. thing(level.thing, 103, 88, 92))
  list("math/test/list", { { test_id = id, scene_id = id, name = plainText(level.name), image = address(thumb),
        test = "" } })
  listPackage("math/test/package", { package_id = id, res_id = "test" .. id, item_id = id }, "math/test" .. id,
    entriesOf(id, test))
end
for kind = ask.Tall, ask.DragSorting do assert(kindsAsked[kind], "no quiz has a question of type " .. kind) end
