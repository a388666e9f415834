-- The drawings on the pages of the Chinese picture books. Each is SVG around the origin, 100 wide and high.
local own = {}

local function eyes(x, y, isAsleep)
  if isAsleep then return line(("M%g %gq3 3.5 6 0M%g %gq3 3.5 6 0"):format(-x - 3, y, x - 3, y), 1.6) end
  return circle(-x, y, 2.4, ink) .. circle(x, y, 2.4, ink) .. circle(.8 - x, y - .8, .8, white) ..
    circle(x + .8, y - .8, .8, white)
end

local function lionHead(isAsleep)
  local mane = circle(0, 0, 26, "#D9803A")
  for i = 1, 12 do mane = mane .. circle(25 * math.cos(i * math.pi / 6), 25 * math.sin(i * math.pi / 6), 9,
    "#D9803A") end
  return mane .. circle(-15, -16, 6, "#FFC75E") .. circle(15, -16, 6, "#FFC75E") .. circle(0, 0, 21, "#FFC75E") ..
    ellipse(0, 9, 10, 8, "#FFF0CE") .. eyes(8, -4, isAsleep) .. shape("M-4 3h8l-4 5Z", "#8A4B2E") ..
    line("M-5 11q3 2 5 -3q2 5 5 3", 1.3, "#8A4B2E")
end

own.lion = line("M20 42Q44 44 41 18", 4, "#F2AE45") .. circle(41, 15, 6, "#D9803A") .. ellipse(0, 28, 25, 21,
  "#F2AE45") ..
  ellipse(0, 30, 12, 15, "#FFDF9E") .. box(-19, 22, 12, 27, 6, "#FFC75E") .. box(7, 22, 12, 27, 6, "#FFC75E") ..
  at(0, -15, lionHead())
own.lion_asleep = line("M38 42Q56 46 56 30", 4, "#F2AE45") .. circle(56, 27, 5, "#D9803A") ..
  ellipse(12, 32, 33, 17, "#F2AE45") .. at(-20, 15, lionHead(true), .95, -10) .. box(-48, 39, 24, 10, 5, "#FFC75E") ..
  box(-14, 39, 24, 10, 5, "#FFC75E")
own.rabbit_asleep = circle(44, 34, 8, white) .. ellipse(12, 31, 31, 18, "#E6E0EA") ..
  at(-4, 2, ellipse(0, 0, 20, 6.5, "#F3EEF5") .. ellipse(1, 0, 14, 3, "#FFB3C7"), 1, -22) ..
  at(-12, -4, ellipse(0, 0, 20, 6.5, "#F3EEF5") .. ellipse(1, 0, 14, 3, "#FFB3C7"), 1, -52) ..
  at(-25, 28, ellipse(0, 0, 21, 19, "#F3EEF5") .. eyes(8, -2, true) .. ellipse(0, 6, 3, 2, "#FF8FAE")) ..
  ellipse(-8, 46, 11, 4, white)
own.wolf = shape("M14 44Q50 50 47 6Q30 14 18 30Z", "#8B8B96") .. ellipse(0, 24, 22, 25, "#9B9BA5") ..
  ellipse(0, 22, 11, 17, "#E6E6EA") .. box(-18, 24, 11, 25, 5, "#83838F") .. box(7, 24, 11, 25, 5, "#83838F") ..
  thing("wolf", 0, -19, 62)

local ropes = "M-46 49Q-52 -48 0 -48Q52 -48 46 49M-24 49Q-32 -30 0 -48Q32 -30 24 49M0 -48V49M-37 -28Q0 -16 37 -28" ..
  "M-45 -2Q0 10 45 -2M-47 24Q0 34 47 24M-46 49H46"
own.net = line(ropes, 1.6, "#7A5636")
own.net_torn = line("M-46 49Q-52 -48 0 -48Q26 -48 36 -30l-3 6M-24 49Q-32 -30 0 -48M-37 -28Q-20 -22 -12 -23" ..
  "M-45 -2L-22 3M-47 24L-18 29l4 5M-46 49H-6M22 49l8 -4l7 4l8 -5l7 5", 1.6, "#7A5636")

local leaves = at(0, -8, ellipse(0, -20, 9, 22, "#5DB56E"), 1, -32) .. at(0, -8, ellipse(0, -20, 9, 22, "#5DB56E"), 1,
  32) ..
  ellipse(0, -28, 10, 22, "#3F9E58") .. line("M0 -8V-40", 1.4, "#A9E2A0")
own.turnip_out = leaves .. shape("M0 -12C42 -12 38 32 6 42L0 52L-6 42C-38 32 -42 -12 0 -12Z", "#F2566B") ..
  shape("M-20 33Q0 27 20 33Q14 39 6 42L0 52L-6 42Q-14 39 -20 33Z", "#FFF0F0") .. ellipse(-14, 4, 4, 8, white, .35)
