-- The cartoon figures of the word-shooting game, which plays their animations by numbers.
local panda = use "mascot/panda"
local gold, goldEdge, violet = "#FFD75E", "#E6A82E", colours.math

local function star(x, y, radius, fill)
  local points = {}
  for i = 0, 9 do
    local length = i % 2 == 0 and radius or radius * .5
    points[i + 1] = ("%.1f %.1f"):format(x + length * math.sin(i * math.pi / 5), y - length * math.cos(i * math.pi / 5))
  end
  local outline = "M" .. table.concat(points, "L") .. "Z"
  return shape(outline, fill) .. line(outline, radius * .22, fill)
end

-- The hero's animations: 1 stands, 2 raises the wand, 3 shoots, 4 lowers the wand, 5 is hit, 6 has lost, 7 has won.
local parts = { table.unpack(panda.parts) }
table.insert(parts, #parts, { "wand", on = "arm right", joint = { 74, -62 }, box = { 64, -128, 158, -50 },
  line("M74 -62L128 -98", 9, "#B57B45") .. star(132, -100, 21, gold) })
parts[#parts + 1] = { "hat", on = "head", joint = { 0, -240 }, box = { -78, -352, 78, -222 },
  shape("M-46 -246Q-22 -300 22 -346Q20 -296 46 -246Z", violet[1]) .. ellipse(0, -243, 72, 15, violet[2]) ..
  star(2, -282, 13, gold) }
local function arm(seconds, from, to) return { [0] = { turn = from }, [seconds] = { turn = to } } end
skeleton("Animations/hero", { first = "1", parts = parts, motions = {
  ["1"] = panda.motions.idle,
  ["2"] = { seconds = .2, ["arm right"] = arm(.2, 0, -80), body = arm(.2, 0, -6) },
  ["3"] = { seconds = .2, ["arm right"] = arm(.1, -80, -20), body = arm(.1, -6, 7), mouth = { [0] = "laugh" } },
  ["4"] = { seconds = .2, ["arm right"] = arm(.2, -20, 0), body = arm(.2, 7, 0) },
  ["5"] = { seconds = .6, all = { [0] = { ease = "out" }, [.15] = { x = -26, turn = -12 }, [.6] = {} },
    hat = { [0] = {}, [.2] = { y = -30, turn = -20 }, [.5] = {} }, eyes = { [0] = "shut" }, mouth = { [0] = "round" } },
  ["6"] = panda.motions.sad,
  ["7"] = panda.motions.happy,
} })

-- The parts of a round monster that looks to the left, drawn around the middle of its body. The boss is the same
-- monster at a larger `scale`.
local function monsterParts(skin, shade, horns, scale)
  local function part(name, on, joint, area, drawing)
    for i = 1, 4 do area[i] = math.floor(area[i] * scale) end
    return { name, on = on, joint = { joint[1] * scale, joint[2] * scale }, box = area, at(0, 0, drawing, scale) }
  end
  local function eye(x) return circle(x, -14, 17, white) .. circle(x - 5, -12, 8.5, ink) .. circle(x - 8, -15, 3,
    white) end
  return {
    part("shadow", nil, { 0, 70 }, { -62, 58, 62, 82 }, ellipse(0, 70, 58, 10, ink, .14)),
    { "all", joint = { 0, 70 * scale } },
    part("foot left", "all", { -26, 56 }, { -52, 44, -4, 74 }, ellipse(-28, 59, 22, 13, shade)),
    part("foot right", "all", { 26, 56 }, { 2, 44, 50, 74 }, ellipse(26, 59, 22, 13, shade)),
    part("body", "all", { 0, 56 }, { -72, -104, 72, 62 }, horns ..
      shape("M-66 20C-70 -84 70 -84 66 20Q64 60 0 60T-66 20Z", shade) ..
      shape("M-66 14C-70 -84 70 -84 66 14Q64 52 0 52T-66 14Z", skin) .. circle(44, 16, 7, shade, .6) ..
      circle(52, -4, 4, shade, .6) .. eye(-32) .. eye(8) .. shape("M-36 14H12Q8 38 -12 38T-36 14Z", ink) ..
      shape("M-29 14h13l-6 10ZM-7 14h13l-7 10Z", white)),
    part("arm", "body", { -58, 16 }, { -94, 2, -46, 36 }, line("M-58 16L-80 22", 20, shade)),
  }
end

