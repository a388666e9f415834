-- Figures that move: drawn once as a whole, cut into parts, and moved by short lists of keys. Each becomes a
-- skeleton file, an atlas and its picture.
--
--   skeleton("Skeletons/bird", {
--     parts = {  -- from back to front
--       { "body", joint = { 0, -20 }, box = { -30, -60, 30, 0 }, ellipse(0, -30, 30, 30, "#FFB545") },
--       { "wing", on = "body", joint = { 10, -40 }, box = { 10, -50, 50, -30 }, shape("M10 -50 L50 -40 L10 -30 Z") },
--       { "eye", on = "body", joint = { 0, -45 }, box = { -4, -50, 4, -40 }, looks = { open = "…", shut = "…" } },
--     },
--     motions = {
--       fly = { seconds = 0.6, times = 0, wing = { [0] = {}, [0.3] = { turn = -40 }, [0.6] = {} } },
--       blink = { seconds = 0.5, eye = { [0] = "shut", [0.2] = "open" } },
--     },
--   })
--
-- Everything is drawn in one picture, the origin being the place where the figure stands: `box` is the part's
-- left, top, right and bottom there, `joint` the point around which it turns. A part without a drawing is only
-- a joint. Of several `looks`, the one named by `look` shows at first, or none.
--
-- A key says how a part differs from the drawing at that second: x, y, turn (degrees, clockwise), sx and sy
-- (factors; `size` for both), alpha, and `ease` on the way to the next key: "soft" unless given, "even", "in",
-- "out" or "hold". A text as key changes the look, "none" hides it. `cues` names events by their second.
-- `times`: how often the motion plays, 0 without end. `also` gives motions further names, by which screens know
-- them: `also = { ["1"] = "fly" }`.

local Rate = 30  -- frames a second
local Margin = 2
local Eases = { soft = 2, even = 0, ["in"] = -1, out = 1 }

local function frames(seconds) return math.floor(seconds * Rate + 0.5) end

