-- A child taps, drags, waits, goes back and cuts the network at random, in one sub-app after the other. Nothing
-- may crash or log an error, and the app centre can always be reached. ACTIONS and --seed make other runs.
local start, child = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/child.lua"
local actions = tonumber(os.getenv "ACTIONS") or 1000
local islands = { "literacy", "pinyin", "english", "math", "knowledge" }
local visited = {}

local function play()
  allowErrors "连接服务器失败"  -- what failed requests say
  start.first()
  for round = 0, math.huge do
    child.visit(islands[round % #islands + 1])
    for _ = 1, math.min(actions // 6, 400) do
      child.act()
      visited[scene()] = true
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
for name in pairs(visited) do names[#names + 1] = name end
table.sort(names)
print(("%d actions in %s"):format(child.actions, table.concat(names, " ")))
assert(#names >= 8, "the child has not got about")
