-- A level that is not built in is downloaded when it is first opened; afterwards it needs no network. Only if the
-- download takes long, a voice asks the child to wait.
local start, map = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/map.lua"
local function openLevel()
  start.openLiteracy()
  map.open(7)
  for _ = 1, 200 do
    if scene():find "^recognizescene" then return end
    wait(0.1)
  end
  error("level 7 did not open; it is still " .. scene())
end
local function fetched()
  local packages = 0
  for _, line in ipairs(log()) do packages = packages + (line:find "^fetches " and 1 or 0) end
  return packages
end

start.first()
openLevel()
assert(fetched() == 4, fetched() .. " packages")
wait(0.5)
kill()

start.again()
expectError("获取公告失败")
network(false)
openLevel()
assert(fetched() == 0, "it was there already")

-- The server has a newer list, in which one package has changed. Until that can be downloaded, the old package is
-- played.
kill()
-- Replaces a pattern in a file of the server, and returns how often it was there.
local function change(name, pattern, with, most)
  local file = assert(io.open(data .. "/" .. name))
  local content, count = file:read "a":gsub(pattern, with or "%0", most)
  file:close()
  if with then
    file = assert(io.open(data .. "/" .. name, "w"))
    file:write(content)
    file:close()
  end
  return count
end
change("Config/NewCacheTime.txt", '"LocalResTime":%d+', '"LocalResTime":1')
change("Levels/Config/Res.txt", '[^/"]+(%.zip","DownloadStatus":3)', "former%1", 1)
network(true)
start.again()
local function outdated() return change("Levels/Config/Res.txt", '"UpdateLevel":true') end
waitUntil(function() return outdated() > 0 end, 10, "the newer list")
assert(outdated() == 1, outdated() .. " packages are outdated")
expectError("获取公告失败")
network(false, true)
openLevel()

kill()
network(true)
start.again()
openLevel()
assert(fetched() == 1, fetched() .. " packages")
assert(outdated() == 0)

restart()
start.again()
start.openLiteracy()
fail("Late", "files/", 1, 600)
map.open(8)
waitFor "CanvasDownload(Clone)"
local function speaks() return ask("Audio Source", "IsPlaying") end
wait(0.7)
assert(not speaks())
wait(0.6)
assert(speaks())
tap "btnClose"
wait(0.1)
assert(not speaks())
