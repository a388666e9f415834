-- Two ways out of the literacy map are taken at once. Whichever wins, the child arrives somewhere.
local start = dofile "tests/play/parts/start.lua"
local function click(name) return ([[FindObject("%s"):Get("Button"):Click() ]]):format(name) end
start.first()
start.openLiteracy()
wait(2)

-- The parents' answer opens the activity over the loading scene of another door.
tap "btnActivity"
waitFor "PanelParentalgateUI"
wait(0.5)
local a, b = text "txtFactor1", text "txtFactor2"
script(click "btnTrophy")
waitScene "LoadingScene"
for digit in tostring(math.tointeger(a * b)):gmatch "%d" do tap("btn" .. digit) end
waitFor "CanvasWelfare/btnBack"
wait(2)
tap "CanvasWelfare/btnBack"
waitScene("Trophy", 10)

-- A level's title replaces the loading scene.
restart()
start.again()
start.openLiteracy()
wait(2)
script(click "btnTrophy" .. click "level1/plate")
waitScene("recognizescene", 30)
