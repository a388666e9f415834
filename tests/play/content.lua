-- The lessons of the first levels, each from its title to its reward.
local lesson = dofile("tests/play/parts/lesson.lua")
open("MainScene")
for level = 1, 5 do
  waitFor("level" .. level .. "/plate", 20)
  wait(3)
  tap("level" .. level .. "/plate")
  waitScene("recognizescene" .. (level % 4 == 1 and "" or "_1"), 20)
  lesson.recognise()
  waitScene("studyscene_" .. level, 30)
  lesson.study()
  waitScene("practisescene_" .. level, 30)
  lesson.practise()
  waitScene("writescene_" .. level, 30)
  lesson.write()
  waitScene("MainScene", 40)
end
