-- A monkey test: a child taps, drags, waits, goes back and cuts the network at random, in one sub-app after the other.
-- The application must not crash or log an error, and the app centre can always be reached. ACTIONS in the environment
-- sets the length, --seed makes another run.
local child = dofile "tests/play/parts/child.lua"
local actions = tonumber(os.getenv "ACTIONS") or 1000
local islands = { "literacy", "pinyin", "english", "math", "knowledge" }
local visited = {}

local function play()
  child.width, child.height = 1559, 720
  if math.random() < 0.3 then
    child.width, child.height = 1024, 768
    options("--size", "1024x768")
  end
  allowErrors "连接服务器失败"  -- this message appears when a request has failed
  child.goHome()
  for round = 0, math.huge do
    child.visit(islands[round % #islands + 1])
    for _ = 1, math.min(actions // 6, 400) do
      child.act()
      visited[scene()] = (visited[scene()] or 0) + 1
    end
    if math.random() < 0.2 then  -- now and then the application is ended, wherever the child is
      restart()
      allowErrors "连接服务器失败"
    end
    child.goHome()
    if child.actions >= actions and round >= #islands - 1 then return end
  end
end

local isWell, problem = pcall(play)
if not isWell then
  pcall(picture, "monkey")
  error(("after\n%s\n%s"):format(child.lastActions(), problem), 0)
end
local names = {}
for name, count in pairs(visited) do names[#names + 1] = name .. ":" .. count end
table.sort(names)
print(("%d actions in %s"):format(child.actions, table.concat(names, " ")))
assert(#names >= 8, "the child has not got about")
