-- Pinyin lessons can be completed, with their films, writing and games.
local pinyin, lesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local courses = dofile "tests/play/parts/courses.lua"
local writingScenes = { 6, 6, 8, [5] = 8, [7] = 6, [10] = 7, [13] = 2, [14] = 3, [15] = 3, [16] = 3, [17] = 5,
  [18] = 4 }
pinyin.first()

for id in courses.pick("pinyin lessons", 20) do
  pinyin.complete(id - 1)
  lesson.open(id)
  tap "btnBegin"
  local mistakes, written, played = id % 4, 0, {}
  lesson.play { mistakes = mistakes, seen = function(name)
    if name:find "^writescene" then written = written + 1 end
    if not name:find "^scene" then return end
    played[#played + 1] = name
    picture(("%02d_%s"):format(id, name))
  end }
  assert(written == (writingScenes[id] or 0), ("lesson %d has %d writing scenes"):format(id, written))
  assert(table.concat(played, " ") == "scene_1 scene_2 scene_3", id)
  assert(script "return LevelManager.Star" == ({ [0] = 3, 2, 2, 1 })[mistakes], "the stars of lesson " .. id)
  pinyin.takeCup()
  assert(script(("return ProgressService.getInstance():CompleteGame(%d)"):format(id)))
end
