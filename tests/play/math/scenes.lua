-- Every kind of scene in mathematics levels, with mistakes, and the toolbar.
local maths = dofile "tests/play/parts/math.lua"
maths.first()

-- Level 2 has all five kinds of scenes. A wrong answer doesn't end a task, but five of them cost one of the level's
-- stars.
local function other(name) return "board/" .. name:gsub("%d",
  function(digit) return digit == "1" and "2" or "1" end) end
local function misplace(hint) drag({ points("board/" .. hint[1])[1], points(other(hint[2]))[1] }, 0.2) end
local mistakes = {
  function()
    for card = 1, 6 do  -- finds the first carrot
      if card ~= tonumber(ask("Level", "Hint")[1]:match "%d") then return tap("board/card" .. card) end
      tap("board/card" .. card)
    end
  end,
  function(hint) tap(other(hint[1])) end, misplace, misplace, function() tap "board/tick" end,
}
maths.open(2)
maths.play(2, function(number, task)
  if task < 3 then return end
  mistakes[number](ask("Level", "Hint"))
  wait(0.7)
  assert(ask("Level", "Hint"), "a wrong answer ended the task of scene " .. number)
end)
assert(ask("MathLevelOver", "newStar") == 2)

-- The child repeats the level, pauses it and skips scenes. That is worth only one star, so the level keeps its two
-- stars.
setPref("kUserSetting_IsLevelFirstSkipMath", 1)
tap "btnRePlay"
waitScene("scene_1", 20)
wait(2)
assert(maths.waitTask() and not exists "LevelTool/btnPre" and text "imgTitle" == "数到5")
tap "btnPause"
wait(0.5)
tap "btnContinue"
for _, next in ipairs { "MathVideoScene", "scene_2", "scene_3", "scene_4", "scene_5" } do
  tap "LevelTool/btnNext"
  waitScene(next, 20)
  wait(2)
end
tap "LevelTool/btnNext"
waitFor("MathLevelOver", 5)
wait(2)
assert(ask("MathLevelOver", "newStar") == 0)
maths.leave()
assert(maths.stars(2) == 2)
