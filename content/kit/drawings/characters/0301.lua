-- The drawings of the characters 301 to 400.
local child, signs, english = use "mascot/child", use "kit/drawings/signs", use "kit/drawings/english"
local wood, darkWood, red, gold = "#D9A066", "#B57B45", "#E4604F", "#F5B93A"

local radish = shape("M-10 -40Q-60 -100 -36 -98Q-8 -90 0 -46ZM10 -40Q60 -100 36 -98Q8 -90 0 -46Z", "#5DB56E") ..
  shape("M-9 -40Q-14 -94 0 -98Q14 -94 9 -40Z", "#3F9E58") ..
  shape("M0 -48C56 -50 56 20 14 66L0 98L-14 66C-56 20 -56 -50 0 -48Z", "#CFDCE8") ..
  shape("M-6 -46C44 -46 42 18 4 62L-8 70C-52 20 -50 -46 -6 -46Z", "#F6FAFD") ..
  line("M-30 0H-10M16 26H30M-16 44H-4", 4, "#C3D0DC") ..
  shape("M0 -48C-30 -49 -44 -28 -42 -4Q0 -18 42 -4C44 -28 30 -49 0 -48Z", "#C4E8B0")

-- The round temple of Beijing: three blue roofs on white terraces.
local roof = box(-62, -8, 124, 56, 2, red) .. shape("M-100 0Q-70 -10 -58 -48H58Q70 -10 100 0Z", "#3F6FC4") ..
  box(-100, -4, 200, 10, 5, gold)
local temple = box(-92, 82, 184, 14, 4, "#D5DAE6") .. box(-76, 68, 152, 16, 4, "#E6EAF2") .. circle(0, -80, 9, gold) ..
  at(0, -50, roof, .5) .. at(0, -10, roof, .66) .. at(0, 34, roof, .82) ..
  line("M-40 46V64M-20 46V64M0 46V64M20 46V64M40 46V64", 8, gold)

-- A road to the horizon; a double arrow shows its width.
local function road(half, more)
  return signs.meadow .. shape(("M-%g 98L-%g 26H%gL%g 98Z"):format(half, half * .6, half * .6, half), "#8A93A8") ..
    line("M0 34V94", 6, white, "12 14") .. more
end
local function span(half) return line(("M%g -40H%gM%g -58L%g -40L%g -22M%g -58L%g -40L%g -22"):format(-half, half,
      16 - half, -half, 16 - half, half - 16, half, half - 16), 13, "#F0443C") end

local function star(x, y, size, turn)
  local outline = "M"
  for i = 0, 9 do
    local angle, far = math.rad(i * 36 - 90), i % 2 == 0 and 1 or .382
    outline = outline .. ("%.3f %.3fL"):format(far * math.cos(angle), far * math.sin(angle))
  end
  return at(x, y, shape(outline:sub(1, -2) .. "Z", "#FFDE00"), size, turn)
end
local flag = box(-96, -64, 192, 128, 6, "#DE2910") .. star(-64, -32, 19.2, 0) .. star(-32, -51.2, 6.4, 23) ..
  star(-19.2, -38.4, 6.4, 46) .. star(-19.2, -19.2, 6.4, 70) .. star(-32, -6.4, 6.4, 21)

