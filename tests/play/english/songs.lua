-- Every song is fetched, plays to its end and leads back to the list; its controls; a list without a network.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local films = dofile "tests/play/parts/films.lua"

english.first()
tap "dg_children_song"
extras.waitList "SongListScene"
english.shot "songs_guide"
for id = 1, 8 do
  extras.tapCard(id, 6)
  waitScene("SongScene", 20)
  assert(films.waitFor() > 12, "song " .. id .. " is too short")
  wait(7)
  english.shot("song" .. id)
  films.watch()
  extras.waitList "SongListScene"
  if id == 2 then english.shot "songs" end
end

network(false, true)
tap "Item0"
waitScene("SongScene", 20)
films.waitFor()
wait(1)
assert(not exists "objProgress")
tap "tapArea"
wait(0.5)
english.shot "song_controls"
assert(text("progressText"):find "^00:0%d/00:%d%d$", text "progressText")
tap "btnPauseOrPlay"
wait(0.2)
local position = films.position()
wait(6)
assert(films.position() == position and exists "btnPause" and not exists "objProgress")
tap "btnPause"
tap "tapArea"
wait(0.2)
tap "tapArea"
wait(0.2)
assert(exists "imgLock" and not exists "objProgress", "a tap hides the bar alone")
tap "imgLock"
for _ = 1, 2 do
  tap "tapArea"
  wait(0.2)
  assert(exists "imgLock" and not exists "objProgress", "the lock keeps the bar away")
end
english.shot "song_locked"
tap "imgLock"
wait(0.2)
assert(exists "objProgress")
tap "ImageBack"
extras.waitList "SongListScene"
tap "btnBack"
english.waitHome()
