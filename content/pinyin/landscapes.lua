-- The four landscapes of the pinyin course, which are the backdrops of the map and of the games.
local landscapes = {}

local function wave(width, height, top, swell, turn, colour, opacity)
  local points = {}
  for x = 0, width + 19, 20 do
    points[#points + 1] = ("%d %.1f"):format(x, top + swell * math.sin(x / 150 + turn))
  end
  return shape(("M%s V%d H0Z"):format(table.concat(points, " L"), height), colour, opacity)
end

local function sky(width, height, from, to)
  return gradient("land", from, to) .. box(0, 0, width, height, 0, "url(#land)")
end

-- The ground of each map page. It has only soft shapes, so that it can be stretched to any screen. `turn` shifts its
-- waves.
landscapes.grounds = {
  function(width, height, turn)
    return sky(width, 240, "#8FD9FF", "#E6F8FF") .. wave(width, height, 200, 0, 0, "#A5E0F8") ..
      wave(width, height, 290, 7, turn, "#8FD6F6") .. wave(width, height, 420, 9, turn + 2, "#7ACCF3") ..
      wave(width, height, 618, 10, turn + 4, "#F2FBFF") .. wave(width, height, 632, 10, turn + 4.2, "#FBE3B8")
  end,
  function(width, height, turn)
    return sky(width, 260, "#9FE0F5", "#EEFBEF") .. wave(width, height, 185, 26, turn, "#CDF0C6") ..
      wave(width, height, 270, 18, turn + 2, "#B4E6AA") .. wave(width, height, 440, 16, turn + 4, "#A0DE98") ..
      wave(width, height, 610, 12, turn + 1, "#86D089")
  end,
  function(width, height, turn)
    local rays = ""
    for x = 120, width, 330 do rays = rays .. shape(("M%d 0h120l-130 560h-190Z"):format(x + 100), white, .09) end
    return sky(width, height, "#8CE6EA", "#3FA9DE") .. rays .. wave(width, height, 530, 24, turn, "#3B9BD3", .55) ..
      wave(width, height, 612, 12, turn + 2, "#EED7A6") .. wave(width, height, 660, 9, turn + 4, "#F8E6BD")
  end,
  function(width, height, turn)
    return sky(width, height, "#A996F2", "#FFD9E4") .. wave(width, height, 560, 20, turn, white, .3) ..
      wave(width, height, 610, 16, turn + 2, white, .45) .. wave(width, height, 660, 12, turn + 4, white, .8)
  end,
}

function landscapes.cloud(x, y, scale, fill, opacity)
  return at(x, y, group(cloudPuff(), { fill = fill or white, opacity = opacity or .9 }), scale)
end

-- The things in each landscape: some near the top, some on the ground.
landscapes.details = {
  { above = { "cloud", "cloud", "cloud" }, below = { "spiral-shell", "crab", "spiral-shell" } },
  { above = { "cloud", "butterfly", "cloud" }, below = { "tulip", "mushroom", "sunflower" } },
  { above = { "bubbles", "blowfish", "bubbles" }, below = { "coral", "spiral-shell", "herb" } },
  { above = { "sparkles", "cloud", "star" }, below = { "cloud", "sparkles", "cloud" } },
}

function landscapes.detail(name, x, y, size)
  return name == "cloud" and landscapes.cloud(x, y, size / 90) or thing(name, x, y, size)
end

function landscapes.pageOf(lesson) return (lesson - 1) // 5 + 1 end

-- The backdrop of a lesson, 720 high, with few details in its middle.
function landscapes.scenery(lesson, width)
  local page = landscapes.pageOf(lesson)
  local drawn, details = landscapes.grounds[page](width, 720, lesson * 1.3), landscapes.details[page]
  -- These places are hidden neither by the back button nor by the mascot, even on screens of 16:9.
  for i, share in ipairs { .25, .31, .78 } do
    local kind = (i + lesson) % 3 + 1
    drawn = drawn .. landscapes.detail(details.above[kind], share * width, 170 - 45 * kind + 20 * i, 50 + 8 * kind) ..
      landscapes.detail(details.below[kind], (.18 + i * .15 + lesson % 3 * .02) * width, 678, 52)
  end
  return drawn
end

return landscapes
