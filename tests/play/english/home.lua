-- The home screen of the English sub-app: how it opens, the order of its lessons, the mascot's position, and the
-- tutorials.
local start = dofile "tests/play/parts/start.lua"
local english = dofile "tests/play/parts/english.lua"
local films = dofile "tests/play/parts/films.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"

local function reopen()
  open "EnglishMainSceneNew"
  english.waitHome()
end
local function mascotIsOn(lesson, activity)
  local card = ("lesson%d/activities/"):format(lesson)
  return exists(card .. "zef") and math.abs(points(card .. "zef")[1][1] - points(card .. activity)[1][1]) < 10
end

-- If the English sub-app cannot be opened, the child stays in the app centre. When it opens for the first time, it
-- shows its introductory film.
start.first()
fail("ErrorPage", "user-progress", 100)
english.tapIsland()
told "."
assert(scene():find "MainNewScene")
fail "None"
wait(3)
english.tapIsland()
waitScene("EnglishMainSceneNew", 20)
assert(not exists "lesson1" and pref "EN_UserDefault_TimeLimit" == 30)
films.watch()
waitFor("guides/tap", 5)
picture "home"
assert(pref "EN_UserDefault_IsShowGuide" == 1 and mascotIsOn(1, "course"))
wait(5.5)
assert(not exists "guides/tap")

for activity, isLocked in pairs { course = false, book = true, test = false, fun = false } do
  assert(exists(("lesson1/activities/%s/lock"):format(activity)) == isLocked, activity)
end
english.open(1, "book")
told "需要完成趣味主题课第一课"
english.open(7)
told "要先完成上一关"
assert(text "lesson7/activities/course" == "复活果树" and text "lesson7/activities/fun" == "Gg")
assert(exists "lesson7/activities/course/lock")
assert(exists "lesson6" and exists "lesson8" and not exists "lesson5" and not exists "lesson9")

english.complete(1)
reopen()
waitFor("guides/walk/drt", 10)
wait(0.5)
picture "next"
assert(not exists "lesson1/activities/zef", "one mascot shows the way")
local function fromFinger(activity)
  return points("lesson1/activities/" .. activity)[1][1] - points("guides/tap")[1][1]
end
local beside = fromFinger "book"
waitUntil(function() return math.abs(fromFinger "test" - beside) < 10 end, 8, "the finger on the test")
wait(6)
assert(mascotIsOn(1, "test") and not exists "guides/walk/drt" and not exists "guides/tap")
waitFor("drtHome", 15)
picture "greeting"
setPref("EN_UserDefault_IsShowGuide", 1)
reopen()
waitFor("guides/walk/drt", 10)
tap "btn_free"
waitScene("FreeClassScene", 5)
wait(1)
tap "CanvasFree/btnClose"
waitScene("EnglishMainSceneNew", 5)
wait(0.5)
assert(mascotIsOn(1, "test") and not exists "guides/walk/drt" and not exists "guides/tap", "it does not stand still")
setPref("EN_UserDefault_IsShowGuide", 1)
reopen()
waitFor("guides/walk/drt", 10)
wait(1)
english.open(1, "book")
wait(0.3)  -- the tap's own sound
while scene() == "EnglishMainSceneNew" do
  assert(not ask("Audio Source", "IsPlaying"), "the tutorial goes on talking while the book opens")
  wait(0.1)
end
waitScene "EnglishPictureBookScene"
reopen()
wait(6)
assert(not exists "guides/tap", "the guide comes once")
for part = 1, 3 do english.complete(1, part) end
reopen()
assert(mascotIsOn(2, "course") and ask("pages", "currentindex") == 1, "the page turns to the next lesson")

setPref("EN_UserDefault_LevelLimit", 1)
setPref("EN_UserDefaultKey_LastCompleteDay_" .. pref "EN_UserDefaultsKey_UserId", script "return Clock.DayOfYear()")
english.open(2)
told "一天只能学习一个关卡"
setPref("EN_UserDefault_LevelLimit", 0)

-- A lesson whose main part, book and assessment are done earns a reward, which the home screen adds and shows once.
for part = 0, 2 do english.complete(2, part) end
for lesson = 3, 4 do
  local before = pref "kUserDefaultsKey_Gold" or 0
  for part = 0, 2 do english.complete(lesson, part) end
  reopen()
  waitFor("LevelGold", 10)
  picture "reward"
  assert(text "LevelGold/MessageBody/textGold" == tostring(pref "kUserDefaultsKey_Gold" - before))
  assert(text "LevelGold/MessageBody/title" == "LV." .. lesson + 1 and pref "UserDefault_Reward" == "")
  tap "LevelGold/MessageBody/btnClose"
  assert(text "textFishGold" == tostring(pref "kUserDefaultsKey_Gold") and pref "LevelGold_Gold" > 0)
  reopen()
  assert(not exists "LevelGold")
end

-- The fish tank opens. Then the progress file is lost, and the server gives the progress back.
wait(0.5)
tap "btnFish"
waitScene("FishBowlScene", 30)
local file = ("%s/english/Config/english/EnglishLessonProgress_%d.txt"):format(data, pref "EN_UserDefaultsKey_UserId")
restart()
assert(os.remove(file))
start.again()
english.enter()
assert(english.isDone(4) and not english.isDone(5))
assert(ask("pages", "currentindex") == 3 and mascotIsOn(4, "fun"), "it goes on where the child was")

-- A hint points at the button for the list of free courses until the child has opened this list once.
setPref("kUserSetting_IsShowFreeClass", 0)
makers.choose("English", "Free class hint")
waitFor("GuideMaskClick", 5)
wait(1)
picture "free_class"
tap "dg_magic_card"
wait(1)
assert(scene() == "EnglishMainSceneNew", "only the free class reacts")
tap "btn_free"
waitScene("FreeClassScene", 5)
makers.choose("English", "Sentence file")
told "page_texture"

-- A link from a partner company's tablet opens the first English lesson, even at the very first start.
forget()
sharing.useDevice { GetUmConfigTag = "CorbalentZx", getMachineId = "tablet", GetKdvChineseAction = "abc_lesson1" }
start.agree()
english.watchUntil "ClickCard"
