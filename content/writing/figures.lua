-- The animated animals and objects that reward a child for writing, up to 270 high and standing on the origin. Returns
-- them by name. rewards.lua makes their skeleton files, because it decides the numbers of their animations.
local panda = use "mascot/panda"
local all = { chips = panda.hungry, bath = panda.bathing }
local gone = { [0] = { size = 0 } }

local function merged(...)
  local whole = {}
  for _, part in ipairs { ... } do
    for key, value in pairs(part) do whole[key] = value end
  end
  return whole
end
local function hops(height)
  return { [0] = {}, [0.12] = { sx = 1.08, sy = 0.88, ease = "out" }, [0.4] = { y = -height, ease = "in" },
    [0.65] = { sx = 1.08, sy = 0.88, ease = "out" }, [0.93] = { y = -height, ease = "in" }, [1.2] = { sy = 0.92 },
    [1.4] = {} }
end
local swaying = { [0] = {}, [0.6] = { turn = -3 }, [1.5] = { turn = 3 }, [2.1] = {} }
local bobbing = { [0] = {}, [0.3] = { sx = 0.97, sy = 1.06 }, [0.6] = {} }

-- A little monster that takes on the colour of the fruit that it eats.
do
  local coats = { g = { "#7ED48B", "#5CB86F", "green-apple" }, y = { "#FFD75E", "#F0B93A", "banana" },
    b = { "#6FC3F7", "#4AA5E0", "blueberries" }, p = { "#B69BF5", "#9578DD", "grapes" } }
  local bodies, foods = {}, {}
  for key, coat in pairs(coats) do
    bodies[key] = line("M-38 -178L-52 -216M38 -178L52 -216", 11, coat[2]) .. circle(-54, -220, 14, coat[1]) ..
      circle(54, -220, 14, coat[1]) .. ellipse(-46, -14, 32, 15, coat[2]) .. ellipse(46, -14, 32, 15, coat[2]) ..
      line("M-84 -86L-106 -62M84 -86L106 -62", 24, coat[2]) ..
      shape("M-92 -80C-92 -230 92 -230 92 -80C92 -24 56 -14 0 -14C-56 -14 -92 -24 -92 -80Z", coat[1]) ..
      ellipse(0, -44, 48, 22, white, 0.3) .. ellipse(-60, -102, 13, 9, "#FF7F6B", 0.5) .. ellipse(60, -102, 13, 9,
        "#FF7F6B", 0.5)
    foods[key] = thing(coat[3], 0, -92, 76)
  end
  local function eye(x) return circle(x, -136, 21, white) .. circle(x + 4, -135, 11, ink) .. circle(x + 8, -139, 4,
    white) end
  local flying = { [0] = { x = 150, y = -110, size = 0, ease = "out" },
    [0.25] = { x = 130, y = -100, size = 1.2, ease = "in" },
    [0.7] = { size = 0.7, turn = -160 }, [0.8] = { size = 0, turn = -180 } }
  local motions = {}
  for from in pairs(coats) do
    local coat = { body = { [0] = from } }
    motions[from .. "_idle"] = merged(coat, { seconds = 0.6, all = bobbing })
    motions[from .. "_write"] = merged(coat, { seconds = 0.6, all = bobbing, mouth = { [0] = "open" } })
    motions[from .. "_prepare"] = merged(coat, { seconds = 1.4, all = hops(40), mouth = { [0] = "open" } })
    for to in pairs(coats) do
      if to ~= "g" and to ~= from or from == "p" and to == "g" then
        motions[from .. "_" .. to] = { seconds = 1.4, meal = flying, food = { [0] = to },
          body = { [0] = from, [1] = to },
          mouth = { [0] = "open", [0.8] = "smile" },
          all = { [0] = {}, [0.8] = {}, [0.95] = { sx = 1.14, sy = 0.86 }, [1.15] = { sx = 0.92, sy = 1.12 },
            [1.4] = {} } }
      end
    end
  end
  all.eater = { motions = motions, parts = {
    { "all" },
    { "body", on = "all", box = { -120, -236, 120, 2 }, looks = bodies, look = "g" },
    { "eyes", on = "all", box = { -54, -158, 54, -114 }, eye(-30) .. eye(30) },
    { "mouth", on = "all", box = { -34, -108, 34, -62 }, look = "smile",
      looks = { smile = line("M-24 -98Q0 -74 24 -98", 7),
      open = shape("M-31 -104H31A31 38 0 0 1 -31 -104Z", ink) .. ellipse(0, -76, 15, 9, "#FF7F6B") .. box(-17, -104, 13,
        11, 3, white) } },
    { "meal", on = "all", joint = { 0, -92 } },
    { "food", on = "meal", joint = { 0, -92 }, box = { -40, -132, 40, -52 }, looks = foods },
  } }
