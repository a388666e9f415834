-- The items on the cards of a mathematics quiz. An item has a `value`, by which questions judge it, and `draw(width,
-- height)`, which draws it around the origin to fit into that size. Both are made from the same numbers, so they cannot
-- disagree.
local items = {}

local red, blue, green, purple, yellow = colours.literacy[1], colours.pinyin[1], colours.english[1], colours.math[1],
  colours.knowledge[1]
items.red, items.blue, items.green, items.yellow = red, blue, green, yellow

-- An item whose drawing was made for `width` by `height` and is scaled to the card.
local function fitted(value, drawing, width, height)
  return { value = value, draw = function(w, h) return at(0, 0, drawing,
      math.min(w / width, h / (height or width))) end }
end

local function letters(words, x, y, size)
  words = tostring(words):gsub("<", "&lt;"):gsub(">", "&gt;")
  return childText(words, x, y + size * 0.35, size, ink)
end

function items.label(words, value)
  words = tostring(words)
  local wide = select(2, words:gsub("[\228-\233]", ""))
  return fitted(value or words, letters(words, 0, 0, 100), math.max(120, utf8.len(words) * 60 + wide * 50), 130)
end
function items.numeral(n) return items.label(n, n) end
function items.plus(a, b) return items.label(a .. "+" .. b, a + b) end
function items.minus(a, b) return items.label(a .. "−" .. b, a - b) end

-- The picture of an object or animal. Its value is its name, unless another is given; `scale` makes it smaller than its
-- card.
function items.thing(name, value, scale)
  if value == nil then value = name end
  return fitted(value, thing(name, 0, 0, 100 * (scale or 1)), 100)
end
function items.sized(name, scale) return items.thing(name, scale, scale) end

