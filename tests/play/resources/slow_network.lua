-- The server answers slowly, downloads stall, and the child does something else meanwhile.
assert(os.execute(("mkdir -p %q"):format(data)))
local device = assert(io.open(data .. "/device.json", "w"))
device:write '{ "network": "mobile" }'
device:close()
options("--host", data .. "/device.json")

local start = dofile "tests/play/parts/start.lua"
local characters, radicals = dofile "tests/play/parts/characters.lua", dofile "tests/play/parts/radicals.lua"
local maths = dofile "tests/play/parts/math.lua"
local function logged(text) return table.concat(log(), "\n"):find(text) end

-- The first try gets no answer. Each later answer takes longer than the first try waited.
start.first()
characters.restartWith(7)
fail("Late", "files/", 1000, 600)
dofile("tests/play/parts/map.lua").open(8)
waitUntil(function() return exists "textSlow" and text "textSlow" ~= "" end, 10, "a word on the screen")
fail("Late", "files/", 1000, 4)
picture "slow_level"

-- The next level is downloaded in the background. When parents decide now that they want to be asked before downloads,
-- the question does not interrupt a lesson.
waitUntil(function() return logged "后台下载" end, 60, "the next level")
fail("Late", "files/", 1000, 600)  -- its download must not end before the parents have decided
waitUntil(function() return scene():find "^recognize" end, 30, "the level")
setPref("kUserDefault_DownloadCheckByParent", 1)
fail "None"
waitUntil(function() return logged "OnQueueQuit msg=," end, 20, "its end")
assert(not exists "PanelParentalgateUI")
setPref("kUserDefault_DownloadCheckByParent", 0)

-- One download never gets an answer, and is started again.
restart()
start.again()
start.openLiteracy()
radicals.enter()
tap "btnStrokes"
waitFor("strokes/cell1", 20)
wait(1)
fail("Late", "files/", 1, 600)
tap "strokes/cell1"
waitFor("xiabiao", 30)

-- The child taps a level and then the fish tank. When it cancels the fish tank's download, the level still opens.
restart()
start.again()
maths.enter()
fail("Late", "files/", 2, 8)
tap "levelItem1"
wait(1)
tap "img_fish_tank"
wait(1.5)
tap "ButtonDownloadCancel"
fail "None"
waitScene("scene_1", 30)
