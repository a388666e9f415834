-- Functions for closed outlines, given as SVG paths. Of the path commands, only M, L, Q, C and Z (in capitals) are
-- supported.
local outlines = {}

function outlines.oval(x, y, rx, ry, turn)
  local sin, cos, k = math.sin(math.rad(turn or 0)), math.cos(math.rad(turn or 0)), 0.5523
  local function p(u, v) return ("%.1f %.1f "):format(x + u * rx * cos - v * ry * sin,
    y + u * rx * sin + v * ry * cos) end
  return "M" .. p(1, 0) .. "C" .. p(1, k) .. p(k, 1) .. p(0, 1) .. "C" .. p(-k, 1) .. p(-1, k) .. p(-1, 0)
    .. "C" .. p(-1, -k) .. p(-k, -1) .. p(0, -1) .. "C" .. p(k, -1) .. p(1, -k) .. p(1, 0) .. "Z "
end

-- The outline of a rectangle with round corners, from its left, top, right and bottom.
function outlines.slab(l, t, r, b, c)
  return ("M%g %g L%g %g Q%g %g %g %g L%g %g Q%g %g %g %g L%g %g Q%g %g %g %g L%g %g Q%g %g %g %g Z "):format(
    l + c, t, r - c, t, r, t, r, t + c, r, b - c, r, b, r - c, b, l + c, b, l, b, l, b - c, l, t + c, l, t, l + c, t)
end

local function between(points, t)
  if #points == 1 then return points[1] end
  local fewer = {}
  for i = 1, #points - 1 do
    local a, b = points[i], points[i + 1]
    fewer[i] = { a[1] + (b[1] - a[1]) * t, a[2] + (b[2] - a[2]) * t }
  end
  return between(fewer, t)
end

-- Turns a path into a list of polygons.
function outlines.flatten(path)
  local polygons, polygon = {}, nil
  for command, numbers in path:gmatch("(%a)([^%a]*)") do
    assert(command:match("[MLQCZ]"), "outlines support only the path commands M, L, Q, C and Z, not " .. command)
    if command == "M" then
      polygon = {}
      polygons[#polygons + 1] = polygon
    end
    local curve = { polygon[#polygon] }
    for x, y in numbers:gmatch("(%S+)%s+(%S+)") do curve[#curve + 1] = { tonumber(x), tonumber(y) } end
    local steps = ({ M = 1, L = 1, Q = 10, C = 10, Z = 0 })[command]
    for step = 1, steps do polygon[#polygon + 1] = between(curve, step / steps) end
  end
  return polygons
end

-- The box around some polygons: left, top, right and bottom in whole pixels.
function outlines.bounds(polygons, margin)
  local l, t, r, b = math.huge, math.huge, -math.huge, -math.huge
  for _, polygon in ipairs(polygons) do
    for _, p in ipairs(polygon) do
      l, t, r, b = math.min(l, p[1]), math.min(t, p[2]), math.max(r, p[1]), math.max(b, p[2])
    end
  end
  return { math.floor(l) - margin, math.floor(t) - margin, math.ceil(r) + margin, math.ceil(b) + margin }
end

-- The places, from left to right, at which the horizontal line at `y` crosses the edges of the polygons.
function outlines.crossings(polygons, y)
  local found = {}
  for _, polygon in ipairs(polygons) do
    for i, a in ipairs(polygon) do
      local b = polygon[i % #polygon + 1]
      if (a[2] > y) ~= (b[2] > y) then found[#found + 1] = a[1] + (b[1] - a[1]) * (y - a[2]) / (b[2] - a[2]) end
    end
  end
  table.sort(found)
  return found
end

function outlines.isInside(crossings, x)
  local inside = false
  for _, crossing in ipairs(crossings) do
    if crossing < x then inside = not inside end
  end
  return inside
end

return outlines
