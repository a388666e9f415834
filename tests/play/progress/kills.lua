-- The application is killed at random moments. Afterwards the child can always go on, no lesson is lost, and every
-- lesson has given its coins exactly once. KILLS=400 in the environment makes a longer run, --seed another one.
local start = dofile "tests/play/parts/start.lua"
local lesson = dofile "tests/play/parts/lesson.lua"
local recovery = dofile "tests/play/parts/recovery.lua"
local coinsForLesson = 20
local learned, character = 0, 0

local function countLearned()
  local file = recovery.shell("cat '%s'/Config/NewLessonProgress_*.txt 2>/dev/null", data)
  return select(2, file:gsub('"Game":1', ""))
end

local function finishLesson()
  script "LevelSceneHelper.CompleteLevel()"
  waitFor("LevelOver", 20)
end

local function openNext()
  character = character + 1
  recovery.openLesson(character)
  wait(2)
end

-- The parts of the application that are tested. `prepare` leads to one; then the application is killed at a random
-- moment while `steps` runs. `seconds` estimates how long `steps` takes. `gains` is the least and the largest number of
-- lessons that may count as completed afterwards.
local phases = {
  { name = "first start", seconds = 1.5, gains = { 0, 0 }, steps = start.first,
    prepare = function()
      kill()
      recovery.shell("rm -rf '%s'/*", data)
      learned, character = 0, 5  -- the first five characters are built in
    end },
  { name = "download", seconds = 0.5, gains = { 0, 0 },
    prepare = function()
      waitFor("level6/plate", 20)
      wait(2)
    end,
    steps = function()
      tap "level6/plate"
      lesson.waitFor "recognise"
    end },
  { name = "lesson", seconds = 1, gains = { 0, 0 }, prepare = openNext,
    steps = function()
      lesson.recognise()
      lesson.waitFor "study"
    end },
  { name = "reward", seconds = 0.05, gains = { 0, 1 }, prepare = openNext,
    steps = function()
      finishLesson()
      wait(0.15)
    end },
  { name = "coin upload", seconds = 0.3, gains = { 1, 1 },
    prepare = function()
      openNext()
      finishLesson()
      wait(2)
      script "LevelSceneHelper.ActionBack()"
      for _ = 1, 2000 do
        if scene() == "MainScene" then return end
        wait(0.01)
      end
    end,
    steps = function() wait(0.4) end },
}

local function check(phase)
  recovery.toMap()
  local now = countLearned()
  assert(now >= learned + phase.gains[1] and now <= learned + phase.gains[2], now .. " lessons after " .. learned)
  phase.kept = (phase.kept or 0) + now - learned
  learned = now
  -- Waits until the fish tank shows the coins that the server has counted.
  for _ = 1, 200 do
    local ledger = recovery.shell("cat '%s'/Config/Gold_*.txt 2>/dev/null", data)
    local isSent = not ledger:find "num" and (pref "kUserSetting_GoldNumTemp" or 0) == 0
    if isSent and tonumber(text "textFishGold") == coinsForLesson * learned then return end
    wait(0.2)
  end
  error(text "textFishGold" .. " coins for " .. learned .. " lessons")
end

for round = 1, tonumber(os.getenv "KILLS" or #phases) do
  local phase = phases[(round - 1) % #phases + 1]
  phase.prepare()
  local delay = math.random() * phase.seconds
  local isCut, seconds = killDuring(delay, phase.steps)
  -- Adapts the estimate to this machine's speed, so that the random moments cover the whole phase.
  phase.seconds = isCut and phase.seconds * 1.05 or (phase.seconds + seconds) / 2
  phase.kills, phase.cut = (phase.kills or 0) + 1, (phase.cut or 0) + (isCut and 1 or 0)
  local isWell, problem = pcall(check, phase)
  assert(isWell, ("kill %d, %.3f s into the %s: %s"):format(round, seconds, phase.name, problem))
end
for _, phase in ipairs(phases) do
  print(("%s: %d kills, %d before its end, %d lessons kept"):format(phase.name, phase.kills or 0, phase.cut or 0,
    phase.kept or 0))
end
