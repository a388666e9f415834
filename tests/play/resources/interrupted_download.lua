-- The connection ends in the middle of a download, and then the application is killed. The next start downloads only the
-- rest, and opens the level.
local start, maths = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/math.lua"
local function logged(text) return table.concat(log(), "\n"):find(text) end

maths.first()
fail("CutOff", "files/", 1)
tap "levelItem1"
waitUntil(function() return logged "isNetworkError url=%S+/files/" end, 20, "the end of the connection")
kill()

start.again()
maths.enter()
tap "levelItem1"
waitScene("scene_1", 30)
assert(logged "fetches %S+ from byte [1-9]", "it must go on where it ended")
