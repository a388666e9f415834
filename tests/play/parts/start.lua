-- How a family comes from the first picture to the literacy map.
local start = {}
local longest = 60  -- seconds for all five logins, on a machine that has much else to do

-- Pads have scenes of their own for some screens.
function start.waitScene(name, seconds)
  waitUntil(function() return scene() == name or scene() == name .. "Pad" end, seconds, "the scene " .. name)
end

-- With `hasFilm` a family's second start shows the film that introduces the app centre.
function start.press(hasFilm)
  start.waitScene("LoginScene", 15)
  setPref("kUserSetting_IsShowMainVideo", hasFilm and 0 or 1)
  local function button() return exists "begin_star" and "begin_star" or exists "begin" and "begin" end
  waitUntil(button, 12, "the start button")
  wait(0.4)
  tap(button())
end

-- The parents agree to the privacy policy.
function start.agree()
  tap "btnConfirm"
end

-- From there the child comes in as a guest. Other editions name their `home` scene.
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

-- From the app centre, whose guide goes with the first tap.
function start.tapIsland(name)
  if exists "mask" then
    tap "toRight"
    wait(4)
  end
  tap("names/" .. name)
  wait(4)
  tap("Content/" .. name)
end

-- A newcomer is asked how many characters it knows.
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
  local function isMap() return scene():find("^MainScene") end
  waitUntil(function() return isMap() or scene() == "FirstSkipScene" end, 20, "the first scene of literacy")
  if not isMap() then start.asBeginner() end
  start.waitScene("MainScene", 20)
  wait(1)
end

return start
