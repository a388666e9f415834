-- A child or an older person who does something, drawn in 200 by 200 around the origin with the feet at y = 76:
--   child { face = "girl", hands = { { -30, 20 }, { 44, -40 } }, feet = { … } }
-- `hands` and `feet` are the places of the hands and feet, those on the left side first. Elbows and knees bend by
-- themselves; a third number, 1 or -1, sets the side to which they do. Other members: x, y, size, turn (degrees),
-- mirrored, shirt, trousers, `wears` (SVG on the face).
local skin, shirts = "#FFC83D", { girl = colours.math[1], woman = colours.math[1], man = colours.pinyin[1],
  ["old-man"] = "#8C9AAB", ["old-woman"] = colours.knowledge[1], baby = "#9ADCF5" }

-- An arm or a leg of two equally long bones. Gives its two halves, which meet at the elbow or knee.
local function limb(x1, y1, x2, y2, bone, bend)
  local dx, dy = x2 - x1, y2 - y1
  local far = math.max(1, math.sqrt(dx * dx + dy * dy))
  local out = math.sqrt(math.max(0, bone * bone - far * far / 4)) * bend / far
  local x, y = (x1 + x2) / 2 - dy * out, (y1 + y2) / 2 + dx * out
  return ("M%.0f %.0fL%.0f %.0fL%.0f %.0f"):format(x1, y1, x, y, x2, y2),
    ("M%.0f %.0fL%.0f %.0f"):format(x1, y1, x1 + (x - x1) * .6, y1 + (y - y1) * .6)
end

local function arm(side, hand, shirt)
  local whole, sleeve = limb(side * 12, -13, hand[1], hand[2], 23, hand[3] or -side)
  return line(whole, 11, skin) .. line(sleeve, 15, shirt) .. circle(hand[1], hand[2], 7.5, skin)
end

local function leg(side, foot, trousers)
  return line(limb(side * 8, 20, foot[1], foot[2], 26, foot[3] or -side), 15, trousers) ..
    ellipse(foot[1] + side * 3, foot[2] + 3, 12, 8, ink)
end

return function(pose)
  local face, hands, feet = pose.face or "boy", pose.hands or {}, pose.feet or {}
  local shirt, trousers = pose.shirt or shirts[face] or colours.literacy[1], pose.trousers or "#4A7FD0"
  local skirt = (face == "girl" or face == "woman") and shape("M-17 4L-25 36H25L17 4Z", shirt) or ""
  local drawn = arm(-1, hands[1] or { -28, 24 }, shirt) .. leg(-1, feet[1] or { -11, 71 }, trousers) ..
    leg(1, feet[2] or { 11, 71 }, trousers) .. box(-18, -24, 36, 50, 14, shirt) .. skirt ..
    thing(face, 0, -52, 76) .. (pose.wears or "") .. arm(1, hands[2] or { 28, 24 }, shirt)
  if pose.mirrored then drawn = group(drawn, { transform = "scale(-1,1)" }) end
  return at(pose.x or 0, pose.y or 0, drawn, pose.size, pose.turn)
end
