-- The strokes of the letters a to z and ü, in the order and direction that schools teach. The base line is y = 0, a
-- small letter is 1 high, y points upwards. Returns { order = { "a", "o", … }, a = { stroke, … }, … }; a stroke is a
-- list of nodes { x, y }.
local top, bottom = 1.85, -0.85
local Step = 0.08 -- the largest distance between two nodes of a stroke

-- Part of an ellipse around x, y, between two angles in degrees; growing angles go anticlockwise.
local function arc(x, y, rx, ry, from, to)
  local steps, points = math.ceil(math.rad(math.abs(to - from)) * math.max(rx, ry) / Step), {}
  for i = 0, steps do
    local angle = math.rad(from + (to - from) * i / steps)
    points[i + 1] = { x + rx * math.cos(angle), y + ry * math.sin(angle) }
  end
  return points
end
local function to(x, y) return { { x, y } } end

-- Joins arcs and single points to one stroke, with straight lines between them.
local function stroke(...)
  local nodes = {}
  for _, piece in ipairs { ... } do
    for _, point in ipairs(piece) do
      local last = nodes[#nodes] or point
      local dx, dy = point[1] - last[1], point[2] - last[2]
      local steps = #nodes == 0 and 1 or math.ceil(math.sqrt(dx * dx + dy * dy) / Step - 0.05)
      for i = 1, steps do nodes[#nodes + 1] = { last[1] + dx * i / steps, last[2] + dy * i / steps } end
    end
  end
  return nodes
end

local function down(x, from, till) return stroke(to(x, from), to(x, till)) end
local function across(from, till) return stroke(to(from, 1), to(till, 1)) end
local function dot(x) return down(x, 1.53, 1.47) end
local leftBowl = stroke(arc(0.45, 0.5, 0.45, 0.5, 25, 335))
local rightBowl = stroke(arc(0.41, 0.5, 0.45, 0.5, 155, -155))
local function arch(x, width)
  return stroke(arc(x + width / 2, 0.62, width / 2, 0.38, 172, 0), to(x + width, 0))
end
local cup = stroke(to(0, 1), arc(0.38, 0.38, 0.38, 0.38, 180, 352))
local function wedge(x, width) return stroke(to(x, 1), to(x + width / 2, 0), to(x + width, 1)) end

local letters = {
  a = { leftBowl, stroke(to(0.86, 1), arc(1.06, 0.2, 0.2, 0.2, 180, 275)) },
  b = { down(0, top, 0), rightBowl },
  c = { stroke(arc(0.47, 0.5, 0.47, 0.5, 42, 318)) },
  d = { leftBowl, down(0.86, top, 0) },
  e = { stroke(to(0.02, 0.52), to(0.9, 0.52), arc(0.45, 0.5, 0.45, 0.5, 11, 320)) },
  f = { stroke(arc(0.62, top - 0.32, 0.32, 0.32, 50, 180), to(0.3, 0)), across(-0.05, 0.72) },
  g = { leftBowl, stroke(to(0.86, 1), arc(0.45, bottom + 0.41, 0.41, 0.41, 0, -155)) },
  h = { down(0, top, 0), arch(0, 0.78) },
  i = { down(0, 1, 0), dot(0) },
  j = { stroke(to(0.5, 1), arc(0.18, bottom + 0.32, 0.32, 0.32, 0, -125)), dot(0.5) },
  k = { down(0, top, 0), stroke(to(0.7, 1), to(0.04, 0.48), to(0.76, 0)) },
  l = { down(0, top, 0) },
  m = { down(0, 1, 0), arch(0, 0.66), arch(0.66, 0.66) },
  n = { down(0, 1, 0), arch(0, 0.78) },
  o = { stroke(arc(0.48, 0.5, 0.48, 0.5, 100, 460)) },
  p = { down(0, 1, bottom), rightBowl },
  q = { leftBowl, down(0.86, 1, bottom) },
  r = { down(0, 1, 0), stroke(arc(0.45, 0.55, 0.45, 0.45, 172, 65)) },
  s = { stroke(arc(0.38, 0.75, 0.34, 0.25, 30, 230), arc(0.36, 0.28, 0.36, 0.28, 45, -150)) },
  t = { stroke(to(0.3, 1.55), arc(0.58, 0.28, 0.28, 0.28, 180, 305)), across(-0.05, 0.72) },
  u = { cup, down(0.76, 1, 0) },
  v = { wedge(0, 0.9) },
  w = { wedge(0, 0.72), wedge(0.72, 0.72) },
  x = { stroke(to(0, 1), to(0.84, 0)), stroke(to(0.84, 1), to(0, 0)) },
  y = { stroke(to(0, 1), to(0.46, 0)), stroke(to(0.9, 1), to(0.086, bottom)) },
  z = { stroke(to(0, 1), to(0.8, 1), to(0, 0), to(0.82, 0)) },
  ["ü"] = { cup, down(0.76, 1, 0), dot(0.1), dot(0.66) },
  order = {},
}
for letter in ("a o e i u ü b p m f d t n l g k h j q x z c s r y w v"):gmatch("%S+") do
  table.insert(letters.order, letter)
end
return letters
