-- The application is closed while its own server is still answering a film's request.
local films = dofile "tests/play/parts/films.lua"

open "PlayerVideoScene"
films.waitFor()
fail("Late", "files/", 3, 60)
tap "rightItem1"
wait(2)
assert(exists "loading" and not film())
restart()  -- fails if the application did not end properly
