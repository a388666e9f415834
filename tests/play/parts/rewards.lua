-- The activities of the English and mathematics sub-apps and the knowledge courses that earn progress and coins.
-- `prepare(id)` plays the activity of a level from the home screen to just before its reward. `finish()` plays on until
-- the child has seen the result. `has(id)` returns true if the activity counts as done, and leads back to the home
-- screen.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local maths, test = dofile "tests/play/parts/math.lua", dofile "tests/play/parts/math_quizzes.lua"
local know, recovery = dofile "tests/play/parts/knowledge.lua", dofile "tests/play/parts/recovery.lua"

local English = { enter = english.enter, balance = "textFishGold" }
local Math = { enter = maths.enter, balance = "textGold" }
local Knowledge = { enter = know.enter, balance = "textFishGold" }

local rewards = {
  { name = "English lesson", app = English, coins = 7, has = english.isDone,
    prepare = function(id) script(("LevelSceneHelper.LevelId, LevelSceneHelper.Gold = %d, 7"):format(id)) end,
    finish = function()
      open "EnglishLevelOverScene"
      wait(0.5)
    end },
  { name = "English word game", app = English, coins = 5,
    prepare = function(id)
      setPref("UserDefaultKey_FirstZazariZuvi", 1)
      tap "dg_spelling"
      extras.waitMap()
      extras.tapLevel(id)
      extras.waitShooting()
      extras.shootMonsters()
    end,
    finish = extras.beatBoss,
    has = function(id)
      english.turnTo(id)
      return ask(("lesson%d/activities/fun/background"):format(id), "animation") == "11"
    end },
  { name = "math level", app = Math, coins = 20, has = function(id) return maths.stars(id) > 0 end,
    prepare = function(id)
      maths.open(id)
      waitScene("scene_1", 60)
      wait(2)
    end,
    finish = function()
      script "LevelSceneHelper.Complete()"
      waitFor("MathLevelOver", 5)
      wait(0.5)
    end },
  { name = "math test", app = Math, coins = 20,
    prepare = function(id)
      test.openAll()
      test.open(id)
      for number = 1, ask("MathTest", "max_step") do
        if number > 1 then test.submit() end
        test.choose(test.listen())
      end
    end,
    finish = function() test.submit() end,
    has = function(id)  -- the list shows no score for a test that is locked
      local levels = recovery.shell("cat %q/math/Config/math/LessonProgress_*.txt 2>/dev/null", data)
      return levels:find(('"LevelId":%d,[^}]*"Exam":100'):format(id)) ~= nil
    end },
  { name = "knowledge film", app = Knowledge, coins = 5,
    prepare = function(id)
      know.open(id)
      know.entry "video"
      waitFor("ProgressCanvas", 20)
    end,
    finish = know.skipFilm,
    has = function(id)
      know.openReport()
      local stars = know.stars(id)
      tap "btnBack"
      know.awaitMenu "Level1"
      return stars == 1
    end },
}

-- Waits until the sub-app's home screen shows this number of coins and the server has counted them.
function rewards.expectCoins(reward, coins)
  for _ = 1, 50 do
    if tonumber(text(reward.app.balance)) == coins and (pref "kUserDefaultsKey_Gold" or 0) == coins then return end
    wait(0.2)
  end
  error(("%s: the home shows %s coins and the server has %s, instead of %d"):format(reward.name,
    text(reward.app.balance), pref "kUserDefaultsKey_Gold", coins), 2)
end

return rewards
