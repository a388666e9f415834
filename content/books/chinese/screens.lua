-- Pictures, animations and spoken texts for the shelf of the Chinese books, and for the two scenes that show an open
-- book.
local dots = ""
for row = 0, 10 do
  for column = 0, 17 do dots = dots .. circle(column * 100 + row % 2 * 50, row * 100 + 20, 7, white, .45) end
end
picture("Books/wall", 1700, 1000,
  gradient("wall", "#FFE9C4", "#FFF6E2") .. box(0, 0, 1700, 1000, 0, "url(#wall)") .. dots,
  { scale = .5 })
picture("Books/plank", 236, 56, box(0, 0, 236, 56, 0, "#C9935E") .. box(0, 0, 236, 48, 0, "#EDBE85") ..
  box(0, 0, 236, 6, 0, "#F7D7A8"))
picture("Books/no_cover", 196, 214, box(0, 4, 196, 210, 16, colours.cream[2]) .. box(0, 0, 196, 202, 16, white) ..
  thing("open-book", 98, 100, 110), { scale = 1.5 })
picture("Books/tag_on", 196, 88, box(0, 8, 196, 80, 40, colours.cream[2]) .. box(0, 0, 196, 80, 40, "#FFF2B8"))
picture("Books/tag_off", 196, 88, box(0, 8, 196, 80, 40, "#B9DDF3") .. box(0, 0, 196, 80, 40, white))
picture("Books/tag_mark", 36, 18, shape("M2 0H34L21 15Q18 18 15 15Z", colours.cream[2]))

local function autoTurn(name, pair, inkColour, knob)
  picture("Books/" .. name, 200, 96, box(0, 8, 200, 88, 44, pair[2]) .. box(0, 0, 200, 88, 44, pair[1]) ..
    text("自动", 200 - knob * .7 - (knob > 100 and 16 or 38), 56, 34, inkColour) ..
    circle(knob, 44, 33, knob > 100 and white or colours.asleep[1]) .. thing("open-book", knob, 44, 42), { scale = 2 })
end
autoTurn("auto_on", colours.english, white, 155)
autoTurn("auto_off", colours.white, ink, 45)

local crack = "L-66 -22L-33 14L0 -22L33 14L66 -22L102 10"
local top = shape("M-102 10" .. crack .. "C98 -70 56 -140 0 -140C-56 -140 -98 -70 -102 10Z", "#FFD75E") ..
  ellipse(-42, -78, 13, 24, white, .55) .. circle(34, -70, 17, "#FF9C8C")
local bottom = shape("M-102 10" .. crack .. "C106 84 62 126 0 126C-62 126 -106 84 -102 10Z", "#FFD75E") ..
  circle(-48, 60, 19, "#7CC6F5") .. circle(12, 88, 13, "#FF9C8C") .. circle(58, 48, 16, "#84D6A6")
local whole = line("M-100 10" .. crack:gsub("102", "100"), 3, "#FFD75E")
local function eggParts()
  return {
    { "all", joint = { 0, 120 } },
    { "bottom", on = "all", joint = { 0, 60 }, box = { -106, -26, 106, 128 }, whole .. bottom },
    { "top", on = "all", joint = { 0, -60 }, box = { -106, -142, 106, 16 }, top },
  }
end
skeleton("Skeletons/Books/egg", { parts = eggParts(), first = "idle", motions = {
  idle = { seconds = .5, all = { [0] = {} } },
  appear = { seconds = .5, all = { [0] = { size = 0, ease = "out" }, [.35] = { size = 1.15 }, [.5] = {} } },
  ["1"] = { seconds = .8, all = { [0] = { y = -520, ease = "in" }, [.4] = {}, [.5] = { sx = 1.15, sy = .85 },
      [.8] = {} } },
  ["2"] = { seconds = 1.8, all = { [0] = {}, [.2] = { turn = -12 }, [.5] = { turn = 12 }, [.7] = {}, [1.1] = {},
    [1.3] = { turn = -12 }, [1.6] = { turn = 12 }, [1.8] = {} } },
  ["3"] = { seconds = 2, top = { [0] = { ease = "out" }, [.5] = { x = -190, y = -170, turn = -50, alpha = 0 } },
    bottom = { [0] = { ease = "out" }, [.5] = { x = 120, y = 150, turn = 30, alpha = 0 } } },
} })

skeleton("Skeletons/Books/light", { scale = 1,
  parts = { { "rays", box = { -380, -380, 380, 380 }, sunrays(380, "#FFE27A") } }, motions = {
  idle = { seconds = 1.9, rays = { [0] = { size = .1, ease = "out" }, [.4] = { turn = 10, ease = "even" },
    [1.5] = { turn = 36 }, [1.9] = { turn = 44, alpha = 0 } } } } })

local medal = circle(0, -22, 132, colours.cream[2]) .. circle(0, -30, 132, paper) .. thing("glowing-star", 0, -44,
  180) ..
  box(-160, 68, 320, 88, 44, colours.literacy[2]) .. box(-160, 60, 320, 88, 44, colours.literacy[1]) ..
  text("读完啦！", 10, 122, 52, white)
skeleton("Skeletons/Books/reward", { parts = { { "medal", box = { -162, -164, 162, 158 }, medal } }, first = "idle",
  motions = {
    idle = { seconds = .5, medal = { [0] = { size = .2, ease = "out" }, [.3] = { size = 1.12 }, [.5] = {} } },
    ["3"] = { seconds = .6, medal = { [0] = {}, [.2] = { size = 1.1, ease = "in" },
        [.6] = { size = 0, alpha = 0 } } } } })

-- The animated counter of collected eggs: each of its animations adds one egg.
local counter = { parts = { { "tray", box = { -150, -40, 150, 40 }, box(-150, -40, 300, 80, 40, white, .85) } },
  first = "idle",
  motions = { idle = { seconds = .1 },
    ["end"] = { seconds = .5, tray = { [0] = {}, [.25] = { size = 1.1 }, [.5] = {} } } } }
for i, stage in ipairs { "zero2one", "one2two", "two2three", "three2four", "four2five" } do
  local x = i * 54 - 162
  counter.parts[i + 1] = { "egg" .. i, on = "tray", joint = { x, 0 }, box = { x - 24, -30, x + 24, 28 },
    at(x, 0, whole .. bottom .. top, .2) }
  counter.motions.idle["egg" .. i] = { [0] = { size = 0 } }
  counter.motions[stage] = { seconds = .4, ["egg" .. i] = { [0] = { size = 0 }, [.25] = { size = 1.3 }, [.4] = {} } }
  for later = i + 1, 5 do counter.motions[stage]["egg" .. later] = { [0] = { size = 0 } } end
end
skeleton("Skeletons/Books/counter", counter)

voice("Books/greeting", "欢迎来到绘本馆，选一本书吧！")
voice("Books/egg", "哇，你得[de2]到了一颗星星！")
voice("Books/end", "读完啦，你真棒！")
voice("Books/leave", "还要继续看吗？")
