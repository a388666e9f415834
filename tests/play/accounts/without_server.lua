-- The family's server is off. A child who has logged in before can still use everything that has been downloaded. The
-- knowledge courses, and sub-apps that were never opened, show a message that they need the server.
local start, maths = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/math.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local english, know = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/knowledge.lua"

start.first()
for _, film in ipairs { "Abc", "Zozid", "Pinyin" } do setPref("kUserSetting_IsShowBootstrapVideo" .. film, 1) end
setPref("UserDefault_GuideStatus_Spell", 9)
local homes = { math = "MathMainScene", pinyin = "SpellMainScene" }
local function visit(island)
  start.tapIsland(island)
  waitScene(homes[island], 30)
  wait(1.5)
  if island == "math" then assert(maths.stars(1) == 3) end
  tap "btnBack"
  waitScene("MainNewScene", 20)
  wait(1)
end
start.tapIsland "math"
waitScene("MathMainScene", 30)
wait(2)
maths.open(1)
waitScene("scene_1", 60)
wait(2)
script "LevelSceneHelper.Complete()"
waitFor("MathLevelOver", 5)
wait(2)
maths.leave()
tap "btnBack"
waitScene("MainNewScene", 20)
wait(1)
visit "pinyin"

restart()
network(false, true)
start.press()
waitScene("MainNewScene", 20)
wait(1)
for island in pairs(homes) do visit(island) end
for _, island in ipairs { "english", "knowledge" } do
  start.tapIsland(island)
  told "连接服务器失败"
end

restart()
network(false, true)
waitScene("LoginScene", 15)
waitFor("btnSkip", 15)
wait(0.5)
tap "btnSkip"
waitScene("MainNewScene", 20)

-- The server can be reached but doesn't answer: the child waits only a few seconds, once.
for _, press in ipairs { start.press, function() tap "btnSkip" end } do
  restart()
  waitScene("LoginScene", 15)
  waitFor("btnSkip", 15)
  wait(0.5)
  fail("Late", "v1/", 100, 60)
  press()
  waitScene("MainNewScene", 12)
end

-- The same holds for the editions built around the English sub-app and the knowledge courses, which have their own
-- logins. The English one has already checked the stored login when the server falls silent.
local editions = {
  english = { first = english.firstOfEdition, press = function() tap "btnStartLearning" end },
  knowledge = { first = know.firstOfEdition, press = know.pressStart },
}
for name, edition in pairs(editions) do
  forget()
  options("--host", ("devices/editions/%s.json"):format(name))
  edition.first()
  wait(3)
  restart()
  wait(3)
  fail("Late", "v1/", 100, 60)
  edition.press()
  waitScene("PinYinMainNewScene", 12)
end