return {
  radish = radish,
  card = box(-96, -66, 192, 138, 18, "#FFB545") .. box(-88, -58, 176, 122, 12, "#FFF7E4") ..
    box(-80, -56, 76, 106, 10, "#D6F0FF") .. thing("panda", -42, -2, 66) ..
    line("M16 -36H74M16 -8H74M16 20H52", 10, "#FFB545"),
  porridge = line("M-30 -88q14 14 0 28M0 -96q14 14 0 28M30 -88q14 14 0 28", 8, "#C3D0DC") .. english.bowl ..
    ellipse(0, -29, 78, 18, "#FFF3D0") .. ellipse(-30, -30, 8, 4, white) .. ellipse(6, -26, 8, 4, white) ..
    ellipse(36, -33, 8, 4, white) .. thing("spoon", 52, -44, 90),
  play = "playground-slide 0 10 180, boy -58 -58 62",
  toys = "teddy-bear -40 -30 116, locomotive 46 44 100, yo-yo 60 -54 70",
  push = "@panda_push -40 0 160, shopping-cart 56 24 -104",
  hold_hands = "@panda_point -46 10 150, @panda_point 46 10 -150",
  take = "@panda_point -34 0 180, green-book 60 -8 80",
  after_school = "school -22 -24 140, person-walking-facing-right 58 34 110, backpack 44 16 40",
  hug = "@panda_stand 0 0 200, teddy-bear 0 44 100",
  wipe = "@table 0 30 172, sponge -6 -34 90, sparkles 64 -56 60",
  sit = "chair 0 0 200, @panda_sit 0 -22 130",
  stand_up = "~@panda_sit -52 34 116, @panda_stand 36 0 190, @arrow -52 -56 60 -90",
  wake = "alarm-clock -46 36 100, yawning-face 36 -30 120",
  get_up = "@room, sunrise -52 -52 66, bed -34 40 110, @panda_cheer 52 14 120",
  put_on = "@panda_cheer 0 0 200, t-shirt 0 50 96",
  take_off = "@panda_stand -46 0 170, running-shoe 56 50 84, @curved_arrow 52 -40 80",
  sell = signs.room .. thing("woman", 0, -20, 100) .. box(-96, 26, 192, 20, 6, wood) ..
    box(-86, 44, 172, 50, 8, darkWood) .. thing("tulip", -66, -2, 66) .. thing("rose", -34, 4, 60) ..
    thing("sunflower", 62, -2, 70) .. thing("coin", 0, 68, 40) ..
    shape("M-100 -64H100V-80Q100 -100 80 -100H-80Q-100 -100 -100 -80Z", red) .. line("M-80 -66H80", 20, white, "1 40"),
  give = "@panda_point -46 6 166, soft-ice-cream 20 -4 76, girl 62 36 78",
  give_flowers = "boy -56 24 96, bouquet 4 -16 90, woman 60 24 96",
  wait = "@panda_stand -50 24 146, bus-stop 48 20 124, hourglass-not-done 20 -66 60",
  shout = "face-with-open-mouth -30 10 140, @sound 66 -6 90",
  miss = "boy -56 52 90, @thought 22 -34 156, house-with-garden 22 -46 84",
  want = "girl -56 52 90, @thought 22 -34 156, soft-ice-cream 22 -46 84",
  can = "person-biking 0 14 180, @tick 62 -66 60",
  use_force = "@panda_push -46 4 164, rock 50 32 120, sweat-droplets -60 -70 44",
  homework = "spiral-notepad -16 0 170, pencil 50 40 100",
  cook_meal = "cook -22 -20 150, cooking 54 50 92",
  observe = "police-officer -24 -14 150, magnifying-glass-tilted-left 56 50 90",
  on_guard = child { face = "man", y = 16, size = .96, shirt = "#5F7F4A", trousers = "#5F7F4A",
    hands = { nil, { 34, -66, -1 } }, wears = at(0, -55, use("kit/drawings/objects").helmet, .69) },
  china = line("M-94 -84V98", 8, "#B9C2D4") .. at(0, -18, flag),
  temple = temple,
  home_village = "@meadow, house -46 6 80, sheaf-of-rice 62 24 80, cow 4 56 80",
  street = signs.sky .. thing("office-building", -56, -12, 88) .. thing("convenience-store", 6, -8, 84) ..
    thing("department-store", 60, -14, 82) ..
    shape("M-100 34H100V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#8A93A8") .. line("M-86 78H86", 6, white, "20 18") ..
    thing("automobile", 0, 50, 84),
  public_garden = "@meadow, fountain 0 20 110, deciduous-tree -66 -4 80, deciduous-tree 66 -4 80",
  plaza = "@paving, @china 0 -40 100, dove -56 40 66, dove 50 56 -66",
  paving = signs.sky .. shape("M-100 -4H100V70Q100 100 70 100H-70Q-100 100 -100 70Z", "#D5DAE6") ..
    line("M-98 30H98M-98 64H98M-30 0L-54 96M30 0L54 96", 4, "#B9C2D4"),
  classroom = signs.room .. box(-56, -84, 112, 64, 6, darkWood) .. box(-50, -78, 100, 52, 3, "#3F7F5F") ..
    line("M-34 -60H10M-34 -42H-8", 5, white) .. at(-44, 34, english.table, .36) .. at(44, 34, english.table, .36) ..
    thing("chair", -44, 62, 54) .. thing("chair", 44, 62, 54),
  doorway = "house 0 -6 190, @ring -23 38 84",
  well = shape("M-70 18H70L60 96H-60Z", "#A9B4C6") ..
    line("M-64 44H64M-62 70H62M-30 20V44M20 20V44M0 46V70M40 46V70", 4, "#8A93A8") ..
    box(-78, 6, 156, 20, 10, "#C3D0DC") .. box(-62, -52, 12, 62, 0, darkWood) .. box(50, -52, 12, 62, 0, darkWood) ..
    shape("M0 -98L92 -44H-92Z", red) .. line("M0 -44V-10", 4, ink) .. thing("bucket", 0, -8, 50),
  vast = "@paving, kite 54 -54 60, fountain 0 6 60, person-running -60 34 50, person-walking 62 40 50, dove -14 70 34",
  wide = road(88, span(88)),
  narrow = road(34, span(34)),
  far = signs.meadow .. line("M-20 84Q40 74 20 54T58 24", 10, "#F5E7C8", "1 17") .. thing("house", 66, 6, 40) ..
    thing("@panda_up", -44, 26, 140),
  near = signs.meadow .. thing("house", 34, -6, 128) .. thing("@panda_point", -48, 40, 116),
}
