-- The word cards for colouring, by category. A card's number is its place in this table. Each picture is drawn around
-- the origin, at most 235 to each side, as two to four areas in the order in which they are painted:
--   [1], [2]   the colour that the hint suggests, and the outline; pieces of an outline do not overlap
--   details    lines drawn over the paint, at most `reach` (10) beyond the outline's box
--   behind     set if the area lies behind the areas before it instead of in front of them
--   joint      the point around which the area turns when the figure moves; `swings` is by how many degrees
local outlines = use "painting/outlines"
local oval, slab = outlines.oval, outlines.slab

local red, orange, yellow, green = "#F54540", "#FE8C23", "#FFD92E", "#4CD640"
local sky, blue, violet, pink = "#31C7FC", "#7561F9", "#B970FA", "#FC61A9"

local function stroke(path, width) return line(path, width or 7, ink) end
local function eye(x, y, size)
  size = size or 13
  return ellipse(x, y, size, size * 1.2, ink) .. circle(x + size * 0.3, y - size * 0.4, size * 0.38, white)
end
local function face(x, y, apart)
  return eye(x - apart, y) .. eye(x + apart, y) .. at(x, y + 30, stroke("M-20 0 Q0 22 20 0"))
end
local function pane(path) return shape(path, white) .. stroke(path) end
local function shine(path) return line(path, 12, white, nil, 0.7) end

local animals = {
  { "pig", "小猪", does = "hop", teaches = true,
    { pink, oval(0, -62, 158, 132), joint = { 0, 50 }, swings = 5,
      details = eye(-66, -92, 15) .. eye(66, -92, 15) .. shape(oval(0, -34, 54, 38), white, 0.45)
        .. stroke(oval(0, -34, 54, 38)) .. ellipse(-19, -34, 8, 13, ink) .. ellipse(19, -34, 8, 13, ink)
        .. stroke("M-28 24 Q0 44 28 24") },
    { orange, "M-90 20 C-150 70 -150 150 -112 186 L-112 208 Q-112 226 -94 226 L-52 226 Q-34 226 -34 208 L-34 200 "
        .. "L34 200 L34 208 Q34 226 52 226 L94 226 Q112 226 112 208 L112 186 C150 150 150 70 90 20 Z", behind = true,
      reach = 70, details = stroke("M136 140 C176 156 200 122 180 110 C158 102 162 146 200 148")
        .. stroke("M-73 226 V208 M73 226 V208 M-78 104 Q-74 146 -44 140 M78 104 Q74 146 44 140") },
    { red, "M-140 -90 Q-200 -150 -176 -228 Q-100 -230 -46 -166 Z M140 -90 Q200 -150 176 -228 Q100 -230 46 -166 Z",
      behind = true, joint = { 0, 50 }, swings = 5 } },
  { "cat", "小猫", does = "hop",
    { orange, "M-142 -120 Q-160 -180 -146 -228 Q-96 -218 -66 -180 Q-20 -192 26 -180 Q56 -218 106 -228 "
        .. "Q120 -180 102 -120 C150 -30 90 44 -20 44 C-130 44 -190 -30 -142 -120 Z", joint = { -20, 30 }, swings = 6,
      reach = 50, details = eye(-78, -78, 15) .. eye(38, -78, 15) .. shape("M-34 -50 L-6 -50 L-20 -32 Z", ink)
        .. stroke("M-34 -50 L-6 -50 L-20 -34 Z M-20 -34 Q-24 -6 -50 -16 M-20 -34 Q-16 -6 10 -16")
        .. stroke("M-120 -42 L-190 -54 M-120 -22 L-186 -8 M80 -42 L150 -54 M80 -22 L146 -8", 5) },
    { yellow, "M-86 10 C-140 70 -160 160 -130 206 Q-120 226 -92 226 L52 226 Q80 226 90 206 C120 160 100 70 46 10 Z",
      behind = true, details = stroke("M-20 140 V226 M-76 150 V226 M36 150 V226") },
    { pink, "M70 212 C190 226 236 140 222 50 C214 6 152 14 158 58 C166 120 150 156 70 148 Z", behind = true,
      joint = { 90, 180 }, swings = 10 } },
  { "fish", "小鱼", does = "swim",
    { sky, "M-228 0 C-170 -160 40 -160 128 0 C40 160 -170 160 -228 0 Z",
      details = eye(-146, -26, 16) .. stroke("M-196 26 Q-172 46 -148 34 M-92 -70 Q-52 0 -92 70")
        .. stroke("M-14 -62 Q14 -38 -14 -14 M-14 14 Q14 38 -14 62 M36 -24 Q64 0 36 24", 6) },
    { orange, "M90 0 Q140 -110 228 -120 Q232 -50 196 0 Q232 50 228 120 Q140 110 90 0 Z", behind = true,
      joint = { 110, 0 }, swings = 12, details = stroke("M150 -24 L192 -62 M150 24 L192 62", 6) },
    { yellow, "M-116 -90 Q-70 -210 50 -198 Q66 -130 40 -60 Z M-86 100 Q-50 200 40 190 Q52 130 30 70 Z", behind = true,
      swings = 3 } },
  { "duck", "小鸭子", does = "swim",
    { yellow, "M-110 -20 C-190 -70 -170 -206 -66 -206 C36 -206 56 -80 -6 -22 C60 6 140 0 200 -52 "
        .. "C250 80 170 196 10 196 C-170 196 -200 50 -110 -20 Z", reach = 40,
      details = eye(-92, -130, 15) .. stroke("M-66 -206 Q-62 -228 -40 -230") },
    { sky, "M-36 76 C-10 22 70 60 140 36 C140 120 70 156 20 150 C-24 144 -48 110 -36 76 Z", joint = { -20, 90 },
      swings = -14, details = stroke("M40 96 Q74 98 102 82", 6) },
    { orange, "M-140 -128 Q-186 -116 -226 -126 C-240 -70 -190 -44 -130 -62 Q-118 -96 -140 -128 Z",
      joint = { -130, -95 }, swings = 6, details = stroke("M-222 -92 Q-184 -80 -152 -92", 6) } },
}

