-- The application is killed at random moments while a pinyin lesson, a test paper or a training is completed. Nothing
-- that the child has seen is lost or counted twice.
-- KILLS=24 in the environment (36 at most) makes a longer run, after which a new device must get everything from the
-- server.
local pinyin, lesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local drills, start = dofile "tests/play/parts/pinyin_drills.lua", dofile "tests/play/parts/start.lua"
local films = dofile "tests/play/parts/films.lua"
-- Coins for the lesson's film and its first scene, and the bonus for the first lesson.
local coinsForLesson, firstBonus = 10, 20
local have = { lessons = 0, papers = 0, trainings = 0, coins = 0 }

local function endLesson()
  lesson.open(have.lessons + 1)
  tap "btnBegin"
  for _ = 1, 200 do
    if scene():find "scene_1$" then break end
    wait(0.5)
  end
  script "LevelManager.Star = 3 LevelManager.getInstance():CompleteLevel('end.mp4')"
  films.watch()
  wait(films.waitFor() - films.position() - 0.1) -- waits until the last moment of the film about the next lesson
end

-- The parts of the application that are tested. `prepare` leads to one; then the application is killed at a random
-- moment while `steps` runs. `seconds` estimates how long `steps` takes. `steps` calls `shown` when the child has seen
-- the result.
local phases = {
  { name = "lesson's end", counts = "lessons", seconds = 0.1, prepare = endLesson,
    steps = function(shown)
      waitScene("CupScene", 30)
      wait(0.5)
      shown()
    end },
  { name = "cup", counts = "lessons", seconds = 0.4,
    prepare = function()
      endLesson()
      waitScene("CupScene", 30)
    end,
    steps = function(shown)
      wait(0.5)
      shown()
      tap "btnClose"
      pinyin.waitHome()
    end },
  { name = "paper", counts = "papers", seconds = 0.1,
    prepare = function()
      have.lessons = math.max(have.lessons, 2 * have.papers + 1)
      pinyin.complete(have.lessons)
      pinyin.openCard("exam", have.papers + 1)
      drills.answerPaper()
    end,
    steps = function(shown)
      drills.handIn()
      shown()
      wait(0.5)
    end },
  { name = "training", counts = "trainings", seconds = 0.1,
    prepare = function()
      tap "btnTrain"
      drills.tapLevel(1)
      drills.answerTraining()
    end,
    steps = function(shown)
      waitScene("SpellTrainResultScene", 5)
      wait(0.1)
      shown()
      wait(0.5)
    end },
}

local function count()
  local now = { papers = 0, coins = tonumber(text "goldCountText") }
  now.lessons = script "return ProgressService.getInstance():StudyingLevel()" - 1
  tap "CanvasMain/PanelBottomButton/btnExam"
  for index = 1, have.papers + 1 do
    pinyin.turnTo("exam", index)
    if exists(("examItem%d/goScore"):format(index)) then now.papers = now.papers + 1 end
  end
  tap "btnBack"
  pinyin.waitHome()
  tap "btnTrain"
  waitScene "SpellTrainingScene"
  wait(1)
  tap "BtnTrainRecored"
  waitFor "ViewRecords"
  now.trainings = tonumber(text("ViewRecords/list/window/content/Level1/count"):match " (%d+) ")
  open "MainLoadingScene"
  wait(0.2)
  pinyin.waitHome()
  return now
end

local function expectSame(now)
  for what, number in pairs(now) do
    assert(number == have[what], ("%d %s instead of %d"):format(number, what, have[what]))
  end
end

local function check(phase, wasShown)
  start.again()
  pinyin.enter()
  wait(6) -- time for the coins to be paid out
  local now = count()
  local gain = now[phase.counts] - have[phase.counts]
  assert(gain == 1 or gain == 0 and not wasShown, gain .. " more " .. phase.counts)
  if phase.counts == "lessons" then
    have.coins = have.coins + gain * (coinsForLesson + (have.lessons == 0 and firstBonus or 0))
  end
  have[phase.counts] = now[phase.counts]
  expectSame(now)
  return gain
end

pinyin.firstAsMember()
have.coins = tonumber(text "goldCountText")
for round = 1, tonumber(os.getenv "KILLS" or #phases) do
  local phase, wasShown = phases[(round - 1) % #phases + 1], false
  phase.prepare()
  local isCut, seconds = killDuring(math.random() * phase.seconds, function()
    phase.steps(function() wasShown = true end)
  end)
  -- Adapts the estimate to this machine's speed, so that the random moments cover the whole phase.
  phase.seconds = isCut and phase.seconds * 1.3 or (phase.seconds + seconds) / 2
  print(("%s: killed after %.3f s, %s its end"):format(phase.name, seconds, isCut and "before" or "at"))
  print(check(phase, wasShown) == 1 and "  kept" or "  not reached")
end

if os.getenv "KILLS" then
  forget()
  pinyin.firstAsMember()
  expectSame(count())
end
