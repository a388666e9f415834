-- The mascot. Its head is the panda of the emoji set, so that emoji and mascot are the same animal everywhere.
local dark, pale, patch, black = "#433B6B", "#F4F4F4", "#635994", "#1C1C1C"
local coral, coralEdge = "#FF7F6B", "#E4604F"

-- Scales a drawing of the emoji set, which is 32 wide, to the mascot's head.
local function face(inner) return at(0, -188, group(inner, { transform = "translate(-16.03,-18)" }), 5.7) end
local skull = "M2.528 20.07c0-7.495 6.048-13.57 13.5-13.57s13.5 6.066 13.5 13.57c0 3.721-1.485 6.034-3.858 7.45" ..
  "c-2.416 1.44-5.806 1.98-9.642 1.98s-7.226-.54-9.643-1.98c-2.372-1.416-3.857-3.729-3.857-7.45"
local patches = "M7.825 18.937a3.64 3.64 0 0 0 5.14 0a3.64 3.64 0 0 0 0-5.14c-1.418-1.418-3.086-.781-4.504.636" ..
  "s-2.054 3.086-.636 4.504m16.405 0c1.418-1.418.782-3.086-.636-4.504c-1.417-1.417-3.085-2.054-4.503-.636" ..
  "a3.64 3.64 0 0 0 0 5.14a3.64 3.64 0 0 0 5.14 0"
local nose = "M15.545 20.82l-1.013-.834a.714.714 0 0 1 .453-1.264h2.074a.713.713 0 0 1 .453 1.264l-1.014.833a.75.75 0 0 1-.953 0"

local head = face(tag("path", { d = skull, fill = dark, stroke = dark, stroke_width = 2 }) .. shape(skull, pale) ..
  shape(patches, patch) .. shape(nose, black))

local function ear(side) return circle(side * 54, -236, 25.6, dark) end

local function eyes(draw) return face(draw(12.03) .. draw(20.03)) end
local looks = {
  open = eyes(function(x) return box(x - 1, 15, 2, 3, 1, black) .. circle(x + 0.3, 15.8, 0.35, white) end),
  shut = eyes(function(x) return line(("M%g 16.8q1.3 .9 2.6 0"):format(x - 1.3), 0.9, black) end),
  happy = eyes(function(x) return line(("M%g 17.2q1.5 -2.6 3 0"):format(x - 1.5), 1, black) end),
  sad = eyes(function(x) return box(x - 1, 15.8, 2, 2.6, 1, black) .. circle(x - 0.2, 16.6, 0.4, white) end) ..
    face(line("M8.6 12.9l3.2 -1.5M23.46 12.9l-3.2 -1.5", 0.8, dark)),
}
local tongue = '<clipPath id="pandaMouth"><path d="M13.2 22.3h5.66a2.83 3.6 0 0 1-5.66 0"/></clipPath>'
local mouths = {
  smile = face(line("M13.5 23.5c0 .9 .6 1.5 1.25 1.5c.8 0 1.28-.7 1.28-2.2c0 1.5 .5 2.2 1.28 2.2c.65 0 1.25-.6 1.25-1.5",
      1, black)),
  laugh = face(tongue .. shape("M13.2 22.3h5.66a2.83 3.6 0 0 1-5.66 0", black) ..
    tag("g", { clip_path = "url(#pandaMouth)" }, ellipse(16.03, 26, 2, 1.5, coral))),
  round = face(ellipse(16.03, 23.6, 1.3, 1.5, black)),
  small = face(ellipse(16.03, 23.3, 1.7, 0.8, black)),
  sad = face(line("M13.9 24.8q2.13 -2.4 4.26 0", 1, black)),
}

local function arm(side)
  return line(("M%g -104Q%g -88 %g -62"):format(side * 50, side * 70, side * 74), 31, dark)
