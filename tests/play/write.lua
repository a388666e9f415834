-- A character is written twice, stroke by stroke, before a hungry panda.
open("writescene_1")
waitFor("finger", 12)
local way = points("path1")

tap("TouchPoint")
wait(0.6)
assert(exists("finger"), "after a tap alone it is shown again")

-- Half a stroke is enough; the rest writes itself.
drag({ way[1], way[2], way[3] }, 0.4)
wait(0.7)
for n = 2, 4 do
  drag(points("path" .. n), 0.5)
  wait(0.5)
end
assert(exists("star"), "all strokes have their star")
wait(3)
waitFor("finger", 8)  -- once more
for n = 1, 4 do
  drag(points("path" .. n), 0.5)
  wait(0.5)
end
wait(4)
assert(table.concat(log(), "\n"):find("CompleteWrite"), "the lesson goes on")
