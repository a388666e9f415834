-- A child visits all five sub-apps three times, and plays other lessons each time. After the last tour, the application
-- needs at most 15 MB more memory than after the first. TOURS=10 in the environment makes more tours.
local start = dofile "tests/play/parts/start.lua"
local map, lesson = dofile "tests/play/parts/map.lua", dofile "tests/play/parts/lesson.lua"
local pinyin, pinyinLesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local english, maths = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/math.lua"
local know = dofile "tests/play/parts/knowledge.lua"
local allowed = 15

local visits = {
  function(tour)
    if tour > 1 then tap "names/literacy" end
    wait(4)
    start.openLiteracy()
    map.open(tour)
    lesson.play()
    map.clear()
    tap "btnBack"
  end,
  function(tour)
    pinyin.enter()
    pinyinLesson.open(tour)
    tap "btnBegin"
    pinyinLesson.play()
    pinyin.takeCup()
    wait(8)
    tap "btnBack"
  end,
  function(tour)
    english.enter()
    english.play(tour)
    english.leave()
    tap "btnBack"
  end,
  function(tour)
    maths.enter()
    maths.open(tour)
    maths.play(tour)
    maths.leave()
    tap "btnBack"
  end,
  function(tour)
    know.enter()
    know.open(tour)
    know.complete()
    tap "gameset_home"
    wait(1)
    know.awaitMenu "Level2"
    tap "btnBack"
    know.awaitMenu "Level1"
    tap "homebackbtn"
  end,
}

local function megabytesNow()
  local file <close> = assert(io.open(("/proc/%d/status"):format(process())))
  return tonumber(file:read "a":match "VmRSS:%s*(%d+)") / 1024
end

-- The memory in use; what the last visit used is released a little later.
local function megabytes()
  local least = megabytesNow()
  for _ = 1, 20 do
    wait(0.5)
    least = math.min(least, megabytesNow())
  end
  return least
end

-- How much more memory is in use after the last tour than after the first.
local function growth()
  local first, last
  start.first()
  for tour = 1, tonumber(os.getenv "TOURS" or 3) do
    for _, visit in ipairs(visits) do
      visit(tour)
      waitScene("MainNewScene", 20)
      wait(2)
    end
    last = megabytes()
    first = first or last
    print(("tour %d ends at %.1f MB"):format(tour, last))
  end
  return last - first
end

-- On a busy machine the allocator sometimes keeps up to 20 MB. Only a leak shows up again in a second try.
local more = growth()
if more > allowed then
  forget()
  more = growth()
end
-- The address sanitizer keeps freed memory, so the limit does not apply with it.
assert(more <= allowed or os.getenv "ASAN_OPTIONS", ("%.1f MB more than after the first"):format(more))
