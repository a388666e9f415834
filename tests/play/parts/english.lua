-- How a child comes into English and through its lessons.
local start = dofile "tests/play/parts/start.lua"
local english = {}

function english.waitHome()
  waitScene("EnglishMainSceneNew", 20)
  wait(2.5)
end

function english.tapIsland()
  if exists "mask" then
    tap "toRight"
    wait(4)
  end
  for _ = 1, 3 do
    if points("Content/english")[1][1] > 200 then break end
    tap "toLeft"
    wait(4)
  end
  tap "Content/english"
end

-- From the app centre, past the guide's film.
function english.enter()
  setPref("kUserSetting_IsShowBootstrapVideoAbc", 1)
  setPref("EN_UserDefault_TimeLimit", 0)
  english.tapIsland()
  english.waitHome()
end

function english.first()
  start.first()
  english.enter()
end

-- Turns the pages to a lesson and taps one of its activities: course, book, test or fun.
function english.open(lesson, activity)
  for _ = 1, 30 do
    local shown = ask("pages", "currentindex") + 1
    if shown == lesson then break end
    drag(shown < lesson and { { 700, 220 }, { 300, 220 } } or { { 300, 220 }, { 700, 220 } }, 0.3)
    wait(0.5)
  end
  tap(("lesson%d/activities/%s"):format(lesson, activity or "course"))
end

return english
