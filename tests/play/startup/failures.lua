-- Different requests fail while a family logs in: either the application does not need them, or a message appears and
-- the next tap succeeds.
local start = dofile("tests/play/parts/start.lua")
local told = dofile("tests/play/parts/boxes.lua").told
local needed = { "login-by-guest", "scene-new/list", "word-new/all" }
local others = { "word-new-progress", "ssl-public-key", "server/setting", "last-updated-at", "user-progress-new",
  "first-bootstrap" }

local function arrives()  -- whether the app centre opens; false if a message appears instead
  for _ = 1, 100 do
    if scene() == "MainNewScene" then return true end
    if exists("PanelMessage") then return false end
    wait(0.25)
  end
  error("nothing happens in " .. scene())
end

local function enter(failure, path, isNeeded)
  forget()
  waitFor("btnConfirm", 10)
  wait(0.6)
  fail(failure, path)
  tap("btnConfirm")
  start.press()
  waitFor("CanvasMobileLogin", 5)
  tap("btnTick")
  tap("btnGuest")
  if not arrives() then
    assert(isNeeded, path .. " is no reason to stop: " .. told())
    tap("btnGuest")
    assert(arrives(), path)
  end
end

local failures = { "CutOff", "WrongBytes", "ErrorPage", "WrongSignature" }
for i, path in ipairs(needed) do enter(failures[i], path, true) end
for i, path in ipairs(others) do enter(failures[i % #failures + 1], path, false) end
