-- Our own drawings of objects that the emoji set lacks. Wherever a picture is chosen by the name of an emoji, "@field"
-- chooses the drawing named "field". The files in content/kit/drawings/ return tables of drawings. Those of the Chinese
-- characters are read last, and may use all others.
--
-- A drawing is SVG that fits into 200 × 200 around the origin, or a list of other pictures, the front one last. A
-- picture in a list may have numbers: the x and y of its middle, its size and its angle. Pictures without numbers stand
-- in a row.
--   big = "mouse 64 66 50, elephant -20 -10 160"   -- a negative size mirrors a picture
--   quiet = "~speaker-high-volume, @cross"         -- ~ makes it pale
--   three = "=3 0 0 150"                           -- = writes the text
local drawings

local function add(folder)
  for _, path in ipairs(files(folder, ".lua")) do
    if not path:find("/") then
      for name, drawing in pairs(use((folder .. "/" .. path):match("^content/(.*)%.lua"))) do
        if drawings[name] then complain(("%s/%s: there already is a drawing named %s"):format(folder, path, name)) end
        drawings[name] = drawing
      end
    end
  end
end

-- Places one item of a drawing's list. An item without numbers gets the given `x` and `width`.
local function placed(item, x, width)
  local pale, name, numbers = item:match("^%s*(~?)(%S+)%s*(.*)")
  local ownX, y, size, turn = numbers:match("^(%S+) (%S+) (%S+) ?(%S*)$")
  x, y, size = tonumber(ownX) or x, tonumber(y) or 0, tonumber(size) or width
  local high = math.abs(size)
  local drawn = name:sub(1, 1) == "=" and childText(name:sub(2), 0, high * .34, high) or thing(name, 0, 0, high)
  drawn = at(0, 0, drawn, nil, tonumber(turn))
  if size < 0 then drawn = group(drawn, { transform = "scale(-1,1)" }) end
  return at(x, y, pale == "~" and group(drawn, { opacity = .35 }) or drawn)
end

-- The SVG of a drawing.
function drawing(name)
  if not drawings then
    drawings = {}
    add "content/kit/drawings"
    add "content/kit/drawings/characters"
  end
  local found = drawings[name] or error("there is no drawing named " .. name, 0)
  if found:sub(1, 1) == "<" then return found end
  local items, drawn = {}, ""
  for item in found:gmatch("[^,]+") do items[#items + 1] = item end
  local width = found:find " %-?%d" and 200 or 200 / #items
  for place, item in ipairs(items) do
    drawn = drawn .. placed(item, width < 200 and (place - .5) * width - 100 or 0, width)
  end
  drawings[name] = drawn
  return drawn
end

-- An emoji in other colours, for a drawing: painted("fish", { ["#00a6ed"] = "#FF8A3C" }).
function painted(name, colours) return (thing(name, 0, 0, 200):gsub("#%x+", colours)) end
