-- Leads a family from the first screen to the literacy map.
local start = {}
local longest = 60  -- seconds until all five logins must be done, even on a busy machine

-- Taps the start button. With `hasFilm`, the film that introduces the app centre plays; it does at a family's second
-- start.
function start.press(hasFilm)
  waitScene("LoginScene", 15)
  setPref("kUserSetting_IsShowMainVideo", hasFilm and 0 or 1)
  local function button() return exists "begin_star" and "begin_star" or exists "begin" and "begin" end
  waitUntil(button, 12, "the start button")
  wait(0.4)
  tap(button())
end

-- Accepts the privacy policy, as the parents would.
function start.agree()
  tap "btnConfirm"
end

-- A first start: the parents accept the agreements, and the child starts as a guest. `home` is the scene that opens
-- then, by default the app centre; the editions built around one sub-app have another one.
function start.first(home)
  start.agree()
  start.press()
  waitFor("CanvasMobileLogin", 5)
  tap("btnTick")
  tap("btnGuest")
  waitScene(home or "MainNewScene", longest)
  wait(0.5)
end

function start.again(hasFilm)
  start.press(hasFilm)
  waitScene("MainNewScene", longest)
  wait(0.5)
end

-- Taps a sub-app's island in the app centre. The first tap only closes the tutorial.
function start.tapIsland(name)
  if exists "mask" then
    tap "toRight"
    wait(4)
  end
  tap("names/" .. name)
  wait(4)
  tap("Content/" .. name)
end

-- Answers the question how many characters a new user knows.
function start.asBeginner()
  waitScene("FirstSkipScene", 20)
  wait(0.5)
  tap "book1"
  tap "btnSelect"
  wait(0.3)
  tap "btnBegin"
end

function start.openLiteracy()
  start.tapIsland "literacy"
  waitUntil(function() return scene() == "MainScene" or scene() == "FirstSkipScene" end, 20,
    "the first scene of literacy")
  if scene() ~= "MainScene" then start.asBeginner() end
  waitScene("MainScene", 20)
  wait(1)
end

return start
