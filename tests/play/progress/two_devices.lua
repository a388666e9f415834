-- One child uses two tablets, in the English and mathematics sub-apps and the knowledge courses. The first tablet earns
-- each reward of level 1 without a network, then the second one those of level 2. Afterwards, both show both levels,
-- and the coins are added up.
local start, rewards = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/rewards.lua"
local recovery = dofile "tests/play/parts/recovery.lua"
local coins = 0

local function earn(reward, id, isOnline)
  reward.app.enter()
  reward.prepare(id)
  allowErrors "连接服务器失败"
  network(isOnline)
  reward.finish()
  wait(1)
  coins = coins + reward.coins
end

local function expectBoth(reward)
  reward.app.enter()
  for id = 1, 2 do assert(reward.has(id), ("%s %d is lost"):format(reward.name, id)) end
end

start.first()
local device = pref "DeviceIdentifier"  -- makes both tablets the same guest
recovery.swapDevice()
setPref("DeviceIdentifier", device)
start.first()

local function swap()
  recovery.swapDevice()
  start.again()
end
for _, reward in ipairs(rewards) do
  swap()
  earn(reward, 1, false)
  swap()
  earn(reward, 2, true)
  swap()
  expectBoth(reward)
  swap()
  expectBoth(reward)
  rewards.expectCoins(reward, coins)
end
