-- The drawings of the characters 101 to 200.
local function bottle(glass, liquid, top, more)
  return box(-16, -98, 32, 26, 6, "#5A6496") ..
    shape("M-16 -76H16V-50Q52 -34 52 0V78Q52 96 34 96H-34Q-52 96 -52 78V0Q-52 -34 -16 -50Z", glass) ..
    shape(("M-42 %dH42V76Q42 86 32 86H-32Q-42 86 -42 76Z"):format(top), liquid) .. (more or "") ..
    box(-38, -4, 10, 70, 5, white, .5)
end

local function pencil(x, y, length)
  local left = x - length / 2
  return at(left, y, box(0, -21, 26, 42, 10, "#FF9FB2") .. box(18, -21, 12, 42, 0, "#BCCBD9") ..
    box(30, -21, length - 66, 42, 0, colours.knowledge[1]) .. box(30, -7, length - 66, 14, 0, colours.knowledge[2]) ..
    shape(("M%d -21L%d 0L%d 21Z"):format(length - 36, length, length - 36), "#FBE0B0") ..
    shape(("M%d -7L%d 0L%d 7Z"):format(length - 12, length, length - 12), ink))
end
local function pale(inner) return group(inner, { opacity = .35 }) end
local function standing(wide)
  return group(use("kit/drawings/panda").panda_stand, { transform = ("scale(%g,1)"):format(wide) })
end

local page = box(-92, -92, 184, 184, 16, colours.literacy[1]) .. box(-80, -80, 160, 160, 8, "#FFFDF7") ..
  line("M0 -76V76M-76 0H76", 4, "#F2CFA0", "10 12")

return {
  drink = thing("@panda_hold", 0, 0, 200) ..
    at(-4, 34, painted("cup-with-straw", { ["#e5336d"] = "#4FB5F5", ["#ca0b4a"] = "#2E93D6", ["#990838"] = "#1F6FC4" }),
    .52),
  say = "girl -46 44 108, @bubble 26 -36 140, black-circle -4 -48 14, black-circle 26 -48 14, black-circle 56 -48 14",
  sing = "@panda_sing -6 14 180, microphone 34 26 80 -20, musical-notes 70 -64 60",
  look = "eyes 0 -46 120, open-book 0 44 120",
  listen = "panda 0 16 140, headphone 0 -2 186, musical-note 78 -72 46, musical-note -78 -60 40",
  character = page .. text("字", 0, 54, 146),
  oil = bottle("#EBDCC8", "#7A4526", -30, box(-42, 6, 84, 52, 6, paper) .. thing("beans", 0, 32, 44)),
  bottle = bottle("#BFE9FF", "#7CCFF7", 10),
  have = "palm-up-hand 0 50 140, red-apple 0 -34 110",
  have_not = "palm-up-hand 0 50 140, ~red-apple 0 -34 110, @cross 0 -34 90",
  yes = "boy -44 44 110, @bubble 26 -36 130, @tick 26 -46 60",
  many = "strawberry -66 -56 66, strawberry 0 -62 66, strawberry 66 -56 66, strawberry -66 6 66, strawberry 0 0 66, " ..
    "strawberry 66 6 66, strawberry -66 66 66, strawberry 0 62 66, strawberry 66 66 66",
  few = "@plate 0 20 196, strawberry 0 0 66",
  tall = "giraffe 14 -4 188, @panda_cheer -58 50 88",
  low = "@meadow, ~balloon -44 -44 80, balloon 40 30 80",
  long = pencil(0, -32, 196) .. pale(pencil(-52, 36, 92)),
  short = pale(pencil(0, -32, 196)) .. pencil(-52, 36, 92),
  fat = standing(1.35),
  thin = standing(.6),
  fast = "@dashes -66 20 70, @panda_run 26 0 170",
  slow = "~rabbit 60 -44 80, snail -24 34 130",
  new = "red-envelope -16 12 160, sparkles 62 -54 84",
  worn = at(0, 0, shape("M-62 -84H70V60L50 52L40 70L24 58L0 74L-20 60L-62 76Z", "#F2E2C0") ..
    shape("M-74 -92H50Q62 -92 62 -80V30L44 42L52 62L34 84H-74Z", "#96622F") .. box(-74, -92, 20, 176, 4, "#7A4A22") ..
    box(-38, -66, 76, 34, 4, "#E8C890") .. line("M-30 -50H24", 5, "#96622F") ..
    line("M-20 14L30 4M-24 30L14 24", 5, "#7A4A22"), 1, -6) .. thing("spider-web", 50, 56, 70),
  old = box(-98, -90, 196, 130, 12, "#B57B45") .. box(-86, -78, 172, 106, 4, "#3F7F5F") ..
    line("M-66 -50H-20M-66 -26H-34", 7, white) .. thing("old-man", 28, 24, 136),
  beautiful = "girl 0 14 160, hibiscus 52 -50 72, sparkles -76 -60 50",
  fragrant = "lotion-bottle -44 14 150, rose 50 20 120, sparkles 6 -66 50",
  sweet = "melon 44 40 110, smiling-face-with-hearts -36 -20 120",
  sour = "confounded-face -30 -26 120, lemon -20 62 70, glass-of-milk 58 34 100",
  bitter = "persevering-face -30 -26 120, cucumber 44 44 110",
  spicy = "hot-face -30 -26 120, hot-pepper 48 40 110",
  goose_in_a_meadow = "@meadow 0 0 200, @white_goose 0 4 168",
}
