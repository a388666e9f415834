-- Draws the picture across two pages of an English book: a landscape or room, and on the left page the people and
-- objects that the sentence names.
local draw, mascot = use "english/drawings", use "mascot/panda"
local art = { Width = 520, Height = 540 }
local W, H, Ground = art.Width, art.Height, 468

local function set(names)
  local has = {}
  for name in names:gmatch "%S+" do has[name] = true end
  return has
end

-- ---- Landscapes and rooms ----

local function outdoors(look) return backdrop("literacy", look, 2 * W, H) end

local function ripples(top, count)
  local drawn = ""
  for i = 1, count do
    drawn = drawn .. line(("M%d %dq12 -9 24 0t24 0"):format(i * 173 % 1000, top + i * 47 % 110), 4, white, nil, .6)
  end
  return drawn
end

local function room(seed)
  local wall = ({ "#FFE9CF", "#DFF1FB", "#EDE6FB", "#E2F5E4" })[seed % 4 + 1]
  local drawn = box(0, 0, 2 * W, H, 0, wall)
  for x = 20, 2 * W, 80 do drawn = drawn .. box(x, 0, 40, 390, 0, white, .3) end
  drawn = drawn .. box(0, 390, 2 * W, 150, 0, "#EBC79A") .. box(0, 378, 2 * W, 18, 0, white) ..
    line("M0 440H1040M0 494H1040", 2, "#DDB482") .. ellipse(260, 474, 226, 44, "#FFB9A8") ..
    ellipse(260, 474, 196, 33, "#FFD3C6") .. line("M0 14Q260 66 520 14Q780 66 1040 14", 3, "#C9B79A")
  for i = 0, 15 do
    local share = (i % 8 + .5) / 8
    local colour = colours[({ "literacy", "knowledge", "english", "pinyin" })[i % 4 + 1]][1]
    drawn = drawn .. at(i * 65 + 32, 14 + 104 * share * (1 - share), shape("M-17 0H17L0 32Z", colour, .8), 1,
      (.5 - share) * 22)
  end
  return drawn .. thing("potted-plant", 972, 440, 110)
end

local places = {
  meadow = function(seed) return outdoors(({ 1, 4, 6 })[seed % 3 + 1]) end,
  morning = function() return outdoors(6) end,
  clear = function() return outdoors(1) .. '<clipPath id="above">' .. box(0, 0, 2 * W, 150, 0, white)
    .. "</clipPath>" ..
      group(box(0, 0, 2 * W, H, 0, "url(#sky)"), { clip_path = "url(#above)" }) end,
  room = room,
  town = function(seed) return backdrop("english", ({ 1, 4, 6 })[seed % 3 + 1], 2 * W, H) end,
  pond = function() return outdoors(1) .. ellipse(330, 470, 420, 150, "#D9F4FF") ..
      ellipse(330, 474, 404, 142, "#8FD6F7") .. at(0, 0, ripples(590, 9), .68) end,
  rails = function() return outdoors(1) .. line("M0 474H1040", 16, "#B98A5E", "2 38") ..
      line("M0 464H1040", 7, "#8A93A8") end,
  sea = function() return outdoors(1) .. gradient("water", "#A8E2FA", "#6CC4F0") ..
      box(0, 0, 2 * W, H, 0, "url(#sky)") .. thing("cloud", 110, 90, 130) .. box(0, 290, 2 * W, 250, 0,
        "url(#water)") ..
      ripples(330, 14) .. ripples(430, 9) end,
  beach = function() return backdrop("pinyin", 1, 2 * W, H) end,
}
for look in pairs(set "spring autumn winter evening night") do places[look] = function() return outdoors(look) end end

-- ---- People, animals and things ----

local flying = set [[sun cloud rainbow crescent-moon star airplane dove red-heart waving-hand thumbs-up snowflake
  red-question-mark cloud-with-lightning mobile-phone]]
-- The width of each animal or object, in the scale in which a person is 300 high and 170 wide.
local sizes = { ["soccer-ball"] = 90, duck = 150, cat = 160, dog = 170, rabbit = 170, owl = 150, monkey = 200,
  books = 130,
  door = 300, ["@open_door"] = 290, school = 320, hospital = 320, ["house-with-garden"] = 320, ["@barn"] = 300,
  bus = 300, tractor = 260, tulip = 110, watermelon = 130, carrot = 110, ["leafy-green"] = 120, ["teddy-bear"] = 150,
  ["@sofa"] = 320, ["@table"] = 240, ["person-in-bed"] = 340, ["@cinema"] = 280, tiger = 270, snowman = 270,
  locomotive = 260, ["railway-car"] = 260, package = 180, rainbow = 310, airplane = 340, sun = 190, cloud = 210,
  ["red-question-mark"] = 120, ["waving-hand"] = 100, ["thumbs-up"] = 120, ["red-heart"] = 120, bird = 150, dove = 160,
  ["mobile-phone"] = 130, snowflake = 100, butterfly = 100, ["fallen-leaf"] = 120, ["maple-leaf"] = 110, star = 150,
  ["@flying_bird"] = 150 }

