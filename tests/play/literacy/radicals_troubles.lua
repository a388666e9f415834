-- The radicals and strokes course without a network, with failed downloads, and with a child who leaves and comes back.
local start, radicals = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/radicals.lua"
local films = dofile "tests/play/parts/films.lua"
local function dismiss()
  for _ = 1, 200 do
    for _, button in ipairs { "btnCancel", "btnConfirm" } do
      if exists(button) then
        wait(0.5)
        tap(button)
        return wait(0.5)
      end
    end
    wait(0.1)
  end
  error("no message came", 2)
end

start.first()
start.openLiteracy()
network(false, true)
tap "btnRadical"
dismiss()
assert(not exists "radicals/cell1")
network(true, true)
tap "btnRadicals"
waitFor "radicals/cell1"

network(false, true)
tap "radicals/cell2"
dismiss()
assert(exists "radicals/cell2/goDownload", "it can be tried again")
network(true, true)
tap "radicals/cell2"
waitScene("PlayerChineseRadical", 30)
wait(1)
tap "coverplay"
wait(5)
assert(films.position() > 3)
picture "radical_film"
tap "btnBack"
wait(0.5)
assert(exists "cover" and films.position() < 0.5, "back leaves full screen and rewinds")
tap "btnPlayGame"
radicals.game()
tap "btnBack"
waitFor("radicals/cell1", 20)
wait(1)

-- A damaged film is downloaded again.
local film = assert(io.open(data .. "/PianPangBaoModule/Item2/radical.mp4", "w"))
film:write "damaged"
film:close()
tap "radicals/cell2"
waitScene("PlayerChineseRadical", 30)
wait(2)
tap "btnBack"
waitFor("radicals/cell2/goDownload", 20)
tap "radicals/cell2"
waitScene("PlayerChineseRadical", 30)
wait(1)
tap "coverplay"
wait(3)
assert(films.position() > 1)
tap "btnBack"
wait(0.5)
tap "btnBack"
waitFor("radicals/cell1", 20)
wait(1)

-- A game whose list of words is empty is downloaded again.
local words = assert(io.open(data .. "/PianPangBaoModule/Item2/words.txt", "w"))
words:close()
local function play()
  tap "radicals/cell2"
  waitScene("PlayerChineseRadical", 30)
  wait(1)
  tap "btnPlayGame"
end
play()
dismiss()
waitScene("PlayerChineseRadical", 10)
wait(1)
tap "btnBack"
waitFor("radicals/cell2/goDownload", 20)
wait(1)
play()
radicals.game()
tap "btnBack"
waitFor("radicals/cell1", 20)
wait(1)

-- The child leaves during a download, which goes on. A tap on the same lesson then waits for that download.
local function leaveDuring(cell)
  fail("Late", "files/", 100, 600)
  tap(cell)
  wait(1)
  radicals.leave()
end
leaveDuring "radicals/cell3"
fail "None"
wait(10)
assert(scene() == "MainScene" and not exists "txtMessage")
network(false, true)
radicals.enter()
tap "radicals/cell3"
waitScene("PlayerChineseRadical", 5)
network(true, true)
tap "btnBack"
waitFor("radicals/cell1", 20)
wait(1)
leaveDuring "radicals/cell4"
radicals.enter()
tap "radicals/cell4"
wait(1)
assert(exists "radicals/cell4/goProgressBg" and scene() == "ChineseRadical")
fail "None"
waitScene("PlayerChineseRadical", 30)
wait(1)
tap "btnBack"
waitFor("radicals/cell1", 20)
wait(1)

-- After a failed download the strokes can be tapped again, and the next try opens the row of examples.
tap "btnStrokes"
waitFor "strokes/cell1"
wait(1)
network(false)
tap "strokes/cell7"
wait(3)
waitFor("strokes/cell7/goDownload", 60)
assert(not exists "mask")
network(true)
fail("WrongBytes", "files/", 1)
tap "strokes/cell7"
wait(3)
assert(table.concat(log(), "\n"):find "文件校验失败" and exists "strokes/cell7/goDownload", "a damaged one is fetched anew")
local function height(id) return points("strokes/cell" .. id)[1][2] - points("strokes/cell1")[1][2] end
local resting = height(11)
radicals.openStroke(7)
assert(height(11) > resting + 200, "the rows below make room")
radicals.openStroke(8)
tap "strokes/cell8"
wait(1.5)
assert(not exists "mask" and math.abs(height(11) - resting) < 1, "a second tap closes it")
radicals.openStroke(8)
tap "btnRadicals"
tap "btnStrokes"
wait(1)
assert(not exists "mask" and math.abs(height(11) - resting) < 1, "so does the other tab")

-- A damaged package is downloaded again when the child returns to the strokes.
local bundle = assert(io.open(data .. "/LiziBaoModule/Item8/resource_android/writeresources", "w"))
bundle:write "damaged"
bundle:close()
radicals.openStroke(8)
tap "example0"
dismiss()
waitFor("xiabiao", 30)
wait(1.5)
radicals.write(0)

-- The child leaves a game while a voice asks it to write once more.
tap "example2"
waitFor("path1", 20)
wait(3)
for stroke = 1, 30 do
  if not exists("path" .. stroke) then break end
  drag(points("path" .. stroke), 0.6)
  wait(0.7)
end
waitFor("GoldCollecter", 20)
waitUntil(function() return not exists "GoldCollecter" end, 20, "the end of the coins")
tap "Toolbar/btnBack"
waitFor("xiabiao", 30)
wait(5)

-- Downloaded games need no network.
radicals.leave()
network(false, true)
radicals.enter()
radicals.openStroke(7)
