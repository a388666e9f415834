-- The application is closed while its server still works on a film's request.
local films = dofile "tests/play/parts/films.lua"

open "PlayerVideoScene"
films.waitFor()
fail("Late", "files/", 3, 60)
tap "rightItem1"
wait(2)
assert(exists "loading" and not film())
restart()  -- fails unless it ends well
