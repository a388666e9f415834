-- Skies, hills and the things in them; islands, the level map's buttons, coins, stars, and the square for writing.

-- Skies are narrow pictures, which are stretched to the screen's width.
for name, pair in pairs {
  day = { "#8FD9FF", "#E6F8FF" }, morning = { "#FFE9C9", "#FFF7E8" }, evening = { "#FFB7A0", "#FFE8C4" },
  night = { "#2E3A78", "#7A7CC4" }, sea = { "#7FE0E4", "#E4FBF4" }, berry = { "#D9C6FF", "#FBF1FF" },
} do
  picture("Scenery/sky_" .. name, 8, 720, gradient("sky", pair[1], pair[2]) .. box(0, 0, 8, 720, 0, "url(#sky)"))
end

-- Hills: distant ones have a lighter colour, near ones a stronger one. They are 1680 pixels wide, so that they fill
-- wide windows. The right end continues at the left, so that pictures can be laid side by side.
local function hills(name, colour, height, waves, turn)
  local width, outline = 1680, {}
  for x = 0, width, 20 do
    local angle = x / width * waves * 2 * math.pi + turn
    local y = height * (.42 + .3 * math.sin(angle) + .12 * math.sin(2 * x / width * (waves + 1) * math.pi + turn + 1))
    outline[#outline + 1] = ("%d %.1f"):format(x, height - y)
  end
  picture("Scenery/hills_" .. name, width, height + 160,
    shape("M" .. table.concat(outline, " L") .. " V" .. height + 160 .. " H0 Z", colour))
end
for season, colour in pairs {
  green = { "#C9EEC2", "#A9E2A0", "#86D089" }, sand = { "#FBE3B8", "#FBD9A4", "#F6C784" },
  snow = { "#F4FBFF", "#E0EFFA", "#C6DEF1" }, autumn = { "#FBDFA8", "#F6C27C", "#EBA45E" },
  blossom = { "#FFE0E6", "#FBC8D4", "#F5AFC1" }, night = { "#5C66A8", "#4A5496", "#3A437F" },
} do
  hills(season .. "_far", colour[1], 110, 2, .4)
  hills(season .. "_middle", colour[2], 90, 1, 2.6)
  hills(season .. "_near", colour[3], 70, 1, 4.4)
end

local puff = circle(36, 60, 34) .. circle(76, 44, 44) .. circle(122, 58, 34) .. box(2, 60, 154, 34, 17)
picture("Scenery/cloud", 158, 96, group(puff, { fill = white, opacity = .92 }))
picture("Scenery/cloud_small", 96, 60, at(0, 1, group(puff, { fill = white, opacity = .8 }), .6))
picture("Scenery/cloud_long", 240, 96,
  group(puff .. circle(176, 66, 26) .. box(130, 60, 106, 34, 17), { fill = white, opacity = .85 }))
centred("Scenery/sun", 176, 176, circle(0, 0, 86, "#FFD75E", .25) .. circle(0, 0, 62, "#FFD75E"))
centred("Scenery/moon", 150, 150, circle(0, 0, 73, "#FFF3C4", .2) .. circle(0, 0, 52, "#FFEFB0") ..
  circle(-16, -14, 9, "#F3DC93") .. circle(18, 8, 13, "#F3DC93") .. circle(-10, 24, 6, "#F3DC93"))
-- A piece of the road between two levels on the map; pieces are repeated or stretched.
picture("Scenery/road", 64, 56, box(0, 0, 64, 56, 0, "#D9B77E") .. box(0, 6, 64, 44, 0, "#F7E0AE") ..
  box(10, 25, 10, 6, 3, white, .9) .. box(42, 25, 10, 6, 3, white, .9))

-- Islands of the app centre, with and without things on them.
local function island(soil, grass)
  return ellipse(180, 290, 170, 24, "#2F8F6B", .18) ..
    shape("M20 200 Q30 270 120 280 Q180 305 250 278 Q330 268 340 200 Z", soil[1]) ..
    line("M60 230 Q120 270 180 258 Q250 268 300 228", 10, soil[2]) ..
    ellipse(180, 196, 164, 44, grass[2]) .. ellipse(180, 188, 164, 42, grass[1])
end
local meadow = island({ "#B98A5E", "#A2754C" }, { "#9BE08C", "#7ACB7F" })
picture("Scenery/island", 360, 316, meadow)
picture("Scenery/island_sand", 360, 316, island({ "#D9A86C", "#C08F55" }, { "#FFE7AE", "#F0CC85" }))
picture("Scenery/island_snow", 360, 316, island({ "#8FA9C9", "#7893B5" }, { "#FFFFFF", "#D8E8F4" }))
for name, things in pairs {
  literacy = thing("books", 170, 92, 190) .. thing("panda", 288, 154, 92) .. thing("pencil", 56, 146, 70, -20),
  pinyin = at(204, 104, use "home/pinyin_blocks") .. thing("parrot", 78, 150, 84),
  english = thing("airplane", 176, 92, 186) .. thing("lion", 284, 154, 82),
  math = thing("rocket", 190, 92, 186) .. thing("abacus", 78, 152, 80),
  knowledge = thing("globe-showing-asia-australia", 180, 96, 168) .. thing("owl", 288, 150, 88)
    .. thing("magnifying-glass-tilted-left", 66, 152, 70),
} do
  picture("Scenery/island_" .. name, 360, 316, meadow .. things)
end

-- The buttons of a level map: learned, next, not learned yet, test.
local function plate(name, radius, pair, inner, glow)
  local half = radius + (glow and 22 or 4)
  centred("Map/" .. name, half * 2, half * 2 + 16, (glow and circle(0, 0, radius + 20, white, .55) or "") ..
    ellipse(0, radius * .86, radius, radius * .32, "#2F8F6B", .2) .. circle(0, 10, radius, pair[2]) ..
    circle(0, 0, radius, pair[1]) .. circle(0, 0, radius - 13, inner or "#FFFDF7"))
end
plate("done", 66, colours.knowledge)
plate("now", 80, colours.literacy, nil, true)
plate("todo", 66, { "#FFFFFF", "#CFDCD3" })
plate("test", 66, colours.math)
plate("test_now", 80, colours.math, nil, true)
for name, colour in pairs { now = colours.literacy[2], todo = "#9FB7A8", done = colours.knowledge[2],
  test = colours.math[2] } do
  picture("Map/number_" .. name, 56, 36, box(0, 0, 56, 36, 18, colour), { slice = { 18, 17, 18, 17 } })
end

for name, size in pairs { small = 40, [""] = 64, large = 120 } do
  local ending = name == "" and "" or "_" .. name
  picture("Things/star" .. ending, size, size, thing("star", size / 2, size / 2, size))
  picture("Things/star_empty" .. ending, size, size,
    group(thing("star", size / 2, size / 2, size):gsub('fill="#%x+"', 'fill="#CDD9D2"'), { opacity = .8 }))
  local k = size / 64
  picture("Things/coin" .. ending, size, size,
    at(0, 0, circle(32, 34, 30, "#D98A00") .. circle(32, 31, 30, "#FFC83D") ..
    circle(32, 31, 22, "#F5A623") .. at(32, 32,
      shape("M0 -15 L4.400 -5.400 L15 -4.200 L7.100 3 L9.400 13.400 L0 8 L-9.400 13.400 L-7.100 3 L-15 -4.200 L-4.400 -5.400 Z",
        "#FFE08A"), .95), k))
end

-- The square in which characters are written. Its paper begins 26 pixels from the frame's edge and is 540 wide; strokes
-- are drawn on it.
do
  local left, size = 26, 540
  local middle, right = left + size / 2, left + size
  local function dashes(outline, width, colour, pattern) return line(outline, width, colour, pattern):gsub("round",
    "butt") end
  local sheet = box(left, left, size, size, 24, "#FFFDF7") ..
    dashes(("M%d %d L%d %d M%d %d L%d %d"):format(left + 14, left + 14, right - 14, right - 14, right - 14, left + 14,
        left + 14, right - 14), 3, "#F6D5CC", "8 14") ..
    dashes(("M%d %d V%d M%d %d H%d"):format(middle, left + 10, right - 10, left + 10, middle, right - 10), 4, "#F2A99A",
      "14 12")
  picture("Write/square", size + 52, size + 64,
    box(0, 12, size + 52, size + 52, 44, "#E3A869") .. box(0, 0, size + 52, size + 52, 44, "#F9C98D") .. sheet)
  picture("Write/square_small", 148, 148, at(0, 0, box(0, 0, 592, 592, 70, "#F2A99A") .. sheet, .25))
  centred("Write/start", 40, 40, circle(0, 0, 18, "#FF7F6B") .. circle(0, 0, 8, white))
  centred("Write/dot", 16, 16, circle(0, 0, 6, "#FF7F6B"))
  centred("Write/pen", 64, 64, circle(0, 0, 31, white))
end

-- A white hill, which a screen can give any colour; panels that slide over the screen have it as their upper edge.
hills("white", white, 100, 1.5, 1)
