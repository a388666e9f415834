-- The video players of the English, mathematics and pinyin sub-apps, with the sample films of the developers' menu.
local start = dofile "tests/play/parts/start.lua"
local parents = dofile "tests/play/parts/parents.lua"
local films = dofile "tests/play/parts/films.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function choose(row)
  open "MakersScene"
  wait(1.5)
  tap "pages/Films"
  wait(0.3)
  local middle = points("rowsView")[1]
  -- On a tablet, the menu's last rows are below the screen's edge.
  if points("rows/" .. row)[1][2] > middle[2] + 200 then
    drag({ { middle[1], middle[2] + 150 }, { middle[1], middle[2] - 150 } }, 0.5)
    wait(1.5)
  end
  tap("rows/" .. row)
end
local function logged(part)
  local count = 0
  for _, line in ipairs(log()) do count = count + (line:find(part, 1, true) and 1 or 0) end
  return count
end
local function confirm()
  wait(0.5)
  tap "btnConfirm"
end
start.first()

-- In the English sub-app, the film pauses while a parent is asked whether it may be skipped. The player's buttons stay
-- while the film is paused; otherwise they vanish after five seconds.
choose "English lesson"
films.waitFor()
wait(1)
local left = films.position()
focus(false)  -- another application comes to the front
wait(60)
focus(true)
assert(films.position() - left < 0.1)
tap "btnSkin"
local asked = films.position()
parents.answer()
tap "always"
assert(films.position() == asked)
tap "btnDetermine"
tap "btnPlay"
wait(6)
tap "btnPlay"
for _ = 1, 6 do tap "btnSkin" end
wait(6)
assert(not exists "btnSkin")
tapAt(500, 300)
tap "btnSkin"
waitScene("MakersScene", 10)

choose "Math lesson"
films.watch()
waitFor("GoldCollecter", 2)
waitScene("MakersScene", 20)

-- Films that cannot be played are skipped, and earn no coins.
choose "Broken films"
for _ = 1, 80 do
  assert(not exists "GoldCollecter")
  wait(0.1)
end
told "视频无法播放"
waitScene "MakersScene"
assert(logged "cannot be decoded" == 1)

-- Pinyin: only the lesson's main film earns coins, and only at its end. It waits while the child is asked whether to
-- leave, and goes on where it was.
choose "Pinyin lesson"
films.waitFor()
wait(1)
tap "tapArea"
tap "btnLeave"
asked = films.position()
wait(30)
picture "leave"
assert(films.position() == asked)
tap "PanelMessageBg/btnStay"
wait(1)
assert(films.position() > asked and films.position() < asked + 2)
films.watch()
tap "slice3"
assert(math.abs(films.position() - 6) < 0.3)
films.watch()
assert(logged "gets 5 coins" == 1)
tap "tapArea"
tap "btnSkip"
confirm()
waitScene("MakersScene", 30)
assert(logged "skips lesson_2.mp4" == 1 and logged "gets 5 coins" == 1)

wait(1)
assert(not exists "DeviceMask")

choose "Pinyin by the engine"
films.watch()
tap "tapArea"
if not exists "goTool" then tap "tapArea" end
tap "slice2"
assert(text "textTime" == "0:03")
waitScene("MakersScene", 40)

-- Several taps on "skip" end a list of films only once.
choose "Tip 2"
waitFor("lessonTps(Clone)", 10)
wait(1)
assert(text "saying" == "加油！")
local skip = points("btnSkin")[1]
for _ = 1, 3 do tapAt(skip[1], skip[2]) end
waitScene("MakersScene", 20)

choose "Embedded"
films.waitFor()
wait(1)
assert(films.position() == 0)
tap "btnVideo"
wait(1)
assert(films.position() > 0.9)

-- While the player is locked, its progress bar is hidden. A film that is dragged to its end does not start again.
choose "Locked panel"
local length = films.waitFor()
assert(exists "imgLock" and not exists "objProgress")
tap "imgLock"
wait(0.5)
assert(ask("VideoPanel(Clone)", "isLock") == false and exists "objProgress")
drag({ points("progressBar/knob")[1], points("progressText")[1] }, 0.3)
wait(1)
assert(films.position() > length - 0.5, films.position())
tap "imgLock"
assert(not exists "objProgress")

choose "Intro"
films.watch()
assert(not exists "OpenVideo(Clone)")
network(false)
choose "Intro"
waitFor("txtMessage", 5)
assert(not exists "OpenVideo(Clone)")
