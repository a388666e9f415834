-- The drawings of the English course.
local own = {}

local red, blue, green, yellow = "#F0443C", "#2F8FEF", "#3DBE5B", "#FFD324"
local wood, darkWood, skin, steel = "#D9A066", "#B57B45", "#FFC83D", "#A9B4C6"

local function words(shown, x, y, size, colour)
  return text(shown, x, y + size * .32, size, colour, { font_family = "Andika" })
end

-- A little landscape with round corners.
local function view(sky, ground, behind, before)
  return box(-96, -96, 192, 192, 28, sky) .. behind ..
    shape("M-96 40Q-40 14 10 36T96 30V68Q96 96 68 96H-68Q-96 96 -96 68Z", ground) .. (before or "")
end

-- Greetings: somebody who arrives faces the viewer; somebody who leaves goes through a door or to a bus.
local function heart(x, y) return thing("red-heart", x, y, 40) end
own.hello = view("#D6F0FF", "#9BDDA8", heart(0, -58),
  thing("boy", -48, 12, 88) .. thing("girl", 48, 12, 88) .. thing("handshake", 0, 58, 64))
own.hi = view("#FFF0C9", "#9BDDA8", "", thing("child", -22, 14, 128) .. thing("waving-hand", 56, -30, 76))
own.goodbye = view("#FFE0D6", "#E8C890", "", thing("door", 54, 0, 120) ..
  at(30, 24, group(thing("person-walking", 0, 0, 110), { transform = "scale(-1,1)" })) ..
  thing("waving-hand", -54, -14, 76))
own.see_you = view("#E6E0FF", "#B9C2D4", thing("alarm-clock", -52, -52, 54),
  thing("bus", -26, 22, 124) .. thing("waving-hand", 58, -22, 68))

local function nameTag(face, name)
  return thing(face, 0, -34, 128) .. box(-84, 26, 168, 70, 20, colours.literacy[1]) .. box(-76, 34, 152, 54, 14,
    white) ..
    words(name, 0, 60, 42, ink)
end
own.name_tag, own.no_name_tag = nameTag("panda", "Brumo"), nameTag("child", "? ? ?")

-- Drawings of the times of day and of the seasons.
own.morning = view("#FFE9C2", "#8FD9A0", thing("sun", -38, 16, 100), thing("rooster", 42, 22, 92))
own.afternoon = view("#9ED9FF", "#6CCB86", thing("sun", 36, -46, 88) .. thing("cloud", -50, -44, 58),
  thing("soccer-ball", 40, 58, 44) .. thing("deciduous-tree", -44, 26, 88))
own.evening = view("#F59A7B", "#7C6BA8", circle(34, 30, 44, "#FFD36B") .. line("M14 -52q9 -10 18 0q9 -10 18 0", 5),
  thing("house", -40, 26, 88))
own.night = view("#3B3F7A", "#565C9E", thing("crescent-moon", 46, -50, 64) .. thing("star", -56, -58, 30) ..
  thing("star", -14, -40, 20), thing("person-in-bed", 0, 30, 124))
local function tree(crown, spots)
  local drawn = box(-9, -10, 18, 66, 6, darkWood) .. circle(0, -38, 42, crown) .. circle(-32, -14, 28, crown) ..
    circle(32, -14, 28, crown)
  for _, place in ipairs(spots and { { -14, -52 }, { 20, -40 }, { -34, -14 }, { 4, -18 }, { 38, -8 } } or {}) do
    drawn = drawn .. circle(place[1], place[2], 6, spots)
  end
  return drawn
end
own.spring = view("#DDF5FF", "#A5E39A", "", at(-16, 0, tree("#FFB8D2", white)) .. thing("tulip", 60, 56, 56) ..
  thing("butterfly", 62, -56, 40))
own.summer = view("#7CCFFF", "#FFE29A", thing("sun", 48, -50, 80) .. box(-96, 8, 192, 40, 0, "#2FA8E8"),
  thing("palm-tree", -38, 4, 116) .. thing("watermelon", 50, 58, 56))
own.autumn = view("#FFEBC7", "#E9B85E", "", at(-16, 0, tree("#F58A3C", "#FFC94D")) ..
  thing("maple-leaf", 62, -30, 40) .. thing("fallen-leaf", 56, 56, 52))
own.winter = view("#BBD4F2", white, thing("snowflake", -58, -54, 44) .. thing("snowflake", 62, -44, 32),
  thing("snowman-without-snow", 0, 16, 132))