local function walk(seconds)
  local half = seconds / 2
  return { seconds = seconds, times = 0,
    body = { [0] = { turn = -4 }, [half / 2] = { y = -7 }, [half] = { turn = 4 }, [half * 1.5] = { y = -7 },
      [seconds] = { turn = -4 } },
    ["foot left"] = { [0] = { x = -8 }, [half] = { x = 8 }, [half * 1.5] = { y = -10 }, [seconds] = { x = -8 } },
    ["foot right"] = { [0] = { x = 8 }, [half / 2] = { y = -10 }, [half] = { x = -8 }, [seconds] = { x = 8 } } }
end
local strike = { seconds = .8, arm = { [0] = {}, [.25] = { turn = 70 }, [.4] = { turn = -20 }, [.8] = {} },
  all = { [0] = {}, [.25] = { x = 20, turn = 10, ease = "in" }, [.4] = { x = -70, turn = -14 }, [.8] = {} } }
local stand = { seconds = 3, times = 0, body = { [0] = {}, [.5] = { sx = 1.03, sy = .96 }, [1] = {} } }

-- The small monsters' animations: 1 stands, 2 walks, 3 strikes.
for name, look in pairs {
  green = { "#8EDB6B", "#63B847", line("M-24 -50L-32 -76M24 -50L32 -76", 6, "#63B847") .. circle(-32, -78, 9, gold) ..
    circle(32, -78, 9, gold) },
  purple = { "#B79CF7", "#8F73DD",
    shape("M-50 -36Q-66 -66 -48 -84Q-40 -62 -22 -54ZM50 -36Q66 -66 48 -84Q40 -62 22 -54Z",
    paper) },
  orange = { "#FFAE6B", "#EC8640", circle(-44, -48, 20, "#EC8640") .. circle(44, -48, 20, "#EC8640") },
  blue = { "#6CC9F7", "#3EA3DC", line("M-20 -52L-28 -72M0 -56V-80M20 -52L28 -72", 12, "#3EA3DC") },
} do
  skeleton("Animations/monsters/" .. name,
    { first = "1", scale = 1.5, parts = monsterParts(look[1], look[2], look[3], 1),
    motions = { ["1"] = stand, ["2"] = walk(.8), ["3"] = strike } })
end

-- The boss's animations: 1 walks, 2 is hit, 3 is beaten, 4 strikes.
local crown = shape("M-32 -46L-38 -92L-17 -74L0 -100L17 -74L38 -92L32 -46Z", gold) .. circle(0, -72, 6, "#F0443C")
local bossParts = monsterParts("#FF8FA8", "#E5668A", crown, 2.1)
skeleton("Animations/大怪兽", { name = "boss", first = "1", scale = 1.5, parts = bossParts, motions = {
  ["1"] = walk(1.6),
  ["2"] = { seconds = .3, all = { [0] = { ease = "out" }, [.1] = { x = 24, sx = 1.1, sy = .88, turn = 5 },
      [.3] = {} } },
  ["3"] = { seconds = 1.3, shadow = { [0] = {}, [.5] = {}, [.9] = { size = 0 } },
    all = { [0] = {}, [.2] = { sx = 1.2, sy = .75 }, [.5] = { sx = .9, sy = 1.15, ease = "in" },
      [1.3] = { x = 260, y = -520, size = 0, turn = 170 } } },
  ["4"] = strike,
} })

skeleton("Animations/fireball", {
  parts = { { "tail", box = { -116, -34, 36, 34 }, shape("M0 -32Q-50 -26 -112 0Q-50 26 0 32A32 32 0 0 0 0 -32Z",
    "#FF9A62", .85) .. shape("M0 -20Q-36 -16 -70 0Q-36 16 0 20Z", paper) },
    { "star", box = { -36, -36, 36, 36 }, star(0, 0, 30, gold) } },
  motions = { ["1"] = { seconds = .4, star = { [0] = { ease = "even" }, [.4] = { turn = 144 } } } } })

local sparks = { parts = { { "puff", box = { -76, -76, 76, 76 }, circle(0, 0, 50, white) } },
  motions = { ["0"] = { seconds = .1 }, ["1"] = { seconds = .5 } }, first = "0" }