local food = {
  { "apple", "苹果", does = "hop",
    { red,
      "M0 -96 C80 -160 204 -110 196 24 C190 150 100 250 0 212 C-100 250 -190 150 -196 24 C-204 -110 -80 -160 0 -96 Z",
      reach = 90, details = stroke("M0 -96 Q-2 -150 -30 -188", 14) .. face(0, 40, 60)
        .. shine("M-150 0 Q-146 -56 -104 -72") },
    { green, "M8 -140 C16 -220 90 -240 164 -222 C150 -150 80 -116 8 -140 Z", joint = { 8, -140 }, swings = -12,
      details = stroke("M8 -140 Q60 -180 112 -194", 6) } },
  { "pear", "梨", does = "sway",
    { yellow,
      "M0 -150 C70 -150 72 -70 100 -24 C200 90 160 228 0 228 C-160 228 -200 90 -100 -24 C-72 -70 -70 -150 0 -150 Z",
      reach = 70, details = stroke("M0 -150 Q-4 -186 -28 -210", 14) .. face(0, 84, 54)
        .. shine("M-120 110 Q-120 66 -96 34") },
    { green, "M4 -170 C30 -240 110 -240 166 -204 C130 -140 60 -130 4 -170 Z", joint = { 4, -170 }, swings = -12,
      details = stroke("M4 -170 Q60 -192 116 -194", 6) } },
  { "cherry", "樱桃", does = "sway",
    { red, oval(-112, 104, 106, 102), joint = { 10, -170 }, swings = 4, reach = 190,
      details = stroke("M-104 20 Q-80 -110 10 -170", 11) .. face(-112, 100, 38) },
    { pink, oval(116, 126, 106, 102), joint = { 10, -170 }, swings = -4, reach = 210,
      details = stroke("M110 42 Q90 -90 10 -170", 11) .. face(116, 122, 38) },
    { green, "M10 -170 C50 -246 140 -240 200 -190 C150 -120 70 -116 10 -170 Z", joint = { 10, -170 }, swings = -10,
      details = stroke("M10 -170 Q80 -190 146 -186", 6) } },
  { "carrot", "胡萝卜", does = "sway",
    { orange,
      "M0 -96 C80 -96 116 -60 104 0 C90 80 50 170 18 218 Q0 240 -18 218 C-50 170 -90 80 -104 0 C-116 -60 -80 -96 0 -96 Z",
      details = face(0, -14, 40) .. stroke("M-80 76 L-42 80 M64 118 L26 120 M-44 164 L-16 166", 6) },
    { green, "M-30 -70 C-100 -100 -160 -150 -136 -190 C-110 -216 -70 -186 -46 -152 C-56 -256 56 -256 46 -152 "
        .. "C70 -186 110 -216 136 -190 C160 -150 100 -100 30 -70 Z", behind = true, joint = { 0, -80 }, swings = 9,
      details = stroke("M0 -100 V-184 M-34 -100 L-96 -160 M34 -100 L96 -160", 6) } },
}

