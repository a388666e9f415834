-- The backdrops of the five sub-apps, for films and screens. Their middle has few details, since things stand in front
-- of it.
local function wave(width, height, top, swell, turn, colour)
  local points = {}
  for x = 0, width + 19, 20 do
    points[#points + 1] = ("%d %.1f"):format(x,
      top + swell * (math.sin(x / 190 + turn) + .4 * math.sin(x / 97 + 2 * turn)))
  end
  return shape(("M%s V%d H0Z"):format(table.concat(points, " L"), height), colour)
end

-- The shapes of one cloud, without a colour of their own.
function cloudPuff()
  return circle(-42, 12, 34) .. circle(-2, -4, 44) .. circle(44, 10, 34) .. box(-76, 12, 154, 34, 17)
end

local function cloud(x, y, scale, opacity)
  return at(x, y, group(cloudPuff(), { fill = white, opacity = opacity or .9 }), scale)
end

local function tree(x, y, scale, light, dark)
  return at(x, y, box(-9, -70, 18, 74, 8, "#B98A5E") .. circle(-30, -84, 38, dark) .. circle(30, -84, 38, dark) ..
    circle(0, -118, 48, light) .. circle(-16, -134, 12, white, .2), scale)
end

-- A pseudo-random number from 0 to 1 that is the same in every build.
function chance(seed) return math.abs(math.sin(seed * 12.9898) * 43758.5453) % 1 end

local function stars(width, height, seed)
  local drawn = {}
  for i = 1, 46 do
    local x, y = chance(seed + i) * width, chance(seed + i + .5) * height
    drawn[i] = i % 6 > 0 and circle(x, y, 1.5 + i % 3, white, .55)
      or at(x, y, shape("M0 -12Q2 -2 12 0Q2 2 0 12Q-2 2 -12 0Q-2 -2 0 -12Z", "#FFE9A8"))
  end
  return table.concat(drawn)
end

local skies = {
  day = { "#8FD9FF", "#E6F8FF" }, morning = { "#FFE0B8", "#FFF7E8" }, evening = { "#FFB7A0", "#FFE8C4" },
  night = { "#2E3A78", "#7A7CC4" }, sea = { "#7FE0E4", "#E4FBF4" }, berry = { "#D9C6FF", "#FBF1FF" },
  winter = { "#BFDDF2", "#EAF4FB" },
}
local grounds = {
  green = { "#C9EEC2", "#A9E2A0", "#86D089", tree = { "#7ACB7F", "#5DB56E" } },
  autumn = { "#FBDFA8", "#F6C27C", "#EBA45E", tree = { "#FF9A62", "#E97A4A" } },
  blossom = { "#DDF3CF", "#BFE8AE", "#9BDB92", tree = { "#FFC4D4", "#F5A3BA" } },
  snow = { "#DCECF8", "#EDF6FD", "#FFFFFF", tree = { "#FFFFFF", "#CFE3F2" } },
  night = { "#5C66A8", "#4A5496", "#3A437F", tree = { "#4F6FA0", "#3F5C8C" } },
}
-- For each look of a backdrop, the names of its sky and its ground. A look is a number, or a season or time of day.
local looks = { { "day", "green" }, { "morning", "blossom" }, { "evening", "autumn" }, { "sea", "green" },
  { "berry", "blossom" }, { "morning", "green" },
  day = { "day", "green" }, spring = { "day", "blossom" }, autumn = { "morning", "autumn" },
  evening = { "evening", "green" }, winter = { "winter", "snow" }, night = { "night", "night" } }

local function sky(name, width, height, seed, top)
  local drawn = gradient("sky", skies[name][1], skies[name][2]) .. box(0, 0, width, height, 0, "url(#sky)")
  if name == "night" then return drawn .. stars(width, height * .6, seed) end
  return drawn .. cloud(110 + 90 * chance(seed), top + 96, .9) ..
    cloud(width - 130 - 80 * chance(seed + 1), top + 150, .7, .75) ..
    cloud(width * (.3 + .4 * chance(seed + 2)), top + 40, .5, .6)
end

