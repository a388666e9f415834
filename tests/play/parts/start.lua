-- How a family comes from the first picture to the literacy map.
local start = {}
local longest = 60  -- seconds for all five logins, on a machine that has much else to do

-- Pads have scenes of their own for some screens.
function start.waitScene(name, seconds)
  for _ = 1, seconds * 10 do
    if scene() == name or scene() == name .. "Pad" then return end
    wait(0.1)
  end
  error("the scene " .. name .. " did not come; it is still " .. scene(), 2)
end

function start.press()
  start.waitScene("LoginScene", 15)
  local button = (pref "kUserDefaultsKey_UserId" or 0) ~= 0 and "begin_star" or "begin"
  waitFor(button, 12)
  wait(0.4)
  tap(button)
end

-- The parents agree, and the child comes in as a guest. Other editions name their `home` scene.
function start.first(home)
  waitFor("btnConfirm", 10)
  wait(0.5)
  tap("btnConfirm")
  start.press()
  waitFor("CanvasMobileLogin", 5)
  wait(0.4)
  tap("btnTick")
  tap("btnGuest")
  waitScene(home or "MainNewScene", longest)
  wait(0.5)
end

function start.again()
  start.press()
  waitScene("MainNewScene", longest)
  wait(0.5)
end

-- From the app centre; a guide that covers it at the first visit goes with the first tap.
function start.openLiteracy()
  if exists("mask") then
    tap("toRight")
    wait(4)
    tap("toLeft")
    wait(4)
  end
  tap("literacy")
  start.waitScene("MainScene", 20)
  wait(1)
end

return start