end
local function leg(side)
  return tag("rect", { x = side * 31 - 26, y = -50, width = 52, height = 50, rx = 24, fill = dark }) ..
    ellipse(side * 31, -17, 13, 11, patch)
end
local body = tag("path",
  { d = "M0 -130C46 -130 62 -98 62 -68C62 -36 36 -22 0 -22C-36 -22 -62 -36 -62 -68C-62 -98 -46 -130 0 -130Z",
  fill = pale, stroke = dark, stroke_width = 6 })
local scarf = shape("M14 -98L46 -72Q34 -62 22 -66L6 -96Z", coralEdge) .. line("M-41 -114Q0 -94 41 -114", 21, coral)

-- Two breaths: the body grows a little, and the head moves with it.
local breathing = { [0] = {}, [0.8] = { sx = 0.99, sy = 1.035 }, [1.6] = {}, [2.4] = { sx = 0.99, sy = 1.035 },
  [3.2] = {} }
local looking = { [0] = {}, [0.9] = { turn = 3, y = -1.5 }, [1.7] = {}, [2.5] = { turn = -3, y = -1.5 }, [3.3] = {} }

-- Adds the keys of a hop, `from` seconds after the animation's start; it begins with a crouch and ends with the
-- landing.
local function hop(keys, from, height, length)
  keys[from] = { sx = 1.08, sy = 0.86 }
  keys[from + 0.1] = { sx = 0.94, sy = 1.08, y = -height * 0.3, ease = "out" }
  keys[from + length / 2] = { y = -height, ease = "in" }
  keys[from + length - 0.05] = { sx = 0.97, sy = 1.04 }
  keys[from + length + 0.07] = { sx = 1.09, sy = 0.88 }
  return keys
end

local parts = {
  { "all", joint = { 0, 0 } },
  { "leg left", on = "all", joint = { -31, -40 }, box = { -60, -52, -2, 2 }, leg(-1) },
  { "leg right", on = "all", joint = { 31, -40 }, box = { 2, -52, 60, 2 }, leg(1) },
  { "body", on = "all", joint = { 0, -24 }, box = { -67, -135, 67, -18 }, body },
  { "scarf", on = "body", joint = { 0, -112 }, box = { -54, -126, 54, -62 }, scarf },
  { "ear left", on = "head", joint = { -42, -222 }, box = { -82, -264, -26, -208 }, ear(-1) },
  { "ear right", on = "head", joint = { 42, -222 }, box = { 26, -264, 82, -208 }, ear(1) },
  { "head", on = "body", joint = { 0, -124 }, box = { -86, -262, 86, -114 }, head },
  { "cheeks", on = "head", joint = { 0, -160 }, box = { -66, -172, 66, -146 },
    looks = { pink = ellipse(-52, -159, 13, 9, coral, 0.45) .. ellipse(52, -159, 13, 9, coral, 0.45) } },
  { "eyes", on = "head", joint = { 0, -196 }, box = { -48, -232, 48, -178 }, looks = looks, look = "open" },
  { "mouth", on = "head", joint = { 0, -160 }, box = { -24, -168, 24, -138 }, looks = mouths, look = "smile" },
  { "arm left", on = "body", joint = { -50, -102 }, box = { -92, -122, -32, -44 }, arm(-1) },
  { "arm right", on = "body", joint = { 50, -102 }, box = { 32, -122, 92, -44 }, arm(1) },
}