local function hills(width, height, ground, seed)
  return wave(width, height, height - 270, 26, seed * 1.7, ground[1]),
  wave(width, height, height - 205, 16, seed * 2.3 + 2, ground[2]) ..
    wave(width, height, height - 135, 9, seed + 4, ground[3])
end

local function flowers(width, height, seed)
  local drawn = ""
  for i = 1, 12 do
    local petals = circle(-6, 0, 5) .. circle(6, 0, 5) .. circle(0, -6, 5) .. circle(0, 6, 5)
    drawn = drawn .. at((i - chance(seed + i)) * width / 12, height - 16 - 90 * chance(seed - i),
      group(petals, { fill = i % 3 == 0 and "#FFD3DC" or white, opacity = .85 }) .. circle(0, 0, 4, "#FFD75E"))
  end
  return drawn
end

local worlds = {}

function worlds.literacy(width, height, ground, seed)
  local far, near = hills(width, height, ground, seed)
  local light, dark = table.unpack(ground.tree)
  local blooms = ground == grounds.green or ground == grounds.blossom
  return far .. near .. tree(70, height - 170, 1.25, light, dark) .. tree(width - 150, height - 185, .8, light, dark) ..
    tree(width - 56, height - 150, 1.35, light, dark) .. (blooms and flowers(width, height, seed) or "")
end

local function tower(x, top, width, roof)
  return box(x - width / 2, top, width, -top, 6, "#FFF3DC") .. box(x - 8, top + 22, 16, 28, 8, "#8CC4EC") ..
    shape(("M%g %gl%g -64l%g 64Z"):format(x - width / 2 - 9, top + 4, width / 2 + 9, width / 2 + 9), roof) ..
    shape(("M%g %gv-26l24 8l-21 8v10Z"):format(x - 1.5, top - 56), "#FFB545")
end

function worlds.pinyin(width, height, _, seed, places)
  local roof = colours[({ "pinyin", "literacy", "math" })[seed % 3 + 1]][1]
  local castle = ellipse(0, 14, 170, 40, "#A9E2A0") .. tower(0, -190, 64, roof) .. box(-80, -96, 160, 96, 6,
    "#F5E2BE") ..
    tower(-78, -128, 52, roof) .. tower(78, -128, 52, roof) .. shape("M-22 0v-36a22 22 0 0 1 44 0v36Z", "#C9935E")
  local ripples = ""
  for i = 1, 9 do
    ripples = ripples .. box(i * width / 9 - 120 * chance(seed + i), height - 258 + 70 * chance(seed - i), 54, 6, 3,
      white, .5)
  end
  return box(0, height - 280, width, 280, 0, "#9BDCF7") .. wave(width, height, height - 225, 4, seed, "#74C9F2")
    .. ripples ..
    (places.castle and at(width - places.castle, height - 270, castle, .85) or "") ..
    (places.boat and thing("sailboat", places.boat, height - 300, 84) or "") ..
    wave(width, height, height - 172, 9, seed + 2, "#F2FBFF") .. wave(width, height, height - 158, 9, seed + 2.2,
      "#FBE3B8") ..
    thing("spiral-shell", width - places.shell, height - 70, 54, 15) ..
    (places.crab and thing("crab", places.crab, height - 60, 60) or "")
end

function worlds.english(width, height, ground, seed)
  local walls, town = { "#FFD0C4", "#C4E6FB", "#FFE7AE", "#DDD3FB", "#C9EFD6" }, ""
  local roofs = { "#FF9C8C", "#7CC6F5", "#FFC56B", "#B3A2F3", "#84D6A6" }
  for i = 0, width // 128 do
    local x, kind = i * 128 + 6, (i + seed) % 5 + 1
    local tall = 70 + 40 * chance(seed + i) + 150 * (2 * (x + 58) / width - 1) ^ 4
    local house = box(0, -tall, 108, tall + 10, 8, walls[kind]) .. box(40, -42, 28, 52, 13, roofs[kind]) ..
      (i % 2 == 0 and shape(("M-8 %gl62 -52l62 52Z"):format(6 - tall), roofs[kind]) or box(-6, -tall - 16, 120, 26, 12,
          roofs[kind]))
    for y = 22 - tall, -70, 46 do house = house .. box(18, y, 26, 26, 7, white, .9) .. box(64, y, 26, 26, 7, white,
      .9) end
    town = town .. at(x, height - 200, house)
  end
  local dashes = line(("M20 %dH%d"):format(height - 50, width), 8, white, "46 44", .8)
  return wave(width, height, height - 280, 20, seed, ground[1]) .. group(town, { opacity = .8 }) ..
    box(0, height - 200, width, 200, 0, ground[2]) .. box(0, height - 118, width, 118, 0, "#FFF0D2") ..
    box(0, height - 100, width, 100, 0, "#E8D3B0") .. dashes
