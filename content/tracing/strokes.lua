-- Writes the strokes of each letter into the files that tracing scenes and the pinyin dictionary load.
local letters = use "tracing/letters"

local function point(x, y)
  return { x = math.floor(x * 1000 + 0.5) / 1000, y = math.floor(y * 1000 + 0.5) / 1000, z = 0 }
end

local function middle(strokes)
  local low, high = { math.huge, math.huge }, { -math.huge, -math.huge }
  for _, stroke in ipairs(strokes) do
    for _, node in ipairs(stroke) do
      for axis = 1, 2 do
        low[axis] = math.min(low[axis], node[axis])
        high[axis] = math.max(high[axis], node[axis])
      end
    end
  end
  return point((low[1] + high[1]) / 2, (low[2] + high[2]) / 2)
end

for _, letter in ipairs(letters.order) do
  local records = {}
  for i, stroke in ipairs(letters[letter]) do
    records[i] = { pathName = letter .. i, objectPosition = middle(letters[letter]), nodes = {} }
    for k, node in ipairs(stroke) do records[i].nodes[k] = point(node[1], node[2]) end
  end
  make("text", ("config/DictionaryConfig/%s_Information.json"):format(letter == "ü" and "Ü" or letter:upper()),
    encode { info = { wordName = letter, wordStrokes = records } })
end
