-- The pictures on the islands of the app centre; the grass below them is a separate picture. An island's animations: it
-- rocks while the mascot walks ("1"), hops to greet the mascot ("2"), then moves a little now and then ("3").
local function hop(from, height)
  return { [0] = {}, [from] = {}, [from + 0.1] = { sx = 1.06, sy = 0.92 },
    [from + 0.3] = { y = -height, sx = 0.97, sy = 1.05 },
    [from + 0.5] = { sx = 1.05, sy = 0.93 }, [from + 0.65] = {} }
end
local function sway(from, degrees)
  return { [0] = {}, [from] = {}, [from + 0.35] = { turn = degrees }, [from + 0.8] = { turn = -degrees },
    [from + 1.2] = {} }
end

-- Makes an animated island from a list of pictures. Each has a name, the x and y of the middle of its lower edge, a
-- size and an optional angle. `drawn` replaces the named picture by another drawing.
local function island(name, things)
  local parts, rocks, hops, stirs = {}, { seconds = 0.8, times = 0 }, { seconds = 1.1 }, { seconds = 14, times = 0 }
  for i, one in ipairs(things) do
    local x, y, size = one[2], one[3], one[4]
    local half = size * (one[5] and 0.72 or 0.52)
    parts[i] = { one[1], joint = { x, y }, box = { x - half, y - size / 2 - half, x + half, y - size / 2 + half },
      one.drawn and at(x, y - size / 2, one.drawn) or thing(one[1], x, y - size / 2, size, one[5]) }
    rocks[one[1]] = { [0] = {}, [0.2] = { turn = i == 1 and 2 or -4 }, [0.6] = { turn = i == 1 and -2 or 4 },
      [0.8] = {} }
    hops[one[1]] = hop(0.15 * (i - 1), i == 1 and 26 or 38)
    stirs[one[1]] = i == 1 and sway(0.2, 3) or hop(0.6 + 0.3 * i, 16)
  end
  skeleton("Skeletons/Islands/" .. name, { first = "3", parts = parts, motions = { ["1"] = rocks,
    ["2"] = name == "pinyin" and stirs or hops, ["3"] = stirs } })
end

island("literacy", { { "books", -10, 34, 190 }, { "panda", 108, 44, 92 }, { "pencil", -124, 30, 74, -20 } })
island("pinyin", { { "blocks", 22, 34, 190, drawn = use "home/pinyin_blocks" }, { "parrot", -116, 38, 88 } })
island("english", { { "airplane", -4, 28, 186 }, { "lion", 104, 44, 86 } })
island("math", { { "rocket", 10, 30, 186 }, { "abacus", -106, 38, 84 } })
island("knowledge", { { "globe-showing-asia-australia", 0, 34, 172 }, { "owl", 108, 42, 90 },
    { "magnifying-glass-tilted-left", -116, 38, 74 } })
island("song", { { "guitar", -6, 30, 184 }, { "rabbit-face", 106, 42, 88 }, { "microphone", -112, 36, 74 } })

-- Other scripts can make islands for further sub-apps: use "home/islands" ("music", { { "violin", 0, 34, 180 } })
return island
