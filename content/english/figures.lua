-- The mascot on the English screens, which play its animations by numbers.
local panda = use "mascot/panda"
local moves = panda.motions

local function role(path, motions) skeleton(path, { parts = panda.parts, first = "1", motions = motions }) end
local function once(motion)
  local copy = { times = 1 }
  for name, value in pairs(motion) do copy[name] = copy[name] or value end
  return copy
end
local popping = { seconds = .5, all = { [0] = { size = 0, ease = "out" }, [.35] = { size = 1.1 }, [.5] = {} } }
local going = { seconds = .3, all = { [0] = { ease = "in" }, [.3] = { size = 0 } } }

-- The mascot on the home screen of the English sub-app: it appears ("1"), waits ("2") and calls the child ("3" to "7").
-- A speech bubble has animations with the same names.
local bobbing = { seconds = .8, head = { [0] = {}, [.4] = { turn = 6 }, [.8] = {} }, mouth = { [0] = "laugh" } }
local home = { ["1"] = popping, ["2"] = moves.idle, ["3"] = moves.wave, ["4"] = moves.jump, ["5"] = moves.stop,
  ["6"] = bobbing, ["7"] = moves.stop }
role("Animations/EnglishMainNew/zef", home)
local calling = {}
for name, motion in pairs(home) do
  local size = ({ ["3"] = { [0] = { size = 0 }, [.25] = {} }, ["4"] = { [0] = {} }, ["5"] = { [0] = {} } })[name]
  calling[name] = { seconds = motion.seconds, bubble = size or { [0] = { size = 0 } } }
end
skeleton("Animations/EnglishMainNew/call", { first = "1", motions = calling, parts = {
  { "bubble", joint = { -40, -40 }, box = { -166, -70, -36, -18 },
    box(-164, -68, 112, 48, 24, colours.literacy[1]) .. shape("M-58 -54L-38 -42L-58 -32Z", colours.literacy[1]) ..
      text("点这里", -108, -35, 26, white) } } })

-- In the speaking exercise, the mascot speaks the sentence ("2"). A second mascot answers the child: it appears, moves
-- and leaves after a right answer ("1" to "3"), before another try ("4" to "6") and before the next sentence ("7" to
-- "9").
role("Animations/FollowTalk/speaker", { ["1"] = once(moves.idle), ["2"] = moves.talk })
role("Animations/FollowTalk/hint", { ["1"] = popping, ["2"] = moves.happy, ["3"] = going, ["4"] = popping,
  ["5"] = moves.talk, ["6"] = going, ["7"] = popping, ["8"] = moves.wave, ["9"] = going })
