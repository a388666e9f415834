-- The mascot acting out verbs. Turns are clockwise degrees; "arm right" is the arm on the right side of the picture.
local poses = {
  stand = {},
  wave = { right = -104, eyes = "happy", mouth = "laugh" },
  cheer = { left = 106, right = -106, eyes = "happy", mouth = "laugh" },
  point = { right = -62 },
  up = { right = -112 },
  self = { right = 105, mouth = "laugh" },
  hold = { left = -62, right = 62 },
  hug = { left = 52, right = -52, eyes = "happy" },
  push = { left = -120, right = -58, lean = 14, ["leg left"] = 18 },
  pull = { left = -120, right = -58, lean = -16, ["leg right"] = -18 },
  run = { left = -60, right = -80, lean = 12, ["leg left"] = 50, ["leg right"] = -40 },
  kick = { left = 60, right = 20, lean = -10, ["leg right"] = -62 },
  sit = { ["leg left"] = 62, ["leg right"] = -62 },
  lie = { lean = -90, eyes = "shut" },
  bow = { lean = 38, eyes = "shut" },
  fall = { left = 120, right = -100, lean = 62, eyes = "sad", mouth = "round" },
  sad = { eyes = "sad", mouth = "sad" },
  sing = { left = 60, right = -60, eyes = "happy", mouth = "round" },
}

local drawings = {}
for name, pose in pairs(poses) do
  local turns = { ["arm left"] = pose.left, ["arm right"] = pose.right, ["leg left"] = pose["leg left"],
    ["leg right"] = pose["leg right"] }
  drawings["panda_" .. name] = at(0, 0, at(0, 95, use("mascot/panda").drawn(pose, turns), .72), 1, pose.lean)
end
return drawings
