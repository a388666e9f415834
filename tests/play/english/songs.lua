-- Songs are downloaded, play to their end and lead back to the list; then the player's controls, and the list without a
-- network.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local films = dofile "tests/play/parts/films.lua"
local courses = dofile "tests/play/parts/courses.lua"

english.first()
tap "dg_children_song"
extras.waitList "SongListScene"
picture "songs_guide"

-- After a failed download, the second one succeeds, but doesn't open the song without another tap.
fail("ErrorPage", "files/", 1)
tap "Item0"
wait(3)
assert(exists "Item0/window/panelLock")
tap "Item0"
waitUntil(function() return not exists "Item0/window/panelLock" end, 20, "the song")
wait(1)
assert(scene() == "SongListScene")

for id in courses.pick("English songs", 8) do
  extras.tapCard(id, 6)
  waitScene("SongScene", 20)
  assert(films.waitFor() > 12, "song " .. id .. " is too short")
  wait(7)
  picture("song" .. id)
  films.watch()
  extras.waitList "SongListScene"
  if id == 1 then picture "songs" end
end

network(false, true)
extras.tapCard(8, 6)
waitScene("SongScene", 20)
films.waitFor()
wait(1)
assert(not exists "objProgress")
tap "tapArea"
wait(0.5)
picture "song_controls"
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
picture "song_locked"
tap "imgLock"
wait(0.2)
assert(exists "objProgress")
tap "ImageBack"
extras.waitList "SongListScene"
tap "btnBack"
english.waitHome()

-- The server has a newer version of a song; without a network, the old one is played.
kill()
local path = data .. "/english/Song/Config/Res.txt"
local file = assert(io.open(path))
local list = file:read "a"
file:close()
local changed
list, changed = list:gsub('"DownloadStatus":3,"IsUnZiped":true,"UpdateLevel":false',
  '"DownloadStatus":0,"IsUnZiped":true,"UpdateLevel":true')
assert(changed > 0)
file = assert(io.open(path, "w"))
file:write(list)
file:close()
network(true)
dofile("tests/play/parts/start.lua").again()
english.enter()
tap "dg_children_song"
extras.waitList "SongListScene"
for _, deviceKnows in ipairs { true, false } do
  network(false, deviceKnows)
  extras.tapCard(1, 6)
  waitScene("SongScene", 20)
  wait(1)
  network(true, true)
  if deviceKnows then
    tap "ImageBack"
    extras.waitList "SongListScene"
  end
end