local toys = {
  { "car", "小汽车", does = "drive",
    { red,
      "M-200 -8 L200 -8 Q232 0 232 44 L232 80 Q232 108 204 108 L-204 108 Q-232 108 -232 80 L-232 44 Q-232 0 -200 -8 Z",
      details = pane(oval(-200, 32, 17, 17)) .. stroke("M10 -8 V108 M-34 26 H-12 M34 26 H56") },
    { sky, "M-146 10 L-104 -118 Q-92 -150 -56 -150 L80 -150 Q116 -150 130 -118 L180 10 Z", behind = true,
      details = pane("M-92 -36 L-70 -104 Q-66 -114 -54 -114 L-8 -114 L-8 -36 Z")
        .. pane("M28 -36 L28 -114 L76 -114 Q88 -114 92 -104 L118 -36 Z") },
    { blue, oval(-122, 112, 64, 64) .. oval(126, 112, 64, 64), swings = 2,
      details = pane(oval(-122, 112, 20, 20)) .. pane(oval(126, 112, 20, 20)) } },
  { "boat", "小船", does = "swim",
    { orange, "M-226 96 L226 96 Q200 190 136 216 L-136 216 Q-200 190 -226 96 Z", reach = 330,
      details = stroke("M-10 96 V-226", 12) .. pane(oval(-84, 152, 19, 19)) .. pane(oval(0, 152, 19, 19))
        .. pane(oval(84, 152, 19, 19)) },
    { sky, "M12 -212 C110 -150 180 -50 196 66 L12 66 Z", joint = { 0, 66 }, swings = 3 },
    { yellow, "M-32 -150 L-32 66 L-186 66 Q-140 -60 -32 -150 Z", joint = { -20, 66 }, swings = -3 } },
  { "house", "房子", does = "hop",
    { yellow, slab(-170, -50, 170, 222, 14),
      details = pane(slab(30, 40, 130, 140, 12)) .. stroke("M80 40 V140 M30 90 H130") },
    { red, "M-14 -206 Q0 -218 14 -206 L218 -42 Q236 -18 206 -16 L-206 -16 Q-236 -18 -218 -42 Z", joint = { 0, -16 },
      swings = 3, details = pane(oval(0, -96, 30, 30)) },
    { green, "M-124 222 L-124 104 C-124 30 -16 30 -16 104 L-16 222 Z", details = circle(-40, 144, 8, ink) },
    { sky, slab(84, -212, 156, -60, 8), behind = true, joint = { 0, -16 }, swings = 3 } },
  { "kite", "风筝", does = "fly",
    { pink, "M40 -230 L40 110 L-130 -100 Z", details = eye(-14, -106) .. stroke("M8 -62 Q20 -46 40 -46") },
    { sky, "M40 -230 L210 -100 L40 110 Z", details = eye(94, -106) .. stroke("M72 -62 Q60 -46 40 -46") },
    { violet, "M-20 172 L-52 118 Q-84 140 -82 176 Z M-20 172 L10 228 Q44 206 42 170 Z "
        .. "M-150 170 L-122 114 Q-160 98 -190 120 Z M-150 170 L-180 224 Q-142 240 -112 220 Z", joint = { 40, 110 },
      swings = 8, reach = 44, details = stroke("M40 110 Q20 150 -20 172 Q-90 204 -150 170 Q-190 148 -226 170", 6) } },
}

return {
  { name = "动物", thing = "pig-face", cards = animals },
  { name = "蔬果", thing = "red-apple", cards = food },
  { name = "身边", thing = "automobile", cards = toys },
}
