-- If the server's lists have no rows, the knowledge courses say so, and their menus stay usable.
local know = dofile "tests/play/parts/knowledge.lua"

local function publish(list, rows)
  local path = ("%s/server/content/knowledge/%s.json"):format(data, list)
  assert(os.execute(("mkdir -p '%s'"):format(path:match "(.*)/")))
  local file <close> = assert(io.open(path, "w"))
  file:write(rows)
end

local told = dofile("tests/play/parts/boxes.lua").told

publish("album/all", '[{"album_id": 1}, {"album_id": 2}]')
publish("album-item/list", '[{"album_id": 1, "item_id": 1, "name": "空", "video": "/etc/passwd"}]')
know.first()
tap "Level1/Viewport/Content/item2/img"
told "课程暂时没有准备好"
know.awaitMenu "Level1"

know.choose("Level1", 1)
know.choose("Level2", 1)
know.entry "video"
waitFor("NetworkAlert", 5) -- the server's list names a file on the device, which is never opened
assert(not exists "VideoCanvas")

restart()
know.again()
know.openReport() -- if the number of albums is even, the report's last row shows only one
assert(know.stars(1) == 0)
