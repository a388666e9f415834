-- Paints the word card that is on the screen.
local painting = {}

function painting.open(word)
  if scene() ~= "MakersScene" then open "MakersScene" end
  tap "pages/Word cards"
  tap("rows/" .. word)
  waitScene("scene_1", 10)
end

-- Moves the finger over the paper in horizontal lines, from the height `top` to `bottom` (0 is the upper edge, 1 the
-- lower one). The finger strays from each line by up to `wobble` pixels of a screen that is 720 pixels high.
function painting.scribble(seconds, wobble, top, bottom)
  local middle = points("paper")[1]
  local pixel, way = middle[2] / 360, {}
  for y = -270 + 540 * (top or 0), -270 + 540 * (bottom or 1), 36 do
    for step = 0, 5 do
      local x = (#way // 6 % 2 == 0 and 1 or -1) * (step * 108 - 270)
      way[#way + 1] = { middle[1] + (x + math.sin(#way * 2.1) * (wobble or 0)) * pixel,
        middle[2] + (y + math.cos(#way * 1.3) * (wobble or 0)) * pixel }
    end
  end
  drag(way, seconds)
end

-- Paints all remaining areas, and returns their number.
function painting.paintAll(seconds, wobble)
  local pens = { "pink", "sky_blue", "yellow", "green" }
  for step = ask("Main Camera", "_step"), 4 do
    tap("tool/" .. pens[step])
    painting.scribble(seconds, wobble)
    if exists "finish" then return step end
    tap "next"
    wait(1.2)
  end
  error("the card does not end")
end

function painting.finish(name, home)
  tap "finish"
  waitFor("fingerClick", 4)
  tap "paper"
  wait(0.5)
  picture(name)
  waitScene(home or "MakersScene", 20)
end

return painting
