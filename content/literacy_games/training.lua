-- The word training: its animated loudspeaker, countdown and stars, and a check that no two characters of a level sound
-- the same.
local course = use "literacy/course"

-- The child only hears a character and looks for it, so no two characters of a level may sound the same.
local heard = {}
for id, character in ipairs(course.characters) do
  local key = (id - 1) // 10 .. character.pinyin
  if heard[key] then
    error(("content/characters.csv: %s and %s sound the same; move one of them to another group of ten"):format(heard[key],
      character.character))
  end
  heard[key] = character.character
end

local blue = colours.pinyin
skeleton("Skeletons/Training/speaker", {
  parts = {
    { "disc", box = { -66, -66, 66, 76 }, circle(0, 10, 66, blue[2]) .. circle(0, 0, 66, blue[1]) ..
      shape("M-38 -14 H-22 L0 -34 V34 L-22 14 H-38 Z", white) },
    { "near", on = "disc", box = { 8, -22, 28, 22 }, line("M14 -15 Q26 0 14 15", 7, white) },
    { "far", on = "disc", box = { 20, -36, 48, 36 }, line("M27 -29 Q50 0 27 29", 7, white) },
  },
  motions = { ["1"] = { seconds = .9,
    disc = { [0] = {}, [.15] = { size = 1.12 }, [.5] = {}, [.9] = {} },
    near = { [0] = { alpha = 0 }, [.2] = {}, [.4] = { alpha = .2 }, [.6] = {}, [.9] = {} },
    far = { [0] = { alpha = 0 }, [.3] = {}, [.5] = { alpha = .2 }, [.8] = {}, [.9] = {} } } },
})

-- The animated countdown, timed to fit the spoken numbers.
local numbers, beats = {}, {}
for name, look in pairs { three = { "3", "pinyin" }, two = { "2", "knowledge" }, one = { "1", "literacy" },
  go = { "开始", "english" } } do
  local colour, size = colours[look[2]], name == "go" and 72 or 140
  numbers[name] = circle(0, 10, 100, colour[2]) .. circle(0, 0, 100, colour[1]) ..
    text(look[1], 0, size * .35, size, white, { font_family = name ~= "go" and "Andika" or nil })
end
for _, second in ipairs { 0, .8, 1.6, 2.1 } do
  beats[second], beats[second + .2], beats[second + .4] = { size = .5 }, { size = 1.1 }, { ease = "hold" }
end
skeleton("Skeletons/Training/countdown", {
  parts = { { "beat" }, { "number", on = "beat", box = { -100, -100, 100, 110 }, looks = numbers, look = "three" } },
  motions = { ["1"] = { seconds = 2.6, beat = beats,
    number = { [0] = "three", [.8] = "two", [1.6] = "one", [2.1] = "go" } } },
})

local sparks, burst = {}, { seconds = 1.5 }
for i = 1, 18 do
  local name, angle, reach = "spark" .. i, i * math.pi / 9, i % 2 == 0 and 520 or 330
  local x, y = math.cos(angle) * reach, math.sin(angle) * reach * .6
  sparks[i] = { name, box = { -32, -32, 32, 32 },
    thing(({ "star", "cherry-blossom", "sparkles" })[i % 3 + 1], 0, 0, 64) }
  burst[name] = { [0] = { size = 0, ease = "out" }, [.7] = { x = x, y = y, turn = 90, size = 1.3 },
    [1.5] = { x = x * 1.1, y = y + 90, turn = 160, alpha = 0 } }
end
skeleton("Skeletons/Training/celebration", { parts = sparks, motions = { ["1"] = burst } })
