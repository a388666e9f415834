-- Lessons can be completed, with every sentence through the scorer. The road has lesson 1 and its game.
-- LESSONS="3 17" plays those instead, LESSONS=all the course.
local english = dofile "tests/play/parts/english.lua"
local chosen = os.getenv "LESSONS" or "2 11 20"
english.first()

for id = 1, 20 do
  if chosen == "all" or (" " .. chosen .. " "):find(" " .. id .. " ") then
    english.play(id)
    english.leave()
    assert(english.isDone(id), id)
  else
    english.complete(id)
  end
end