-- The colours of the clothes of people and animals whose emoji shows only the head. The books draw a body for them.
local clothes = { man = "#4F8FE0", woman = "#F27FA5", boy = "#5CC98A", girl = "#FF9A62", child = "#9B85F0",
  ["@pupil"] = "#5CC98A", ["@capped_boy"] = "#5CC98A", ["@driver"] = "#2F6FCF", fox = "#FF822D", bear = "#A56953",
  frog = "#00D26A" }
local heads = { ["@pupil"] = "boy", ["@driver"] = "man", ["@hugging_face"] = "smiling-face" }
local busts = { ["woman-teacher"] = true, ["health-worker"] = true, ["man-farmer"] = true }
local animals = set "fox bear frog"

local function figure(name)
  local colour, isAnimal = clothes[name] or "#4FB5F5", animals[name]
  local hands, legs = isAnimal and colour or "#FFC83D", isAnimal and colour or "#5A6390"
  local waves = not name:find "face" or name:find "smiling"
  local arms = circle(-66, -88, 14, hands) .. (waves and circle(76, -170, 14, hands) or circle(66, -88, 14, hands)) ..
    line("M-34 -146Q-58 -132 -64 -102M34 -146" .. (waves and "Q62 -138 72 -158" or "Q58 -132 64 -102"), 24, colour)
  local hugs = name == "@hugging_face"
  local drawn = (name == "@pupil" and thing("backpack", -52, -122, 96) or "") ..
    line("M-19 -76V-14M19 -76V-14", 28, legs) .. ellipse(-24, -8, 24, 11, isAnimal and colour or ink) ..
    ellipse(24, -8, 24, 11, isAnimal and colour or ink) .. (hugs and "" or arms) ..
    box(-43, -168, 86, 106, 30, colour)
  if name == "woman" or name == "girl" then drawn = drawn .. shape("M-42 -112L-60 -52Q0 -38 60 -52L42 -112Z",
    colour) end
  if isAnimal then drawn = drawn .. ellipse(0, -108, 27, 34, white, .55) end
  drawn = drawn .. (name == "@capped_boy" and thing(name, 0, -244, 181) or thing(heads[name] or name, 0, -222, 156))
  if hugs then
    drawn = drawn .. thing("teddy-bear", 0, -108, 140) ..
      line("M-46 -146Q-76 -96 -26 -84M46 -146Q76 -96 26 -84", 24, colour) .. circle(-15, -83, 14, hands) ..
      circle(15, -83, 14, hands)
  end
  if name == "@driver" then
    drawn = drawn .. tag("circle", { cx = 0, cy = -104, r = 36, fill = "none", stroke = ink, stroke_width = 10 }) ..
      line("M-34 -106H34M0 -104V-70", 8)
  end
  return drawn
end

local function panda(waves)
  local drawn = ""
  for _, part in ipairs(mascot.parts) do
    local look = part[2] or part.look and part.looks[part.look] or ""
    if waves and part[1] == "mouth" then look = part.looks.laugh end
    if waves and part[1] == "arm right" then
      look = line("M50 -104Q88 -108 100 -146", 31, "#433B6B") .. line("M124 -172q12 16 8 36M140 -182q16 22 10 50", 5,
        white)
    end
    drawn = drawn .. look
  end
  return drawn
end

local rainbow = ""
for i, colour in ipairs { "#F0443C", "#FF9A3C", "#FFD324", "#3DBE5B", "#3CCFCF", "#2F8FEF", "#9B6BF0" } do
  local radius = 97 - 7 * i
  rainbow = rainbow .. line(("M%d 34a%d %d 0 0 1 %d 0"):format(-radius, radius, radius, 2 * radius), 7.6, colour)
end
for _, x in ipairs { -70, 70 } do
  rainbow = rainbow .. circle(x - 16, 40, 13, white) .. circle(x, 34, 18, white) .. circle(x + 17, 40, 13, white)
end

local own = {
  rainbow = rainbow,
  ["black-cat"] = '<filter id="black"><feColorMatrix values=".3 0 0 0 0 0 .3 0 0 0 .3 0 0 0 0 0 0 0 1 0"/></filter>' ..
    group(thing("black-cat", 0, 0, 200), { filter = "url(#black)" }),
  ["@two_ears"] = at(-44, 0, group(thing("ear", 0, 0, 130), { transform = "scale(-1,1)" })) .. thing("ear", 44, 0, 130),
  ["@two_shoes"] = thing("running-shoe", -42, 6, 130) .. thing("running-shoe", 46, -6, 130),
  ["@barn"] = shape("M-80 90V-20L0 -88L80 -20V90Z", "#E4604F") .. line("M-90 -14L0 -90L90 -14", 13, white) ..
    line("M-38 86V16H38V86ZL38 16M-38 16L38 86", 7, white) .. circle(0, -30, 15, white),
}
local function pictureOf(name, size) return own[name] and at(0, 0, own[name], size / 200) or draw.of(name, size) end

