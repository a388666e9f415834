-- The first, the last and one more lesson of radicals and of strokes; with ALL=1 every one, with all examples.
local start, radicals = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/radicals.lua"
local all = os.getenv "ALL"
local function some(last)
  local ids = {}
  for id = 1, last do ids[id] = id end
  return all and ids or { 1, math.random(2, last - 1), last }
end
local function logged(words) return select(2, table.concat(log(), "\n"):gsub(words, "")) end

start.first()
start.openLiteracy()
radicals.enter()
radicals.shot "radicals"
for _, id in ipairs(some(20)) do radicals.lesson(id) end

local written = 0
for _, id in ipairs(some(30)) do
  radicals.openStroke(id)
  wait(0.5)
  radicals.shot("strokes" .. id)
  for example = 0, (all or id == 1) and 3 or 0 do
    radicals.write(example)
    written = written + 1
    assert(logged "Module 4 of level %d+ is done" == written, ("stroke %d, example %d"):format(id, example))
  end
end
radicals.leave()
