-- Makes each song a film: first its title over the melody of the last line, then each line, sung and written.
local singer = use "english/songs/singer"

local function storyOf(song)
  local last = song[#song]
  local story = { world = song.world or "english", look = song.look, music = false, lead = 0 }
  local opening, seconds = singer.sing(song, nil, last[2], last[3])
  story[1] = { sound = opening, seconds = seconds, caption = song.name, { song.cover, does = "sway" } }
  for _, line in ipairs(song) do
    local sound, length = singer.sing(song, line.sung or line[1], line[2], line[3])
    story[#story + 1] = { sound = sound, seconds = length, caption = line[1], table.unpack(line, 4) }
  end
  story[#story].seconds = story[#story].seconds + 1
  return story
end

for id, song in ipairs(use "english/songs/table") do
  local video = film(storyOf(song))
  local thumb = pictureFile(266, 146, at(0, 0, backdrop(song.world or "english", song.look), .21) ..
    circle(133, 74, 60, white, .85) .. thing(song.cover, 133, 74, 88) .. thing("musical-notes", 226, 40, 44, 10),
    { scale = 1.5 })
  list("english/children-song/list", { { song_id = id, name = song.name, image = address(thumb),
    video = address(video) } })
  listPackage("english/children-song/package", { item_id = id }, "english/song" .. id, { ["song.mp4"] = video })
end
