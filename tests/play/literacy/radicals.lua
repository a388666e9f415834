-- Lessons of the radicals and strokes course: radicals with film and game, strokes with their example characters.
local start, radicals = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/radicals.lua"
local courses = dofile "tests/play/parts/courses.lua"
local function logged(words) return select(2, table.concat(log(), "\n"):gsub(words, "")) end

start.first()
start.openLiteracy()
radicals.enter()
picture "radicals"
for id in courses.pick("radicals", 20) do radicals.lesson(id) end

local written = 0
for id in courses.pick("strokes", 30) do
  radicals.openStroke(id)
  wait(0.5)
  picture("strokes" .. id)
  for example = 0, (courses.all or id == 1) and 3 or 0 do
    radicals.write(example)
    written = written + 1
    assert(logged "Module 4 of level %d+ is done" == written, ("stroke %d, example %d"):format(id, example))
  end
end
resize(1024, 768)
wait(2)
assert(exists "xiabiao", "a resized window has closed the stroke's examples")
radicals.leave()