local description = {
  first = "idle",
  also = { ["1"] = "happy", ["2"] = "idle" },
  parts = parts,
  motions = {
    -- The usual animation while nothing happens: three seconds of small movements, then a rest with one more blink.
    idle = { seconds = 7, times = 0, body = breathing, head = looking,
      ["ear left"] = { [0] = {}, [2.6] = {}, [2.7] = { turn = -12 }, [2.8] = {}, [2.9] = { turn = -12 }, [3] = {} },
      eyes = { [0] = "open", [1.2] = "shut", [1.33] = "open", [5.4] = "shut", [5.53] = "open" } },

    wave = { seconds = 2.2,
      ["arm right"] = { [0] = {}, [0.3] = { turn = -128 }, [0.55] = { turn = -92 }, [0.8] = { turn = -128 },
        [1.05] = { turn = -92 }, [1.3] = { turn = -128 }, [1.55] = { turn = -92 }, [1.75] = { turn = -120 },
        [2.15] = {} },
      ["arm left"] = { [0] = {}, [0.4] = { turn = 14 }, [1.7] = { turn = 14 }, [2.1] = {} },
      body = { [0] = {}, [0.35] = { turn = -3 }, [1.7] = { turn = -3 }, [2.1] = {} },
      head = { [0] = {}, [0.4] = { turn = 8 }, [1.1] = { turn = 4 }, [1.7] = { turn = 8 }, [2.15] = {} },
      eyes = { [0] = "open", [0.25] = "happy", [1.9] = "open" },
      mouth = { [0] = "smile", [0.25] = "laugh", [1.9] = "smile" },
      cheeks = { [0] = "none", [0.25] = "pink", [1.9] = "none" } },

    walk = { seconds = 0.8, times = 0, cues = { [0.2] = "step", [0.6] = "step" },
      all = { [0] = { turn = 0 }, [0.2] = { turn = 4, y = -5 }, [0.4] = {}, [0.6] = { turn = -4, y = -5 }, [0.8] = {} },
      ["leg left"] = { [0] = {}, [0.2] = { y = -15, turn = 10 }, [0.4] = {}, [0.8] = {} },
      ["leg right"] = { [0] = {}, [0.4] = {}, [0.6] = { y = -15, turn = -10 }, [0.8] = {} },
      ["arm left"] = { [0] = {}, [0.2] = { turn = 24 }, [0.4] = {}, [0.6] = { turn = -8 }, [0.8] = {} },
      ["arm right"] = { [0] = {}, [0.2] = { turn = 8 }, [0.4] = {}, [0.6] = { turn = -24 }, [0.8] = {} },
      head = { [0] = {}, [0.2] = { turn = -3 }, [0.4] = {}, [0.6] = { turn = 3 }, [0.8] = {} },
      scarf = { [0] = {}, [0.3] = { turn = 5 }, [0.7] = { turn = -5 }, [0.8] = {} } },

    stop = { seconds = 0.3, all = { [0] = { y = -5 }, [0.12] = { sx = 1.06, sy = 0.93 }, [0.3] = {} } },

    -- The animation of a mascot that has arrived: it waves, then stands and blinks now and then.
    welcome = { seconds = 14, times = 0,
      ["arm right"] = { [0] = {}, [0.3] = { turn = -128 }, [0.55] = { turn = -92 }, [0.8] = { turn = -128 },
        [1.05] = { turn = -92 }, [1.3] = { turn = -128 }, [1.75] = {} },
      body = { [0] = {}, [0.8] = { sx = 0.99, sy = 1.035 }, [1.6] = {} },
      head = { [0] = {}, [0.4] = { turn = 8 }, [1.1] = { turn = 4 }, [1.7] = {} },
      eyes = { [0] = "happy", [1.7] = "open", [5.2] = "shut", [5.33] = "open", [10.1] = "shut", [10.23] = "open" },
      mouth = { [0] = "laugh", [1.7] = "smile" } },

    jump = { seconds = 1.2, cues = { [0.8] = "land" },
      all = hop({ [0] = {}, [1.15] = {} }, 0.2, 120, 0.6),
      ["arm left"] = { [0] = {}, [0.2] = { turn = -16 }, [0.4] = { turn = 118 }, [0.7] = { turn = 100 },
        [0.9] = { turn = 10 }, [1.1] = {} },
      ["arm right"] = { [0] = {}, [0.2] = { turn = 16 }, [0.4] = { turn = -118 }, [0.7] = { turn = -100 },
        [0.9] = { turn = -10 }, [1.1] = {} },
      ["leg left"] = { [0] = {}, [0.25] = {}, [0.45] = { turn = 16, y = 6 }, [0.8] = {} },
      ["leg right"] = { [0] = {}, [0.25] = {}, [0.45] = { turn = -16, y = 6 }, [0.8] = {} },
      mouth = { [0] = "smile", [0.25] = "laugh", [0.95] = "smile" } },

    happy = { seconds = 2, cues = { [0.6] = "land", [1.25] = "land" },
      all = hop(hop({ [0] = {}, [1.75] = {} }, 0.12, 46, 0.48), 0.8, 46, 0.48),
      ["arm left"] = { [0] = {}, [0.25] = { turn = 122 }, [0.5] = { turn = 98 }, [0.75] = { turn = 122 },
        [1] = { turn = 98 },
        [1.25] = { turn = 122 }, [1.5] = { turn = 100 }, [1.9] = {} },
      ["arm right"] = { [0] = {}, [0.25] = { turn = -122 }, [0.5] = { turn = -98 }, [0.75] = { turn = -122 },
        [1] = { turn = -98 },
        [1.25] = { turn = -122 }, [1.5] = { turn = -100 }, [1.9] = {} },
      head = { [0] = {}, [0.4] = { turn = -6 }, [1.05] = { turn = 6 }, [1.7] = {} },
      eyes = { [0] = "open", [0.15] = "happy", [1.75] = "open" },
      mouth = { [0] = "smile", [0.15] = "laugh", [1.75] = "smile" },
      cheeks = { [0] = "none", [0.15] = "pink", [1.75] = "none" } },

    -- The sad panda holds its last pose until another animation starts.
    sad = { seconds = 1.8,
      body = { [0] = {}, [0.5] = { sx = 1.02, sy = 0.94 } },
      head = { [0] = {}, [0.5] = { turn = 5, y = 7 }, [0.85] = { turn = -3, y = 8 }, [1.2] = { turn = 5, y = 7 },
        [1.6] = { turn = 3, y = 7 } },
      ["ear left"] = { [0] = {}, [0.5] = { turn = -14, y = 5 } },
      ["ear right"] = { [0] = {}, [0.5] = { turn = 14, y = 5 } },
      ["arm left"] = { [0] = {}, [0.5] = { turn = -14 } },
      ["arm right"] = { [0] = {}, [0.5] = { turn = 14 } },
      eyes = { [0] = "open", [0.2] = "sad", [1.1] = "shut", [1.25] = "sad" },
      mouth = { [0] = "smile", [0.2] = "sad" } },

    -- The panda sleeps: it breathes slowly, with closed eyes.
    sleep = { seconds = 4, times = 0,
      body = { [0] = { sx = 1.02, sy = 0.94 }, [2] = { sx = 1, sy = 0.98 }, [4] = { sx = 1.02, sy = 0.94 } },
      head = { [0] = { turn = 9, y = 8 }, [2] = { turn = 7, y = 5 }, [4] = { turn = 9, y = 8 } },
      eyes = { [0] = "shut" }, mouth = { [0] = "small" } },

    talk = { seconds = 1.8, times = 0,
      mouth = { [0] = "round", [0.13] = "laugh", [0.3] = "small", [0.42] = "round", [0.58] = "laugh", [0.75] = "smile",
        [0.95] = "laugh", [1.1] = "small", [1.22] = "round", [1.37] = "laugh", [1.55] = "smile" },
      head = { [0] = {}, [0.3] = { turn = 3, y = 1 }, [0.75] = { turn = -3 }, [1.2] = { turn = 2, y = 1 }, [1.6] = {} },
      body = { [0] = {}, [0.45] = { sy = 1.02 }, [0.9] = {}, [1.3] = { sy = 1.02 }, [1.7] = {} },
      ["arm right"] = { [0] = {}, [0.35] = { turn = -52 }, [0.7] = { turn = -38 }, [1.05] = { turn = -56 },
        [1.6] = {} },
      eyes = { [0] = "open", [0.8] = "shut", [0.92] = "open" } },
  },
}
local panda = skeleton("Skeletons/panda", description)

