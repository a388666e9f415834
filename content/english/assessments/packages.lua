-- For each lesson's assessment: its package, its row in the list, the game's tables, and the texts of the study report
-- on the server.
local course, questions, draw = use "english/course", use "english/questions", use "english/drawings"
local gold = colours.knowledge

local function card(width, height, picture, isChosen)
  local left, top = -width / 2, -height / 2
  local drawn = box(left, top + 10, width, height - 10, 38, isChosen and gold[2] or colours.white[2]) ..
    box(left, top, width, height - 10, 38, isChosen and gold[1] or white) ..
    box(left + 11, top + 11, width - 22, height - 32, 28, isChosen and paper or white) ..
    at(0, -5, picture, (height - 62) / 200)
  if isChosen then drawn = drawn .. at(-left - 30, top + 30, circle(0, 0, 30, gold[1]) .. thing("star", 0, 0, 42)) end
  return pictureFile(width, height, drawn, { left = left, top = top, scale = 1.5 })
end

local function assetsOf(id, test)
  local assets, folder = {}, ("Sprites/bg/level_%d/"):format(id)
  local function say(words) assets[("Audios/level_%d/%s.mp3"):format(id, words)] = voiceFile(words) end
  for _, question in ipairs(test.heard) do
    say(question[1])
    for place, picture in ipairs(question.choices) do
      local name = folder .. "hearing" .. question.numbers[place]
      assets[name .. ".png"], assets[name .. "select.png"] = card(270, 280, picture), card(270, 280, picture, true)
    end
  end
  for _, question in ipairs(test.spoken) do
    say(question[1])
    assets[folder .. "Spoken" .. question.number .. ".png"] = card(380, 324, question[3])
  end
  return assets
end

local function column(rows, key)
  local values = {}
  for i, row in ipairs(rows) do values[i] = row[key] end
  return values
end

local function tablesOf(test)
  return encode { Firstpass_List = column(test.heard, "numbers"), FirstpassEnglish1 = column(test.heard, 1),
    FirstpassChinese1 = column(test.heard, 2), Answerlist = column(test.heard, "answer"),
    SecondQuestions = column(test.spoken, "number"), SecondQuestionsEnglish = column(test.spoken, 1) }
end

local function plain(words) return " " .. words:lower():gsub("[^%a']+", " "):gsub(" $", "") .. " " end

local function isInBook(words, book)
  for _, page in ipairs(book) do
    if plain(page[1]):find(plain(words), 1, true) then return true end
  end
end

-- Returns the number of a text, which is the same for all questions that use it. For a new text, lists the activities
-- in which the child can practise it.
local contentIds, contentCount = {}, 0
local function contentId(words, id)
  if contentIds[words] then return contentIds[words] end
  contentCount = contentCount + 1
  contentIds[words] = contentCount
  for _, module in ipairs(isInBook(words, course[id].book) and { "test", "book", "game" } or { "test", "game" }) do
    list("english/test/link", { { content_id = contentCount, module = module, scene_id = id } })
  end
  return contentCount
end

local function listQuestions(id, test)
  local number = 0
  for _, part in ipairs { { "listen", test.heard }, { "read", test.spoken } } do
    for _, question in ipairs(part[2]) do
      local words = question[1]
      list("english/test/question", { { scene_id = id, sn = number, test_type = part[1], content = words,
        content_type = words:find "%a$" and "word" or "sentence", content_id = contentId(words, id) } })
      number = number + 1
    end
  end
end

local tints = { "#D6F0FF", "#FFE9C2", "#E6E0FF", "#DDF5E5", "#FFE0D6" }
for id, test in ipairs(questions) do
  local thumb = picture("EnglishAssessment/cover" .. id, 192, 169,
    box(0, 0, 192, 169, 0, tints[id % #tints + 1]) .. circle(100, 88, 72, white, .6) ..
    at(100, 88, test.heard[1][3], .6) .. circle(28, 28, 22, colours.english[1]) ..
    draw.words(tostring(id), 28, 28, 26, white), { scale = 1.5 })
  local name = course[id].topic:gsub("^%l", string.upper)
  list("english/test/list", { { test_id = id, name = name, image = address(thumb) } })
  listPackage("english/test/package", { item_id = id }, "english/test" .. id,
    levelEntries { assets = assetsOf(id, test) })
  make("text", ("Json/Assessments/%d.txt"):format(id), tablesOf(test))
  listQuestions(id, test)
end
