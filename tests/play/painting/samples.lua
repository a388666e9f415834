-- Painting components that are only used in the developers' menu: scratching off a cover, scribbling, brushes, an
-- animation whose picture is loaded separately, and buttons.

local function rub(from, to)
  local a, b, way = points(from)[1], points(to)[1], {}
  for row = -2, 2 do
    table.move({ { a[1] - 120, a[2] + row * 30 }, { b[1] + 120, b[2] + row * 30 } }, 1, 2, #way + 1, way)
  end
  drag(way, 3)
end

open "ScribbleScene"
rub("cover", "scribble2")
assert(ask("cover", "Progress") > 0.2 and text "progress" ~= "Progress:0%")
tap "btnChange"
rub("scribble2", "scribble2")
picture "scribble"
tap "btnReset"
assert(text "progress" == "Progress:0%")

for name, painter in pairs { PaintScene = "InkPainter", SelfMadePaintScene = "RenderTexturePainter" } do
  open(name)
  tap "colors/blue"
  rub("paper", "paper")
  assert(ask("paper", "brushScale") < 1, painter .. " does not follow the sliders")
  picture(painter)
  tap "btnClear"
end

open "TextureScene"
assert(ask("figure", "armatureName") == "finger" and not ask("slider", "hided"))
tap "right"
tap "wrong"
wait(4)
assert(ask("slider", "hided"))
tap "slider"
assert(not ask("slider", "hided"))
picture "textures"
