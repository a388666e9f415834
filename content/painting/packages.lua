-- Makes a package of each word card and adds it to the list of cards. One card is also built in, for the developers'
-- menu.
local outlines = use "painting/outlines"

-- Where the picture is while it is painted, and how much larger it is then; the same values as in
-- assets/Painting/Card.json.
local Middle, Zoom = { -0.65, 0 }, 1.15
local Margin = 2 -- free pixels around each part of a card's picture; what is painted must have exactly its part's size
local TargetStep = 4

local teaching = {
  { "我们来给小猪涂上颜色吧！" },
  { "先选一支你喜欢的画笔。" },
  { "真棒！涂错了也没关系。" },
  { "点一下橡皮，就能擦掉。现在开始涂吧！" },
  { "涂好啦！点这里，接着涂。", "tu2 hao3 la5! dian3 zhe4 li3, jie1 zhe5 tu2." },
  { "全都涂好啦！点这里完成。", "quan2 dou1 tu2 hao3 la5! dian3 zhe4 li3 wan2 cheng2." },
  -- This also has the praise, because it replaces the sentence that all other cards say at their end.
  { "涂得真漂亮！点一点小猪，听听它的英文名字。" },
}

local function keys(seconds, list)
  local timed = {}
  for i, key in ipairs(list) do timed[seconds * (i - 1) / (#list - 1)] = key end
  return timed
end
local squat, leap = { sx = 1.06, sy = 0.92 }, { y = -22, sx = 0.97, sy = 1.02 }
local endings = {
  hop = { {}, squat, leap, squat, leap, squat, {} },
  sway = { {}, { turn = -7 }, { turn = 7 }, { turn = -7 }, { turn = 7 }, {} },
  swim = { {}, { x = 30, y = -16, turn = 4 }, { x = -30, y = 6, turn = -4 }, { x = 24, y = -16, turn = 4 }, {} },
  drive = { {}, { x = 44, turn = 2 }, { x = -44, y = -8 }, { x = 30 }, { x = -24, y = -8 }, {} },
  fly = { {}, { x = -24, y = -30, turn = -6 }, { x = 24, y = -10, turn = 6 }, { x = -14, y = -30, turn = -5 }, {} },
}

local function filled(area, colour) return shape(area[2], colour) end
local function drawn(area) return line(area[2], 8, ink) .. (area.details or "") end
local function hint(area)
  local stripes = tag("pattern", { id = "stripes", width = 26, height = 26, patternUnits = "userSpaceOnUse",
    patternTransform = "rotate(45)" }, box(0, 0, 26, 26, 0, area[1], 0.14) .. box(0, 0, 9, 26, 0, area[1], 0.26))
  return tag("defs", {}, stripes) .. filled(area, "url(#stripes)")
end

-- Measures the areas of a card and sorts them from back to front.
local function arranged(card)
  local areas = {}
  for step = 1, #card - 2 do
    local area = card[step + 2]
    area.step, area.polygons = step, outlines.flatten(area[2])
    area.box, area.lineBox = outlines.bounds(area.polygons, 0), outlines.bounds(area.polygons, area.reach or 10)
    for side, edge in ipairs(area.lineBox) do area.lineBox[side] = math.max(-246, math.min(246, edge)) end
    table.insert(areas, area.behind and 1 or #areas + 1, area)
  end
  return areas
end

-- Lists the pixels that must be painted: those of an area that no area in front covers, counted from the lower left
-- corner.
local function pixelFile(areas, depth)
  local area, pixels = areas[depth], {}
  local left, top, right, bottom = table.unpack(area.box)
  for y = top, bottom, TargetStep do
    local rows = {}
    for i = depth, #areas do rows[i] = outlines.crossings(areas[i].polygons, y + 0.5) end
    for x = left, right, TargetStep do
      local shows = outlines.isInside(rows[depth], x + 0.5)
      for i = depth + 1, #areas do shows = shows and not outlines.isInside(rows[i], x + 0.5) end
      if shows then pixels[#pixels + 1] = ('{"x":%d,"y":%d}'):format(x - left + Margin, bottom + Margin - 1 - y) end
    end
  end
  return '{"matrix":[' .. table.concat(pixels, ",") .. "]}"
end

-- The path of the hint's hand, to and fro over the area, in world coordinates.
local function hintPath(area)
  local nodes = {}
  for i = 1, 5 do
    local y = area.box[2] + (area.box[4] - area.box[2]) * (i + 0.5) / 7
    local row = outlines.crossings(area.polygons, y)
    local x = row[1] + (row[#row] - row[1]) * (i % 2 == 1 and 0.2 or 0.8)
    nodes[i] = { Middle[1] + x * Zoom / 100, Middle[2] - y * Zoom / 100, 0 }
  end
  return nodes
end

-- Makes the skeleton of a card. The white base, the paint and the lines of each area are separate parts, because
-- painting replaces a part's whole picture.
local function figure(card, areas)
  local parts = { { "all", joint = { 0, 200 } } }
  local idle = { seconds = 4, times = 0, all = { [0] = {}, [0.5] = { sx = 1.02, sy = 0.98 }, [1] = {}, [4] = {} } }
  local ending = { seconds = 2, all = keys(2, endings[card.does]) }
  for _, area in ipairs(areas) do
    local base, joint = "base" .. area.step, area.joint or { 0, 0 }
    table.insert(parts, { base, on = "all", joint = joint, box = area.box, filled(area, white) })
    table.insert(parts, { "paint" .. area.step, on = base, joint = joint, box = area.box, "" })
    table.insert(parts, { "line" .. area.step, on = base, joint = joint, box = area.lineBox, drawn(area) })
    if area.swings then
      local to, fro = { turn = area.swings }, { turn = -area.swings }
      idle[base] = { [0] = {}, [0.5] = to, [1] = {}, [4] = {} }
      ending[base] = keys(2, { {}, to, fro, to, fro, to, {} })
    end
  end
  return skeleton("catalogue/painting/" .. card[1],
    { parts = parts, first = "2", scale = 1.5, motions = { ["2"] = idle, ["3"] = ending } })
end

local function cutOut(bounds, drawing, scale)
  return pictureFile(bounds[3] - bounds[1] + 2 * Margin, bounds[4] - bounds[2] + 2 * Margin, drawing,
    { left = bounds[1] - Margin, top = bounds[2] - Margin, scale = scale })
end

local function sprite(name, bounds, path, order)
  return { name = name, at = { (bounds[1] + bounds[3]) / 200, -(bounds[2] + bounds[4]) / 200 },
    SpriteView = { picture = path, order = order } }
end

-- The object on which a child paints an area. The first one also receives touches anywhere on the paper, which end the
-- hint. The others are invisible until their turn.
local function canvas(area, path, order)
  local object = sprite("canvas" .. area.step, area.box, path, order)
  object.layer, object.Drawable = area.step == 1 and 10 or 4, { enabled = false, Pen_Width = 20 }
  if area.step == 1 then object.HitBox = { center = { -object.at[1], -object.at[2] }, size = { 5.1, 5.7 } } end
  return object
end

local function entries(card, areas)
  local word = card[1]
  local folder = word:gsub("^.", string.upper)
  local assets = { [folder .. "/Audios/chinese.mp3"] = voiceFile(card[2]),
    [folder .. "/Audios/english.mp3"] = voiceFile(word .. ".") }
  for step, said in ipairs(card.teaches and teaching or {}) do
    assets[("%s/Audios/step%d.mp3"):format(folder, step)] = voiceFile(said[1], said[2])
  end
  for name, file in pairs(figure(card, areas).files) do assets[folder .. "/" .. name] = file end

  local lines, canvases, slots, shapeKey = {}, {}, {}, ""
  local lesson = { picture_list = {}, draw_picture_list = {}, dragonBones_replace_obj = {}, fade_obj = {}, Event = {},
    -- The card that explains the tools has no button back to an earlier area ("pre"), because the pens would be locked
    -- there.
    pre = not card.teaches and "pre" or nil,
    clips = { folder .. "/Audios/chinese", folder .. "/Audios/english" } }
  for _, area in ipairs(areas) do shapeKey = shapeKey .. area[2] .. "|" end
  for depth, area in ipairs(areas) do
    local step, order = area.step, 10 + 4 * depth
    local path = ("%s/Pictures/%d_"):format(folder, step)
    assets[path .. "shape.png"] = cutOut(area.box, filled(area, white))
    assets[path .. "hint.png"] = cutOut(area.box, hint(area))
    assets[path .. "line.png"] = cutOut(area.lineBox, drawn(area), 2)
    assets[("%s/Json/canvas%d.json"):format(folder, step)] = make("text", ("catalogue/painting/%s_%d.json"):format(word,
      step), function() return pixelFile(areas, depth) end, ("%s%d %d %d"):format(shapeKey, depth, TargetStep, Margin))
    table.insert(lines, sprite("white" .. step, area.box, path .. "shape", order))
    table.insert(lines, sprite("hint" .. step, area.box, path .. "hint", order + 1))
    table.insert(lines, sprite("outline" .. step, area.lineBox, path .. "line", order + 3))
    table.insert(canvases, canvas(area, path .. "shape", order + 2))
    slots[step] = { name = "paint" .. step, ArmatureSlot = {} }
    lesson.picture_list[step], lesson.draw_picture_list[step] = "hint" .. step, "canvas" .. step
    lesson.dragonBones_replace_obj[step] = "figure/paint" .. step
    lesson.fade_obj[step] = { sceneObject = "hint" .. step, fade_alpha = 1, delay = 0.2 }
    if step < #areas then lesson.Event[step] = { { method = "FadePicture", arguments = { step } } } end
  end

  local scene = { use = "Painting/Card", with = { word = word, folder = folder, teaches = card.teaches or false },
    change = { ["Main Camera"] = { MainActivity = lesson }, outlines = { children = lines },
      canvases = { children = canvases }, hintPath = { TweenPath = { nodes = hintPath(card[3]), nodeCount = 5 } },
      figure = { Armature = { skeleton = folder .. "/" .. word }, children = slots } } }
  return { ["resource_android/levelresources"] = bundle(assets),
    ["resource_android/scene_1"] = { zip = { ["Scenes/scene_1.json"] = encode { objects = { scene } } } } }
end

local function thumbnail(id, areas)
  local drawing = ""
  for _, area in ipairs(areas) do drawing = drawing .. filled(area, area[1]) .. drawn(area) end
  return picture("EnglishPaintList/card" .. id, 180, 180, at(90, 90, drawing, 0.37), { scale = 2 })
end

local function categoryButton(name, category, colour)
  local face, edge = table.unpack(colours[colour])
  return address(picture("EnglishPaintList/category" .. name, 184, 117,
      box(0, 8, 184, 109, 32, edge) .. box(0, 0, 184, 109, 32, face)
    .. thing(category.thing, 52, 54, 72) .. text(category.name, 132, 67, 36, colour == "white" and ink or white)))
end

local id = 0
for categoryId, category in ipairs(use "painting/cards") do
  list("english/draw/category", { { category_id = categoryId, name = category.name,
    active_image = categoryButton(categoryId .. "_on", category, "english"),
    inactive_image = categoryButton(categoryId, category, "white"),
    audio = address(voiceFile(category.name)) } })
  for _, card in ipairs(category.cards) do
    id = id + 1
    local areas = arranged(card)
    local package = entries(card, areas)
    list("english/draw/list", { { draw_id = id, name = card[1], category_id = categoryId,
      image = address(thumbnail(id, areas)) } })
    listPackage("english/draw/package", { item_id = id }, "english/paint" .. id, package)
    builtInPackage("Developer/Cards/" .. card[1], package)
  end
end
