-- Two ways out of the literacy map are taken at once. Whichever wins, the child arrives somewhere.
local start = dofile "tests/play/parts/start.lua"
local function click(name) return ([[FindObject("%s"):Get("Button"):Click() ]]):format(name) end
start.first()
start.openLiteracy()
wait(2)

-- The parents' question stays behind with the map that asked.
tap "btnActivity"
waitFor "PanelParentalgateUI"
wait(0.5)
script(click "btnTrophy")
waitScene("Trophy", 10)
assert(not exists "PanelParentalgateUI")

-- A level's title replaces the loading scene.
restart()
start.again()
start.openLiteracy()
wait(2)
script(click "btnTrophy" .. click "level1/plate")
waitScene("recognizescene", 30)
