-- Everything in the literacy sub-app besides lessons: five learned characters and their medals, the character test, the
-- dictionary, skipped characters, the word training, and exercises with a radical and a stroke. After a restart, all
-- progress is still there.
local start = dofile "tests/play/parts/start.lua"
local lesson = dofile "tests/play/parts/lesson.lua"
local map = dofile "tests/play/parts/map.lua"
local characters = dofile "tests/play/parts/characters.lua"
local football = dofile "tests/play/parts/football.lua"
local radicals = dofile "tests/play/parts/radicals.lua"
local cell = characters.cell

local function watchMedal(id)
  waitFor("logoCanvas", 5)
  assert(pref("Trophy_Status: item" .. id) == "true")
  wait(6)
end

start.first()
start.openLiteracy()
for id = 1, 5 do
  map.open(id)
  characters.hurry()
  if id == 2 then watchMedal(1) end
end
waitFor("btnGoExam", 5)
assert(football.take() == 100)
watchMedal(2)

characters.enter("btnWordCard", "ChineseDictionaryScene")
characters.search "水"
tap(cell(0))
wait(0.4)
tap "lian"
lesson.waitFor "practise"
lesson.practise()
waitScene("ChineseDictionaryScene", 30)
wait(3)
characters.enter("btnSkip", "ChineseSkipScene")
tap(cell(5))
tap(cell(6))
characters.enter("btnBack", "ChineseDictionaryScene")
characters.backToMap()

characters.enter("btnTrainNew", "ChineseTraining")
wait(2.5)
tap(cell(0, "levels"))
characters.train(0)
characters.enter("btnList", "ChineseTraining")
characters.backToMap()
radicals.visit(1, 1)

restart()
start.again()
start.openLiteracy()
assert(text "total" == "7" and exists "level8/plate/stateBottomBg/zef")
characters.enter("btnTrophy", "Trophy")
assert(exists "item2/won" and not exists "item3/won")
characters.backToMap()
characters.enter("btnTrainNew", "ChineseTraining")
assert(text "starCountTxt" == "1")
characters.backToMap()
network(false, true)
radicals.enter()
assert(not exists "radicals/cell1/goDownload" and exists "radicals/cell2/goDownload")
radicals.openStroke(1)
