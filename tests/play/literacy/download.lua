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
