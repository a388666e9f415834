-- A guest enters mathematics, downloads and plays the first level with its film, and finds the stars again.
local start = dofile "tests/play/parts/start.lua"
local maths = dofile "tests/play/parts/math.lua"

maths.first()
assert(exists "MathGuideMask(Clone)" and exists "levelItem1/bottomFrame")
maths.open(1)
maths.play(1)
assert(ask("MathLevelOver", "newStar") == 3)
maths.leave()
assert(maths.stars(1) == 3 and exists "levelItem2/curStudying")
assert(not exists "levelItem2/bottomFrame", "the next level has come meanwhile")
local coins = tonumber(text "textGold")
assert(coins >= 20, coins)

restart()
start.again()
maths.enter()
assert(maths.stars(1) == 3 and not exists "levelItem1/bottomFrame" and tonumber(text "textGold") == coins)