end

function worlds.math(width, height, _, seed)
  local shade = ({ { "#4B3F9E", "#9B85F0", "#C9BDF8", "#B3A4F2" }, { "#27508F", "#6FA8E8", "#BFE0F5", "#A2CDEB" },
    { "#63398F", "#D68BD0", "#F7CFE3", "#EDB5D2" }, { "#235E7C", "#62BDB8", "#C4EEDD", "#A3DEC8" } })[seed % 4 + 1]
  local craters = ""
  for i = 1, 7 do
    craters = craters .. ellipse((i - chance(seed + i)) * width / 7, height - 24 - 80 * chance(seed - i),
      26 + i % 3 * 12, 9 + i % 3 * 3, shade[4])
  end
  return gradient("space", shade[1], shade[2]) .. box(0, 0, width, height, 0, "url(#space)") .. stars(width,
    height * .75, seed) ..
    thing("ringed-planet", width - 100, 110, 130) .. thing(({ "rocket", "comet", "flying-saucer" })[seed % 3 + 1], 90,
      130, 90) ..
    ellipse(width / 2, height + 60, width * .78, 250, shade[4]) .. ellipse(width / 2, height + 80, width * .78, 250,
      shade[3]) .. craters
end

function worlds.knowledge(width, height, ground, seed)
  local far, near = hills(width, height, ground, seed)
  local light, dark = table.unpack(ground.tree)
  local ladder = line("M-128 -250V-20M-92 -250V-20", 6, "#D9A86C")
  for y = -226, -40, 30 do ladder = ladder .. line(("M-128 %dh36"):format(y), 6, "#D9A86C") end
  local home = shape("M-64 10Q-30 -60 -40 -480H50Q40 -60 80 10Z", "#B98A5E") .. circle(-110, -520, 84, dark)
    .. circle(60, -470, 100, dark) ..
    circle(-20, -560, 110, light) .. circle(-190, -590, 70, light) .. ladder .. box(-120, -370, 160, 110, 10,
      "#FFD98E") ..
    shape("M-140 -362L-40 -440L60 -362Z", colours.literacy[1]) .. circle(-40, -318, 26, "#E69425") .. circle(-40, -318,
      19, "#E6F8FF") ..
    box(-146, -266, 220, 18, 9, "#A2754C")
  return far .. near .. tree(64, height - 176, 1.1, light, dark) .. at(width - 40, height - 130, home) ..
    thing("mushroom", width - 150, height - 90, 52)
end

-- The distance of the objects in the pinyin sub-app's backdrop from the sides: of the boat and the crab from the left,
-- of the others from the right.
local usualPlaces = { castle = 120, boat = 96, shell = 110, crab = 76 }

-- Draws a sub-app's backdrop from its upper left corner.
--   `look`: a number, such as the lesson's, or (except for mathematics) day, spring, autumn, evening, winter or night.
--   `width`, `height`: 1280 and 720 by default.
--   `places`: moves objects in the pinyin sub-app's backdrop, or leaves one out: { castle = 270, crab = false }.
-- Clouds stay below `places.top`, because wide screens cut off what is above.
function backdrop(world, look, width, height, places)
  look, width, height = look or 1, width or 1280, height or 720
  places = setmetatable(places or {}, { __index = usualPlaces })
  local seed = math.type(look) and look or #look
  local chosen = looks[math.type(look) and (look - 1) % #looks + 1 or look] or error("there is no look named " .. look)
  local draw = worlds[world] or error("there is no world named " .. tostring(world))
  return (world ~= "math" and sky(chosen[1], width, height, seed, places.top or 0) or "") ..
    draw(width, height, grounds[chosen[2]], seed, places)
end
