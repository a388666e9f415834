-- Wrong options for pinyin's tests and trainings. Each one resembles the right option, exists in Mandarin and has been
-- taught.
local units, teaching = use "pinyin/units", use "pinyin/teaching"
local options = {}

-- Groups of sounds that children confuse; for the first of a group, the others stand in order of likelihood.
local alike = { "b d p q", "m n f", "n l", "t f d", "g k h", "j q x", "z zh c", "c ch s", "s sh x", "r l", "y w",
  "a o e", "i u v", "ai ei ui", "ao ou iu", "ui iu", "ie ei ve er", "an ang en", "en eng in", "in ing", "un vn ong",
  "zi zhi ci", "ci chi si", "si shi", "shi ri chi", "yi yu wu", "ye yue yu", "yin ying yun yuan" }

-- The sounds of the same kind that have been taught up to a lesson, the most similar ones first.
function options.like(name, lesson)
  local found, seen = {}, { [name] = true }
  local function add(other)
    if not seen[other] and units[other].lesson <= lesson then found[#found + 1], seen[other] = other, true end
  end
  for _, family in ipairs(alike) do
    if (" " .. family .. " "):find(" " .. name .. " ") then
      for other in family:gmatch("%l+") do add(other) end
    end
  end
  local kind, place = units[units[name].kind], 0
  for i, unit in ipairs(kind) do place = unit.name == name and i or place end
  for step = 1, #kind do
    for _, i in ipairs { place + step, place - step } do
      if kind[i] then add(kind[i].name) end
    end
  end
  return found
end

-- Syllables that differ from a word in one part.
function options.withOtherPart(word, place, lesson)
  local found = {}
  for _, name in ipairs(options.like(word.parts[place], lesson)) do
    local parts = { table.unpack(word.parts) }
    parts[place] = name
    local other = teaching.join(parts, word.tone)
    if other and other.lesson <= lesson then found[#found + 1] = other end
  end
  return found
end

function options.withOtherTone(word)
  local found = {}
  for step = 1, 3 do found[#found + 1] = teaching.join(word.parts, (word.tone + step - 1) % 4 + 1) end
  return found
end

-- A written syllable in two pieces, such as "h" and "uā". The first is empty if there is no initial.
function options.pieces(word)
  local initial = #word.parts > 1 and word.parts[1] or ""
  return initial, word.shown:sub(#initial + 1)
end

-- Takes up to `count` entries from several lists: the first of each, then the second of each, and so on.
function options.inTurn(count, ...)
  local found, lists = {}, { ... }
  for round = 1, count do
    for _, list in ipairs(lists) do
      if #found < count then found[#found + 1] = list[round] end
    end
  end
  return found
end

return options
