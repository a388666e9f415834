-- English lessons can be completed, with every spoken sentence judged by the speech scorer.
local english = dofile "tests/play/parts/english.lua"
local courses = dofile "tests/play/parts/courses.lua"
english.first()

for id in courses.pick("English lessons", 20) do
  for earlier = 1, id - 1 do english.complete(earlier) end
  english.play(id)
  english.leave()
  assert(english.isDone(id), id)
end