end

-- A bear with five balloons in shades of pink or yellow.
do
  local places = { { 96, -176 }, { -96, -176 }, { 52, -218 }, { -52, -218 }, { 0, -232 } }
  local tones = { p = { "#FF9FB4", "#FF7F6B", "#C9A8F5" }, y = { "#FFD75E", "#FFB545", "#8FDDAE" } }
  local parts = { { "all" } }
  for i, place in ipairs(places) do
    local x, y, looks = place[1], place[2], {}
    for key, tone in pairs(tones) do
      local colour = tone[(i + 1) // 2]
      looks[key] = shape(("M%d %dl-7 11h14Z"):format(x, y + 32), colour) .. ellipse(x, y, 30, 36, colour) ..
        ellipse(x - 11, y - 14, 6, 10, white, 0.6)
    end
    table.insert(parts, 2, { "string" .. i, on = "all", joint = { 0, -90 },
        box = { math.min(x, 0) - 3, y + 38, math.max(x, 0) + 3, -87 },
      line(("M0 -90L%d %d"):format(x, y + 42), 2.5, "#B9A98F") })
    table.insert(parts, { "knot" .. i, on = "string" .. i, joint = place })
    table.insert(parts, { "balloon" .. i, on = "knot" .. i, joint = place, box = { x - 31, y - 37, x + 31, y + 44 },
        looks = looks, look = "p" })
    table.insert(parts, { "prize" .. i, on = "all", joint = place, box = { x - 28, y - 28, x + 28, y + 28 },
      thing(i % 2 == 0 and "candy" or "star", x, y, 54) })
  end
  table.insert(parts, { "bear", on = "all", box = { -76, -146, 76, 6 }, thing("teddy-bear", 0, -70, 150) })

  -- An animation of the balloons. `each` says what balloon i does: nothing, "gone", the second at which it bursts or,
  -- if negative, at which it swells.
  local function bunch(colour, seconds, each, more)
    local motion = { seconds = seconds }
    for i = 1, #places do
      local when = each(i)
      motion["balloon" .. i], motion["prize" .. i] = { [0] = colour }, gone
      if when == "gone" then
        motion["string" .. i] = gone
      elseif when and when < 0 then
        motion["string" .. i] = { [0] = { size = 0 }, [-when] = { size = 0, ease = "out" }, [0.35 - when] = {} }
      elseif when then
        motion["knot" .. i] = { [0] = {}, [when] = { size = 1.45, ease = "hold" }, [when + 0.04] = { size = 0 } }
        motion["string" .. i] = { [0] = {}, [when] = {}, [when + 0.2] = { size = 0 } }
        motion["prize" .. i] = { [0] = { size = 0, ease = "hold" }, [when] = { size = 0.6, ease = "out" },
          [when + 0.25] = { size = 1.3, y = -20, ease = "in" }, [when + 0.7] = { size = 0, y = 110, turn = 140 } }
      end
    end
    return merged(motion, more or {})
  end
  local function stays() end
  local function isGone() return "gone" end
  local motions = { cheer = bunch("p", 0.6, isGone, { all = bobbing }),
    jump = bunch("p", 1.4, isGone, { all = hops(50) }) }
  for colour in pairs(tones) do
    motions[colour .. "_idle"] = bunch(colour, 7, stays, { all = swaying })
    motions[colour .. "_appear"] = bunch(colour, 0.9, function(i) return -0.1 * i end)
    motions[colour .. "_write"] = bunch(colour, 0.6, stays)
    motions[colour .. "_pop"] = bunch(colour, 1.7, function(i) return 0.18 * i end)
    for i = 1, #places do
      motions[colour .. "_write"]["knot" .. i] = { [0] = { size = 1.1 }, [0.3] = { size = 1.22 },
        [0.6] = { size = 1.1 } }
      motions[colour .. "_pop" .. i] = bunch(colour, 1,
        function(k) return k < i and "gone" or k == i and 0.2 or nil end)
    end
  end
  all.balloons = { parts = parts, motions = motions }
end

-- A monkey with a glass of kiwi, watermelon or orange juice.
do
  local juices = { kiwi = { "#9BD96B", "kiwi-fruit" }, w = { "#FF8F8F", "watermelon" }, o = { "#FFB545", "tangerine" } }
  local fills, fruits = {}, {}
  for key, juice in pairs(juices) do
    fills[key], fruits[key] = box(38, -104, 64, 96, 10, juice[1]), thing(juice[2], 108, -120, 48)
  end
  local function sip(key, from, to, seconds)
    return { seconds = seconds, juice = { [0] = key }, fruit = { [0] = key },
      level = { [0] = { sy = from }, [0.2] = { sy = from }, [seconds - 0.2] = { sy = to } },
      head = { [0] = {}, [0.2] = { x = 10, turn = 10 }, [seconds / 2] = { x = 10, turn = 10, sx = 1.1 },
        [seconds - 0.2] = { x = 10, turn = 10 }, [seconds] = {} } }
  end
  local motions = {}
  for key in pairs(juices) do
    local glass = { juice = { [0] = key }, fruit = { [0] = key } }
    motions[key .. "_idle"] = merged(glass, { seconds = 7, head = swaying })
    motions[key .. "_write"] = merged(glass, { seconds = 0.6, monkey = bobbing, head = { [0] = { turn = 8 } } })
    motions[key .. "_eat"] = sip(key, 1, 0, 1.8)
    motions[key .. "_last"] = sip(key, 0.4, 0, 1.2)
    motions[key .. "_happy"] = merged(glass, { seconds = 1.4, monkey = hops(40), level = { [0] = { sy = 0 } } })
    for step = 1, 4 do motions[key .. "_sip" .. step] = sip(key, 1.15 - 0.15 * step, 1 - 0.15 * step, 0.9) end
  end
  local fur, skin = "#A56953", "#F3C4A0"
  all.drink = { motions = motions, parts = {
    { "monkey", joint = { -44, 0 }, box = { -142, -130, 50, 2 },
      line("M-84 -30Q-140 -30 -128 -84Q-122 -104 -106 -92", 12, fur) .. ellipse(-44, -62, 50, 56, fur) .. ellipse(-44,
        -56, 30, 38, skin) ..
      line("M-4 -88L36 -62", 20, fur) .. ellipse(-74, -12, 26, 13, skin) .. ellipse(-14, -12, 26, 13, skin) },
    { "head", on = "monkey", joint = { -44, -110 }, box = { -128, -244, 40, -80 },
      thing("monkey-face", -44, -162, 164) },
    { "glass", box = { -32, -142, 112, 2 },
      box(30, -122, 80, 122, 16, white, 0.85) .. line("M72 -20L52 -136L-26 -126", 9, "#FF7F6B") },
    { "level", joint = { 70, -8 } },
    { "juice", on = "level", joint = { 70, -8 }, box = { 38, -104, 102, -8 }, looks = fills, look = "o" },
    { "fruit", box = { 83, -145, 133, -95 }, looks = fruits, look = "o" },
  } }
end

-- A machine whose pieces appear on its pale outline, one for each written stroke. `pieces(paint, dark)` returns them in
-- that order as { left, top, right, bottom, drawing }.
local function machine(pieces, flame)
  local paints = { b = colours.pinyin, p = colours.math, g = colours.english }
  local plan, outline = pieces("#C9A46B", "#C9A46B"), ""
  for _, piece in ipairs(plan) do outline = outline .. piece[5] end
  local parts = { { "all", joint = { 0, -120 } },
    { "plan", box = { -125, -262, 125, 2 }, group(outline, { opacity = 0.4 }) },
    { "flame", on = "all", joint = { 0, -10 }, box = { -60, -22, 60, 72 }, flame } }
  for i, piece in ipairs(plan) do
    local looks, joint = {}, { (piece[1] + piece[3]) / 2, (piece[2] + piece[4]) / 2 }
    for key, paint in pairs(paints) do looks[key] = pieces(paint[1], paint[2])[i][5] end
    table.insert(parts, { "joint" .. i, on = "all", joint = joint })
    table.insert(parts, { "piece" .. i, on = "joint" .. i, joint = joint, box = { table.unpack(piece, 1, 4) },
        looks = looks })
  end
  local function built(colour, count, more)
    local motion = { flame = gone, plan = count == #plan and gone or nil }
    for i = 1, count do motion["piece" .. i] = { [0] = colour } end
    return merged(motion, more)
  end
  local burning = { [0] = {}, [0.1] = { sy = 1.3 }, [0.2] = {}, [0.3] = { sy = 1.3 }, [0.4] = {} }
  local trembling = {}
  for i = 0, 10 do trembling[i / 10] = { turn = i % 2 * 5 - 2.5, y = -3 * i } end
  local motions = {}
  for colour in pairs(paints) do
    motions[colour .. "_idle"] = built(colour, 0, { seconds = 0.2 })
    for i = 1, #plan do
      motions[colour .. "_" .. i] = built(colour, i, { seconds = 0.7, ["joint" .. i] = {
        [0] = { x = 190, y = -80, size = 0.3, turn = 90, ease = "in" }, [0.4] = { size = 1.2 }, [0.7] = {} } })
    end
    motions[colour .. "_shine"] = built(colour, #plan, { seconds = 0.6, all = bobbing })
    motions[colour .. "_fire"] = built(colour, #plan, { seconds = 1, all = trembling, flame = burning })
    motions[colour .. "_fly"] = built(colour, #plan,
      { seconds = 0.4, all = { [0] = { turn = 14, y = -30 } }, flame = burning })
    motions[colour .. "_happy"] = built(colour, #plan, { seconds = 1.4, all = hops(36) })
  end
  return { parts = parts, motions = motions, pieces = #plan }
end
local function fire(x)
  return shape(("M%d -20h44Q%d 40 %d 70Q%d 40 %d -20Z"):format(x - 22, x + 26, x, x - 26, x - 22), "#FFB545") ..
    shape(("M%d -20h24Q%d 14 %d 36Q%d 14 %d -20Z"):format(x - 12, x + 14, x, x - 14, x - 12), "#FFE27A")
end

all.robot = machine(function(paint, dark)
  local isPlan = paint == dark
  local function detail(colour) return isPlan and paint or colour end
  return {
    { -58, -52, 58, 0, box(-40, -52, 22, 40, 8, dark) .. box(18, -52, 22, 40, 8, dark) .. box(-58, -22, 50, 22, 11,
        paint) .. box(8, -22, 50, 22, 11, paint) },
    { -60, -140, 60, -42, box(-60, -134, 120, 92, 26, dark) .. box(-60, -140, 120, 90, 26, paint) },
    { -66, -228, 66, -138, box(-14, -152, 28, 14, 4, dark) .. box(-66, -200, 132, 30, 10, dark) .. box(-56, -228, 112,
        82, 26, paint) ..
      box(-44, -216, 88, 58, 18, detail(white)) .. circle(-19, -193, 8, detail(ink)) .. circle(19, -193, 8,
        detail(ink)) ..
      line("M-12 -176Q0 -166 12 -176", 5, detail(ink)) },
    { -116, -130, -54, -52, line("M-66 -118Q-98 -112 -98 -76", 17, dark) .. circle(-98, -70, 17, paint) },
    { 54, -176, 118, -104, line("M66 -116Q100 -118 100 -152", 17, dark) .. circle(100, -158, 17, paint) },
    { -14, -262, 14, -226, line("M0 -230V-246", 6, dark) .. circle(0, -249, 12, detail "#FF7F6B") },
    { -32, -126, 32, -62, circle(0, -94, 31, detail(white)) .. (isPlan and "" or thing("red-heart", 0, -93, 42)) },
  }
end, fire(-33) .. fire(33))

all.rocket = machine(function(paint, dark)
  local isPlan = paint == dark
  local function detail(colour) return isPlan and paint or colour end
  return {
    { -40, -44, 40, -8, shape("M-28 -44H28L40 -8H-40Z", dark) },
    { -58, -190, 58, -36, shape("M-46 -190H46Q68 -110 44 -36H-44Q-68 -110 -46 -190Z", detail "#F4F8FF") .. box(-49, -62,
        98, 14, 4, paint) },
    { -48, -262, 48, -186, shape("M-47 -186Q-34 -236 0 -262Q34 -236 47 -186Z", paint) },
    { -104, -118, -44, 0, shape("M-55 -116Q-108 -80 -100 0L-46 -44Z", paint) },
    { 44, -118, 104, 0, shape("M55 -116Q108 -80 100 0L46 -44Z", paint) },
    { -38, -170, 38, -94, circle(0, -132, 37, dark) .. circle(0, -132, 29, detail "#DDF1FD") },
    { -26, -157, 26, -105, isPlan and "" or thing("panda", 0, -131, 50) },
  }
end, fire(0))

-- Sparks that fly from a point. Their animations have the names by which scenes ask for effects.
local sparks, burst = {}, { seconds = 0.5 }
for i = 1, 8 do
  local x, y = 70 * math.cos(i * math.pi / 4), 70 * math.sin(i * math.pi / 4)
  sparks[i] = { "spark" .. i, box = { -14, -14, 14, 14 },
    shape("M0 -14Q2 -2 14 0Q2 2 0 14Q-2 2 -14 0Q-2 -2 0 -14Z", i % 2 == 0 and "#FFC93D" or "#FF7F6B") }
  burst["spark" .. i] = { [0] = { size = 0, ease = "out" }, [0.25] = { x = x * 0.8, y = y * 0.8, size = 1.2 },
    [0.5] = { x = x, y = y, size = 0 } }
end
local rest = { seconds = 0.1 }
for i = 1, 8 do rest["spark" .. i] = gone end
skeleton("Skeletons/Rewards/sparks",
  { parts = sparks, motions = { ["1"] = burst, rest = rest }, also = { ["2"] = "1", ["3"] = "1" } })
-- The skeleton of the reward "steps" is invisible, because the scene shows this reward's pictures on the strokes.
skeleton("Skeletons/Rewards/steps", { parts = { { "place" , box = { -1, -1, 1, 1 }, circle(0, 0, 1, white, 0) } },
  motions = { ["1"] = { seconds = 0.2 } } })

centred("Write/seed", 16, 16, circle(0, 0, 7, "#FFB545", 0.7))
centred("Write/blank", 16, 16, circle(0, 0, 1, white, 0))
centred("Write/glass", 84, 116,
  shape("M-42 -54Q-42 -58 -38 -58H38Q42 -58 42 -54V40Q42 58 24 58H-24Q-42 58 -42 40Z", white, 0.9) ..
  box(-34, -48, 68, 96, 12, "#DDF1FD") .. box(-26, -38, 10, 56, 5, white))
for name, colour in pairs { red = "#FF8F8F", orange = "#FFB545" } do centred("Write/juice_" .. name, 68, 96,
  box(-34, -48, 68, 96, 12, colour)) end

return all
