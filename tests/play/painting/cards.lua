-- Every word card can be painted completely, by a quick finger and by a shaky one.
local painting = dofile "tests/play/parts/painting.lua"
local areas = { pig = 3, cat = 3, fish = 3, duck = 3, apple = 2, pear = 2, cherry = 3, carrot = 2, car = 3, boat = 3,
  house = 4, kite = 3 }

open "MakersScene"
setPref("paint_course", 1)
for word, count in pairs(areas) do
  for _, finger in ipairs { { seconds = 0.7 }, { seconds = 2, wobble = 20 } } do
    painting.open(word)
    waitFor("hintFinger", 2)
    wait(0.2)
    assert(painting.paintAll(finger.seconds, finger.wobble) == count, word)
    picture("last_area_" .. word)
    painting.finish("card_" .. word)
  end
end
