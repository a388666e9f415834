-- A level beyond the built-in ones is fetched when it is first opened, and from then on needs no network.
local start = dofile("tests/play/parts/start.lua")
local function openLevel()
  start.openLiteracy()
  tap("level7/plate")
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

-- The server has a newer list, by which all levels have to be fetched again. Until then the old ones are played.
kill()
local function change(name, pattern, with)  -- without `with` it only looks
  local file = assert(io.open(data .. "/" .. name))
  local content = file:read "a"
  file:close()
  if not with then return content:find(pattern) end
  file = assert(io.open(data .. "/" .. name, "w"))
  file:write((content:gsub(pattern, with)))
  file:close()
end
network(true)
change("Config/NewCacheTime.txt", '"LocalResTime":%d+', '"LocalResTime":1')
start.again()
for _ = 1, 100 do
  if change("Levels/Config/Res.txt", '"UpdateLevel":true') then break end
  wait(0.1)
end
assert(change("Levels/Config/Res.txt", '"UpdateLevel":true'))
expectError("获取公告失败")
network(false, true)
openLevel()
