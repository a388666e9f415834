-- The dictionary of Chinese characters: its pages and filters, the search, a lesson module whose level was never
-- downloaded, and the screen for skipping characters.
local start = dofile "tests/play/parts/start.lua"
local lesson = dofile "tests/play/parts/lesson.lua"
local characters = dofile "tests/play/parts/characters.lua"
local cell = characters.cell
local function isSkipped(place) return exists(cell(place) .. "/skipImg") end

start.first()
start.openLiteracy()
-- The first character is learned in its lesson; this script marks the next ones as learned. The map then awards a
-- medal.
tap "level1/plate/stateBg"
characters.hurry()
characters.restartWith(8)
waitFor("Trophy(Clone)", 1)
wait(5)
characters.enter("btnWordCard", "ChineseDictionaryScene")
picture "dictionary"
assert(exists(cell(9) .. "/selectImg"), "the ninth character is the next one")
assert(text(cell(5)) == "5" and not exists(cell(60)), "rows end with their number, and only a few have cells")
tap(cell(10))
wait(0.3)
assert(not exists "dialog", "a new character does not open")

tap "tab5"
for _ = 1, 8 do characters.scroll("grid", -1, 0.15) end
wait(2)
assert(text(cell(239)) == "1200")
tap "filter1"
assert(exists(cell(7)) and not exists(cell(8)) and not exists "tab")
tap "filter4"
assert(exists "grid/empty")

for _, odd in ipairs { "' OR 1;", "<b>%s", "龘" } do
  characters.search(odd)
  assert(exists "dialogNull" and text "txtTitle" == "温馨提示")
  tap "btnClose"
  tap "filter0"
end
characters.search " 田"
assert(text "searchIndex" == "7")
picture "search"
tap(cell(0))
wait(0.4)
assert(text "txtTitle" == "第7字" and exists "xie/mark")
picture "detail"

-- After a failed download the dialog stays open, so that the child can try again.
network(false, true)
tap "ren"
waitFor("btnConfirm", 20)
tap "btnConfirm"
network(true, true)
wait(0.5)
tap "ren"
lesson.waitFor "recognise"
lesson.recognise()
waitScene("ChineseDictionaryScene", 30)
wait(3)

-- Ticked characters are saved at once, even without a network and if the application is killed.
characters.enter("btnSkip", "ChineseSkipScene")
network(false)
for _, place in ipairs { 8, 9, 10, 10 } do tap(cell(place)) end
assert(isSkipped(8) and isSkipped(9) and not isSkipped(10))
picture "skip"
kill()
start.again()
start.openLiteracy()
assert(text "total" == "10")
characters.enter("btnWordCard", "ChineseDictionaryScene")
tap "filter4"
assert(isSkipped(0) and isSkipped(1) and not exists(cell(2)))
tap(cell(0))
waitFor("DialogSkipTip(Clone)", 1)
