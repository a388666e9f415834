-- The animated figures of the course scene. Their animations have the names that the stages of a course play.
local amber, red = colours.knowledge, colours.literacy
local function figure(name, parts, motions) skeleton("Skeletons/Knowledge/" .. name,
  { parts = parts, motions = motions }) end
local function star(name, x, y, size, on)
  return { name, on = on, joint = { x, y }, box = { x - size / 2, y - size / 2, x + size / 2, y + size / 2 },
    thing("star", x, y, size) }
end
local gone = { [0] = { alpha = 0 } }

-- Stars at the corners of the chosen answer's card. The scene shows this figure at 54 percent of its size.
local twinkle = { [0] = { size = 0, ease = "out" }, [.25] = { size = 1.3, turn = 30 }, [.5] = {} }
figure("on_select", { star("left", -316, -350, 130), star("right", 326, 300, 100) },
  { idle = { seconds = .5, left = twinkle, right = twinkle } })

figure("speaker", {
  { "disc", joint = { 0, 0 }, box = { -50, -50, 50, 58 }, circle(0, 8, 50, amber[2]) .. circle(0, 0, 50, amber[1]) ..
    shape("M-30 -10h13l17 -16v52l-17 -16h-13Z", white) },
  { "near", joint = { 0, 0 }, box = { 6, -18, 22, 18 }, line("M11 -12q10 12 0 24", 6, white) },
  { "far", joint = { 0, 0 }, box = { 16, -28, 38, 28 }, line("M21 -23q20 23 0 46", 6, white) },
}, {
  idle = { seconds = .1, disc = { [0] = {} } },
  ["2"] = { seconds = .8, near = { [0] = { alpha = 0 }, [.25] = {} },
    far = { [0] = { alpha = 0 }, [.25] = { alpha = 0 }, [.5] = {} } },
})

local sparks, flight = {}, { seconds = .9 }
for i = 1, 12 do
  local angle, far = i * math.pi / 6, i % 2 == 0 and 250 or 190
  local x, y = far * math.cos(angle), far * math.sin(angle)
  sparks[i] = star("star" .. i, 0, 0, i % 2 == 0 and 64 or 44)
  flight["star" .. i] = { [0] = { size = .2, ease = "out" }, [.5] = { x = x, y = y, turn = 120 },
    [.8] = { x = x * 1.1, y = y * 1.1 + 30, turn = 170, size = .5, alpha = 0 } }
end
figure("fireworks", sparks, { idle = flight })

local function lands(second) return { [0] = { size = 0, ease = "hold" }, [second] = { size = 0, ease = "out" },
  [second + .2] = { size = 1.25 }, [second + .3] = {} } end
figure("complete", {
  { "board", joint = { 0, 0 }, box = { -310, -240, 310, 224 }, box(-310, -196, 620, 420, 56, colours.cream[2]) ..
    box(-310, -210, 620, 420, 56, paper) .. text("真棒！", 14, -70, 64, amber[2]) },
  star("left", -140, -206, 120, "board"), star("right", 140, -206, 120, "board"), star("middle", 0, -232, 160, "board"),
}, { idle = { seconds = 1, board = { [0] = { size = .4, alpha = 0, ease = "out" }, [.3] = {} }, left = lands(.2),
  middle = lands(.4), right = lands(.6) } })