own.turnip = at(0, 14, leaves, 1.2) .. shape("M-35 44C-38 -10 38 -10 35 44Z", "#F2566B") ..
  ellipse(-16, 22, 4, 8, white, .35) .. shape("M-48 50Q-40 36 -24 41Q0 35 24 41Q40 36 48 50Z", "#A2754C")
own.tap = box(-46, -40, 8, 30, 3, "#9FB2C4") .. line("M-38 -25H6Q18 -25 18 -10", 13, "#BCCBD9") ..
  box(-16, -42, 6, 12, 0, "#9FB2C4") .. box(-26, -47, 26, 7, 3.5, "#FF7F6B") .. line("M18 2V44", 10, "#8FD9FF") ..
  circle(4, 36, 3, "#8FD9FF") .. circle(33, 30, 3, "#8FD9FF")
own.shout = shape("M-30 14L-48 38L-8 22Z", white) .. ellipse(0, -4, 48, 34, white) .. thing("wolf", -8, -4, 46) ..
  line("M26 -20V2M26 12v.5", 6, "#F2566B")
own.mountain = shape("M-2 48L30 -8Q34 -14 38 -8L72 48Z", "#8FB8A8") ..
  shape("M-62 48L-12 -42Q-7 -50 -2 -42L48 48Z", "#6FA392") .. shape("M-7 -46Q-4 -46 -2 -42L48 48H8Z", "#5B8F80") ..
  shape("M-25 -19L-12 -42Q-7 -50 -2 -42L11 -19L2 -23L-7 -15L-15 -23Z", white) .. thing("evergreen-tree", -44, 39, 22) ..
  thing("evergreen-tree", 40, 41, 18)
own.grass = shape("M-12 48Q-18 10 -46 -8Q-8 2 0 48ZM12 48Q20 8 46 -14Q6 0 0 48Z", "#3F9E58") ..
  shape("M-12 48Q-10 0 -22 -34Q6 -6 4 48ZM-2 48Q0 -8 16 -46Q14 0 13 48Z", "#55B866")
own.boat = line("M0 -46V28", 3, "#A2754C") .. shape("M4 -44Q36 -14 36 18H4Z", white) ..
  shape("M-4 -32Q-28 -6 -32 18H-4Z", "#FFD75E") .. shape("M-46 25H46Q40 46 24 46H-24Q-40 46 -46 25Z", "#FF7F6B") ..
  line("M-50 47q8 -6 16 0t17 0t17 0t17 0t17 0t16 0", 3, white)
own.rainbow = ""
for i, colour in ipairs { "#FF7F6B", "#FFB545", "#FFE066", "#5CC98A", "#6FDCE0", "#4FB5F5", "#9B85F0" } do
  local radius = 58 - 3 * i
  own.rainbow = own.rainbow .. line(("M%g 44a%g %g 0 0 1 %g 0"):format(-radius, radius, radius, 2 * radius), 3.2,
    colour)
end
own.rainbow = own.rainbow .. thing("cloud", -46, 40, 34) .. thing("cloud", 46, 40, 34)

-- The emoji set has only people's heads; the books give them a shirt, arms and legs.
local shirts = { child = "#FFB545", boy = "#4FB5F5", baby = "#FFC4D4", man = "#5CC98A", woman = "#FF7F6B",
  ["old-man"] = "#7F9CC8", ["old-woman"] = "#9B85F0" }
local function person(name)
  local shirt, skin = shirts[name], "#FFC83D"
  return line("M-7 26V44M7 26V44", 10, "#5A6496") .. ellipse(-9, 47, 8, 3.5, ink) .. ellipse(9, 47, 8, 3.5, ink) ..
    line("M-12 6L-24 20M12 6L24 20", 8, shirt) .. circle(-26, 23, 4.6, skin) .. circle(26, 23, 4.6, skin) ..
    box(-15, -2, 30, 34, 10, shirt) .. thing(name, 0, -23, 56)
end

local draw = {}

-- Returns the drawing of a person, animal or object in the given size, around the origin.
function draw.of(name, size)
  if shirts[name] then return at(0, 0, person(name), size / 100) end
  if name:sub(1, 1) ~= "@" then return thing(name, 0, 0, size) end
  return at(0, 0, own[name:sub(2)] or error("there is no drawing " .. name), size / 100)
end

-- Returns how much larger a person is drawn than an object, since a whole body needs more room than a head.
function draw.growth(name) return shirts[name] and 1.3 or 1 end

-- The size of a thing on a book's cover, as a share of the usual one.
function draw.share(name) return name == "mouse" and .55 or 1 end

return draw
