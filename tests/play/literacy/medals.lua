-- The medals and the scene that shows all of them, the dialogs about learned characters, the moving toys on the map,
-- and the screen that asks new users what they know.
local start = dofile "tests/play/parts/start.lua"
local characters = dofile "tests/play/parts/characters.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local cell = characters.cell
local function isEarned(id) return pref("Trophy_Status: item" .. id) == "true" end
local function isRiding() return ask(exists "SceneBg0(Clone)" and "SceneBg0(Clone)" or "SceneBg0_pad(Clone)",
  "isAnimatorIng") end

start.first()
start.openLiteracy()
assert(not exists "Trophy(Clone)")
characters.restartWith(12)
assert(exists "logoCanvas" and isEarned(3) and not isEarned(2), "only the highest medal is awarded")
picture "award"
wait(5)
assert(not exists "Trophy(Clone)")

characters.enter("btnTrophy", "Trophy")
assert(exists "item2/won" and not exists "item4/won" and not exists "item11/won")
assert(text "item4/counter" == "12/20")
tap "item4"
wait(0.3)
picture "not_yet"
assert(text "hint4/content" == "还没有获得这个奖杯哦")
tap "item1"
wait(0.3)
assert(text "hint1/content" == "天才就是99%的汗水加1%的灵感")
picture "wall"
wait(6)
assert(not exists "hint1/content")

setPref("kUserDefaultsKey_LoginMedal", 1)
setPref("kUserDefaultsKey_LearnToday", 2)
characters.backToMap()
assert(exists "logoCanvas" and isEarned(11))
wait(5)

-- A toy on the map, such as the ferris wheel, moves when it is tapped, but not when a drag of the map starts on it.
drag({ { 200, 520 }, { 800, 520 } }, 2)
wait(1)
local wheel = points("ferris_wheel")[1]
drag({ wheel, { wheel[1] + 60, wheel[2] } }, 0.6)
wait(0.5)
assert(not isRiding())
tapAt(points("ferris_wheel")[1][1], wheel[2] - 40)
wait(0.5)
assert(isRiding())
picture "ride"

-- The mascot doesn't talk while somebody else does: the dialog says its title each time it opens.
local function mascotTalks() return ask("AudioDubZef", "IsPlaying") end
waitUntil(function() return not mascotTalks() end)
for _ = 1, 12 do
  tap "text_learned_today"
  wait(0.6)
  assert(not mascotTalks())
  tap "btnClose"
  wait(0.5)
end

-- The button of a learned character is shown in the dialog while its level is downloaded. When the download fails, the
-- button is back on the map, unchanged.
tap "text_learned_today"
wait(0.5)
tap "tabTotal"
assert(text "TotalSelect/number" == "12" and exists(cell(11, "totalList")))
picture "learned"
tap(cell(0, "totalList"))
wait(0.4)
assert(not exists "DialogSkipTip(Clone)", "the tip lies on the question")
picture "confirm"
network(false)
tap "btnYes"
told()
network(true)
tap "btnNo"
tap "btnClose"
ask("level1", "ClickItem")
waitScene("recognizescene", 30)

-- Another device gets the medals from the server.
local device = pref "DeviceIdentifier"
forget()
setPref("DeviceIdentifier", device)
start.first()
assert(isEarned(3) and isEarned(11) and not isEarned(4))

open "FirstSkipScene"
wait(0.5)
tap "btnSelect"
tap "book2"
wait(0.4)
picture "books"
tap "btnSelect"
tap(cell(1, "choice"))
tap(cell(6, "choice"))
tap(cell(7, "choice"))
picture "choice"
wait(0.6)
tap "btnFinish"
assert(exists(cell(2, "summary") .. "/skipImg") and not exists(cell(3, "summary")))
wait(0.6)
characters.enter("btnStudy", "MainScene")
assert(not characters.unsent(), "the server has it")
wait(2)
tap "head"
wait(0.5)
tap "tabTotal"
assert(text "TotalSelect/number" == "15")
tap(cell(1, "totalList"))
waitFor("DialogSkipTip(Clone)", 1)
tap(cell(0, "totalList"))
wait(0.4)
assert(not exists "DialogSkipTip(Clone)", "the tip lies on the question")
tap "btnYes"
waitScene("recognizescene", 30)
