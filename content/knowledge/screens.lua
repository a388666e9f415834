-- Pictures and sounds of the course scene.
local amber, wood, bark = colours.knowledge, "#C99A66", "#A2754C"

picture("Knowledge/garden", 1680, 720, backdrop("knowledge", "day", 1680, 720))
picture("Knowledge/garden_tall", 1280, 960, backdrop("knowledge", "day", 1280, 960))

-- The room in the tree house behind the course scene. Screens of another shape cut off its sides or its top.
local room = box(0, 0, 1680, 960, 0, "#FFE9C2")
for x = 0, 1680, 140 do room = room .. box(x, 0, 5, 960, 0, "#F7D9A4") end
for _, x in ipairs { 70, 1610 } do
  room = room .. circle(x, 500, 96, wood) .. circle(x, 500, 80, "#BFE9FF") .. ellipse(x, 556, 56, 24, "#8FDB7A") ..
    line(("M%d 420v160M%d 500h160"):format(x, x - 80), 8, wood)
end
room = room .. box(0, 850, 1680, 110, 0, "#E8BE84") .. box(0, 842, 1680, 16, 0, wood) ..
  box(0, 600, 196, 16, 8, wood) .. thing("potted-plant", 124, 546, 120) .. thing("telescope", 1540, 796, 150)
picture("Knowledge/room", 1680, 960, room)

local stars = ""
for i = 1, 70 do stars = stars .. circle(i * 389 % 1680, i * 157 % 520, 1.5 + i % 3, white, .5 + i % 2 * .4) end
picture("Knowledge/night", 1680, 720,
  gradient("night", "#2E3A78", "#8A7FD6") .. box(0, 0, 1680, 720, 0, "url(#night)") ..
  stars .. thing("crescent-moon", 1390, 130, 120) .. thing("ringed-planet", 290, 270, 100))
picture("Knowledge/meadow", 1680, 200, shape("M0 60Q300 -20 700 50T1680 30V200H0Z", "#4F8F86") ..
  shape("M0 110Q500 50 900 90T1680 90V200H0Z", "#5FAE8B"))

picture("Knowledge/card", 360, 400, box(0, 14, 360, 386, 44, colours.cream[2]) .. box(0, 0, 360, 386, 44, paper) ..
  group(thing("seedling", 180, 190, 150), { opacity = .45 }))
centred("Knowledge/round", 340, 340, circle(0, 0, 170, colours.cream[2]) .. circle(0, 0, 154, paper) ..
  group(thing("seedling", 0, 0, 150), { opacity = .45 }))
local tick = circle(0, 0, 38, white) .. circle(0, 0, 32, colours.english[2]) .. line("M-15 0l11 12l20 -23", 8, white)
centred("Knowledge/tick", 80, 80, tick, { scale = 1.5 })

-- The three stages of a course as buttons: to do, done, and locked.
local stages = { video = { "television", "看一看", "pinyin" }, question = { "light-bulb", "答一答", "literacy" },
  summary = { "rocket", "记一记", "math" } }
for name, stage in pairs(stages) do
  local function entry(state, pair, sign, badge)
    picture(("Knowledge/%s_%s"):format(name, state), 240, 300, box(0, 26, 228, 274, 40, pair[2]) ..
      box(0, 12, 228, 274, 40, pair[1]) .. circle(114, 120, 88, white, .9) .. sign ..
      text(stage[2], 114, 260, 42, badge == "lock" and "#7D8A86" or white) ..
      (badge == "lock" and thing("locked", 114, 120, 92) or badge and at(200, 40, badge) or ""), { scale = 1.25 })
  end
  local sign = thing(stage[1], 114, 120, 124)
  entry("todo", colours[stage[3]], sign)
  entry("done", colours[stage[3]], sign, tick)
  if name ~= "video" then entry("locked", colours.asleep, group(sign, { opacity = .25 }), "lock") end

  -- The sign that announces a stage of the course.
  skeleton("Skeletons/Knowledge/title_" .. name, {
    parts = {
      { "plate", joint = { 0, 0 }, box = { -210, -220, 210, 234 },
        box(-210, -206, 420, 440, 60, colours[stage[3]][2]) ..
        box(-210, -220, 420, 440, 60, colours[stage[3]][1]) .. circle(0, -56, 136, white, .9) .. text(stage[2], 0, 172,
          76, white) },
      { "sign", on = "plate", joint = { 0, -56 }, box = { -100, -156, 100, 44 }, thing(stage[1], 0, -56, 196) },
    },
    motions = {
      idle = { seconds = 1.2, plate = { [0] = { size = .2, alpha = 0, ease = "out" }, [.25] = { size = 1.06 },
          [.4] = {} },
        sign = { [0] = {}, [.4] = {}, [.6] = { turn = -10 }, [.85] = { turn = 10 }, [1.1] = {} } },
      ["2"] = { seconds = .4, plate = { [0] = { ease = "in" }, [.3] = { y = -300, size = .5, alpha = 0 } },
        sign = { [0] = { ease = "in" }, [.3] = { alpha = 0 } } },
    },
  })
end

centred("Knowledge/元件 15", 52, 52, thing("star", 0, 0, 52), { scale = 2 })
centred("Knowledge/star_off", 52, 52, shape("M0 -19L6 -6L20 -5L9 5L12 19L0 12L-12 19L-9 5L-20 -5L-6 -6Z", "#DCCFB4") ..
  line("M0 -19L6 -6L20 -5L9 5L12 19L0 12L-12 19L-9 5L-20 -5L-6 -6Z", 5, "#DCCFB4"), { scale = 2 })
picture("Knowledge/shelf", 120, 30, box(0, 8, 120, 22, 11, bark) .. box(0, 0, 120, 22, 11, wood),
  { slice = { 20, 14, 20, 14 } })

tune("Knowledge/opening", { { 0, 72 }, { 1, 76 }, { 2, 79 }, { 3, 84 }, { 5, 81 }, { 6, 84, 3 } },
  { instrument = "flute", level = -10 })
tune("Knowledge/ignition", { { 0, 0, 6, .8 }, { 0, 43, 5, 1, "bass" } }, { level = -9 })
tune("Knowledge/lift_off", { { 0, 0, 9, .6 }, { 0, 60 }, { 1, 67 }, { 2, 72 }, { 3, 79 }, { 4, 84 }, { 5, 91, 3 } },
  { instrument = "flute", level = -8 })
make("command", "Audios/Knowledge/silence.ogg", toOpus("-n -r 24000 -c 1", "trim 0 0.8"))
