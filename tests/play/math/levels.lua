-- Mathematics levels can be completed with three stars, each with its film.
local maths = dofile "tests/play/parts/math.lua"
local courses = dofile "tests/play/parts/courses.lua"
maths.first()

for id in courses.pick("math levels", 30) do
  maths.open(id)
  local seconds = maths.play(id)
  assert(seconds >= 20 and seconds <= 40, ("the film of level %d lasts %.1f s"):format(id, seconds))
  maths.leave()
  assert(maths.stars(id) == 3, id)
end
