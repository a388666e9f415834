-- The figures of the rewards that a child wins: star, coin, treasure chest and confetti. Each stands on its lower edge
-- or floats around its middle, and grows slightly too large as it appears, before it settles.
local gold, goldEdge, goldLight = "#FFC93D", "#E69425", "#FFE27A"

local function starOutline(outer, inner, x, y)
  local path = {}
  for i = 0, 9 do
    local radius, angle = i % 2 == 0 and outer or inner, math.rad(i * 36 - 90)
    path[i + 1] = ("%.1f %.1f"):format(x + radius * math.cos(angle), y + radius * math.sin(angle))
  end
  return "M" .. table.concat(path, "L") .. "Z"
end
-- A star; an outline of the same colour makes its corners round.
local function star(x, y, outer, colour, round)
  return tag("path", { d = starOutline(outer - round, (outer - round) * 0.54, x, y), fill = colour, stroke = colour,
    stroke_width = 2 * round, stroke_linejoin = "round" })
end
local function sparkle(size)
  return shape(("M0 %g Q0 0 %g 0Q0 0 0 %gQ0 0 %g 0Q0 0 0 %gZ"):format(-size, size, size, -size, -size), white)
end

local pop = { [0] = { size = 0, ease = "out" }, [0.22] = { size = 1.2 }, [0.36] = { size = 0.92 },
  [0.48] = { size = 1.04 }, [0.6] = {} }
local function twinkle(from, seconds)
  return { [0] = { size = 0, alpha = 0 }, [from] = { size = 0, alpha = 0 }, [from + 0.2] = { turn = 30 },
    [from + 0.5] = { size = 0, alpha = 0, turn = 60 }, [seconds] = { size = 0, alpha = 0 } }
end

local starFace = circle(-17, -6, 5.5, ink) .. circle(17, -6, 5.5, ink) .. circle(-15.4, -7.8, 1.8, white) ..
  circle(18.6, -7.8, 1.8, white) .. line("M-10 8Q0 19 10 8", 5) .. ellipse(-28, 7, 7, 5, "#FF7F6B", 0.55) ..
  ellipse(28, 7, 7, 5, "#FF7F6B", 0.55)

skeleton("Skeletons/star", {
  first = "idle",
  parts = {
    { "star", joint = { 0, 6 }, box = { -74, -74, 74, 78 }, star(0, 10, 72, goldEdge, 16) .. star(0, 2, 72, gold, 16) ..
      shape("M-9 -44Q0 -62 9 -44L14 -34Q0 -40 -14 -34Z", goldLight) },
    { "face", on = "star", joint = { 0, 2 }, box = { -38, -16, 38, 22 }, starFace },
    { "sparkle left", joint = { -62, -46 }, box = { -80, -64, -44, -28 }, at(-62, -46, sparkle(18)) },
    { "sparkle right", joint = { 66, 40 }, box = { 50, 24, 82, 56 }, at(66, 40, sparkle(15)) },
  },
  motions = {
    appear = { seconds = 1.2, star = { [0] = { size = 0, turn = -140, ease = "out" },
        [0.3] = { size = 1.22, turn = 12 },
        [0.45] = { size = 0.92, turn = -5 }, [0.6] = {} },
      ["sparkle left"] = twinkle(0.3, 1.2), ["sparkle right"] = twinkle(0.5, 1.2) },
    ["1"] = { seconds = 1, star = pop, ["sparkle left"] = twinkle(0.1, 1), ["sparkle right"] = twinkle(0.3, 1) },
    idle = { seconds = 6, times = 0,
      star = { [0] = {}, [0.4] = { turn = -8, size = 1.03 }, [0.9] = { turn = 8, size = 1.03 }, [1.3] = {} },
      ["sparkle left"] = twinkle(0.5, 6), ["sparkle right"] = twinkle(1, 6) },
    collect = { seconds = 0.7, star = { [0] = {}, [0.15] = { sx = 1.15, sy = 0.85, y = 8, ease = "in" },
        [0.7] = { y = -140, size = 0, turn = 200, alpha = 0 } },
      face = { [0] = {}, [0.5] = { alpha = 0 } },
      ["sparkle left"] = { [0] = { alpha = 0 } }, ["sparkle right"] = { [0] = { alpha = 0 } } },
  },
})

