-- The application is killed, and the network fails, while a child uses medals, skipped characters, the word training
-- and a test level: nothing is lost.
local start, characters = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/characters.lua"
local football, map = dofile "tests/play/parts/football.lua", dofile "tests/play/parts/map.lua"
local function comeBack()
  start.again()
  start.openLiteracy()
  allowErrors "获取公告失败"
end
local function kills()
  wait(0.3)
  os.execute "sleep 0.3"  -- waits until the preferences are saved in the background
  kill()
  comeBack()
end

start.first()
start.openLiteracy()
characters.restartWith(19)
allowErrors "获取公告失败"
map.clear()

-- A medal is earned without a network, and the application is killed during the award.
map.open(20)
waitScene("recognizescene", 30)
network(false, true)
characters.hurry()
assert(exists "logoCanvas")
kills()
assert(pref "Trophy_Status: item4" == "true" and not exists "logoCanvas")

-- Characters are ticked without a network, and the application is killed before the screen is left.
map.clear()
characters.enter("btnWordCard", "ChineseDictionaryScene")
for _, odd in ipairs { "", " ", "%", "'\"", "<b>", "日月", "😀", ("水"):rep(200) } do
  characters.search(("\b"):rep(200) .. odd)
  if exists "btnClose" then tap "btnClose" end
  wait(0.4)
end
characters.enter("btnSkip", "ChineseSkipScene")
wait(1.5)
network(false, true)
tap(characters.cell(22))
tap(characters.cell(23))
kills()
assert(text "total" == "22", text "total")

-- A training level is left at its last answer.
map.clear()
characters.enter("btnTrainNew", "ChineseTraining")
wait(2.5)
tap(characters.cell(0, "levels"))
waitScene("ChineseTrainingGame", 5)
wait(2.2)
tap "btnStart"
wait(1.5)
for _ = 1, 10 do
  wait(1.35)
  tap "choice0"
end
tap "btnBack"
wait(0.3)
characters.enter("btnLeave", "ChineseTraining")
characters.backToMap()
characters.enter("btnTrainNew", "ChineseTraining")
wait(2.5)
characters.scroll("levels", 1)
waitFor(characters.cell(0, "levels") .. "/noStar")
characters.backToMap()

-- Even without the server's list of characters that sound the same, 木 and 目 are never shown together.
map.clear()
network(false, true)
setPref("exam_select_word_id", "9 13 1 2 3 ")
setPref("ExamSlelectModel", 1)
open "ExamGameScene"
football.play({}, function()
  local cards = table.concat(ask("ExamGame", "Cards"))
  assert(not (cards:find "木" and cards:find "目"), cards)
end)

-- The skipped characters have reached the server in the meantime.
local device = pref "DeviceIdentifier"
forget()
setPref("DeviceIdentifier", device)
start.first()
waitUntil(function() return io.popen(("find %q -name 'ChineseSkipList*'"):format(data)):read() end, 10, "their list")
start.openLiteracy()
assert(text "total" == "22", text "total")

-- When the developers' menu opens a test level and nobody is logged in, the application logs in without a tap.
forget()
options("--scene", "TestScene")
waitFor "btnExam6"
tap "btnExam6"
waitFor("KpCard1", 20)
