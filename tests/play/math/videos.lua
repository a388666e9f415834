-- The knowledge videos of mathematics: categories, the player with its list, full screen, and the way back.
local maths, films = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/films.lua"
local function back()
  tap "CanvasBack/btnBack"
  wait(0.3)
end

maths.first()
tap "math_knowledge"
waitFor "VideoContent/7"
wait(2)
picture "videos"
tap "categoryContent/2"
wait(0.5)
assert(exists "categoryContent/2/imgSelectOn" and not exists "categoryContent/0/imgSelectOn")
assert(exists "VideoContent/5" and not exists "VideoContent/6", "six levels are about shapes and space")

tap "VideoContent/5"
films.waitFor()
wait(5)
picture "player"
assert(text "categorTitle" == "几何与空间" and exists "categoryVideoContent/5/frame/highlight")
films.watch()
wait(1)
assert(ask("CanvasViedo", "playIndex") == 0 and exists "categoryVideoContent/0/frame/highlight",
  "after the last, the first")
tap "categoryVideoContent/1"
films.waitFor()
assert(ask("CanvasViedo", "playIndex") == 1)

if not exists "objProgress" then tap "tapArea" end
wait(0.2)
tap "btnScreen"
wait(0.5)
assert(exists "imgLock" and not exists "objProgress", "full screen begins locked")
tap "tapArea"
wait(0.4)
assert(exists "imgLock", "a tap in full screen does not take the lock away")
tap "imgLock"
wait(0.2)
assert(exists "objProgress")
picture "full"
back()
assert(exists "CanvasViedo" and not ask("CanvasViedo", "isShowScreen") and not exists "imgLock")
back()
assert(exists "CanvasList" and not film())
back()
maths.waitHome()
