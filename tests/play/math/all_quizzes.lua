-- Mathematics quizzes can be downloaded, and completed with full marks.
local maths, test = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/math_quizzes.lua"
local courses = dofile "tests/play/parts/courses.lua"
maths.first()
test.openAll()

local kinds = {}
for id in courses.pick("math tests", 30) do
  test.open(id)
  local score = test.take(nil, function(number, kind)
    kinds[kind] = true
    picture(("%02d_%d"):format(id, number))
  end)
  assert(score == 100 and not exists "btnReview", ("test %d gives %d"):format(id, score))
  test.leave()
end
for kind = 0, courses.all and 7 or -1 do assert(kinds[kind], "no question of type " .. kind) end
