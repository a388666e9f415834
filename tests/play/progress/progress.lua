-- Coins are earned, fly into the pot, are counted by the server, and are there again after a restart.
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

-- Without a network they wait on the device.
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

-- The coins buy fish for the tank, which comes in a package of its own and opens once, however often it is touched.
tap("btnFish")
tap("btnFish")
waitScene("FishBowlScene", 30)
assert(text("textCoins") == "40", text("textCoins"))
tapAt(700, 300)
wait(1)
tap("btnGameBack")
wait(0.5)
tap("btnConfirm")
waitScene("RewardScene", 30)

-- The piggy bank gives some, too.
tap("btnPig")
waitText("result", "pig over", 15)
