-- Two buttons that leave the literacy map are tapped at once. Whichever wins, the child arrives at one of the two
-- scenes.
local start = dofile "tests/play/parts/start.lua"
local function click(name) return ([[FindObject("%s"):Get("Button"):Click() ]]):format(name) end
start.first()
start.openLiteracy()
wait(2)

-- The parental gate does not appear on the next scene.
tap "btnActivity"
waitFor "PanelParentalgateUI"
wait(0.5)
script(click "btnTrophy")
waitScene("Trophy", 10)
assert(not exists "PanelParentalgateUI")

-- A level opens in place of the other scene, which is still loading.
restart()
start.again()
start.openLiteracy()
wait(2)
script(click "btnTrophy" .. click "level1/plate")
waitScene("recognizescene", 30)
