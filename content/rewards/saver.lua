-- The mascot with the pot that collects a child's coins. Its animations: it waits ("55"), is glad about the coins
-- ("7"), says goodbye ("14") and leaves ("8"). The figure's origin is between mascot and pot; the pot's opening is 84
-- to the right of it and 150 above.
local gold, goldEdge, goldLight = "#FFC93D", "#E69425", "#FFE27A"
local clay, clayEdge, clayLight = "#5CC98A", "#3BA96B", "#8FE0B0"
local side = -78  -- x of the mascot

local function coin(x, y, size) return circle(x, y + 3, size, goldEdge) .. circle(x, y, size, gold) .. circle(x, y,
  size * 0.66, goldLight, 0.7) end
local heap = coin(44, -146, 20) .. coin(124, -147, 20) .. coin(64, -157, 21) .. coin(106, -158, 21) .. coin(85, -163,
  22) ..
  coin(85, -147, 21)
local pot = shape("M20 -128C-6 -96 -4 -32 30 -6Q84 8 138 -6C172 -32 174 -96 148 -128Z", clayEdge) ..
  shape("M20 -132C-6 -100 -4 -40 30 -14Q84 0 138 -14C172 -40 174 -100 148 -132Z", clay) ..
  shape("M22 -112C8 -88 8 -58 22 -38Q30 -36 28 -46C20 -66 24 -92 36 -108Q32 -118 22 -112Z", clayLight) ..
  box(12, -148, 144, 30, 15, clayEdge) .. box(12, -152, 144, 28, 14, clay) .. box(24, -147, 92, 9, 4.5, clayLight,
    0.8) ..
  at(84, -66, thing("star", 0, 0, 66))
local inside = ellipse(84, -146, 66, 12, "#2C8A55")

local panda, parts = use "mascot/panda", {}
for _, part in ipairs(panda.parts) do
  local moved = {}
  for key, value in pairs(part) do moved[key] = value end
  local function shift(drawing) return at(side, 0, drawing) end
  moved.joint = { part.joint[1] + side, part.joint[2] }
  moved.box = part.box and { part.box[1] + side, part.box[2], part.box[3] + side, part.box[4] }
  moved[2] = part[2] and shift(part[2])
  if part.looks then
    moved.looks = {}
    for look, drawing in pairs(part.looks) do moved.looks[look] = shift(drawing) end
  end
  moved.on = part.on or "both"
  parts[#parts + 1] = moved
end
table.insert(parts, 1, { "both", joint = { 0, 0 } })
for _, part in ipairs {
  { "pot", on = "both", joint = { 84, 0 } },
  { "inside", on = "pot", joint = { 84, -146 }, box = { 16, -160, 152, -132 }, inside },
  { "heap", on = "pot", joint = { 84, -130 }, box = { 22, -188, 148, -120 }, heap },
  { "front", on = "pot", joint = { 84, 0 }, box = { -6, -154, 174, 2 }, pot },
} do parts[#parts + 1] = part end

local function with(motion, more)
  local made = {}
  for key, value in pairs(panda.motions[motion]) do made[key] = value end
  for key, value in pairs(more) do made[key] = value end
  return made
end
local full = { [0] = {} }
skeleton("Skeletons/saver", {
  first = "55",
  parts = parts,
  motions = {
    ["55"] = with("idle", { heap = { [0] = { y = 34 } } }),
    ["7"] = with("happy", {
      pot = { [0] = {}, [0.3] = { sx = 1.07, sy = 0.93 }, [0.5] = { sx = 0.96, sy = 1.05 }, [0.7] = {},
        [1.1] = { sx = 1.05, sy = 0.95 }, [1.3] = {} },
      heap = { [0] = { y = 34, ease = "out" }, [0.45] = { y = -8 }, [0.65] = {} } }),
    ["14"] = with("wave", { heap = full }),
    ["8"] = { seconds = 0.7, heap = full,
      both = { [0] = { ease = "in" }, [0.15] = { y = -16, ease = "in" }, [0.6] = { y = 420 }, [0.7] = { y = 420 } },
      ["arm right"] = { [0] = { turn = -110 }, [0.3] = { turn = -92 }, [0.5] = { turn = -120 } },
      eyes = { [0] = "happy" }, mouth = { [0] = "laugh" } },
  },
})
