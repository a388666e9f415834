-- The buttons of the literacy map's levels. Each has an upper disc with the character, and a lower part that carries
-- the disc, or the mascot where the child is now. They are drawn at twice their size, since the map enlarges them.
local shown = { scale = 2 }
local function disc(name, pair, strength)
  centred("Main1/levelstate/" .. name, 108, 108, circle(0, 0, 50, pair[1]) .. circle(0, 0, 40, "#FFFDF7") ..
    (strength and group(thing("trophy", 0, 0, 60), { opacity = strength }) or ""), shown)
end
-- The lower part of a level's button: the disc's edge and its shadow on the grass, with an optional drawing that hangs
-- below.
local function foot(name, edge, hanging)
  centred("Main1/levelstate/" .. name, 128, 150, ellipse(0, 46, 52, 15, "#2F6F4B", .2) .. circle(0, 9, 50, edge) ..
    (hanging or ""), shown)
end
local gold, coral, violet = colours.knowledge, colours.literacy, colours.math
local quiet = { "#FFFFFF", "#C4D6CB" }

local stars = thing("star", -29, 55, 25, -14) .. thing("star", 0, 62, 25) .. thing("star", 29, 55, 25, 14)
disc("s_normal_top", quiet)
foot("s_normal_bottom", quiet[2])
disc("s_learned_top", gold)
foot("s_learned_bottom", gold[2], stars)
foot("skipped_bottom", gold[2])
disc("st_normal_top", violet, .45)
foot("st_normal_bottom", violet[2])
disc("st_learned_top", gold, 1)

-- The small platform in the grass on which the mascot stands at the child's present level, and the light behind the
-- disc that it holds up.
local function stage(name, pair)
  centred("Main1/levelstate/" .. name, 170, 150,
    ellipse(0, 44, 80, 22, "#2F6F4B", .2) .. ellipse(0, 34, 72, 25, pair[2]) ..
    box(-72, 22, 144, 12, 0, pair[2]) .. ellipse(0, 22, 72, 25, pair[1]) .. ellipse(0, 21, 58, 19, white, .28), shown)
end
stage("s_current_bottom", coral)
stage("st_current_bottom", violet)
local function light(name, colour)
  local sparks = ""
  for i = 0, 7 do sparks = sparks .. at(0, 0, circle(0, i % 2 == 0 and -92 or -84, i % 2 == 0 and 5 or 3.5, white, .9),
    1, i * 45 + 10) end
  centred("Main1/levelstate/" .. name, 200, 200, circle(0, 0, 78, colour, .45) .. circle(0, 0, 64, white, .6) .. sparks,
    shown)
end
light("s_light_bg", white)
light("st_light_bg", "#E4D9FF")
