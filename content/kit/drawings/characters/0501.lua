-- The drawings of the characters 501 to 600.
local signs = use "kit/drawings/signs"
local wood, steel, blue, darkBlue = "#D9A066", "#A9B4C6", "#4FB5F5", "#2E93D6"

-- Draws two things with an arrow from one to the other.
local function leadsTo(from, to) return ("%s -60 0 88, @arrow 0 0 34, %s 60 0 88"):format(from, to) end

local fishbowl = shape("M-48 -72H48C110 -20 96 84 40 88H-40C-96 84 -110 -20 -48 -72Z", "#DDF1FC") ..
  shape("M-82 -20H82C92 40 70 78 38 80H-38C-70 78 -92 40 -82 -20Z", "#9ADCF5") .. box(-58, -84, 116, 18, 9, "#C3E4F5")

local wateringCan = line("M44 -6Q92 -20 70 40Q62 60 44 56", 14, darkBlue) .. line("M-30 40L-74 -20", 20, darkBlue) ..
  shape("M-100 -14L-62 -46L-52 -32L-88 -2Z", blue) .. shape("M-42 -24H48L56 72H-50Z", blue) ..
  ellipse(3, -24, 45, 12, darkBlue)

local shovel = line("M0 -96V20M-20 -96H20", 13, wood) .. shape("M-30 14H30V56Q0 100 -30 56Z", steel)

local hoop = box(-74, -96, 148, 96, 8, "#E3EDF5") .. line("M-28 -62H28V-22H-28Z", 8, "#FF7F6B") ..
  line("M-40 -6L-24 56H24L40 -6M-14 -6L4 56M14 -6L-4 56M-34 26H34", 5, steel) .. line("M-44 -8H44", 13, "#F0443C")

local quilt = box(-92, -96, 184, 80, 24, white) .. thing("panda", 0, -42, 92) ..
  box(-98, -14, 196, 110, 24, "#7A63D6") .. box(-98, -14, 196, 100, 24, "#9B85F0") .. box(-98, -14, 196, 26, 13, white)
