-- The pictures on the cards in the four lists of pinyin activities: the letters or syllables that each activity is
-- about.
local course, units, teaching = use "pinyin/course", use "pinyin/units", use "pinyin/teaching"
local lettering = use "pinyin/lettering"

-- Splits sounds into two lines at a "/", or into lines of about `most` characters.
local function linesOf(names, most)
  local upper, lower = table.concat(names, " "):match "(.*) / (.*)"
  if upper then return { upper, lower } end
  local count = math.ceil(#table.concat(names, " ") / most)
  local perLine, lines = math.ceil(#names / count), {}
  for i, name in ipairs(names) do
    local row = (i - 1) // perLine + 1
    lines[row] = lines[row] and lines[row] .. " " .. name or name
  end
  return lines
end

-- Sounds as text around the origin; `grid` also draws the four lines between which pinyin is written.
local function written(names, width, height, colour, grid)
  local lines = linesOf(names, 11)
  local size, drawn = math.min(76, height / #lines / 1.3), ""
  for _, words in ipairs(lines) do size = lettering.fit(words, width - 8, size) end
  local band = size * .5
  for row, words in ipairs(lines) do
    local base = (row - (#lines + 1) / 2) * size * (grid and 1.7 or 1.2) + band / 2
    for rule = -2, grid and 1 or -3 do
      drawn = drawn .. line(("M%d %.1fh%d"):format(-width // 2, base + rule * band, width), 2,
        (rule == -1 or rule == 0) and "#F5B7AC" or "#C9DFEE")
    end
    drawn = drawn .. lettering.text(words, 0, base, size, colour)
  end
  return drawn
end

local function things(names, size, y)
  local drawn, count = "", math.min(#names, 3)
  for i = 1, count do drawn = drawn .. thing(units[names[i]].picture, (i - (count + 1) / 2) * (size + 12), y, size) end
  return drawn
end

local function both(kind, index, width, height, drawn)
  local name = ("list_%s_letter_%d"):format(kind, index)
  centred("List/" .. name, width, height, drawn, { scale = 1.25 })
  centred("List/Pad/" .. name, width, height, drawn, { scale = 1.25 })
end

for index, activity in ipairs(course.write) do
  both("write", index, 260, 220, at(0, -28, written(activity.units, 250, 130, ink, true)) ..
    thing("pencil", -84, 78, 54))
end

for index, activity in ipairs(course.read) do
  both("read", index, 244, 220, things(activity.units, 66, -62) .. at(0, 30, written(activity.units, 240, 110, ink)))
end

-- Each spelling activity shows one word that the child can spell by then, in its parts.
for index, activity in ipairs(course.spell) do
  local word
  for _, candidate in ipairs(teaching.wordsUpTo(activity.lesson)) do
    local joined = " " .. table.concat(candidate.parts, " ") .. " "
    local tail = table.concat(candidate.parts, "", 2)
    for _, name in ipairs(activity.units) do
      local fits = #candidate.parts > 1 and (joined:find(" " .. name .. " ") or tail == name)
      if fits and (not word or candidate.lesson > word.lesson) then word = candidate end
    end
  end
  local drawn = circle(0, -84, 78, "#FFF1D2") .. thing(word.picture, 0, -84, 112) ..
    lettering.text(word.shown, 0, 50, 54, colours.knowledge[2]) .. at(0, 104, written(activity.units, 240, 84, ink))
  centred("List/list_spell_letter_" .. index, 264, 340, drawn, { scale = 1.25 })
end

local tests = { "a o e", "i u v", "b p m f", "d t n l", "g k h / j q x", "ia ua uo", "z c s / zh ch sh r",
  "zi ci si / zhi chi shi ri", "y w", "ai ei ui", "ao ou iu", "ie ve er", "an en in un / ang eng ing ong", "b m a o",
  "zh ai ong" }

for index, topic in ipairs(tests) do
  local names = {}
  for name in topic:gmatch("%S+") do names[#names + 1] = name end
  centred("List/list_exam_letter_" .. index, 244, 90, written(names, 244, 90, ink), { scale = 1.25 })
  centred("List/Pad/list_exam_letter_" .. index, 320, 310, circle(0, -76, 70, "#EEE9FD") ..
    thing(index > 13 and "graduation-cap" or "memo", 0, -76, 96) .. at(0, 80, written(names, 310, 150, ink)))
end
