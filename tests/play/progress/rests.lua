-- The break that follows the allowed play time continues after a restart. At its end, the child is back in its sub-app,
-- not in the app centre, and an open parental gate has been closed. A parent who taps at once isn't interrupted by the
-- tip to rest the eyes, except in the pinyin sub-app.
local start, gate = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/parents.lua"
local know, maths = dofile "tests/play/parts/knowledge.lua", dofile "tests/play/parts/math.lua"
local english, pinyin = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/pinyin.lua"

-- Makes dates follow the simulated clock, which starts at `time`.
local function setTime(time) options("--date", os.date("%Y-%m-%d %H:%M", time)) end
local function waitRest(seconds)
  for _ = 1, 5 * seconds do
    if scene():find "RestScene" then return end
    wait(0.2)
  end
  error("no rest in " .. scene(), 2)
end

setTime(os.time())
start.first()
for _, key in ipairs { "Abc", "Zozid", "Pinyin" } do setPref("kUserSetting_IsShowBootstrapVideo" .. key, 1) end
setPref("UserDefault_GuideStatus_Spell", 9)

for _, case in ipairs {
  { "kUserDefault_TimeLimit", start.openLiteracy, "MainScene" },
  { "KL_kUserDefault_TimeLimit", know.tapIsland, "BookList-ver2" },
  { "Math_UserDefault_TimeLimit", maths.tapIsland, "MathMainScene" },
  { "EN_UserDefault_TimeLimit", english.tapIsland, "EnglishMainSceneNew" },
  { "kUserDefault_TimeLimit_Spell", pinyin.tapIsland, "SpellMainScene" },
} do
  local limit, enter, home = table.unpack(case)
  setPref(limit, 1)
  restart()
  start.again()
  enter()
  waitRest(90)
  wait(100)
  local now = math.floor(script "return Clock.Unix()")
  kill()
  setTime(now + 59)
  start.again()
  pcall(enter)  -- the break may begin before the sub-app's home screen has opened
  waitRest(20)
  wait(0.3)
  tap "btnCancel"
  wait(1.2)
  assert(gate.areAsked())
  assert(ask("AudioDub", "IsPlaying") == (home == "SpellMainScene"), home)
  waitScene(home, 250)
  wait(0.2)
  assert(not gate.areAsked(), home)
  setPref(limit, 0)
end
