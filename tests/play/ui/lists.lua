-- A list of a thousand rows can be tapped wherever it has been scrolled to; pages turn with a swipe.
open "ListsScene"
tap "1"
assert(text "chosen" == "第 2 关", text "chosen")
local x, y = table.unpack(points "list"[1])
for _ = 1, 6 do drag({ { x, y + 180 }, { x, y - 180 } }, 0.1) end
wait(3)
assert(not exists "0", "the first row has become another one")
local row = 1
while not exists(tostring(row)) do row = row + 1 end
row = row + 3  -- the first rows may be outside the list's window
tap(tostring(row))
assert(text "chosen" == ("第 %d 关"):format(row + 1), text "chosen")

local middle = points "pages"[1]
local function resting()
  for _, name in ipairs { "first", "second", "third" } do
    if math.abs(points(name)[1][1] - middle[1]) < 3 then return name end
  end
end
while resting() ~= "first" do wait(0.1) end  -- the pages also turn by themselves
drag({ { middle[1] + 100, middle[2] }, { middle[1] - 100, middle[2] } }, 0.2)
wait(0.6)
assert(resting() == "second", resting())
