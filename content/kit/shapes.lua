-- Colours, shapes and other pieces of SVG from which all pictures are drawn. Lengths are pixels of a screen that is 720
-- pixels high; x and y are a shape's middle unless stated otherwise.

ink, paper, white = "#3B3A5A", "#FFF7E4", "#FFFFFF"
-- Each colour is a pair: the surface of a button or card, and its darker lower edge.
colours = {
  literacy = { "#FF7F6B", "#E4604F" },
  pinyin = { "#4FB5F5", "#2E93D6" },
  english = { "#5CC98A", "#3BA96B" },
  math = { "#9B85F0", "#7A63D6" },
  knowledge = { "#FFB545", "#E69425" },
  white = { "#FFFFFF", "#CFDFDC" },
  milk = { "#FFFFFF", "#E5DCC8" }, -- white, for things on a cream background
  cream = { "#FFF7E4", "#E8C890" },
  asleep = { "#E4E9E6", "#C6D1CC" },
}

local function attributes(list)
  local text = ""
  for name, value in pairs(list or {}) do text = text .. (' %s="%s"'):format(name:gsub("_", "-"), value) end
  return text
end
local function number(value) return (("%.2f"):format(value):gsub("%.?0+$", "")) end

function tag(name, list, inner)
  for key, value in pairs(list) do
    if math.type(value) == "float" then list[key] = number(value) end
  end
  return "<" .. name .. attributes(list) .. (inner and ">" .. inner .. "</" .. name .. ">" or "/>")
end
function circle(x, y, radius, fill, opacity)
  return tag("circle", { cx = x, cy = y, r = radius, fill = fill, opacity = opacity })
end
function ellipse(x, y, rx, ry, fill, opacity)
  return tag("ellipse", { cx = x, cy = y, rx = rx, ry = ry, fill = fill, opacity = opacity })
end
-- A rectangle with round corners; x and y are its upper left corner.
function box(x, y, width, height, radius, fill, opacity)
  return tag("rect", { x = x, y = y, width = width, height = height, rx = radius, fill = fill, opacity = opacity })
end
function shape(outline, fill, opacity) return tag("path", { d = outline, fill = fill, opacity = opacity }) end
function line(outline, width, colour, dashes, opacity)
  return tag("path", { d = outline, fill = "none", stroke = colour or ink, stroke_width = width, opacity = opacity,
    stroke_linecap = "round", stroke_linejoin = "round", stroke_dasharray = dashes })
end
-- The weight 600 selects the font's boldest style. With "bold", a renderer would also thicken the strokes of newer
-- versions of LXGW WenKai, whose boldest style is named "Medium", until they run together.
function text(words, x, y, size, fill, options)
  local list = { x = x, y = y, font_size = size, fill = fill or ink, text_anchor = "middle",
    font_family = "LXGW WenKai", font_weight = 600 }
  for name, value in pairs(options or {}) do list[name] = value end
  return tag("text", list, words)
end
-- Text whose letters and digits have the shapes that children learn to write. Chinese characters among them get a font
-- of their own by name: if the renderer had to find one, it would draw them too low.
function childText(words, x, y, size, fill, options)
  options = options or {}
  options.font_family = "Andika, LXGW WenKai"
  if words:find "[%w\xC3-\xC7]" then  -- the pattern also finds "ü" and other letters with marks
    words = words:gsub("[\xE3-\xEF][\x80-\xBF][\x80-\xBF]", '<tspan font-family="LXGW WenKai">%0</tspan>')
    words = words:gsub('</tspan><tspan font%-family="LXGW WenKai">', "")
  end
  return text(words, x, y, size, fill, options)
end
function group(inner, options) return tag("g", options or {}, inner) end
function at(x, y, inner, scale, turn)
  local place = ("translate(%s,%s)"):format(number(x), number(y))
  if scale then place = place .. " scale(" .. number(scale) .. ")" end
  if turn then place = place .. " rotate(" .. number(turn) .. ")" end
  return group(inner, { transform = place })
end
-- Defines a fill that changes colour from top to bottom; shapes use it as "url(#name)".
function gradient(name, from, to)
  return '<defs><linearGradient id="' .. name .. '" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="' ..
    from .. '"/><stop offset="1" stop-color="' .. to .. '"/></linearGradient></defs>'
end

-- A glow around the origin with twelve rays, which fades outwards.
function sunrays(radius, colour)
  local light = ""
  for name, fade in pairs { ray = { .2, .75, radius * .97 }, glow = { .3, .8, radius * .6 } } do
    light = light .. ('<radialGradient id="%s" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="%.0f">'):format(name,
      fade[3]) .. ('<stop offset="%s" stop-color="%s" stop-opacity="%s"/>'):format(fade[1], colour, fade[2]) ..
      ('<stop offset="1" stop-color="%s" stop-opacity="0"/></radialGradient>'):format(colour)
  end
  light = "<defs>" .. light .. "</defs>" .. circle(0, 0, radius * .6, "url(#glow)")
  local ray = shape(("M0 0L%.1f %.1fV%.1fZ"):format(radius * .99, -radius * .12, radius * .12), "url(#ray)")
  for turn = 0, 330, 30 do light = light .. at(0, 0, ray, nil, turn) end
  return light
end

-- The picture of an object, animal or person by its name: that of an emoji, or "@" and the name of a drawing
-- (drawings.lua).
local emoji
function thing(name, x, y, size, turn)
  if name:sub(1, 1) == "@" then return at(x, y, drawing(name:sub(2)), size / 200, turn) end
  emoji = emoji or decode(read(packages .. "/@iconify-json/fluent-emoji-flat/icons.json"))
  local found = emoji.icons[name] or emoji.icons[(emoji.aliases[name] or {}).parent]
  if not found then error("there is no picture of a thing named " .. name, 2) end
  local mirror = (emoji.aliases[name] or {}).hFlip and "scale(-1,1) " or ""
  return at(x, y, group(found.body, { transform = mirror .. "translate(-16,-16)" }), size / 32, turn)
end