own.sun_in_sky = view("#9ED9FF", "#6CCB86", thing("sun", 0, -34, 108))
own.moon_in_sky = view("#3B3F7A", "#565C9E", thing("crescent-moon", 0, -34, 96))
own.rainbow_in_sky = view("#9ED9FF", "#6CCB86", thing("rainbow", 0, -16, 132))
own.park = view("#D6F0FF", "#9BDDA8", "", at(-44, -6, tree(green), .8) .. thing("playground-slide", 38, 34, 100) ..
  thing("tulip", -56, 68, 40))

-- A shirt with a collar, buttons and cuffs, since the emoji set has only a T-shirt.
own.shirt = shape("M-24 -80L-62 -64L-98 44L-72 54L-50 -8V80Q0 100 50 80V-8L72 54L98 44L62 -64L24 -80Z", "#6DB8F7") ..
  shape("M-93 30L-98 46L-72 56L-66 39ZM93 30L98 46L72 56L66 39Z", blue) .. box(-7, -52, 14, 141, 0, "#A8D6FB") ..
  shape("M-22 -86H22L0 -52Z", "#1F6FC4") .. shape("M-22 -88L0 -54L-22 -36L-38 -72ZM22 -88L0 -54L22 -36L38 -72Z",
    blue) ..
  shape("M16 -22H42V2L29 9L16 2Z", blue)
for y = -30, 70, 25 do own.shirt = own.shirt .. circle(0, y, 4.5, ink) end

-- Parts of the body: a child whose named part is coloured and has a ring around it.
local function child(parts)
  local function colour(part, own) return parts[part] and own or "#D5DAE6" end
  return line("M-14 40V88M14 40V88", 20, colour("legs", blue)) ..
    line("M-26 -14L-58 24M26 -14L58 24", 16, colour("arms", skin)) .. box(-9, -42, 18, 22, 4, colour("neck", skin)) ..
    box(-30, -24, 60, 70, 18, colour("trunk", colours.literacy[1])) ..
    (parts.head and thing("boy", 0, -66, 68) or circle(0, -64, 28, "#D5DAE6"))
end
own.head = box(-56, 62, 112, 36, 18, "#D5DAE6") .. box(-14, 44, 28, 24, 0, "#D5DAE6") .. thing("boy", 0, -18, 160)
own.body = child { legs = true, arms = true, trunk = true, neck = true }
own.neck = shape("M-94 98Q-92 56 -40 50H40Q92 56 94 98Z", blue) .. box(-20, 4, 40, 56, 0, "#F1A11E") ..
  shape("M-34 50Q0 88 34 50L20 44V24H-20V44Z", skin) .. thing("boy", 0, -38, 118) ..
  line("M92 34H36M52 18L36 34L52 50", 9, red)
own.scarecrow = box(-5, 0, 10, 98, 4, darkWood) .. line("M-84 -4H84", 12, yellow) .. line("M-62 -4H62", 26, blue) ..
  box(-30, -16, 60, 72, 12, blue) .. box(4, 20, 18, 18, 3, red) .. circle(0, -44, 30, "#FBE0B0") ..
  circle(-11, -44, 4, ink) .. circle(11, -44, 4, ink) .. line("M-10 -31Q0 -24 10 -31", 3) ..
  shape("M-26 -62Q0 -126 26 -62Z", wood) .. line("M-46 -62H46", 10, darkWood)

for count, places in ipairs {
  { size = 150, { 0, 0 } },
  { size = 100, { -50, 0 }, { 50, 0 } },
  { size = 92, { 0, -48 }, { -50, 48 }, { 50, 48 } },
  { size = 90, { -50, -48 }, { 50, -48 }, { -50, 48 }, { 50, 48 } },
  { size = 70, { -62, -62 }, { 62, -62 }, { 0, 0 }, { -62, 62 }, { 62, 62 } },
} do
  own["ducks" .. count] = ""
  for _, place in ipairs(places) do
    own["ducks" .. count] = own["ducks" .. count] .. thing("duck", place[1], place[2], places.size)
  end
end

