-- The films of an English lesson: its story in four scenes, and the one that teaches all that its assessment asks.
local draw, questions = use "english/drawings", use "english/questions"
local films = {}

local function plain(words) return (words:gsub("？", "?"):gsub("，", ", "):gsub("^what", "What")) end
films.plain = plain

local movements = { "hop", "sway", "float", "pulse" }

local function scene(id, number, told)
  local shot = { say = told[1], english = told[3] }
  for i, name in ipairs(told[2]) do
    shot[i] = type(name) == "table" and name or
      draw.inFilm(name, { does = movements[(number + i) % #movements + 1], when = i / (#told[2] + 1) })
    if name == "panda" then shot[i] = { mascot = true } end
  end
  return { world = "english", look = id, shot }
end

-- The film that teaches what the lesson's assessment asks: first the words, each said twice; then the sentences, each
-- after its Chinese meaning.
local function teaching(id)
  local words, sentences, seen = {}, {}, {}
  for _, rows in ipairs { questions[id].heard, questions[id].spoken } do
    for _, row in ipairs(rows) do
      local english = plain(row[1])
      local key, isWord = english:lower():gsub("%p", ""), not english:find "%p$"
      if not seen[key] then
        table.insert(isWord and words or sentences, {
          say = not isWord and row[2] or nil, english = isWord and { english, english } or english,
          caption = { english, row[2] }, { drawing = at(0, 0, row[3], 1.6), size = 320, does = "hop" } })
      end
      seen[key] = true
    end
  end
  local story = table.move(sentences, 1, #sentences, #words + 1, words)
  story.world, story.look, story.lead, story.pause = "english", id, .35, .6
  return story
end

-- The files in the lesson's video package.
function films.of(id, lesson)
  local entries = { ["lesson.mp4"] = film(teaching(id)) }
  for number, told in ipairs(lesson.story) do entries[("scene_%d.mp4"):format(number)] = film(scene(id, number,
      told)) end
  return entries
end

return films
