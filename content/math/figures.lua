-- The cartoon figures and objects of the mathematics sub-app. Its scenes play their animations by numbers.
local panda = use "mascot/panda"
local moves = panda.motions

local function partsOfPanda() return { table.unpack(panda.parts) } end
local function with(motion, changes)
  local made = {}
  for _, source in ipairs { motion, changes } do
    for name, keys in pairs(source) do made[name] = keys end
  end
  return made
end

-- The mascot that speaks the tips. Its animations: it comes, begins to speak, speaks, stops speaking, waits, makes a
-- gesture, and leaves.
local below = { y = 330 }
skeleton("Skeletons/Math/tips", { first = "away", parts = partsOfPanda(), motions = {
  away = { seconds = .1, all = { [0] = below } },
  ["1"] = { seconds = .5, all = { [0] = { y = 330, ease = "out" }, [.35] = { y = -12 }, [.5] = {} } },
  ["2"] = { seconds = .2, ["arm right"] = { [0] = {}, [.2] = { turn = -20 } } },
  ["3"] = moves.talk,
  ["4"] = { seconds = .4, head = { [0] = {}, [.2] = { y = 4 }, [.4] = {} } },
  ["5"] = { seconds = 6, times = 0, eyes = { [0] = "open", [3] = "shut", [3.13] = "open" } },
  ["6"] = moves.wave,
  ["7"] = { seconds = .4, all = { [0] = { ease = "in" }, [.4] = below } },
} })

-- The mascot at the end of a level: it comes ("1", or "8" without new stars), the stars appear one by one ("2", "4",
-- "6"), and it rests with one, two, three or no stars ("3", "5", "7", "9"). The slot "sz" shows the coins.
local result = partsOfPanda()
for i, place in ipairs { { -190, -340, 150, -12 }, { 0, -385, 190, 0 }, { 190, -340, 150, 12 } } do
  local x, y, size, turn = table.unpack(place)
  local star, room = thing("star", x, y, size, turn), { x - 100, y - 100, x + 100, y + 100 }
  result[#result + 1] = { "gap" .. i, joint = { x, y }, box = room, group(star, { opacity = .22 }) }
  result[#result + 1] = { "star" .. i, joint = { x, y }, box = room, star }
end
result[#result + 1] = { "sz", joint = { 0, 70 }, box = { -110, 28, 110, 112 }, box(-110, 28, 220, 84, 42, white) }

local function showing(stars, motion)
  local changes = {}
  for i = stars + 1, 3 do changes["star" .. i] = { [0] = { size = 0 } } end
  return with(motion, changes)
end
local function withoutStars(motion)
  local gone = { [0] = { size = 0 } }
  return with(showing(0, motion), { gap1 = gone, gap2 = gone, gap3 = gone })
end
local function earning(star)
  return showing(star, { seconds = .6, eyes = { [0] = "happy" }, mouth = { [0] = "laugh" },
    all = { [0] = { ease = "out" }, [.2] = { y = -26, ease = "in" }, [.4] = {} },
    ["star" .. star] = { [0] = { size = 0, turn = -90, ease = "out" }, [.3] = { size = 1.3 }, [.5] = {} } })
end
local coming = { seconds = .7, all = { [0] = { size = 0, ease = "out" }, [.35] = { size = 1.1 }, [.5] = {} },
  sz = { [0] = { size = 0 }, [.3] = { size = 0, ease = "out" }, [.7] = {} } }
skeleton("Skeletons/Math/levelover_star", { parts = result, motions = {
  ["1"] = showing(0, coming), ["2"] = earning(1), ["4"] = earning(2), ["6"] = earning(3),
  ["3"] = showing(1, moves.welcome), ["5"] = showing(2, moves.welcome), ["7"] = moves.welcome,
  ["8"] = withoutStars(coming), ["9"] = withoutStars(moves.welcome),
} })

-- The rocket, flying to the right; its animations for flying to the left have higher numbers.
local coral = colours.literacy
local hull = shape("M-50 -26L-78 -56Q-30 -56 -10 -34ZM-50 26L-78 56Q-30 56 -10 34Z", coral[2]) ..
  box(-76, -18, 20, 36, 6, "#635994") .. shape("M-62 -28C-10 -54 56 -42 96 0C56 42 -10 54 -62 28Z", white) ..
  shape("M60 -27Q82 -15 96 0Q82 15 60 27Q68 0 60 -27Z", coral[1]) .. circle(8, 0, 33, colours.pinyin[1]) ..
  circle(8, 0, 28, "#E3F3FE") .. thing("panda", 8, 0, 50)
local flame = shape("M-74 -15Q-104 -16 -128 0Q-104 16 -74 15Z", "#FFB545")
  .. shape("M-74 -8Q-94 -8 -106 0Q-94 8 -74 8Z", "#FFF1B8")
local flicker = { [0] = { sx = 1.1 }, [.1] = { sx = 1.6 }, [.2] = { sx = 1.1 } }
local small = { [0] = { sx = .6 } }
local flights = {
  { "1", "12", { seconds = 3, times = 0, flame = small } },
  { "5", "16", { seconds = .2, flame = { [0] = { sx = .6 }, [.2] = { sx = 1.1 } } } },
  { "6", "17", { seconds = .2, times = 0, flame = flicker } },
  { "11", "19", { seconds = .5, flame = small, lids = { [0] = "none", [.1] = "shut", [.3] = "none" } } },
}
local motions = {
  ["10"] = { seconds = .5, flame = small, ship = { [0] = {}, [.2] = { x = 14, turn = -8 }, [.5] = {} } },
}
for _, flight in ipairs(flights) do
  motions[flight[1]] = flight[3]
  motions[flight[2]] = with(flight[3], { ship = { [0] = { sx = -1 } } })
end
skeleton("Skeletons/Math/rocket", { first = "8", also = { ["8"] = "6", ["9"] = "6" }, motions = motions, parts = {
  { "ship", joint = { 0, 0 } },
  { "flame", on = "ship", joint = { -74, 0 }, box = { -130, -18, -72, 18 }, flame },
  { "hull", on = "ship", joint = { 0, 0 }, box = { -80, -58, 98, 58 }, hull },
  { "lids", on = "ship", joint = { 8, 0 }, box = { -6, -6, 22, 8 },
    looks = { shut = ellipse(1.7, .8, 2.8, 3.4, "#635994") .. ellipse(14.3, .8, 2.8, 3.4, "#635994") } },
} })

-- Objects that float on the home screen of the mathematics sub-app. Animation "1" sways now and then, "2" answers a
-- tap.
for i, name in ipairs { "flying-saucer", "balloon", "glowing-star", "gem-stone", "alien", "comet",
  "astronaut" } do
  skeleton("Skeletons/Math/prop" .. i,
    { parts = { { "thing", box = { -38, -38, 38, 38 }, thing(name, 0, 0, 74) } }, motions = {
    ["1"] = { seconds = 9, times = 0,
      thing = { [0] = {}, [.7] = { y = -9, turn = 6 }, [1.4] = { y = 3, turn = -4 }, [2] = {} } },
    ["2"] = { seconds = .4, thing = { [0] = {}, [.15] = { size = 1.4, turn = -12 }, [.4] = {} } },
  } })
end