-- Returns the drawing of a person, animal or object that stands on the origin, and the width that it needs beside
-- others.
local function standing(name, facesRight)
  if name == "panda" then return panda(), 180 end
  if name == "@waving_panda" then return at(-20, 0, panda(true)), 230 end
  if clothes[name] or name:find "face" then
    local scale = (name:find "boy$" or name == "girl") and .9 or animals[name] and .85 or 1
    return at(0, 0, figure(name), scale), 165 * scale
  end
  if busts[name] then
    return line("M-22 -76V-14M22 -76V-14", 30, "#5A6390") .. ellipse(-27, -8, 25, 11, ink) .. ellipse(27, -8, 25, 11,
      ink) ..
      thing(name, 0, -176, 240), 200
  end
  local size = sizes[name] or 220
  local drawn = at(0, -size * .44, pictureOf(name, size))
  return facesRight and group(drawn, { transform = "scale(-1,1)" }) or drawn, size * (name:find "door" and .7 or .92)
end

local function tableWith(names)
  local size = #names == 1 and 150 or 105
  local width, drawn = math.max(210, #names * size * .9 + 30), ""
  for i, name in ipairs(names) do
    drawn = drawn .. at((i - (#names + 1) / 2) * size * .9, -112 - size * .42, pictureOf(name, size))
  end
  return line(("M%g -100V-8M%g -100V-8"):format(28 - width / 2, width / 2 - 28), 16, "#B57B45") ..
    box(-width / 2, -116, width, 24, 10, "#D9A066") .. drawn, width
end

local function bubble(name, isThought)
  local tail = isThought and circle(-104, 112, 17, white) .. circle(-132, 142, 10, white)
    or shape("M-150 96L-84 20L-50 84Z", colours.knowledge[1]) .. circle(0, 0, 124, colours.knowledge[1])
  return at(368, 196, tail .. circle(0, 0, 116, white) .. pictureOf(name, 168))
end

local function rowOf(row, left, right, y, most)
  local width = 0
  for _, one in ipairs(row) do width = width + one[2] end
  local scale, drawn = math.min(most, (right - left) / width), ""
  local x = (left + right - width * scale) / 2
  for _, one in ipairs(row) do
    drawn = drawn .. at(x + one[2] * scale / 2, y, (one.flies and "" or ellipse(0, -2, one[2] * .44, 13, ink, .13)) ..
      one[1], scale)
    x = x + one[2] * scale
  end
  return drawn
end

local function sorted(things)
  local ground, sky, bubbles, onTable, tableAt = {}, {}, "", {}, nil
  for _, entry in ipairs(things) do
    local signs, name = entry:match "^([%^?=_>]*)(.*)"
    if signs:find "[?=]" then
      bubbles = bubbles .. bubble(name, signs == "?")
    elseif signs == "_" then
      tableAt = tableAt or #ground + 1
      table.insert(onTable, name)
    elseif signs:find "%^" or flying[name] then
      local size = sizes[name] or 190
      local mirror = { transform = signs:find ">" and "scale(-1,1)" or "" }
      table.insert(sky, { group(pictureOf(name, size), mirror), size, flies = true })
    else
      table.insert(ground, { standing(name, signs == ">") })
    end
  end
  if tableAt then table.insert(ground, tableAt, { tableWith(onTable) }) end
  return ground, sky, bubbles
end

function art.things(things)
  local ground, sky, bubbles = sorted(things)
  -- A person or animal that is alone stands at the side, and so seems to look at the thought bubble or the sky.
  local isAside = bubbles ~= "" or (#ground == 1 and #sky > 0)
  local drawn = ""
  if #sky > 0 then
    local left, right = #ground == 1 and #sky == 1 and 190 or 40, 490
    if bubbles ~= "" then left, right = 60, 220 end
    drawn = rowOf(sky, left, right, #ground == 0 and 220 or #ground == 1 and bubbles == "" and #sky == 1 and 160 or 116,
      #ground == 0 and 1.2 or 1.1)
  end
  if #ground > 3 and things[1] ~= "man" then  -- more than three people, animals or objects stand in two rows
    local behind = #ground // 2
    drawn = drawn .. rowOf({ table.unpack(ground, 1, behind) }, 70, 450, Ground - 92, .9) ..
      rowOf({ table.unpack(ground, behind + 1) }, 34, 486, Ground + 36, 1)
  elseif #ground > 0 then
    local right = isAside and ground[1][2] < 260 and 270 or 490
    drawn = drawn .. rowOf(ground, 30, right, Ground, #ground == 1 and not isAside and 1.3 or #sky > 1 and .95 or 1.1)
  end
  return drawn .. bubbles
end

function art.place(name, seed) return (places[name] or error("there is no place named " .. name))(seed) end

return art