-- The numbers 6 to 10: ducks in rows of five below the numeral.
for count = 6, 10 do
  local drawn = words(tostring(count), 0, -58, 84, colours.english[2])
  for i = 0, count - 1 do drawn = drawn .. thing("duck", i % 5 * 40 - 80, 14 + i // 5 * 54, 42) end
  own["ducks" .. count] = drawn
end

for name, colour in pairs { red = red, blue = blue, green = green, yellow = yellow, black = "#26262E",
  white = white } do
  own["balloon_" .. name] = line("M0 50Q-14 66 0 78T0 98", 4, steel) .. shape("M0 40L-11 58H11Z", colour) ..
    (colour == white and ellipse(0, -24, 63, 75, steel) or "") ..
    ellipse(0, -24, 60, 72, colour) .. at(-26, -54, ellipse(0, 0, 10, 20, white, .55), 1, 30)
end
own.hot_air_balloon = line("M-26 36L-16 70M26 36L16 70", 4, darkWood) .. box(-22, 66, 44, 30, 8, wood) ..
  shape("M-26 42C-110 -20 -70 -98 0 -98S110 -20 26 42Z", colours.literacy[1]) ..
  shape("M-14 42C-60 -20 -42 -98 0 -98S60 -20 14 42Z", paper) ..
  shape("M-5 42C-22 -20 -16 -98 0 -98S22 -20 5 42Z", colours.pinyin[1]) .. box(-28, 36, 56, 10, 5, yellow)
own.rainbow_flower = line("M0 0V94", 9, green) .. at(24, 68, ellipse(0, 0, 26, 11, green), 1, -30)
for i, colour in ipairs { red, "#FF9A3C", yellow, green, "#3CCFCF", blue, "#9B6BF0" } do
  own.rainbow_flower = own.rainbow_flower .. at(0, -28, ellipse(0, -42, 19, 28, colour), 1, i * 360 / 7)
end
own.rainbow_flower = own.rainbow_flower .. circle(0, -28, 20, paper)

-- Drawings of things on a dining table.
own.fork = at(0, 0, line("M-24 -88V-40M0 -88V-30M24 -88V-40", 12, steel) ..
  shape("M-30 -44H30Q30 -8 8 -4V20H-8V-4Q-30 -8 -30 -44Z", steel) .. line("M0 22V86", 22, colours.literacy[1]), 1, 25)
own.plate = ellipse(0, 12, 96, 62, "#8FBFE3") .. ellipse(0, 2, 96, 62, "#BFE0F7") .. ellipse(0, 2, 84, 52, white) ..
  ellipse(0, 6, 56, 32, "#E3F1FB")
own.bowl = box(-34, 52, 68, 20, 8, "#2E93D6") .. shape("M-90 -30C-90 90 90 90 90 -30Z", colours.pinyin[1]) ..
  line("M-66 14Q0 48 66 14", 7, white, "1 18") .. ellipse(0, -30, 90, 26, white) .. ellipse(0, -28, 78, 18, "#D5E8F5")

-- Drawings of people and places.
own.capped_boy = thing("boy", 0, 24, 172) ..
  at(-7, -40, group(thing("billed-cap", 0, 0, 165), { transform = "scale(1,.8)" }))
own.flying_bird = painted("dove", { ["#fff"] = "#CA0B4A", ["#9b9b9b"] = "#A00A3C", ["#44911b"] = "none" })
own.pupil = thing("boy", -16, -26, 136) .. thing("backpack", 62, 48, 76) .. thing("open-book", -22, 58, 92)
own.driver = box(-62, 14, 124, 82, 34, blue) .. thing("man", 0, -40, 116) ..
  tag("circle", { cx = 0, cy = 54, r = 38, fill = "none", stroke = ink, stroke_width = 11 }) ..
  line("M-36 52H36M0 54V90", 9) .. circle(0, 54, 12, steel) .. circle(-38, 40, 12, skin) .. circle(38, 40, 12, skin)
own.farm = view("#D6F0FF", "#9BDDA8", "", shape("M-78 50V-24L-30 -68L18 -24V50Z", "#E4604F") ..
  line("M-84 -20L-30 -70L24 -20", 10, white) .. line("M-54 48V2H-6V48ZL-6 2M-54 2L-6 48", 5, white) ..
  thing("cow", 46, 48, 84))
own.cinema = box(-96, -90, 192, 180, 24, "#4A4478") .. box(-68, -70, 136, 86, 6, "#DDF3FF") ..
  thing("rocket", 0, -28, 66) .. shape("M-96 -66Q-96 -90 -72 -90H-52Q-56 -10 -96 24Z", red) ..
  shape("M96 -66Q96 -90 72 -90H52Q56 -10 96 24Z", red) .. line("M-60 62v6M-20 62v6M20 62v6", 32, "#FF7F6B") ..
  thing("popcorn", 64, 56, 58)

own.library = box(-92, -94, 184, 188, 14, wood) .. box(-80, -82, 160, 76, 6, "#8A5A30") ..
  box(-80, 6, 160, 76, 6, "#8A5A30")
for i = 0, 13 do
  local tall, left, floor = 54 + i * 7 % 3 * 7, i % 7 * 22 - 76, i // 7 * 88 - 6
  own.library = own.library .. box(left, floor - tall, 20, tall, 3, ({ red, yellow, blue, green, paper })[i % 5 + 1]) ..
    box(left + 4, floor - tall + 10, 12, 5, 2, ink, .3)
end

-- Drawings of things in a room.
own.open_door = box(-62, -92, 124, 180, 8, darkWood) .. box(-50, -80, 100, 168, 0, "#D6F0FF") ..
  box(-50, 44, 100, 44, 0, "#9BDDA8") .. thing("sun", 24, -44, 46) .. shape("M-50 -80L4 -96V100L-50 88Z", wood) ..
  circle(-8, 8, 6, yellow)
own.lamp = circle(0, -10, 22, "#FFF0A8") .. box(-6, -6, 12, 84, 4, darkWood) .. box(-44, 72, 88, 20, 10, wood) ..
  shape("M-34 -90H34L68 -10H-68Z", colours.knowledge[1]) .. line("M-68 -10H68", 9, colours.knowledge[2]) ..
  line("M36 -4V26", 3, steel) .. circle(36, 30, 6, red)
own.table = line("M-50 -10V44M50 -10V44", 13, "#96622F") .. line("M-76 -8V70M76 -8V70", 16, darkWood) ..
  shape("M-66 -58H66L96 -18H-96Z", "#E9BC88") .. box(-97, -20, 194, 20, 8, wood)
own.fan = box(-7, 20, 14, 62, 4, steel) .. box(-46, 76, 92, 20, 10, colours.pinyin[2]) ..
  tag("circle", { cx = 0, cy = -28, r = 66, fill = "#EAF6FF", stroke = steel, stroke_width = 6 })
for turn = 0, 240, 120 do
  own.fan = own.fan .. at(0, -28, shape("M0 0C-44 -30 -20 -62 10 -56S20 -20 0 0Z", colours.pinyin[1]), 1, turn)
end
own.fan = own.fan .. circle(0, -28, 11, ink)
own.sofa = line("M-68 50V66M68 50V66", 12, darkWood) .. box(-78, -58, 156, 90, 26, colours.literacy[2]) ..
  box(-80, 20, 160, 34, 10, colours.literacy[2]) .. box(-66, 0, 65, 30, 12, "#FFA595") ..
  box(1, 0, 65, 30, 12, "#FFA595") .. line("M-82 -4V38M82 -4V38", 32, colours.literacy[1])
own.photo = at(0, 0, box(-78, -86, 156, 172, 8, "#E5DCC8") .. box(-74, -82, 148, 164, 6, white) ..
  box(-62, -70, 124, 116, 4, "#BFE6FF") .. thing("old-woman", -24, 4, 80) .. thing("girl", 32, 16, 60), 1, -7)
own.ink = ellipse(52, 80, 44, 12, "#2B3A8F") .. box(-70, -16, 120, 100, 26, "#2B3A8F") ..
  box(-34, -40, 48, 30, 4, "#4A5BC0") .. box(-42, -64, 64, 28, 8, ink) .. box(-48, 10, 76, 50, 8, paper) ..
  shape("M-10 16Q-30 52 -10 54Q10 52 -10 16Z", "#2B3A8F") .. thing("feather", 62, -40, 80)
own.igloo = ellipse(0, 62, 98, 16, "#A9CBEA") .. shape("M-88 60C-88 -96 88 -96 88 60Z", "#DDEEFC") ..
  line("M-82 22H82M-66 -16H66M-24 -52V-16M24 -52V-16M0 -16V8M-50 -16V22M50 -16V22M-62 22V58M62 22V58", 4, "#9CC2E6") ..
  shape("M-36 62V36C-36 -10 36 -10 36 36V62Z", white) .. shape("M-22 62V38C-22 8 22 8 22 38V62Z", "#4A5B8F")

return own
