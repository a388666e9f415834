-- The questions of each lesson's assessment, made from assessments/table.lua. `heard` and `spoken` are lists of {
-- English, Chinese, picture }; a picture is SVG that fits into 200 × 200 around the origin.
--   `heard` also has for each question its `choices` (pictures), the `numbers` of their files, and the place of the
--     right `answer`.
--   `spoken` also has the `number` of each question's picture file.
local course, draw = use "english/course", use "english/drawings"

-- The x, y and size of the parts of a picture that consists of one to four emojis or drawings.
local places = {
  { { 0, 0, 200 } },
  { { -56, -46, 88 }, { 32, 30, 136 } },
  { { -50, -46, 98 }, { 50, -46, 98 }, { 0, 52, 96 } },
  { { -50, -50, 98 }, { 50, -50, 98 }, { -50, 52, 90 }, { 50, 52, 90 } },
}
local signs = { ["red-question-mark"] = true, ["thumbs-up"] = true, ["dashing-away"] = true, ["waving-hand"] = true,
  ["party-popper"] = true }

local function pictureOf(names)
  local layout, drawn = places[#names], ""
  if #names == 2 and (names[1]:find "pointing" or names[1] == "red-heart") then
    layout = { { -70, 0, 60 }, { 32, 0, 140 } }
  elseif #names == 2 and signs[names[2]] then
    layout = { { -32, 0, 140 }, { 70, 0, 66 } }
  end
  for i, name in ipairs(names) do drawn = drawn .. at(layout[i][1], layout[i][2], draw.of(name, layout[i][3])) end
  return drawn
end

local function asRow(row) return type(row) == "string" and { row } or row end

-- Returns a question with its translation and picture. If `row` has only the English text, they are taken from the row
-- in `known` with the same text.
local function explained(row, known)
  local full = row[2] and row or known[row[1]] or error("no row has the translation of " .. row[1])
  return { row[1], full[2], pictureOf { table.unpack(full, 3) } }
end

local function wrongPictures(row, number, words)
  local pictures = {}
  for i, names in ipairs(row.wrong or {}) do pictures[i] = pictureOf(names) end
  return row.wrong and pictures or { words[number % #words + 1][3], words[(number + 1) % #words + 1][3] }
end

local function heardOf(id, rows, known)
  local heard, words, numbers, count = {}, {}, {}, 0
  for number, row in ipairs(rows) do
    heard[number] = explained(asRow(row), known)
    if type(row) == "string" then words[#words + 1] = heard[number] end
  end
  for number, question in ipairs(heard) do
    local row = asRow(rows[number])
    local choices = wrongPictures(row, number, words)
    for _, wrong in ipairs(choices) do assert(wrong ~= question[3],
      row[1] .. ": a wrong picture is the same as the right one") end
    question.answer = row.answer or math.floor(math.abs(math.sin(id * 31 + number * 7)) * 1000) % (#choices + 1) + 1
    -- The right picture never has the same place three times in a row: a child would learn the place, not the word.
    local isThird = number > 2 and heard[number - 1].answer == question.answer and
      heard[number - 2].answer == question.answer
    if isThird and not row.answer then question.answer = question.answer % (#choices + 1) + 1 end
    table.insert(choices, question.answer, question[3])
    question.choices, question.numbers = choices, row.numbers or {}
    for place, drawn in ipairs(row.numbers and {} or choices) do
      if not numbers[drawn] then count = count + 1 end
      numbers[drawn] = numbers[drawn] or count
      question.numbers[place] = numbers[drawn]
    end
  end
  return heard
end

local questions = {}
for id, test in ipairs(use "english/assessments/table") do
  local known, spoken = {}, {}
  for _, rows in ipairs { test.heard, test.spoken, course[id].words } do
    for _, row in ipairs(rows) do
      if asRow(row)[2] then known[row[1]] = row end
    end
  end
  for number, row in ipairs(test.spoken) do
    spoken[number] = explained(asRow(row), known)
    spoken[number].number = test.numbers and test.numbers[number] or number
  end
  questions[id] = { heard = heardOf(id, test.heard, known), spoken = spoken }
end
return questions
