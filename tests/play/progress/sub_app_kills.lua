-- The application is killed at random moments around each reward of the English and mathematics sub-apps and the
-- knowledge courses. Nothing that the child has seen is lost: a level and its coins are saved together and count once,
-- and the server gets all of it.
-- KILLS=100 in the environment makes the longest run, --seed another one.
local start, rewards = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/rewards.lua"
local coins = 0

local function interrupt(reward)
  local id, wasSeen = reward.kept + 1, false
  reward.prepare(id)
  local isCut, seconds = killDuring(math.random() * reward.seconds, function()
    reward.finish()
    wasSeen = true
    wait(0.5)
  end)
  -- Adapts the estimate to this machine's speed, so that the random moments cover the whole reward.
  reward.seconds = isCut and reward.seconds * 1.2 or (reward.seconds + seconds) / 2
  start.again()
  reward.app.enter()
  local isKept = reward.has(id)
  print(("%s: killed after %.3f s, %s, %s"):format(reward.name, seconds, wasSeen and "seen" or "not seen",
    isKept and "kept" or "not reached"))
  assert(isKept or not wasSeen, reward.name .. " is lost")
  if isKept then reward.kept, coins = id, coins + reward.coins end
  rewards.expectCoins(reward, coins)
end

start.first()
for _, reward in ipairs(rewards) do
  reward.kept, reward.seconds = 0, 0.2
  reward.app.enter()
  for _ = 1, tonumber(os.getenv "KILLS" or #rewards) // #rewards do interrupt(reward) end
  restart()
  start.again()
end

local device = pref "DeviceIdentifier"
forget()
setPref("DeviceIdentifier", device)
start.first()
for _, reward in ipairs(rewards) do
  reward.app.enter()
  for id = 1, reward.kept do assert(reward.has(id), ("the server lacks %s %d"):format(reward.name, id)) end
  rewards.expectCoins(reward, coins)
  restart()
  start.again()
end
