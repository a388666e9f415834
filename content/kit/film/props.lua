-- Draws the things of a film: pictures, the mascot, words, strokes. Each is drawn around its middle.
local props = {}

local function escaped(words) return (words:gsub("&", "&amp;"):gsub("<", "&lt;"):gsub(">", "&gt;")) end

-- The approximate width of a text, as a multiple of its font size.
local function widthOf(words)
  local width = 0
  for sign in words:gmatch(utf8.charpattern) do
    width = width + (#sign > 2 and 1 or sign:find("[mwMW]") and .85 or sign:find("[ijlt .,!']") and .33 or .6)
  end
  return width
end

-- Text whose letters and digits have the shapes that children learn to write, even next to Chinese characters.
local function writing(words, x, y, size, colour, options)
  return childText(escaped(words), x, y + size * (isChinese(words) and .36 or .33), size, colour, options)
end

local function plate(width, height, radius, pair)
  return box(-width / 2, 8 - height / 2, width, height, radius, pair[2]) .. box(-width / 2, -height / 2, width, height,
    radius, pair[1])
end

local function colourOf(prop, usual) return colours[prop.colour] and colours[prop.colour][2] or prop.colour or usual end

local function outlined(words, y, size, colour)
  return writing(words, 0, y, size, colour,
    { stroke = white, stroke_width = size * .14, paint_order = "stroke", stroke_linejoin = "round" })
end

local function square(size)
  local half = size / 2
  return plate(size + 28, size + 28, 30, colours.knowledge) .. box(-half, -half, size, size, 20, "#FFFDF7") ..
    line(("M%g 0H%gM0 %gV%g"):format(8 - half, half - 8, 8 - half, half - 8), 3, "#F2CFA0", "10 12")
end

local function lengthOf(points)
  local length = 0
  for i = 2, #points do length = length + math.sqrt((points[i][1] - points[i - 1][1]) ^ 2 + (points[i][2] - points[i - 1][2]) ^ 2) end
  return length
end

-- Draws the first part of a line through some points; `share` is how much of it, from 0 to 1.
local function way(points, share, width, colour)
  local parts, length = {}, lengthOf(points)
  for i, point in ipairs(points) do parts[i] = ("%.1f %.1f"):format(point[1], point[2]) end
  return line("M" .. table.concat(parts, "L"), width, colour,
    share < 1 and ("%.1f %.1f"):format(length * share, length + width * 2) or nil)
end

-- The strokes of a character as a pen draws them: gives their number, and a function that draws one stroke up to a
-- share of its length.
local function characterStrokes(character, size)
  local outlines, middles = strokeShapes(character)
  local place = ("scale(%.4f,%.4f) translate(-512,-388)"):format(size * .9 / 1024, -size * .9 / 1024)
  return #outlines, function(i, share, colour)
    if share >= 1 then return group(shape(outlines[i], colour), { transform = place }) end
    return group('<clipPath id="stroke">' .. shape(outlines[i]) .. "</clipPath>" ..
      group(way(middles[i], share, 150, colour), { clip_path = "url(#stroke)" }), { transform = place })
  end
end
local function tracedStrokes(ways, width)
  return #ways, function(i, share, colour) return way(ways[i], share, width, colour) end
end

local secondsAStroke = .7

local function beingWritten(under, count, stroke, colour)
  for i = 1, count do under = under .. stroke(i, 1, "#EFE6D4") end
  return function(seconds)
    local drawn, done = under, math.min(count, math.max(0, seconds) / secondsAStroke)
    for i = 1, math.floor(done) do drawn = drawn .. stroke(i, 1, colour) end
    if done % 1 > 0 then drawn = drawn .. stroke(math.ceil(done), math.min(1, done % 1 * 1.25), colours.literacy[1]) end
    return drawn
  end, count * secondsAStroke
end

-- The mascot at a time: it blinks, moves its mouth while somebody speaks, and waves for two seconds, of which `waving`
-- have passed.
function props.mascot(size, time, isTalking, waving)
  local looks, turns = { cheeks = "pink" }, {}
  if isTalking then looks.mouth = ({ "laugh", "small", "round", "small" })[math.floor(time * 6.7) % 4 + 1] end
  if time % 3.7 > 3.55 then looks.eyes = "shut" end
  if waving and waving > 0 and waving < 2 then
    looks.eyes = "happy"
    turns["arm right"] = -math.floor(math.min(1, waving * 4,
        (2 - waving) * 4) * (11 + 2 * math.sin(waving * 12)) + .5) * 10
  end
  return at(0, size / 2, ellipse(0, -2, 78, 13, ink, .12) .. use("mascot/panda").drawn(looks, turns), size / 265)
end

-- Gives the drawing and the width of a thing at a size. For things that are written stroke by stroke, the drawing is a
-- function of the seconds since the pen started, and a third value tells how long the writing takes.
function props.draw(prop, size)
  local drawing, width, seconds = nil, size, nil
  if prop.strokes then
    local count, stroke = characterStrokes(prop.strokes, size)
    drawing, seconds = beingWritten(square(size), count, stroke, colourOf(prop, ink))
  elseif prop.trace then
    local count, stroke = tracedStrokes(prop.trace, prop.width or 22)
    drawing, seconds = beingWritten(prop.drawing or "", count, stroke, colourOf(prop, ink))
  elseif prop.text then
    local words, font = tostring(prop.text), size * .72
    width = math.max(size, widthOf(words) * font + size * .28)
    drawing = prop.card == false and outlined(words, 0, font, colourOf(prop, ink))
      or plate(width, size, size * .18, colours.milk) .. writing(words, 0, 0, font, colourOf(prop, ink))
  elseif prop.drawing then
    drawing = prop.scale and at(0, 0, prop.drawing, prop.scale) or prop.drawing
  else
    drawing = thing(prop[1] or error("a thing in a film must have a name, a text or a drawing", 0), 0, 0, size)
    if prop.flip then drawing = group(drawing, { transform = "scale(-1,1)" }) end
    if prop.turn then drawing = at(0, 0, drawing, nil, prop.turn) end
    if prop.card then drawing = plate(size, size, size * .18, colours.milk) .. at(0, 0, drawing, .78) end
  end
  if prop.label then
    local font = math.max(34, math.min(56, size * .22))
    local label = outlined(prop.label, size / 2 + font * .8 + (seconds and 20 or 0), font, ink)
    local body = drawing
    drawing = seconds and function(time) return body(time) .. label end or body .. label
  end
  return drawing, width, seconds
end

function props.badge(number) return circle(0, 4, 27, colours.knowledge[2]) .. circle(0, 0, 27, colours.knowledge[1])
  .. writing(tostring(number), 0, 0, 34, white) end
function props.finger() return thing("backhand-index-pointing-up", 10, 44, 96) end
function props.sparkle() return shape("M0 -20Q3 -3 20 0Q3 3 0 20Q-3 3 -20 0Q-3 -3 0 -20Z", "#FFD75E") end

local captionWidth = 690

-- Breaks a caption into two lines of about equal length, at a space or punctuation mark near the middle if there is
-- one.
local function halves(words)
  local signs, best, cost = charactersOf(words), nil, math.huge
  for i = 1, #signs - 1 do
    local isBreak = signs[i] == " " or ("，。！？、：；"):find(signs[i], 1, true)
    local mayBreak = isBreak or #signs[i] > 2 and isChinese(signs[i + 1])
    local now = math.abs(i - #signs / 2) + (isBreak and 0 or 4)
    if mayBreak and now < cost then best, cost = i, now end
  end
  return best and { table.concat(signs, "", 1, best), table.concat(signs, "", best + 1) } or { words }
end

-- The caption on its plate below the picture. The plate's lower edge is on the origin.
function props.caption(lines)
  if #lines == 1 and widthOf(lines[1]) * 38 > captionWidth then lines = halves(lines[1]) end
  local widest = 0
  for _, words in ipairs(lines) do widest = math.max(widest, widthOf(words)) end
  local font = math.min(#lines > 1 and 36 or 46, captionWidth / widest)
  local height = #lines * font * 1.22 + 24
  local drawn = plate(widest * font + 60, height, 32, colours.milk)
  for i, words in ipairs(lines) do drawn = drawn .. writing(words, 0, (i - (#lines + 1) / 2) * font * 1.22, font,
    ink) end
  return at(0, -height / 2, drawn)
end

-- A caption with pinyin above each character.
function props.captionWithPinyin(words, reading)
  local signs, syllables = charactersOf(words), reading:gmatch("%w+")
  local step = math.min(88, captionWidth / #signs)
  local drawn = plate(#signs * step + 44, step * 1.1 + 28, 32, colours.milk)
  for i, sign in ipairs(signs) do
    local x = (i - (#signs + 1) / 2) * step
    drawn = drawn .. writing(sign, x, step * .22, step * .66, ink)
    if isChinese(sign) then drawn = drawn .. writing(pinyin(syllables()), x, -step * .37, step * .27,
      colours.literacy[2]) end
  end
  return at(0, -step * .55 - 14, drawn)
end

return props
