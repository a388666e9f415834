-- A family's week: one child on two tablets, with a lost clock, an evening without a network, an empty battery, a
-- reset, the daily limit and a logout. Each evening the tablet in use knows every lesson and every coin.
local start, forms, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/forms.lua",
  dofile "tests/play/parts/pages.lua"
local map, characters, maths = dofile "tests/play/parts/map.lua", dofile "tests/play/parts/characters.lua",
  dofile "tests/play/parts/math.lua"
local recovery, told = dofile "tests/play/parts/recovery.lua", dofile("tests/play/parts/boxes.lua").told
local number = "13800001234"

local function on(date)
  restart()
  options("--date", date)
end
local function toCentre()
  tap "btnBack"
  waitScene("MainNewScene", 20)
  wait(0.5)
end
local function learn(character)
  start.openLiteracy()
  map.open(character)
  characters.hurry()
  map.clear()
end
local function finishLevel()
  waitScene("scene_1", 60)
  wait(2)
  script "LevelSceneHelper.Complete()"
  waitFor("MathLevelOver", 5)
  wait(1)
  maths.leave()
end

-- Checks in the sub-apps what the child has learned and earned, from the app centre and back to it.
local function expect(learned, stars, coins)
  start.openLiteracy()
  map.clear()
  waitUntil(function() return text "total" == tostring(learned) and text "textFishGold" == tostring(coins) end, 20,
    ("%d characters and %d coins"):format(learned, coins))
  toCentre()
  maths.tapIsland()
  maths.waitHome()
  assert(maths.stars(1) == stars, maths.stars(1) .. " stars")
  toCentre()
end

-- The guest gets a phone number.
on "2026-12-28 17:00"
start.first()
local child = pref "kUserDefaultsKey_UserId"
learn(1)
toCentre()
maths.enter()
maths.open(1)
finishLevel()
toCentre()
tap "textLoginStatus"
forms.bind(number)
expect(1, 3, 40)

-- The second tablet has started as another guest, and now logs in with the same phone number.
recovery.swapDevice()
on "2026-12-29 17:00"
start.first()
assert(pref "kUserDefaultsKey_UserId" ~= child)
restart()
waitScene("LoginScene", 15)
waitFor("btnLoginType", 15)
wait(0.6)
tap "btnLoginType"
wait(1)
tap "btnMobile"
forms.logIn(number)
waitScene("MainNewScene", 40)
wait(0.5)
learn(2)
toCentre()
expect(2, 3, 60)

-- The first tablet has lost its clock.
recovery.swapDevice()
on "2000-01-01 00:05"
start.again()
learn(3)
toCentre()
expect(3, 3, 80)

-- An evening without a network, until the battery is empty.
on "2026-12-31 17:00"
start.again()
start.openLiteracy()
wait(10)  -- time for the next lesson to be downloaded
network(false, true)
allowErrors()
map.open(4)
characters.hurry()
kill()
start.again()
expect(4, 3, 100)

-- The parents reset a course; the other tablet's progress does not bring it back.
recovery.swapDevice()
on "2027-01-01 10:00"
start.again()
maths.enter()
pages.open("img_setting", "MathSettingScene")
pages.tap "btnReset"
pages.answer("重置课程后会删除所有学习进度，是否继续？", true)
told "重置课程成功"
recovery.swapDevice()
start.again()
expect(4, 0, 100)

on "2027-01-02 10:00"
start.again()
setPref("Math_UserDefault_LevelLimit", nil)
maths.tapIsland()
maths.waitHome()
for level = 1, 2 do
  maths.open(level)
  finishLevel()
end
maths.open(3)
told "一天只能学习两个关卡"
on "2027-01-03 10:00"
start.again()
-- Forgets that the limit was reached on the day before: for the server, it is still the same day.
setPref("Math_UserDefaultKey_LastCompleteDay_Two_" .. pref "Math_UserDefaultsKey_UserId", nil)
maths.tapIsland()
maths.waitHome()
maths.open(3)
finishLevel()
toCentre()

pages.openCentre()
tap "btnExit"
wait(0.5)
tap "btnLogOut"
waitScene("LoginScene", 15)
start.press()
forms.logIn(number)
waitScene("MainNewScene", 40)
wait(0.5)
expect(4, 3, 160)