-- The mascot in the app centre: it walks, stops, welcomes the child and jumps.
local moves = description.motions
skeleton("Skeletons/host", { first = "3", parts = parts,
  motions = { ["1"] = moves.walk, ["2"] = moves.stop, ["3"] = moves.welcome, ["4"] = moves.jump } })

-- A reward while writing: a hungry panda whose mouth waters with each stroke, and who eats when the character is
-- finished.
local bamboo = line("M-6 40L6 -34", 15, "#5CB85C") .. line("M-3.5 22L-2 12M0.5 0L2 -10", 15, "#4A9A4A") ..
  shape("M4 -20Q30 -46 44 -30Q28 -14 4 -20Z", "#7FD17F") .. shape("M2 -26Q-20 -50 -30 -34Q-18 -20 2 -26Z", "#6CC66C")
local eater = { table.unpack(parts) }
eater[#eater + 1] = { "meal", on = "body", joint = { 0, -150 } }
eater[#eater + 1] = { "food", on = "meal", joint = { 0, -150 }, box = { -50, -200, 50, -100 },
  looks = { bamboo = at(0, -150, bamboo), apple = thing("red-apple", 0, -150, 80),
    cookie = thing("cookie", 0, -150, 80) } }

local flying = { [0] = { x = 150, y = -120, size = 0, ease = "out" }, [0.25] = { x = 140, y = -110, size = 1.3 },
  [0.5] = { x = 130, y = -100, size = 1.1, ease = "in" }, [0.95] = { y = 2, size = 0.7, turn = -200 },
  [1.1] = { y = 6, size = 0, turn = -220 } }
local function eating(food)
  return { seconds = 1.1, meal = flying, food = { [0] = food },
    head = { [0] = {}, [0.3] = { turn = 8 }, [0.95] = {}, [1.1] = { y = 3 } },
    ["arm left"] = { [0] = {}, [0.3] = { turn = 70 }, [1.1] = { turn = 20 } },
    ["arm right"] = { [0] = {}, [0.3] = { turn = -110 }, [1.1] = { turn = -20 } },
    eyes = { [0] = "open", [0.95] = "happy" }, mouth = { [0] = "laugh", [1] = "small" } }
end
local chewing = {}
for i = 0, 8 do chewing[i * 0.16] = i % 2 == 0 and "small" or "smile" end
local joy = { [0] = {}, [0.25] = { turn = 122 }, [0.75] = { turn = 98 }, [1.25] = { turn = 122 }, [1.9] = {} }
local otherJoy = { [0] = {}, [0.25] = { turn = -122 }, [0.75] = { turn = -98 }, [1.25] = { turn = -122 }, [1.9] = {} }

panda.hungry = {
  first = "hungry",
  parts = eater,
  motions = {
    ["1"] = eating "bamboo", ["2"] = eating "apple", ["3"] = eating "cookie",
    hungry = { seconds = 6, times = 0, body = breathing, head = looking,
      eyes = { [0] = "open", [1.2] = "shut", [1.33] = "open", [4.4] = "shut", [4.53] = "open" },
      ["arm right"] = { [0] = {}, [1.9] = {}, [2.1] = { turn = 34 }, [2.3] = { turn = 20 }, [2.5] = { turn = 34 },
        [2.7] = { turn = 20 }, [3] = {} } },
    wantEat = { seconds = 1, times = 0,
      body = { [0] = {}, [0.25] = { sy = 1.04 }, [0.5] = {}, [0.75] = { sy = 1.04 }, [1] = {} },
      head = { [0] = { turn = 6 }, [0.5] = { turn = 9, y = -3 }, [1] = { turn = 6 } },
      ["arm left"] = { [0] = { turn = 60 }, [0.5] = { turn = 74 }, [1] = { turn = 60 } },
      ["arm right"] = { [0] = { turn = -60 }, [0.5] = { turn = -74 }, [1] = { turn = -60 } },
      mouth = { [0] = "laugh" }, cheeks = { [0] = "pink" } },
    eat = { seconds = 1.5, eyes = { [0] = "happy" }, mouth = chewing, cheeks = { [0] = "pink" },
      head = { [0] = { y = 3 }, [0.3] = {}, [0.6] = { y = 3 }, [0.9] = {}, [1.2] = { y = 3 }, [1.5] = {} } },
    over = { seconds = 2, all = hop(hop({ [0] = {}, [1.75] = {} }, 0.12, 46, 0.48), 0.8, 46, 0.48),
      ["arm left"] = joy, ["arm right"] = otherJoy,
      eyes = { [0] = "happy" }, mouth = { [0] = "laugh" }, cheeks = { [0] = "pink" } },
  },
}

-- A reward while writing: a muddy panda in a tub. Each stroke scrubs it, and the finished character washes off the mud.
local mud = "#A9744F"
local function splash(x, y, size)
  return at(x, y, ellipse(0, 0, 13, 9, mud) .. circle(-10, 5, 5, mud) .. circle(11, -5, 6, mud) .. circle(6, 8, 4, mud),
    size)
end
local tub = shape("M-104 -92H104L90 -14Q88 0 74 0H-74Q-88 0 -90 -14Z", "#2F94D6") ..
  shape("M-104 -96H104L92 -22Q90 -8 76 -8H-76Q-90 -8 -92 -22Z", "#4FB5F5")
    .. shape("M-84 -70L-76 -24Q-75 -18 -68 -18H-60L-70 -70Z", white, 0.35) ..
  box(-114, -108, 228, 24, 12, "#DDF1FD") .. box(-114, -108, 228, 17, 8.5, white)
local foam = ""
for i = -4, 4 do foam = foam .. circle(i * 21, -112 - 7 * (i % 2), 16 + 3 * (i % 3), white) end
for i = -3, 3 do foam = foam .. circle(i * 26 + 4, -108, 7, "#DDF1FD") end

local bather = { table.unpack(parts) }
for _, part in ipairs {
  { "mud", on = "head", joint = { 0, -190 }, box = { -80, -256, 80, -122 },
    splash(-48, -222, 1.1) .. splash(40, -240, 0.9) .. splash(58, -168, 1.1) .. splash(-30, -146, 0.8) },
  { "foam", on = "all", joint = { 0, -100 }, box = { -108, -142, 108, -84 }, foam },
  { "tub", on = "all", joint = { 0, 0 }, box = { -116, -110, 116, 2 }, tub },
  { "hand", on = "all", joint = { 0, -240 } },
  { "scrubber", on = "hand", joint = { 0, -240 }, box = { -36, -276, 36, -204 },
    looks = { sponge = thing("sponge", 0, -240, 66), soap = thing("soap", 0, -240, 66) } },
} do bather[#bather + 1] = part end
local bubbles, drops = {}, {}
for i = 1, 6 do
  local x = (i - 3.5) * 34
  local bubble, drop = "bubble " .. i, "drop " .. i
  bather[#bather + 1] = { bubble, on = "all", joint = { x, -120 }, box = { x - 15, -135, x + 15, -105 },
    circle(x, -120, 13, "#BDE6FB", 0.75) .. circle(x - 4, -125, 4, white) }
  bather[#bather + 1] = { drop, on = "all", joint = { x, -290 }, box = { x - 8, -304, x + 8, -276 },
    shape(("M%g -302Q%g -286 %g -284A7 7 0 0 1 %g -284Q%g -286 %g -302Z"):format(x, x + 8, x + 7, x - 7, x - 8, x),
      "#4FB5F5") }
  bubbles[i], drops[i] = bubble, drop
end

local function hidden(motion, names)
  for _, name in ipairs(names) do motion[name] = { [0] = { alpha = 0 } } end
  return motion
end
-- Bubbles rise from the tub one after the other.
local function foaming(motion, seconds)
  for i, name in ipairs(bubbles) do
    local from = seconds * (i * 5 % 6) / 12
    motion[name] = { [0] = { size = 0, alpha = 0, ease = "hold" },
      [from + 0.01] = { size = 0.3, alpha = 1, ease = "out" },
      [from + seconds / 2 - 0.02] = { x = i % 2 == 0 and 16 or -16, y = -90 - 12 * (i % 3), alpha = 0 } }
  end
  return motion
end
local function scrubbing(with)
  return hidden(foaming({ seconds = 1.2, times = 0,
    scrubber = { [0] = with }, eyes = { [0] = "happy" }, mouth = { [0] = "laugh" }, cheeks = { [0] = "pink" },
    hand = { [0] = { x = -44, y = 8, turn = -12 }, [0.3] = { x = 40, y = 4, turn = 12 },
      [0.6] = { x = -44, y = 8, turn = -12 },
      [0.9] = { x = 52, y = 30, turn = 20 }, [1.2] = { x = -44, y = 8, turn = -12 } },
    head = { [0] = { turn = -4 }, [0.3] = { turn = 4 }, [0.6] = { turn = -4 }, [0.9] = { turn = 4 },
      [1.2] = { turn = -4 } } }, 1.2), drops)
end
local washing = foaming({ seconds = 1.8, mud = { [0] = {}, [0.5] = {}, [1.5] = { alpha = 0 } },
  head = { [0] = {}, [0.3] = { turn = -7 }, [0.6] = { turn = 7 }, [0.9] = { turn = -7 }, [1.2] = { turn = 7 },
    [1.6] = {} },
  eyes = { [0] = "shut" }, mouth = { [0] = "laugh" }, cheeks = { [0] = "pink" } }, 1.8)
for i, name in ipairs(drops) do
  local keys, from = { [0] = { y = 6, alpha = 0 } }, 0.1 + (i * 5 % 6) * 0.05
  for fall = 0, 3 do
    keys[from + fall * 0.4] = { y = 6, alpha = 1, ease = "in" }
    keys[from + fall * 0.4 + 0.34] = { y = 150, alpha = fall == 3 and 0 or 0.2, ease = "hold" }
  end
  washing[name] = keys
end

panda.bathing = {
  first = "idle",
  parts = bather,
  motions = {
    idle = hidden(hidden({ seconds = 6, times = 0, body = breathing, head = looking,
      eyes = { [0] = "open", [1.2] = "shut", [1.33] = "open", [4.4] = "shut", [4.53] = "open" } }, bubbles), drops),
    ["1"] = scrubbing "sponge", ["2"] = scrubbing "soap",
    wash = washing,
    over = hidden(hidden({ seconds = 2, mud = { [0] = { alpha = 0 } },
          body = hop(hop({ [0] = {}, [1.75] = {} }, 0.12, 40, 0.48), 0.8, 40, 0.48),
      ["arm left"] = joy, ["arm right"] = otherJoy, eyes = { [0] = "happy" }, mouth = { [0] = "laugh" },
      cheeks = { [0] = "pink" } }, bubbles), drops),
  },
}

-- The mascot as SVG for pictures, standing on the origin, 265 high. `looks` chooses among the looks of its parts,
-- `turns` turns parts by so many degrees.
function panda.drawn(looks, turns)
  local drawn = ""
  for _, part in ipairs(parts) do
    local body = part[2] or part.looks and part.looks[looks[part[1]] or part.look] or ""
    local turn = turns[part[1]]
    drawn = drawn .. (turn and group(body,
        { transform = ("rotate(%d %g %g)"):format(turn, table.unpack(part.joint)) }) or body)
  end
  return drawn
end

return panda