-- A spinning coin: its face gets narrow, the rim becomes visible, and a shine runs over it.
skeleton("Skeletons/coin", {
  first = "idle",
  -- The screen after a lesson plays the coin's animations under these numbers.
  also = { ["1"] = "appear", ["11"] = "call", ["22"] = "burst" },
  parts = {
    { "coin", joint = { 0, 0 }, box = { -50, -50, 50, 56 }, circle(0, 6, 49, goldEdge) .. circle(0, 0, 49, gold) ..
      circle(0, 0, 38, "#F5B02E") .. star(0, 1, 25, goldLight, 5) },
    { "shine", on = "coin", joint = { -18, -20 }, box = { -40, -42, 4, 2 },
      line("M-33 -12Q-30 -28 -14 -34", 7, white, nil, 0.8) },
  },
  motions = {
    appear = { seconds = 0.7, coin = pop },
    spin = { seconds = 0.8, times = 0,
      coin = { [0] = { sx = 1 }, [0.2] = { sx = 0.08 }, [0.4] = { sx = 1 }, [0.6] = { sx = 0.08 },
        [0.8] = { sx = 1 } } },
    idle = { seconds = 5, times = 0,
      coin = { [0] = { sx = 1 }, [0.2] = { sx = 0.08 }, [0.4] = { sx = 1 }, [0.6] = { sx = 0.08 },
        [0.8] = { sx = 1 } } },
    collect = { seconds = 0.6, coin = { [0] = {}, [0.12] = { y = 8, size = 0.94, ease = "in" },
        [0.6] = { y = -130, size = 0.3, alpha = 0 } },
      shine = { [0] = {}, [0.4] = { alpha = 0 } } },
    call = { seconds = 2.4, times = 0,
      coin = { [0] = {}, [0.3] = { size = 1.12, turn = -7 }, [0.5] = { size = 1.12, turn = 7 },
      [0.7] = { size = 1.1, turn = -5 }, [1] = {} } },
    burst = { seconds = 0.36, coin = { [0] = { ease = "out" }, [0.12] = { size = 0.84 },
        [0.36] = { size = 1.6, alpha = 0 } },
      shine = { [0] = {}, [0.12] = {}, [0.36] = { alpha = 0 } } },
  },
})

local wood, woodDark, woodLight = "#C9793F", "#A65D2C", "#DD9355"
local function band(x, y, height) return box(x - 9, y, 18, height, 4, gold) .. box(x - 9, y + height - 8, 18, 8, 4,
  goldEdge) end
local chest = box(-84, -72, 168, 72, 14, woodDark) .. box(-84, -76, 168, 68, 14, wood) .. box(-84, -46, 168, 5, 2,
  woodDark, 0.5) ..
  box(-84, -25, 168, 5, 2, woodDark, 0.5) .. band(-54, -78, 74) .. band(54, -78, 74)
local lid = shape("M-90 -70V-92C-90 -132 -62 -140 0 -140C62 -140 90 -132 90 -92V-70Z", wood) ..
  shape("M-76 -100C-74 -124 -50 -129 0 -129C50 -129 74 -124 76 -100C60 -116 40 -118 0 -118C-40 -118 -60 -116 -76 -100Z",
    woodLight) ..
  box(-90, -82, 180, 14, 6, woodDark) .. band(-54, -136, 68) .. band(54, -136, 68)
local lock = box(-17, -90, 34, 38, 10, goldEdge) .. box(-17, -94, 34, 38, 10, gold) .. circle(0, -79, 6, ink)
  .. box(-2.5, -78, 5, 13, 2, ink)
local inside = shape("M-78 -70Q-78 -92 0 -92Q78 -92 78 -70L78 -60H-78Z", "#6B3B1B") ..
  circle(-46, -76, 17, gold) .. circle(-46, -76, 11, goldEdge, 0.5) .. circle(44, -76, 18, gold) .. circle(44, -76, 12,
    goldEdge, 0.5) ..
  circle(-12, -82, 19, gold) .. circle(-12, -82, 13, goldEdge, 0.5) .. circle(20, -78, 17, "#FFD75E") .. circle(20, -78,
    11, goldEdge, 0.5)
local rays = '<defs><radialGradient id="chestRays" gradientUnits="userSpaceOnUse" cx="0" cy="-76" r="165">' ..
  '<stop offset="0.3" stop-color="#FFE27A"/><stop offset="1" stop-color="#FFE27A" stop-opacity="0"/></radialGradient></defs>'
for i = 0, 6 do
  local from, to = math.rad(i * 25 - 172), math.rad(i * 25 - 158)
  rays = rays .. shape(("M0 -76L%.1f %.1fL%.1f %.1fZ"):format(180 * math.cos(from), 180 * math.sin(from) - 76,
    180 * math.cos(to), 180 * math.sin(to) - 76), "url(#chestRays)")
end

-- The motion of a thing that flies out of the open chest and stays above it.
local function flight(x, y, from)
  return { [0] = { size = 0, alpha = 0, ease = "hold" }, [from] = { size = 0.2, ease = "out" },
    [from + 0.35] = { x = x, y = y, size = 1.15, turn = x / 2 },
    [from + 0.55] = { x = x, y = y + 6, turn = x / 3 }, [2] = { x = x, y = y, turn = x / 3 } }
end
local hidden = { [0] = { alpha = 0, size = 0 } }
local function rattle(from, keys)
  for i, turn in ipairs { 4, -4, 4, -4, 0 } do keys[from + i * 0.08] = { turn = turn, y = turn ~= 0 and -3 or 0 } end
  return keys
