-- A character is written twice, stroke by stroke, while a hungry panda watches.
setPref("kUserSetting_IsLevelFirstSkip", 1)  -- lets the child skip the modules before writing
setPref("kUserDefault_PassTeaching", 2)
open("MainScene")
tap("level1/plate")
for _, scene in ipairs { "recognizescene", "studyscene_1", "practisescene_1" } do
  waitScene(scene, 20)
  wait(3)
  tap("btnNext")
end
waitScene("writescene_1", 20)
waitFor("finger", 12)
wait(7)  -- an animated hand shows the first stroke before the child can write
local way = points("path1")

tap("TouchPoint")
wait(0.6)
assert(exists("finger"), "after a tap alone it is shown again")
for what, finger in pairs {
  backwards = { way[#way], way[1], { way[1][1], way[1][2] - 40 } },
  ["across its start"] = { { way[1][1] - 90, way[1][2] }, { way[1][1] + 90, way[1][2] } },
} do
  drag(finger, 0.4)
  wait(0.7)
  assert(exists "finger" and ask("game", "CurrentStroke") == 1, what .. " it is not written")
end

-- Half a stroke is enough; the rest is drawn by itself.
drag({ table.unpack(way, 1, #way // 2 + 1) }, 0.4)
wait(0.7)
for n = 2, 4 do
  drag(points("path" .. n), 0.5)
  wait(0.5)
end
assert(exists("star"), "all strokes have their star")
wait(3)
waitFor("finger", 8)  -- the character is written a second time
for n = 1, 4 do
  drag(points("path" .. n), 0.5)
  wait(0.5)
end
wait(4)
assert(table.concat(log(), "\n"):find("Module 4 of level 1 is done"), "the lesson goes on")