for i = 0, 7 do quilt = quilt .. thing("star", i % 4 * 46 - 69, 34 + i // 4 * 32, 24) end

local core = shape("M-50 -62Q0 -84 50 -62Q16 -30 16 4Q16 40 50 66Q0 96 -50 66Q-16 40 -16 4Q-16 -30 -50 -62Z",
  "#FFF3D0") .. shape("M-56 -60Q0 -92 56 -60Q0 -44 -56 -60ZM-50 62Q0 82 50 62Q30 96 0 86Q-30 96 -50 62Z", "#F0443C") ..
  line("M0 -72Q2 -90 14 -98", 8, "#8A5F3B") .. ellipse(-2, -4, 5, 10, "#8A5F3B") .. ellipse(6, 20, 5, 10, "#8A5F3B")

local light = box(-42, -98, 84, 196, 30, "#5A6496")
for i, colour in ipairs { "#8A93A8", "#8A93A8", "#3DDC7B" } do light = light .. circle(0, i * 60 - 120, 25, colour) end

return {
  some = "palm-up-hand 0 56 140, candy -44 -34 80, candy 44 -34 80, candy 0 -64 80",
  discover = "@meadow, magnifying-glass-tilted-left 12 10 180, gem-stone -8 -12 76",
  alike = "hibiscus -58 0 90, @equals 0 0 44, hibiscus 58 0 90",
  because = leadsTo("cloud-with-rain", "umbrella"),
  therefore = leadsTo("snowflake", "gloves"),
  every_day = "spiral-calendar -16 14 160, toothbrush 56 -40 110",
  often = "soap 0 4 96, @turning_arrow 0 0 190",
  others = "@panda_point -60 26 124, boy 14 -40 72, girl 62 -40 72, child 44 38 84",
  lively = "@water, fish -10 -30 110 -30, droplet 56 -50 30, droplet 70 -10 24, droplet -70 -10 30",
  indoors = box(-74, -30, 148, 116, 6, "#C98D4F") .. shape("M-62 74V-34L0 -76L62 -34V74Z", "#FFE9C9") ..
    line("M-90 -18L0 -84L90 -18", 20, colours.literacy[1]) .. thing("cat", 0, 22, 104),
  imagine = "girl -56 52 90, @thought 22 -34 156, crown 22 -46 84",
  free = "@sky, dove 0 -6 150",
  feel = "cactus 36 0 150, raised-hand -50 20 96, @rays -6 -60 50",
  tell = "girl -60 40 84, boy 60 40 84, @bubble 0 -40 130, star 0 -50 60",
  whisper = "shushing-face -40 10 110, ear 58 10 90",
  way_out = "locked 40 16 120, key -50 0 110",
  everywhere = "@meadow, butterfly -60 -60 50, butterfly 14 -64 50, butterfly 66 -20 50, butterfly -24 -10 50, " ..
    "butterfly -66 40 50, butterfly 10 36 50, butterfly 64 62 50, butterfly -20 76 50",
  enough = "deciduous-tree -52 2 150, giraffe 34 2 172",
  calculate = text("2+1=3", 0, -6, 68) .. thing("red-apple", -74, 46, 46) .. thing("red-apple", -34, 46, 46) ..
    thing("red-apple", 18, 46, 46),
  beneath = "@table 0 -10 190, soccer-ball 0 50 70",
  beside = "house -36 0 124, dog 58 26 90",
  edge = signs.sand .. shape("M-100 60Q-40 30 10 52T100 44V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#5CBDF2") ..
    line("M-98 60Q-40 30 10 52T98 44", 8, white) .. thing("umbrella-on-ground", 44, 0, 80) ..
    thing("crab", -44, 22, 56),
  long_time = "hourglass-done -30 0 150, spider-web 56 -50 90",
  all_kinds = "soft-ice-cream -50 -46 90, doughnut 50 -46 90, cookie -50 50 90, lollipop 50 50 90",
  together = "umbrella 0 -28 160, boy -36 52 84, girl 36 52 84",
  once_upon_a_time = "open-book 0 42 112, castle 0 -38 112",
  onward = "person-walking-facing-right -40 10 160, @arrow 54 10 80",
  go_in = "@open_door 40 0 180, person-walking-facing-right -60 26 110, @arrow -60 -56 70",
  back_up = "automobile 30 20 130, @arrow -50 -56 80 180",
  offer_seat = "chair 0 10 130, old-woman 64 -40 84, boy -64 30 74, @curved_arrow -36 -60 60",
  quilt = quilt,
  tug_of_war = line("M-60 2H60", 9, "#C98D4F") .. line("M0 2V30", 12, "#F0443C") ..
    thing("@panda_pull", -58, 10, 110) .. group(thing("@panda_pull", -58, 10, 110), { transform = "scale(-1,1)" }),
  race = "chequered-flag 60 -56 84, rabbit 10 -16 -80, turtle -40 50 -80",
  better = "thumbs-up -56 40 76, thumbs-up 34 -6 150",
  biggest = "~bear -72 60 46, ~bear -28 46 70, bear 42 14 120, crown 42 -58 76",
  still_more = "@plate 0 20 196, cookie -36 -8 84, cookie 36 -8 84, cookie 0 16 84",
  just_now = "alarm-clock -56 -40 80, dumpling 30 24 130, @steam 30 -46 80",
  steam = line("M-40 60q30 -30 0 -60t0 -60M0 60q30 -30 0 -60t0 -60M40 60q30 -30 0 -60t0 -60", 14, "#C3D0DC"),
  this_one = "~pear -66 -24 72, red-apple 0 -34 92, ~banana 66 -24 72, backhand-index-pointing-up 0 56 88",
  eaten = core,
  missed_bus = "bus -30 -20 130, person-running 56 50 90, @dashes 60 -26 50",
  before_others = "=1 -60 -60 60, =2 56 -60 60, rabbit -50 30 96, turtle 54 36 90",
  green_light = light,
  finished = "memo -10 10 170, @tick 56 -56 80",
  grow_up = "baby -72 56 56, boy -20 30 80, man 50 -10 110",
  change = leadsTo("bug", "butterfly"),
  melt = "snowman-without-snow -56 0 100, @arrow 4 0 34, @puddle 58 30 90",
  puddle = ellipse(0, 30, 96, 40, "#9ADCF5") .. thing("carrot", 10, 14, 80) .. circle(-50, 30, 9, ink) ..
    circle(-24, 46, 9, ink),
  sports = "soccer-ball -46 -40 96, basketball 46 -40 96, volleyball 0 48 96",
  parked = "automobile -10 44 140, stop-sign 44 -44 100",
  turn_round = "@panda_stand 0 0 120, @turning_arrow 0 0 200",
  chase = "dog 48 10 110, cat -54 20 90",
  drive_on = "ewe -60 34 76, ewe -14 -30 76, farmer 56 20 100",
  kick = "@panda_kick -30 0 180, soccer-ball 72 62 56",
  throw_ball = hoop .. thing("basketball", 50, 66, 66) .. line("M66 26Q74 -10 50 -30", 8, "#C3D0DC", "1 16"),
  catch_ball = "@panda_cheer 0 30 140, baseball 0 -68 60",
  hold_tight = "@panda_up -20 20 160, balloon 50 -50 90",
  catch_worm = "chicken 30 -16 140, worm -56 40 84",
  live_in = "house 0 0 200, panda 30 24 50",
  carry = "@panda_stand -24 0 190, bucket 58 44 84",
  look_up = "@panda_stand -20 20 160 -12, star 60 -60 70, @arrow 64 20 60 -90",
  hang = line("M-50 -20L0 -84L50 -20", 6, "#8A93A8") .. circle(0, -86, 10, "#5A6496") ..
    thing("framed-picture", 0, 26, 140),
  sticker = "blue-book -20 10 170, star -14 10 80, pinching-hand 56 -20 90",
  paper_plane = shape("M-96 -6L96 -70L20 76L-10 24Z", "#DCE8F2") .. shape("M-10 24L96 -70L-30 10L-26 70Z", "#A9C4DA") ..
    shape("M-96 -6L96 -70L-30 10Z", white) .. line("M-96 -6L96 -70L-30 10Z", 4, "#C3D6E6"),
  cut_vegetables = "cucumber -30 40 130, kitchen-knife 30 -30 130",
  pick_flower = "tulip -24 6 190, pinching-hand 50 -20 100",
  gather_tea = "basket 0 40 140, herb -36 -36 90, herb 36 -36 -90",
  seeds = "palm-up-hand 0 46 176, beans 0 -24 100",
  water_plants = at(20, -30, wateringCan, .8) .. thing("potted-plant", -56, 50, 90) ..
    line("M-66 -26V-10M-50 -34V-18M-80 -14V2", 7, "#5CBDF2"),
  dig = "@earth, @shovel 20 -20 130 20, @panda_up -56 -40 90",
  shovel = shovel,
  bury = signs.earth .. thing("beans", 0, 44, 64) .. line("M0 -84V-26M-22 -46L0 -24L22 -46", 14, "#F0443C"),
  keep_fish = fishbowl .. thing("tropical-fish", 0, 26, 90),
  feed = "rooster -38 4 130, palm-up-hand 52 52 -96, ear-of-corn 46 10 60",
  blow = "kissing-face -40 20 110, candle 64 10 110, @dashes 18 10 36",
  breathe_in = "nose 0 -24 150, @blue_arrow -50 66 70 -60, @blue_arrow 50 66 70 -120",
  bitten = tag("mask", { id = "bitten" }, box(-100, -100, 200, 200, 0, white) .. circle(76, -48, 30, "#000") ..
    circle(90, -8, 28, "#000") .. circle(42, -84, 26, "#000")) ..
    group(thing("cookie", 0, 0, 196), { mask = "url(#bitten)" }),
  blow_bubbles = "fish 24 30 130, bubbles -50 -40 90",
  smell = "nose -56 0 96, rose 40 0 150",
  stroke = "cat-face 0 30 140, palm-down-hand 0 -48 110",
  bump = "left-facing-fist 48 0 100, right-facing-fist -48 0 100, @rays 0 -64 60",
  crash = "automobile 54 30 96, taxi -54 30 -96, collision 0 -14 90",
  trip = "@panda_fall 10 -10 170, banana -60 60 70",
  fall_over = shape("M20 66Q60 40 96 78H0Z", "#8A5F3B") .. thing("potted-plant", -6, 26, 170, 82),
}
