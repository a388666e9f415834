-- The trophies that a child wins for the 20 pinyin lessons, each with an emblem that suits its name, and the stars
-- above them.
local cups = {
  { "初出茅庐", "seedling" }, { "略有小成", "hatching-chick" }, { "年少有为", "rocket" }, { "火眼金睛", "eyes" },
  { "勇敢无畏", "lion" }, { "乐于助人", "handshake" }, { "见多识广", "telescope" }, { "足智多谋", "light-bulb" },
  { "雷厉风行", "high-voltage" }, { "舍己为人", "red-heart" }, { "持之以恒", "turtle" }, { "雪中送炭", "snowman" },
  { "乐观开朗", "sunflower" }, { "永不放弃", "triangular-flag" }, { "熟能生巧", "bullseye" }, { "见义勇为", "shield" },
  { "锲而不舍", "pick" }, { "同心协力", "honeybee" }, { "大显身手", "magic-wand" }, { "顶天立地", "crown" },
}
local gold = { "#FFD23F", "#F2A91C", "#FFE891" }
local grey = { "#DAD2BE", "#C5BBA3", "#E8E1D0" }
-- The colour of a trophy's stand, for each page of the map.
local stands = { colours.pinyin, colours.english, colours.literacy, colours.math }

-- A lesson's trophy, drawn around its middle, 380 wide and high. A trophy that has not been won yet is grey, with a
-- question mark.
local function cup(id, isWon)
  local metal, stand = isWon and gold or grey, isWon and stands[(id - 1) // 5 + 1] or grey
  local handles = line("M-100 -130h-38q-22 0 -22 26q0 74 82 96M100 -130h38q22 0 22 26q0 74 -82 96", 22, metal[2])
  local foot = shape("M-24 40h48q0 46 40 62h-128q40 -16 40 -62Z", metal[2]) .. box(-78, 92, 156, 26, 12, metal[1]) ..
    box(-106, 124, 212, 62, 18, stand[2]) .. box(-106, 114, 212, 60, 18, stand[1]) ..
    box(-42, 124, 84, 40, 12, isWon and paper or metal[3]) ..
    text(tostring(id), 0, 156, 34, isWon and stand[2] or metal[2], { font_family = "Andika" })
  local bowl = shape("M-112 -160h224v76q0 138 -112 138q-112 0 -112 -138Z", metal[1]) ..
    shape("M72 -160h40v76q0 138 -112 138q72 -30 72 -138Z", metal[2], .45) .. box(-126, -180, 252, 32, 16, metal[3]) ..
    line("M-90 -124v36q0 36 10 60", 11, white, nil, .55) .. circle(0, -62, 66, metal[2]) ..
    circle(0, -62, 59, isWon and white or metal[3])
  local emblem = isWon and thing(cups[id][2], 0, -62, 84) or text("?", 0, -34, 80, metal[2], { font_family = "Andika" })
  return handles .. foot .. bowl .. emblem
end

local function ribbon(width, height, face, edge)
  local w, h = width / 2, height / 2
  local tail = shape(("M%g %gH%gl%g %gl%g %gH%gZ"):format(-w + h * 1.4, -h * .5, -w, h * .45, h * .75, -h * .45,
      h * .75,
    -w + h * 1.4), edge)
  return tail .. group(tail, { transform = "scale(-1,1)" }) ..
    box(-w + h * .8, -h, width - h * 1.6, height * .84, h * .3, face)
end

for id, row in ipairs(cups) do
  centred("CupNew/" .. 100000 + id, 380, 380, cup(id, true))
  centred("CupNew/" .. 200000 + id, 480, 116, ribbon(480, 116, table.unpack(colours.literacy)) ..
    text(row[1], 0, 13, 62, white, { letter_spacing = 8 }))
  for _, folder in ipairs { "cupitems/", "cupitems/pad/" } do
    centred(folder .. "cup_cup" .. id, 260, 260, at(0, 0, cup(id, true), 260 / 380))
    centred(folder .. "notgain_cup" .. id, 130, 130, at(0, 0, cup(id, false), 130 / 380))
  end
end
picture("cupitems/flag_on", 172, 40, box(0, 0, 172, 40, 20, colours.literacy[1]))
picture("cupitems/flag_off", 172, 40, box(0, 0, 172, 40, 20, "#E6DCC3"))
picture("cupitems/cell_off", 80, 80, box(0, 0, 80, 80, 24, "#F7ECD3"), { slice = { 30, 30, 30, 30 } })

local rays = sunrays(380, white)
centred("CupNew/rays", 760, 760, rays, { scale = .5 })

-- The animated stars of a lesson: animation "1" shows three empty stars, "2" to "4" light one to three of them.
local outline = "M0 -44L13 -16L43 -12L21 9L27 39L0 24L-27 39L-21 9L-43 -12L-13 -16Z"
local function star(x, y, face, edge)
  return at(x, y, at(0, 6, shape(outline, edge) .. line(outline, 14, edge)) .. shape(outline, face) ..
    line(outline, 14, face))
end
local parts, motions = {}, { ["1"] = { seconds = .5, times = 1 } }
for lit = 1, 3 do motions[tostring(lit + 1)] = { seconds = 1.2, times = 1 } end
for i, place in ipairs { { -124, 8 }, { 0, -14 }, { 124, 8 } } do
  local x, y = table.unpack(place)
  local around = { x - 54, y - 54, x + 54, y + 56 }
  table.insert(parts, { "empty" .. i, joint = place, box = around, star(x, y, white, "#E5DCC8") })
  table.insert(parts, { "full" .. i, joint = place, box = around, star(x, y, gold[1], gold[2]) })
  motions["1"]["empty" .. i] = { [0] = { size = 0 }, [.2 + .1 * i] = {} }
  motions["1"]["full" .. i] = { [0] = { alpha = 0 } }
  for lit = 1, 3 do
    local from = .3 * i - .2
    motions[tostring(lit + 1)]["full" .. i] = i > lit and { [0] = { alpha = 0 } }
      or { [0] = { size = 0 }, [from] = { size = 0 }, [from + .2] = { size = 1.35, turn = 12 }, [from + .4] = {} }
  end
end
skeleton("Skeletons/PinYin/stars", { parts = parts, motions = motions })

-- The cards and stars of the screen for sharing a trophy.
for id, row in ipairs(cups) do
  centred("ShareCup/share_level" .. id, 400, 414, box(-200, -207, 400, 414, 32, "#8FD3FA") .. at(0, -10, rays, .52) ..
    at(0, -40, cup(id, true), .8) .. at(0, 156, ribbon(340, 84, table.unpack(colours.literacy)) ..
      text(row[1], 0, 9, 44, white, { letter_spacing = 6 })), { scale = 1.5 })
end
for count = 1, 3 do
  local row = ""
  for i = 1, 3 do row = row .. star((i - 2) * 110, -2, table.unpack(i <= count and gold or grey)) end
  centred("Star/sharestar" .. count, 300, 100, at(0, 0, row, .88))
end