for i = 1, 8 do
  local name, x, y = "spark" .. i, math.cos(i * math.pi / 4), math.sin(i * math.pi / 4)
  sparks.parts[1][2] = sparks.parts[1][2] .. circle(46 * x, 46 * y, 26, white)
  sparks.parts[i + 1] = { name, box = { -22, -22, 22, 22 }, star(0, 0, 18, i % 2 == 0 and gold or "#FF9C8C") }
  sparks.motions["0"][name] = { [0] = { alpha = 0 } }
  sparks.motions["1"][name] = { [0] = { size = .4, ease = "out" }, [.3] = { x = 110 * x, y = 110 * y, turn = 90 },
    [.5] = { x = 124 * x, y = 124 * y + 10, turn = 130, alpha = 0 } }
end
sparks.motions["0"].puff = { [0] = { alpha = 0 } }
sparks.motions["1"].puff = { [0] = { size = .5, ease = "out" }, [.15] = { size = 1.1 },
  [.4] = { size = 1.3, alpha = 0 } }
skeleton("Animations/sparks", sparks)

-- The hearts that count the hero's lives: animation 1 breaks one, 2 brings one in.
skeleton("Animations/life/heart", { first = "0",
  parts = { { "heart", box = { -28, -28, 28, 28 }, thing("red-heart", 0, 0, 54) } },
  motions = { ["0"] = { seconds = .1, heart = { [0] = { size = 0 } } },
    ["1"] = { seconds = .7, heart = { [0] = {}, [.2] = { size = 1.4, ease = "in" },
        [.7] = { y = 60, turn = 40, alpha = 0 } } },
    ["2"] = { seconds = .4, heart = { [0] = { size = 0, ease = "out" }, [.25] = { size = 1.2 }, [.4] = {} } } } })

-- A bar of ten cells: the hero's two kinds of energy, and the boss's health. `cells` says how many cells each of the
-- animations 1 to 11 shows; animation 12 takes the bar away.
local function bar(path, name, sign, colour, cells)
  local figure = { name = name, first = "1", motions = {}, parts = { { "all" },
    { "plate", on = "all", box = { -190, -34, 190, 34 }, box(-190, -34, 380, 68, 34, white, .92) ..
      line("M-101 0H169", 24, "#E4E9E6") },
    { "sign", on = "all", joint = { -154, 0 }, box = { -196, -44, -112, 40 }, at(-154, 0, sign) } } }
  for i = 1, 10 do
    local x = -130 + 29 * i
    figure.parts[#figure.parts + 1] = { "cell" .. i, on = "all", box = { x - 14, -18, x + 14, 18 },
      looks = { on = box(x - 13, -17, 26, 34, 9, colour[2]) .. box(x - 13, -17, 26, 29, 9, colour[1]) } }
  end
  for step = 1, 11 do
    local motion = { seconds = .3, sign = { [0] = {}, [.12] = { size = 1.25 }, [.3] = {} } }
    for i = 1, cells(step) do motion["cell" .. i] = { [0] = "on" } end
    figure.motions[tostring(step)] = motion
  end
  figure.motions["12"] = { seconds = .4, all = { [0] = {}, [.4] = { size = 0 } } }
  skeleton("Animations/life/" .. path, figure)
end
local function filling(step) return step - 1 end
bar("星星能量条", "energy", star(0, 2, 26, gold), { gold, goldEdge }, filling)
bar("闪电能量条", "energy", thing("high-voltage", 0, 0, 56), colours.pinyin, filling)
bar("大怪兽血条", "boss", at(0, 6, bossParts[5][2], .2), { "#FF8FA8", "#E5668A" }, function(step) return 11 - step end)

-- The sign that warns of the boss: it comes, shakes and leaves.
skeleton("Animations/warning", { first = "1", scale = 1.5,
  parts = { { "sign", box = { -330, -130, 330, 100 }, box(-330, -66, 660, 160, 60, violet[2]) ..
    box(-330, -78, 660, 160, 60, violet[1]) .. at(-220, 4, bossParts[5][2], .55) .. text("大怪兽来啦！", 96, 28, 70,
      white) } },
  motions = {
    ["1"] = { seconds = .4, sign = { [0] = { size = 0, ease = "out" }, [.3] = { size = 1.1 }, [.4] = {} } },
    ["2"] = { seconds = 2.4, sign = { [0] = {}, [.3] = { turn = -4 }, [.7] = { turn = 4 }, [1.1] = { turn = -4 },
      [1.5] = { turn = 4 }, [1.8] = {} } },
    ["3"] = { seconds = .3, sign = { [0] = { ease = "in" }, [.3] = { size = 0 } } } } })

return { monster = monsterParts("#8EDB6B", "#63B847", "", 1)[5][2], boss = bossParts[5][2] }