end

skeleton("Skeletons/chest", {
  first = "idle",
  also = { ["1"] = "open" },
  parts = {
    { "rays", joint = { 0, -76 }, box = { -170, -235, 170, -60 }, rays },
    { "all", joint = { 0, 0 } },
    { "lid", on = "all", joint = { 0, -76 }, box = { -92, -142, 92, -66 }, lid },
    { "inside", on = "all", joint = { 0, -70 }, box = { -82, -104, 82, -58 }, inside },
    { "left", on = "all", joint = { 0, -84 }, box = { -26, -110, 26, -58 },
      circle(0, -81, 24, goldEdge) .. circle(0, -85, 24, gold) .. star(0, -84, 13, goldLight, 3) },
    { "right", on = "all", joint = { 0, -84 }, box = { -26, -110, 26, -58 },
      star(0, -81, 25, "#E4604F", 5) .. star(0, -85, 25, "#FF7F6B", 5) },
    { "middle", on = "all", joint = { 0, -84 }, box = { -36, -122, 36, -46 },
      star(0, -80, 35, goldEdge, 7) .. star(0, -85, 35, goldLight, 7) },
    { "chest", on = "all", joint = { 0, 0 }, box = { -86, -80, 86, 2 }, chest },
    { "closed", on = "all", joint = { 0, -76 }, box = { -92, -142, 92, -66 }, lid },
    { "lock", on = "all", joint = { 0, -76 }, box = { -19, -96, 19, -50 }, lock },
  },
  motions = {
    idle = { seconds = 5, times = 0, all = rattle(0.2, { [0] = {}, [0.2] = {} }),
      closed = { [0] = {}, [0.3] = { y = -5 }, [0.45] = {}, [0.5] = { y = -4 }, [0.65] = {} },
      rays = hidden, left = hidden, right = hidden, middle = hidden, lid = hidden, inside = hidden },
    -- The last pose of this animation stays: an open chest.
    open = { seconds = 2, cues = { [0.45] = "open" },
      all = { [0] = {}, [0.2] = { sx = 1.06, sy = 0.9 }, [0.42] = { sx = 0.96, sy = 1.08 },
        [0.6] = { sx = 1.03, sy = 0.97 }, [0.75] = {} },
      closed = { [0] = {}, [0.25] = { y = 2, ease = "out" }, [0.42] = { y = -14, sy = 0.5, ease = "hold" },
        [0.45] = { alpha = 0, size = 0 } },
      lid = { [0] = { alpha = 0, ease = "hold" }, [0.43] = { y = -8, sy = 0.3, ease = "out" },
        [0.65] = { y = -14, sy = 0.84 }, [0.8] = { y = -12, sy = 0.76 } },
      inside = { [0] = { alpha = 0, ease = "hold" }, [0.43] = {} },
      lock = { [0] = {}, [0.25] = {}, [0.45] = { y = 22, turn = 8 }, [0.6] = { y = 20 } },
      rays = { [0] = { size = 0, alpha = 0, ease = "hold" }, [0.45] = { size = 0.3, alpha = 0.4, ease = "out" },
        [0.9] = { alpha = 1 }, [2] = { turn = 6, alpha = 0.9 } },
      left = flight(-78, -92, 0.5), right = flight(78, -92, 0.6), middle = flight(0, -128, 0.55) },
  },
})

-- Confetti that bursts upwards and falls down on both sides.
local colours, pieces, burst = { "#FF7F6B", "#4FB5F5", "#5CC98A", "#9B85F0", "#FFB545", "#FFD75E" }, {}, { seconds = 3 }
local function chance(i) return math.sin(i * 12.9898) * 43758.5453 % 1 end  -- pseudo-random: the same in every build
for i = 1, 40 do
  local name, colour = "piece " .. i, colours[i % #colours + 1]
  local drawing = ({ box(-14, -8, 28, 16, 4, colour), circle(0, 0, 10, colour),
      line("M-15 4Q-8 -12 0 0T15 -4", 7, colour) })[i % 3 + 1]
  pieces[i] = { name, joint = { 0, 0 }, box = { -19, -12, 19, 12 }, drawing }
  local speedX, speedY, keys = 1500 * (chance(i) - 0.5), -900 - 700 * chance(i + 50), {}
  for step = 0, 15 do
    local time = step * 0.2
    local slowed = (1 - math.exp(-1.5 * time)) / 1.5  -- air resistance slows light paper down
    keys[time] = { x = speedX * slowed + 16 * math.sin(time * 5 + i), y = speedY * slowed + 170 * time * time,
      turn = speedX * time * 0.4, sy = 0.35 + 0.65 * math.abs(math.cos(time * (3 + 3 * chance(i + 90)) + i)),
      alpha = math.min(1, (3 - time) / 0.8), ease = "even" }
  end
  burst[name] = keys
end
skeleton("Skeletons/confetti", { parts = pieces, motions = { burst = burst } })
