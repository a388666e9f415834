-- Every test is fetched, and can be finished with full marks. SHOTS=folder keeps a picture of each question.
local maths, test = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/math_test.lua"
local folder = os.getenv "SHOTS"
maths.first()
test.openAll()

local kinds = {}
for id = 1, 30 do
  test.open(id)
  local score = test.take(nil, function(number, kind)
    kinds[kind] = true
    if folder then shot(("%s/%02d_%d.png"):format(folder, id, number)) end
  end)
  assert(score == 100 and not exists "btnReview", ("test %d gives %d"):format(id, score))
  test.leave()
end
for kind = 0, 7 do assert(kinds[kind], "no question of type " .. kind) end
