-- The window is resized from a phone's shape to a tablet's: every open screen then looks as if it had been opened at
-- that size.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local know, boxes = dofile "tests/play/parts/knowledge.lua", dofile "tests/play/parts/boxes.lua"
local function places(names)
  local found = {}
  for i, name in ipairs(names) do found[i] = ("%s %.0f %.0f"):format(name, table.unpack(points(name)[1])) end
  return table.concat(found, ", ")
end
-- The places of a message box's parts; on tablets, the box has another size.
local function boxPlaces()
  script "GameManager.Instance():ShowMsg('size')"
  wait(1)
  local found = places { "PanelMessageBg/title", "PanelMessageBg/btnCancel" }
  boxes.told "size"
  return found
end
local function sameAs(seen, now) assert(seen == now, seen .. "\nopened there: " .. now) end

start.first()
know.enter()
resize(1280, 720)
wait(3)
assert(math.abs(points("item1/img")[1][1] - 640) < 10, "the card in the middle stays there")
tap "homebackbtn"
waitScene("MainNewScene", 10)
resize(1559, 720)
wait(1)
start.openLiteracy()
local buttons = { "btnFree", "btnMoreApp", "btnTrain", "btnTrophy", "btnSwitch1", "img_setting" }
resize(1024, 768)
wait(2)
local map = places(buttons)
picture "map"
open(scene())
wait(2)
sameAs(map, places(buttons))

-- In a larger window of the same shape, the map has more pixels instead of a blurred picture.
local _, gear = table.unpack(points("img_setting")[1])
resize(2048, 1536)
wait(2)
assert(math.abs(points("img_setting")[1][2] - 2 * gear) < 2, "the map was not opened again")
resize(1024, 768)
wait(2)

-- An open list is laid out anew, too, and its back button still leads to the map.
tap "btnWordCard"
waitScene("ChineseDictionaryScene", 10)
wait(1)
local signs = { "btnBack", "filter0", "filter4" }
resize(1559, 720)
wait(2)
local list = places(signs)
open "ChineseDictionaryScene"
wait(2)
sameAs(list, places(signs))
local box = boxPlaces()
tap "btnBack"
waitScene("MainScene", 10)
wait(2)
sameAs(box, boxPlaces())

for _, screen in ipairs { { "BookList", "bookItem1/item1" }, { "AppRecommend", "AppContent/0/DownBt" },
  { "MainNewScene", "toRight" }, { "EnglishMainSceneNew", "btn_set_up" }, { "MathSettingScene", "limitBtn1" } } do
  local name, content = table.unpack(screen)
  resize(1559, 720)
  open(name)
  waitFor(content, 20)
  resize(1024, 768)
  wait(1)
  waitFor(content, 20)
  wait(2)
  local seen = places { content }
  open(name)
  waitFor(content, 20)
  wait(2)
  sameAs(seen, places { content })
end
open "MainScene"
wait(2)

-- The open panel stays, and so does what was typed there and is not saved yet.
pages.open("img_setting", "SettingScene")
tap "userInfoBtn"
pages.type("name", "小禾")
resize(1559, 720)
wait(2)
picture "page"
assert(exists "name", "another panel is open")
assert(text "name/input" == "小禾", text "name/input")
tap "learningSettingBtn"
local rows = { "timeslider", "limitBtn1", "learnInOrder", "btnExit" }
local page = places(rows)
open(scene())
wait(1)
sameAs(page, places(rows))

-- A level that is about to open when the window changes its shape still opens.
local maths = dofile "tests/play/parts/math.lua"
restart()
start.again()
maths.enter()
tap "levelItem1"
waitFor("TransitionMath", 30)
resize(1024, 768)
waitScene("scene_1", 30)
assert(script "return LevelSceneHelper.LevelId" == 1, "the map was opened anew meanwhile")

-- A lesson keeps its size until its end, so that its toolbar fits all of its scenes.
wait(2)
local tools = { "btnBack", "btnPause", "btnNext" }
local before = places(tools)
resize(1559, 720)
wait(1)
sameAs(before, places(tools))
tap "btnBack"
maths.leave()
wait(1)
assert(points("img_setting")[1][1] > 1100, "the map fills the window again")
sameAs(box, boxPlaces())

-- In an assessment, the button for confirming can still be tapped.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
restart()
start.again()
english.enter()
setPref("EN_UserDefaultKey_FirstAssessment", 1)
english.complete(1)
english.open(1, "test")
extras.waitAssessment()
resize(1024, 768)
extras.choose(true)
