-- The home screen of the pinyin sub-app: its tutorials, a trophy whose coins are earned without a network, and the page
-- with all trophies.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local start = dofile "tests/play/parts/start.lua"
local told = dofile("tests/play/parts/boxes.lua").told

local function winCup(lesson, stars, coins)
  script(("local lesson = LevelManager.getInstance() lesson.LevelId = %d LevelManager.Star = %d"):format(lesson, stars))
  open "CupScene"
  if coins then
    waitScene "CupScene"
    setPref("LevelGold_Gold_Spell", coins)
  end
  pinyin.takeCup()
end

start.first()
setPref("kUserSetting_IsShowBootstrapVideoPinyin", 1)
pinyin.enter(true)
waitFor("panelGuideLevel(Clone)", 3)
wait(0.5)
picture "guide_level"
assert(pref "UserDefault_GuideStatus_Spell" == 1 and not exists "CanvasMain/PanelBottomButton/btnSpell")
local gold = tonumber(text "goldCountText")

-- The first lesson gives a bonus, which is added after the tutorial has been closed.
network(false)
winCup(1, 2)
assert(exists "panelGuideModule(Clone)" and text "txtLesson" == "第二课")
picture "guide_module"
assert(tonumber(text "goldCountText") == gold)
tap "guideClose"
wait(3)
picture "pay_out"
wait(3)
assert(tonumber(text "goldCountText") == gold + 20)
assert(ask("imgSkilled", "fill") > 0)

kill()
pinyin.again()
assert(tonumber(text "goldCountText") == gold + 20 and text "txtLesson" == "第二课")
waitUntil(function() return pref "kUserDefaultsKey_Gold" == gold + 20 end, 10, "the server, which counts them once")

tap "btnCup"
waitFor("cupItem20", 5)
wait(0.5)
picture "cups"
assert(text "txtBtainCupNum" == "1" and text "cupItem2/ObtainTime" == "未获得")
assert(text("cupItem1/ObtainTime"):match "^%d%d%d%d%.%d%d%.%d%d获得$")
tap "cupItem1"
wait(0.5)
picture "cup_card"
assert(text "textCupName" == "初出茅庐")
tap "btnCloseItem"
tap "btnMissing"
assert(not exists "cupItem1")
tap "cupItem2"
told "您未获取到这个奖杯，无法查看奖杯信息"
tap "btnClose"

-- Lesson 4 unlocks spelling.
pinyin.complete(3)
winCup(4, 3, 5)
assert(exists "panelGuideSpell(Clone)")
picture "guide_spell"
assert(tonumber(text "goldCountText") == gold + 15, "new coins stay away until their pay-out")
tap "btnGuide"
waitScene "SpellListScene"
tap "btnBack"
pinyin.waitHome()
wait(6)
assert(tonumber(text "goldCountText") == gold + 20, "the bonus comes once, though the server never heard of it")
picture "home"

-- A lesson has unlocked two activities. One button swings now, to be noticed, the other one when the home screen opens
-- again.
local function swings(button) return script(("return FindObject(%q):LocalRotation()"):format(button)) ~= 0 end
winCup(6, 3)
assert(swings "btnSpell" and not swings "btnExam" and pref "UserDefault_IndicateExam_Spell" == 1)
tap "btnBack"
waitScene "MainNewScene"
assert(pref "UserDefault_UserToken_Spell" ~= "", "who leaves is still known, and can come back without the server")

-- The map is as large, compared with the window, on all screens of 16:9.
local function placeOfButton(height)
  resize(height * 16 // 9, height)
  open "SpellMainScene"
  pinyin.waitHome()
  return points("btnCategory1")[1][1] / height
end
local small, large = placeOfButton(720), placeOfButton(1080)
assert(math.abs(small - large) < 0.003, ("%f, %f"):format(small, large))