local function keysOf(list)
  local keys = {}
  for key in pairs(list) do keys[#keys + 1] = key end
  return keys
end

-- The looks of a part as a list of names and drawings; the first is visible until an animation changes it.
local function looksOf(part)
  if part[2] then return { { part[1], part[2] } } end
  local list = {}
  for _, name in ipairs(keysOf(part.looks or {})) do
    table.insert(list, name == part.look and 1 or #list + 1, { part[1] .. "/" .. name, part.looks[name], name })
  end
  return list
end

-- One track of an animation. `read` returns what a key sets, or nothing if the key leaves it as it was.
local function track(keys, seconds, read)
  local times, list, used = keysOf(keys), {}, false
  for i, time in ipairs(times) do
    local key, last = keys[time], times[i + 1] or seconds
    if i == 1 and time > 0 then error("the first key frame of each part must be at second 0", 0) end
    local frame, said = read(key)
    used = used or said
    frame.duration = frames(last) - frames(time)
    if type(key) == "table" then frame.tweenEasing = Eases[key.ease or "soft"] end
    list[i] = frame
  end
  return used and list or nil
end

local function boneTracks(name, keys, seconds)
  local scale = function(key)
    return { x = key.sx or key.size or 1, y = key.sy or key.size or 1 }, key.sx or key.sy or key.size
  end
  return { name = name,
    translateFrame = track(keys, seconds, function(key) return { x = key.x or 0, y = key.y or 0 }, key.x or key.y end),
    rotateFrame = track(keys, seconds, function(key) return { rotate = key.turn or 0 }, key.turn end),
    scaleFrame = track(keys, seconds, scale) }
end

local function slotTracks(part, keys, seconds)
  local places = { none = -1 }
  for i, look in ipairs(looksOf(part)) do places[look[3] or look[1]] = i - 1 end
  if type(keys[0]) == "string" then
    return { name = part[1], displayFrame = track(keys, seconds, function(key)
      return { value = places[key] or error(part[1] .. " has no look named " .. tostring(key), 0) }, true
    end) }
  end
  return { name = part[1], colorFrame = track(keys, seconds, function(key)
    return { value = { aM = math.floor((key.alpha or 1) * 100 + 0.5) } }, key.alpha
  end) }
end

local function animation(name, motion, parts)
  local result = { name = name, duration = frames(motion.seconds), playTimes = motion.times or 1, bone = {}, slot = {} }
  local function add(part, keys)
    local moves, shows = type(keys[0]) ~= "string", slotTracks(part, keys, motion.seconds)
    if moves then table.insert(result.bone, boneTracks(part[1], keys, motion.seconds)) end
    if shows.displayFrame or shows.colorFrame then table.insert(result.slot, shows) end
  end
  for _, part in ipairs(parts) do
    if motion[part[1]] then add(part, motion[part[1]]) end
  end
  for key in pairs(motion) do
    if not parts[key] and key ~= "seconds" and key ~= "times" and key ~= "cues" then
      error("the animation " .. name .. " moves an unknown part: " .. key, 0)
    end
  end
  if motion.cues then
    local cues, times = {}, keysOf(motion.cues)
    if times[1] > 0 then cues[1] = { duration = frames(times[1]) } end
    for i, time in ipairs(times) do
      cues[#cues + 1] = { duration = frames(times[i + 1] or motion.seconds) - frames(time),
        events = { { name = motion.cues[time] } } }
    end
    result.frame = cues
  end
  return result
end

-- Packs the drawings of all parts into one picture, in rows.
local function atlas(path, parts, scale)
  local pieces = {}
  for _, part in ipairs(parts) do
    for _, look in ipairs(looksOf(part)) do pieces[#pieces + 1] = { name = look[1], body = look[2], box = part.box } end
  end
  local function width(piece) return piece.box[3] - piece.box[1] + 2 * Margin end
  local function height(piece) return piece.box[4] - piece.box[2] + 2 * Margin end
  table.sort(pieces, function(a, b)
    if height(a) ~= height(b) then return height(a) > height(b) end
    return a.name < b.name
  end)
  local area = 0
  for _, piece in ipairs(pieces) do area = area + width(piece) * height(piece) end
  local limit = math.max(math.ceil(math.sqrt(area) * 1.15), width(pieces[1]))
  local x, y, row, right, drawings, list = 0, 0, 0, 0, {}, {}
  for i, piece in ipairs(pieces) do
    local w, h = width(piece), height(piece)
    if x + w > limit and x > 0 then x, y, row = 0, y + row, 0 end
    drawings[i] = ('<svg x="%g" y="%g" width="%g" height="%g" viewBox="%g %g %g %g">%s</svg>'):format(x, y, w, h,
      piece.box[1] - Margin, piece.box[2] - Margin, w, h, piece.body)
    list[i] = { name = piece.name, x = x * scale, y = y * scale, width = w * scale, height = h * scale }
    x, row = x + w, math.max(row, h)
    right = math.max(right, x)
  end
  local name = path:match("[^/]*$")
  local image = make("picture", path .. "_tex.png",
    ('<svg xmlns="http://www.w3.org/2000/svg" width="%g" height="%g">%s</svg>')
    :format(right, y + row, table.concat(drawings)), "", scale)
  return image, make("text", path .. "_tex.json", encode { name = name, imagePath = name .. "_tex.png", scale = scale,
    width = math.ceil(right * scale), height = math.ceil((y + row) * scale), SubTexture = list })
end

-- Makes the files of a figure. `figure.name` names its armature, which is otherwise called like the file;
-- `figure.scale` is the number of picture pixels for each pixel of the drawing. Returns the figure with its three
-- `files` by name. The path of a figure for a package begins with "catalogue/".
function skeleton(path, figure)
  local name = path:match("[^/]*$")
  local result = { name = figure.name or name, type = "Armature", frameRate = Rate, bone = { { name = "root" } },
    slot = {}, animation = {} }
  local shown, bounds, parts = {}, { 0, 0, 0, 0 }, figure.parts
  for _, part in ipairs(parts) do parts[part[1]] = part end
  for i, part in ipairs(parts) do
    local joint, from = part.joint or { 0, 0 }, { 0, 0 }
    if part.on then from = (parts[part.on] or error(part[1] .. " is fixed to the unknown part " .. part.on,
        0)).joint or from end
    result.bone[i + 1] = { name = part[1], parent = part.on or "root",
      transform = { x = joint[1] - from[1], y = joint[2] - from[2] } }
    local displays, box = {}, part.box
    for k, look in ipairs(looksOf(part)) do
      displays[k] = { name = look[1],
        transform = { x = (box[1] + box[3]) / 2 - joint[1], y = (box[2] + box[4]) / 2 - joint[2] } }
      for side = 1, 2 do
        bounds[side] = math.min(bounds[side], box[side])
        bounds[side + 2] = math.max(bounds[side + 2], box[side + 2])
      end
    end
    if displays[1] then
      table.insert(result.slot, { name = part[1], parent = part[1],
          displayIndex = part.looks and not part.look and -1 or 0 })
      table.insert(shown, { name = part[1], display = displays })
    end
  end
  result.skin = { { name = "", slot = shown } }
  result.aabb = { x = bounds[1], y = bounds[2], width = bounds[3] - bounds[1], height = bounds[4] - bounds[2] }
  for name, motion in pairs(figure.also or {}) do figure.motions[name] = figure.motions[motion] end
  for _, motion in ipairs(keysOf(figure.motions)) do
    table.insert(result.animation, animation(motion, figure.motions[motion], parts))
  end
  result.defaultActions = { { gotoAndPlay = figure.first or result.animation[1].name } }
  local bones = make("text", path .. "_ske.json",
    encode { name = name, version = "5.5", compatibleVersion = "5.5", frameRate = Rate,
    armature = { result } })
  local image, places = atlas(path, parts, figure.scale or 2)
  figure.files = { [name .. "_ske.json"] = bones, [name .. "_tex.json"] = places, [name .. "_tex.png"] = image }
  return figure
end
