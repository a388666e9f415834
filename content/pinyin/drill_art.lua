-- The drawings that pinyin's test papers, reading aloud, training and dictionary share.
local art = { blue = colours.pinyin, letters = { font_family = "Andika" } }

-- Text with Chinese characters and letters on one base line, each in its own typeface.
function art.mixed(words, x, y, size, fill)
  return text((words:gsub("[%l \xC3][%l \xC3\xBC]*", '<tspan font-family="Andika">%0</tspan>')), x, y, size, fill,
    { ["xml:space"] = "preserve" })
end

-- A rounded card with a darker lower edge, around the origin.
function art.tile(width, height, radius, pair, depth)
  depth = depth or 8
  return box(-width / 2, -height / 2 + depth, width, height - depth, radius, pair[2]) ..
    box(-width / 2, -height / 2, width, height - depth, radius, pair[1])
end

-- Signs for buttons, each in a square of 48: loudspeaker, microphone, tick and others.
local cone = "M-20 -7 h8 l11 -9 q3 -2 3 2 v28 q0 4 -3 2 l-11 -9 h-8 q-3 0 -3 -3 v-8 q0 -3 3 -3 Z"
local waves = { "M9 -7 Q14 0 9 7", "M15 -14 Q25 0 15 14" }
function art.speaker(colour) return shape(cone, colour) .. line(waves[1] .. waves[2], 5, colour) end
function art.check(colour) return line("M-17 1 L-5 13 L17 -12", 10, colour) end
function art.again(colour) return line("M12 -8 A14 14 0 1 0 14 3 M14 -18 V-7 H3", 7, colour) end
function art.cross(colour) return line("M-12 -12 L12 12 M12 -12 L-12 12", 10, colour) end
-- The arrow of the buttons for the previous question (-1) and the next one (1), the same as in lessons.
function art.step(side, colour)
  local head = ("M%d -13L%d 0L%d 13Z"):format(-15 * side, 3 * side, -15 * side)
  return line(("M%d -15V15"):format(15 * side), 8, colour) .. line(head, 7, colour) .. shape(head, colour)
end
function art.microphone(colour)
  return box(-8, -22, 16, 27, 8, colour) .. line("M-15 -3 Q-15 11 0 11 Q15 11 15 -3 M0 11 V20 M-8 20 H8", 5, colour)
end

-- The four lines between which children write pinyin, around the origin.
function art.grid(width, band, thickness)
  local lines = ""
  for i = 0, 3 do
    local colour = (i == 1 or i == 2) and "#F5A79A" or "#A9D8F7"
    lines = lines .. line(("M%g %gH%g"):format(-width / 2, (i - 1.5) * band, width / 2), thickness, colour)
  end
  return lines
end

for name, look in pairs { day = 1, spring = 2, evening = "evening" } do
  picture("Drills/shore_" .. name, 1560, 880,
    backdrop("pinyin", look, 1560, 880, { boat = false, crab = false, top = 160 }))
  picture("Drills/shore_" .. name .. "_pad", 1280, 960,
    backdrop("pinyin", look, 1280, 960, { boat = false, crab = false }))
end

-- A loudspeaker whose waves move while a sound plays: animation "1" rests, "2" moves.
local function wave(from)
  return { [0] = { alpha = 1 }, [from] = { alpha = 0.15 }, [from + 0.25] = { alpha = 1 }, [0.6] = { alpha = 1 } }
end
skeleton("Skeletons/loudspeaker", {
  parts = {
    { "disc", box = { -56, -56, 56, 62 }, circle(0, 6, 54, art.blue[2]) .. circle(0, 0, 54, art.blue[1]) ..
      at(0, 0, shape(cone, white), 1.4) },
    { "near", on = "disc", box = { 4, -18, 26, 18 }, at(0, 0, line(waves[1], 5, white), 1.4) },
    { "far", on = "disc", box = { 14, -28, 38, 28 }, at(0, 0, line(waves[2], 5, white), 1.4) } },
  motions = {
    ["1"] = { seconds = 0.1, disc = { [0] = { size = 1 } } },
    ["2"] = { seconds = 0.6, times = 0, disc = { [0] = {}, [0.3] = { size = 1.08 }, [0.6] = {} }, near = wave(0.1),
      far = wave(0.25) } } })

return art