-- The button that launches the rocket, with its lower edge on the origin.
local asleep, pressed = { [0] = { y = 22 } }, { [0] = {}, [.1] = { y = 36 }, [.3] = { y = 22 } }
figure("launch", {
  { "glow", joint = { 0, -210 }, box = { -190, -400, 190, -20 }, circle(0, -210, 190, "#FFE28A", .55) },
  { "cap", joint = { 0, -170 }, box = { -120, -310, 120, -140 },
    shape("M-120 -140V-190A120 120 0 0 1 120 -190V-140Z", "#F0503C") ..
    line("M-34 -226L0 -262L34 -226M0 -258V-204", 18, white) },
  { "stand", joint = { 0, 0 }, box = { -160, -170, 160, 0 },
    box(-130, -130, 260, 130, 20, "#7A63D6") .. box(-160, -170, 320, 70, 35, "#C9BDF8") },
  { "hand", joint = { 60, -270 }, box = { 0, -500, 220, -270 }, thing("backhand-index-pointing-down", 110, -385, 220) },
}, {
  idle = { seconds = .1, cap = asleep, glow = gone, hand = gone },
  ["2"] = { seconds = .3, cap = pressed, glow = gone, hand = gone },
  ["3"] = { seconds = 3, glow = { [0] = { size = .8 }, [.4] = { size = 1.05 }, [.8] = { size = .8 } },
    hand = { [0] = { x = -70, y = -40 }, [.4] = { x = -70 }, [.8] = { x = -70, y = -40 } } },
})

local function lamp(name, x) return { name, joint = { x, 34 }, box = { x - 18, 16, x + 18, 52 },
  circle(x, 34, 18, "#FFE28A") } end
local lit = { [0] = { alpha = .2 }, [.2] = {} }
local dim = { [0] = { alpha = .2 } }
figure("pad", {
  { "deck", joint = { 0, 0 }, box = { -270, 0, 270, 130 },
    shape("M-200 60H200L240 130H-240Z", "#5C66A8") .. box(-270, 0, 540, 68, 30, "#8F9BD8") },
  lamp("first", -120), lamp("second", 0), lamp("third", 120),
}, {
  idle = { seconds = .3, first = dim, second = dim, third = dim },
  ["2"] = { seconds = .7, first = lit, second = dim, third = dim },
  ["3"] = { seconds = .2, second = lit, third = dim },
  ["4"] = { seconds = .4, third = lit },
})

-- The rocket, standing on the origin. Its window is the slot "hz", in which the scene shows what was learned.
local burning = { [0] = { sy = .8 }, [.1] = { sy = 1.15 }, [.2] = { sy = .8 } }
figure("rocket", {
  { "flame", joint = { 0, -20 }, box = { -60, -24, 60, 140 }, shape("M-56 -22Q-66 60 0 138Q66 60 56 -22Z", amber[1]) ..
    shape("M-30 -22Q-34 34 0 84Q34 34 30 -22Z", "#FFF0A8") },
  { "body", joint = { 0, 0 }, box = { -180, -440, 180, 2 },
    shape("M-100 -170Q-190 -110 -176 0L-84 -50ZM100 -170Q190 -110 176 0L84 -50Z", red[2]) ..
    box(-66, -50, 132, 40, 14, "#8F9BD8") .. shape("M-92 -40Q-190 -280 0 -436Q190 -280 92 -40Z", white) ..
    shape("M-80 -346Q-48 -396 0 -436Q48 -396 80 -346Q0 -372 -80 -346Z", red[1]) .. circle(0, -204, 112,
      colours.pinyin[1]) },
  { "hz", on = "body", joint = { 0, -204 }, box = { -100, -304, 100, -104 }, circle(0, -204, 100, "#F2FBFF") },
}, {
  idle = { seconds = .1, flame = gone },
  ["5"] = { seconds = .4, flame = gone, body = { [0] = {}, [.15] = { sy = .94, sx = 1.04 }, [.4] = {} } },
  ["7"] = { seconds = .2, flame = gone, body = { [0] = {}, [.07] = { turn = -2 }, [.14] = { turn = 2 }, [.2] = {} } },
  ["2"] = { seconds = .2, flame = burning },
  ["4"] = { seconds = .6, flame = { [0] = {}, [.6] = { size = .55 } } },
})

figure("plane", { { "plane", joint = { 0, 0 }, box = { -75, -75, 75, 75 }, thing("small-airplane", 0, 0, 150) } },
  { ["1"] = { seconds = 10, times = 0, plane = { [0] = {}, [2] = { x = 40, y = -34, turn = -6 }, [4] = {} } } })
