-- Colours, shapes and the things that every screen is made of. Each function gives a piece of SVG; lengths
-- are design pixels, x and y the middle of a thing unless said otherwise.

ink, paper, white = "#3B3A5A", "#FFF7E4", "#FFFFFF"
-- A face and the darker edge on which it stands.
colours = {
  literacy = { "#FF7F6B", "#E4604F" },
  pinyin = { "#4FB5F5", "#2E93D6" },
  english = { "#5CC98A", "#3BA96B" },
  math = { "#9B85F0", "#7A63D6" },
  knowledge = { "#FFB545", "#E69425" },
  white = { "#FFFFFF", "#CFDFDC" },
  milk = { "#FFFFFF", "#E5DCC8" }, -- white on cream
  cream = { "#FFF7E4", "#E8C890" },
  asleep = { "#E4E9E6", "#C6D1CC" },
}

local function attributes(list)
  local names, text = {}, ""
  for name in pairs(list or {}) do names[#names + 1] = name end
  table.sort(names)
  for _, name in ipairs(names) do text = text .. (' %s="%s"'):format(name:gsub("_", "-"), list[name]) end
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
-- From its top left corner.
function box(x, y, width, height, radius, fill, opacity)
  return tag("rect", { x = x, y = y, width = width, height = height, rx = radius, fill = fill, opacity = opacity })
end
function shape(outline, fill, opacity) return tag("path", { d = outline, fill = fill, opacity = opacity }) end
function line(outline, width, colour, dashes, opacity)
  return tag("path", { d = outline, fill = "none", stroke = colour or ink, stroke_width = width, opacity = opacity,
    stroke_linecap = "round", stroke_linejoin = "round", stroke_dasharray = dashes })
end
function text(words, x, y, size, fill, options)
  local list = { x = x, y = y, font_size = size, fill = fill or ink, text_anchor = "middle",
    font_family = "LXGW WenKai", font_weight = "bold" }
  for name, value in pairs(options or {}) do list[name] = value end
  return tag("text", list, words)
end
function group(inner, options) return tag("g", options or {}, inner) end
function at(x, y, inner, scale, turn)
  local place = ("translate(%s,%s)"):format(number(x), number(y))
  if scale then place = place .. " scale(" .. number(scale) .. ")" end
  if turn then place = place .. " rotate(" .. number(turn) .. ")" end
  return group(inner, { transform = place })
end
-- From top to bottom, as a fill: define it in the picture, then use "url(#name)".
function gradient(name, from, to)
  return '<defs><linearGradient id="' .. name .. '" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="' ..
    from .. '"/><stop offset="1" stop-color="' .. to .. '"/></linearGradient></defs>'
end

-- Pictures of things, animals and people, by name.
local emoji
function thing(name, x, y, size, turn)
  emoji = emoji or decode(read(packages .. "/@iconify-json/fluent-emoji-flat/icons.json"))
  local found = emoji.icons[name] or emoji.icons[(emoji.aliases[name] or {}).parent]
  if not found then error("there is no picture of a thing named " .. name) end
  return at(x, y, group(found.body, { transform = "translate(-16,-16)" }), size / 32, turn)
end

-- One picture file below "Sprites/". `options.slice` = { left, top, right, bottom }: the borders that keep
-- their size when the picture is stretched. `options.scale`: picture pixels for each design pixel.
function picture(path, width, height, body, options)
  options = options or {}
  local scale, notes = options.scale or 1, {}
  if options.slice then notes[#notes + 1] = "slice=" .. table.concat(options.slice, ",") end
  if scale ~= 1 then notes[#notes + 1] = "scale=" .. number(scale) end
  make("picture", "Sprites/" .. path .. ".png",
    ('<svg xmlns="http://www.w3.org/2000/svg" width="%s" height="%s" viewBox="%s %s %s %s">%s</svg>'):format(
      width, height, options.left or 0, options.top or 0, width, height, body),
    table.concat(notes, " "), scale)
end
-- The same around the origin, so that things can be drawn from their middle.
function centred(path, width, height, body, options)
  options = options or {}
  options.left, options.top = -width / 2, -height / 2
  picture(path, width, height, body, options)
end

-- The rows of a CSV file, each by the names in its first line.
function rows(path)
  local names, found = nil, {}
  for line in read(path):gmatch("[^\r\n]+") do
    local cells, at = {}, 1
    while at <= #line + 1 do
      local cell, next
      if line:sub(at, at) == '"' then
        cell, next = line:match('^"(.-)"()%f[,\0]', at)
        cell = cell:gsub('""', '"')
      else
        cell, next = line:match("^([^,]*)()", at)
      end
      cells[#cells + 1], at = cell, next + 1
    end
    if not names then
      names = cells
    else
      local row = {}
      for i, name in ipairs(names) do row[name] = cells[i] or "" end
      found[#found + 1] = row
    end
  end
  return found
end

local function quoted(words) return "'" .. words:gsub("'", "'\\''") .. "'" end

-- One sound file below "Audios/": what sox makes of `source`, a list of its inputs and effects.
function sound(path, source) make("command", "Audios/" .. path .. ".ogg", "sox -V1 " .. source:gsub("%$out", '"$out"')) end

-- The command for a spoken sentence. Chinese is spoken from its pinyin; without pinyin the words are English.
-- Silence at both ends goes, quiet and loud sentences come to the same loudness.
function speech(words, pinyin, pace, quality)
  local chinese = pinyin and pinyin ~= ""
  return ([[
espeak-ng -v %s -s %d -p 55 -w "$out.wav" %s
sox -V1 "$out.wav" -r 22050 -c 1 "$out.even.wav" highpass 90 \
  silence 1 0.005 0.4%% fade 0.01 reverse silence 1 0.005 0.4%% fade 0.03 reverse pad 0.02 0.06 compand 0.01,0.15 -60,-60,-40,-30,-20,-16,0,-10
level=$(sox "$out.even.wav" -n stat 2>&1 | awk '/RMS.*amplitude/ { print 0.14 / $3 }')
sox -V1 -v "$level" "$out.even.wav" -C %s "$out" 2>/dev/null
rm "$out.wav" "$out.even.wav"]]):format(chinese and "cmn-latn-pinyin+f2" or "en+f2", pace or 125, quoted(chinese and pinyin or words), quality or 3)
end
function voice(path, words, pinyin, pace) make("command", "Audios/" .. path .. ".ogg", speech(words, pinyin, pace)) end

-- Tunes are lists of notes { start, pitch, length, loudness, instrument }, in beats; pitches are numbers of a
-- piano's keys with 60 for the middle C, 0 for noise.
local instruments = {
  -- what sox's synthesiser plays, how the partials mix, and the length of the tail in seconds
  marimba = { { 1, 4, 9.2 }, { .8, .14, .03 }, .5 },
  bell = { { 1, 2.76, 5.4 }, { .6, .25, .1 }, 1.1 },
  flute = { { 1, 2, 3 }, { .75, .14, .05 }, .35 },
  bass = { { 1, 2 }, { .85, .2 }, .7 },
}
local function note(rate, start, pitch, length, loudness, instrument)
  if pitch == 0 then
    return ('"|sox -n -r %d -c 1 -p synth %.3f whitenoise band -n 1800 1500 fade t %.3f %.3f %.3f vol %.3f pad %.4f"'):format(
      rate, length, length * .35, length, length * .64, loudness, start)
  end
  local sound = instruments[instrument]
  local frequency, waves, mix = 440 * 2 ^ ((pitch - 69) / 12), "", {}
  for i, partial in ipairs(sound[1]) do
    waves = waves .. (" sine %.2f"):format(frequency * partial)
    mix[i] = i .. "v" .. sound[2][i]
  end
  local total = length + sound[3]
  local rise = instrument == "flute" and .04 or .004
  return ('"|sox -n -r %d -p synth %.3f%s remix %s fade l %.3f %.3f %.3f vol %.3f pad %.4f"'):format(
    rate, total, waves, table.concat(mix, ","), rise, total, total - rise - .001, loudness, start)
end

-- `options`: beat (seconds), instrument, level (loudness in dB, voices lie near -3), room (reverberance),
-- length (seconds, for loops).
function tune(path, notes, options)
  options = options or {}
  local beat, rate, parts = options.beat or .12, options.length and 22050 or 44100, {}
  for i, part in ipairs(notes) do
    parts[i] = note(rate, part[1] * beat, part[2], (part[3] or 1) * beat, part[4] or 1, part[5] or options.instrument or "marimba")
  end
  if #parts == 1 then parts[2] = ('"|sox -n -r %d -c 1 -p trim 0 0.01"'):format(rate) end
  local cut = options.length and (" trim 0 %.4f fade 0.002 %.4f 0.01"):format(options.length, options.length) or ""
  make("command", "Audios/" .. path .. ".ogg", ('sox -V1 -m %s -C %d "$out" reverb %d gain -n %s%s 2>/dev/null'):format(
    table.concat(parts, " \\\n  "), options.length and 2 or 4, options.room or 15, options.level or -6, cut))
end

-- Pinyin with numbers, as it is spoken and typed, in the form that is read: "lv4" becomes "lǜ".
local toned = { a = "āáǎà", e = "ēéěè", i = "īíǐì", o = "ōóǒò", u = "ūúǔù", ["ü"] = "ǖǘǚǜ" }
function pinyin(words)
  return (words:gsub("([%a]+)(%d)", function(letters, tone)
    letters, tone = letters:gsub("v", "ü"), tonumber(tone)
    if tone == 5 then return letters end
    -- The mark stands on a or e, on the o of "ou", else on the last vowel.
    local vowel = letters:match("[ae]") or letters:match("(o)u") or letters:match("([iou\xC3][\xBC]?)[^aeiou\xC3]*$")
    local at = vowel == "o" and letters:find("o", 1, true) or #letters + 1 - letters:reverse():find(vowel:reverse(), 1, true) - #vowel + 1
    return letters:sub(1, at - 1) .. utf8.char(utf8.codepoint(toned[vowel], utf8.offset(toned[vowel], tone))) .. letters:sub(at + #vowel)
  end))
end