-- `n` things in rows of at most five, the last `gone` of which are crossed out; for 0, an empty plate.
function items.count(name, n, gone)
  return { value = n - (gone or 0), draw = function(width, height)
    if n == 0 then return at(0, 0, circle(0, 0, 46, "#DDE6F2") .. circle(0, 0, 32, "#F1F5FB"),
      math.min(width, height) / 100) end
    local cell, columns = 0, 1
    for across = 1, math.min(n, 5) do
      local fits = math.min(width / across, height / math.ceil(n / across), math.min(width, height, 200) * 0.62)
      if fits >= cell then cell, columns = fits, across end
    end
    local drawing, lines = "", math.ceil(n / columns)
    for i = 0, n - 1 do
      local x, y = (i % columns - (columns - 1) / 2) * cell, (i // columns - (lines - 1) / 2) * cell
      drawing = drawing .. thing(name, x, y, cell * 0.92)
      if i >= n - (gone or 0) then drawing = drawing .. at(x, y, line("M-38 38 L38 -38", 9), cell / 100) end
    end
    return drawing
  end }
end

-- Dots in one or two frames of ten cells.
function items.frames(n)
  local drawing, frames = "", n > 10 and 2 or 1
  for i = 0, frames * 10 - 1 do
    local x, y = (i % 5 - 2) * 40, (i // 5 + 0.5 - frames) * 40 + (i // 10 - (frames - 1) / 2) * 12
    drawing = drawing .. box(x - 18, y - 18, 36, 36, 8, "#E9E4FB")
      .. (i < n and circle(x, y, 14, i < 10 and purple or red) or "")
  end
  return fitted(n, drawing, 200, frames * 92)
end

local outlines = {
  circle = "M-42 0 A42 42 0 1 0 42 0 A42 42 0 1 0 -42 0", square = "M-36 -36 H36 V36 H-36 Z",
  triangle = "M0 -40 L44 36 H-44 Z", rectangle = "M-48 -24 H48 V24 H-48 Z",
}
function items.shape(name, colour, turn) return fitted(name, at(0, 0, shape(outlines[name], colour), 1, turn), 104) end

-- A shape cut in two, the halves a little apart.
local halves = {
  circle = "M0 -42 A42 42 0 0 0 0 42 Z", square = "M36 -36 H-36 V36 Z", triangle = "M0 -40 V36 H-44 Z",
  rectangle = "M0 -24 H-48 V24 H0 Z",
}
function items.halves(name)
  local other = name == "square" and "translate(5,5) rotate(180)" or "translate(6,0) scale(-1,1)"
  return fitted(name, at(-6, 0, shape(halves[name], blue)) .. group(shape(halves[name], yellow), { transform = other }),
    116)
end

local solids = {
  ball = circle(0, 0, 42, blue) .. ellipse(-14, -16, 14, 10, white, 0.5) .. line("M-41 4 Q0 26 41 4", 2, white, "4 6"),
  cube = shape("M-40 -18 H18 V40 H-40 Z", red) .. shape("M-40 -18 L-18 -40 H40 L18 -18 Z", "#FFB0A3") ..
    shape("M18 -18 L40 -40 V18 L18 40 Z", colours.literacy[2]),
  cylinder = ellipse(0, 32, 30, 12, green) .. box(-30, -32, 60, 64, 0, green) .. ellipse(0, -32, 30, 12, "#A5E6C0"),
  cone = ellipse(0, 32, 34, 12, yellow) .. shape("M0 -44 L34 31 H-34 Z", yellow)
    .. shape("M0 -44 L34 32 Q30 41 14 43 Z",
    colours.knowledge[2]),
}
function items.solid(name) return fitted(name, solids[name], 100) end

-- Lengths: a pencil that lies, or a tower that stands; 10 is the longest.
function items.pencil(length)
  local tip = length * 20 - 100
  return fitted(length, box(-100, -13, length * 20 - 24, 26, 4, yellow) .. box(-100, -13, 12, 26, 4, red) ..
    shape(("M%d -13 L%d 0 L%d 13 Z"):format(tip - 25, tip, tip - 25), "#C9A273"), 200, 60)
end
function items.tower(height)
  local drawing = ""
  for i = 1, height do drawing = drawing .. box(-16, 70 - i * 20, 32, 19, 4, i % 2 == 0 and blue or purple) end
  return fitted(height, drawing .. line("M-40 72 H40", 4, "#C6D1CC"), 90, 150)
end

function items.clock(hour)
  local drawing = circle(0, 0, 100, purple) .. circle(0, 0, 93, paper)
  for h = 1, 12 do drawing = drawing .. letters(h, math.sin(h * math.pi / 6) * 75, -math.cos(h * math.pi / 6) * 75,
    27) end
  return fitted(hour, drawing .. line("M0 0 V-58", 5, blue) .. at(0, 0, line("M0 0 V-40", 10, red), 1, hour * 30) ..
    circle(0, 0, 7, ink), 200)
end

-- A thing above, below, inside, left or right of a box.
local places = { above = { 0, -46 }, below = { 0, 50 }, inside = { 0, 0 }, left = { -52, 0 }, right = { 52, 0 } }
function items.placed(name, where)
  local x, y = table.unpack(places[where])
  return fitted(where, box(-28, -25, 56, 52, 6, "#C9A273") .. box(-23, -20, 46, 42, 4, "#FBEBD0") .. thing(name, x, y,
      42), 150)
end

function items.arrow(way)
  local turn = ({ right = 0, down = 90, left = 180, up = 270 })[way]
  return fitted(way, at(0, 0, line("M-34 0 H34 M6 -28 L34 0 L6 28", 15, purple), 1, turn), 100)
end

-- A seesaw, whose heavier side is lower. Its value is the name of the heavier thing.
function items.seesaw(heavy, light, isHeavyLeft)
  local side = isHeavyLeft and -1 or 1
  local beam = box(-130, 0, 260, 10, 5, purple) .. thing(heavy, side * 95, -33, 70) .. thing(light, -side * 95, -33, 70)
  return fitted(heavy, shape("M0 30 L24 68 H-24 Z", yellow) .. at(0, 26, beam, 1, side * 12), 290, 144)
end

-- A pattern of squares, two by four on each side of a fold. Each side is given row by row from the fold outwards, as
-- "11 10 01 11".
function items.folded(left, right)
  local drawing = line("M0 -54 V54", 2, ink, "4 5")
  for side, squares in ipairs { left, right } do
    for i, bit in ipairs { squares:gsub(" ", ""):byte(1, -1) } do
      local x = (side * 2 - 3) * ((i - 1) % 2 * 24 + 14)
      if bit == 49 then drawing = drawing .. box(x - 11, (i - 1) // 2 * 24 - 47, 22, 22, 4, purple) end
    end
  end
  return fitted(left == right, drawing, 110)
end

-- Several items side by side; `widths` gives their shares of the room, 1 unless given.
function items.row(list, widths)
  return { draw = function(width, height)
    local total, drawing = 0, ""
    for i = 1, #list do total = total + ((widths or {})[i] or 1) end
    local unit = math.min(width / total, height)
    local x = -unit * total / 2
    for i, item in ipairs(list) do
      local room = ((widths or {})[i] or 1) * unit
      drawing, x = drawing .. at(x + room / 2, 0, item.draw(room * 0.9, height)), x + room
    end
    return drawing
  end }
end

-- A picture graph: a row for each { name, number }.
function items.graph(lines)
  local drawing = ""
  for i, entry in ipairs(lines) do
    local y = (i - (#lines + 1) / 2) * 56
    for k = 1, 7 do
      drawing = drawing .. box(k * 56 - 250, y - 26, 52, 52, 8, white)
        .. (k <= entry[2] and thing(entry[1], k * 56 - 224, y, 46) or "")
    end
  end
  return fitted(nil, drawing, 400, #lines * 56)
end

return items
