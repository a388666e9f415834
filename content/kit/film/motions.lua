-- The motions of the things in a film. Each function changes a pose: x, y, sx and sy (scales), turn, and alpha
-- (opacity).
local motions = {}

local function share(seconds, length) return math.max(0, math.min(1, seconds / length)) end
local function soft(part) return part * part * (3 - 2 * part) end
local function overshoot(part) return 1 + 2.7 * (part - 1) ^ 3 + 1.7 * (part - 1) ^ 2 end
local function scale(pose, factor) pose.sx, pose.sy = pose.sx * factor, pose.sy * factor end
motions.share, motions.soft, motions.scale = share, soft, scale

local function sliding(axis, from)
  return function(pose, seconds) pose[axis] = pose[axis] + (from - pose[axis]) * (1 - share(seconds, .9)) ^ 3 end
end

-- The ways in which a thing appears; `seconds` counts from the moment when it does.
motions.enter = {
  pop = function(pose, seconds) scale(pose, overshoot(share(seconds, .4))) end,
  fade = function(pose, seconds) pose.alpha = pose.alpha * share(seconds, .6) end,
  grow = function(pose, seconds, size)
    local part = soft(share(seconds, 1.2))
    scale(pose, part)
    pose.y = pose.y + size / 2 * (1 - part)
  end,
  left = sliding("x", -220), right = sliding("x", 1500), top = sliding("y", -220), bottom = sliding("y", 940),
  none = function() end,
}

-- A swing to and fro, from -1 to 1, that has died away after `length` seconds.
local function swing(seconds, length, times)
  local part = share(seconds, length)
  return math.sin(part * times * 2 * math.pi) * math.sin(part * math.pi) ^ .5 * (part < 1 and 1 or 0)
end
local function pulse(pose, seconds, times) scale(pose,
  1 + .16 * math.abs(math.sin(share(seconds, .55 * times) * times * math.pi))) end

-- What a thing can do while it is visible; `seconds` counts from the start of that motion.
motions.does = {
  hop = function(pose, seconds, size)
    local height = math.abs(math.sin(share(seconds, 1.1) * 2 * math.pi))
    pose.y = pose.y - height * math.min(70, size * .3)
    pose.sx, pose.sy = pose.sx * (1 - .04 * height), pose.sy * (1 + .06 * height)
  end,
  sway = function(pose, seconds) pose.turn = pose.turn + 9 * swing(seconds, 2.6, 2) end,
  shake = function(pose, seconds) pose.x = pose.x + 14 * swing(seconds, .9, 4) end,
  float = function(pose, seconds) pose.y = pose.y - 12 * math.sin(seconds * 2.4) end,
  spin = function(pose, seconds) pose.turn = pose.turn + 360 * soft(share(seconds, 1.6)) % 360 end,
  pulse = function(pose, seconds) pulse(pose, seconds, 2) end,
  point = function(pose, seconds) pulse(pose, seconds - .4, 2) end,
  count = function(pose, seconds) pulse(pose, seconds, 1) end,
  leave = function(pose, seconds)
    local part = soft(share(seconds, .9))
    pose.x, pose.y, pose.alpha = pose.x + 160 * part, pose.y - 120 * part, pose.alpha * (1 - part)
  end,
  rest = function() end,
}

-- The slight movement of a thing that does nothing else.
function motions.stir(pose, seconds) pose.turn = pose.turn + 3.5 * swing(seconds, 1.8, 1) end

return motions
