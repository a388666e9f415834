-- Coins are earned, fly into the pot and are counted by the server; after a restart they are still there.
local function waitText(name, wanted, seconds)
  waitUntil(function() return text(name) == wanted end, seconds, ("%q in %s"):format(wanted, name))
end

open("RewardScene")
tap("btnLogin")
waitText("result", "logged in")
tap("btnCollect")
wait(1.5)
tap("coin")
waitText("result", "over")
tap("btnEarn")
waitText("textFishGold", "20")

-- Without a network the coins wait on the device.
network(false)
tap("btnEarn")
wait(2)
waitText("textFishGold", "20")
restart()
open("RewardScene")
waitText("textFishGold", "40")
restart()
open("RewardScene")
waitText("textFishGold", "40", 0.1)

-- Coins that could not be stored, because the disk was full, are stored as soon as there is room, also while the
-- parents are still deleting files with another application.
allowErrors()
network(false)
fullDisk(true)
tap("btnEarn")
wait(2)
focus(false)
fullDisk(false)
wait(8)
kill()
open("RewardScene")
waitText("textFishGold", "60")

-- The coins bring fish into the tank. Its package is downloaded, and it opens only once, however often it is tapped.
tap("btnFish")
tap("btnFish")
waitScene("FishBowlScene", 30)
assert(text("textCoins") == "60", text("textCoins"))
tapAt(700, 300)
wait(1)
tap("btnGameBack")
wait(0.5)
tap("btnLeave")
waitScene("RewardScene", 30)

-- The piggy bank gives coins, too.
tap("btnPig")
waitText("result", "pig over", 15)
