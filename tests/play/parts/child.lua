-- Acts as a child who taps everything, and finds the way back to the app centre afterwards.
local parents = dofile "tests/play/parts/parents.lua"
local child = { actions = 0 }
local recent, tapped = {}, {}

local function note(what)
  child.actions = child.actions + 1
  recent[child.actions % 40] = ("%d in %s: %s"):format(child.actions, scene(), what)
end
function child.lastActions()
  local lines = {}
  for i = math.max(child.actions - 39, 1), child.actions do lines[#lines + 1] = recent[i % 40] end
  return table.concat(lines, "\n")
end

-- Runs steps that use an object on the screen, and ignores the error if that object vanishes meanwhile.
local function attempt(steps, ...)
  local isDone, problem = pcall(steps, ...)
  if isDone then return problem end
  for _, gone in ipairs { "there is no [^ ]+ in ", "has no member", "is not on the screen", "did not appear in" } do
    if problem:find(gone) then return nil end
  end
  error(problem, 0)
end

local function place() return { math.random(0, child.width - 1), math.random(0, child.height - 1) } end
local function touch(thing)
  note(thing[3])
  tapAt(thing[1], thing[2])
end
local function nameOf(thing) return thing[3]:match "[^/]*$":lower() end
local function leadsOut(thing) return nameOf(thing):find "back" or nameOf(thing):find "close" end

-- Picks four things at random and returns the one that was touched least, so that the child visits many screens instead
-- of using the same buttons again and again.
local function pick(things)
  local best, fewest
  for _ = 1, 4 do
    local thing = things[math.random(#things)]
    local count = (tapped[thing[3]] or 0) + (leadsOut(thing) and 5 or 0)
    if not best or count < fewest then best, fewest = thing, count end
  end
  tapped[best[3]] = (tapped[best[3]] or 0) + 1
  return best
end

local function leave(things)
  for _, thing in ipairs(things) do
    if leadsOut(thing) then return touch(thing) end
  end
end

local function passGate()
  note "the parents' question"
  attempt(parents.answer)
end

-- Solves the task on the screen if it can be recognised. Returns whether there was one.
local function solve(things)
  if exists "path1" then
    note "write"
    attempt(function()
      for stroke = 1, 30 do
        if not exists("path" .. stroke) then break end
        drag(points("path" .. stroke), 0.3)
        wait(0.5)
      end
    end)
    return true
  end
  local hint = exists "Level" and attempt(ask, "Level", "Hint") or exists "Game" and attempt(ask, "Game", "Hint")
  if hint then
    note "do what the finger shows"
    attempt(function()
      if type(hint) == "string" then
        local from = points("field/" .. hint)[1]
        if exists "Game/basket" then drag({ from, points("Game/basket")[1] }, 0.2) else tap("field/" .. hint) end
      elseif hint[2] then
        drag({ points("board/" .. hint[1])[1], points("board/" .. hint[2])[1] }, 0.2)
      else
        tap("board/" .. hint[1])
      end
    end)
    return true
  end
  for _, thing in ipairs(things) do
    if nameOf(thing):find "^right%d*$" or nameOf(thing) == "coin" then
      touch(thing)
      return true
    end
  end
  local shown = film()
  if not shown then return false end
  note "watch the film"
  wait(math.min(60, shown[2] - shown[1]) + 0.5)
  return true
end

local isOnline = true
local habits = {
  { 40, function(things) touch(pick(things)) end, needsThings = true },
  { 8, function(things)  -- a child who taps several times because nothing happens at once
    local thing = pick(things)
    for _ = 1, math.random(2, 4) do touch(thing) end
  end, needsThings = true },
  { 18, function(things) return solve(things) or #things > 0 and touch(pick(things)) end },
  { 8, function(things)
    touch(pick(things))
    touch(things[math.random(#things)])
  end, needsThings = true },
  { 6, function(things)
    local from, to = pick(things), things[math.random(#things)]
    note("drag " .. from[3])
    drag({ { from[1], from[2] }, { to[1] + 1, to[2] } }, 0.2)
  end, needsThings = true },
  { 2, leave },
  { 3, function()
    note "tap anywhere"
    tapAt(table.unpack(place()))
  end },
  { 4, function()
    note "scribble"
    drag({ place(), place(), { math.random(-200, 1800), math.random(-200, 900) } }, 0.2)
  end },
  { 5, function()
    note "wait"
    wait(math.random() ^ 3 * 12)
  end },
  { 2, function()
    isOnline = not isOnline or math.random() < 0.5
    note(isOnline and "network on" or "network off")
    network(isOnline, math.random() < 0.5)
  end },
  { 2, function()
    note "another application"
    focus(false)
    wait(0.2)
    focus(true)
  end },
  { 2, function()
    note "type"
    enterText(({ "1", "山", "a'%_\"", "<b>", "13800000001" })[math.random(5)])
  end },
}

local present, actionsHere
function child.act()
  if parents.areAsked() and math.random() < 0.3 then return passGate() end
  if scene() ~= present then present, actionsHere = scene(), 0 end
  actionsHere = actionsHere + 1
  local things, roll = touchable(), math.random(100)
  if #things == 0 and math.random() < 0.7 then return wait(1) end  -- something is being loaded
  if actionsHere > 40 and math.random() < 0.1 then return leave(things) end
  for _, habit in ipairs(habits) do
    roll = roll - habit[1]
    if roll <= 0 and (#things > 0 or not habit.needsThings) then
      habit[2](things)
      break
    end
  end
  wait(math.random() * 0.3)
end

-- Finds the way to the app centre from any scene, even the first one. It knows only what is on the screen: mostly it
-- taps buttons whose names mean back, close or yes, and sometimes others.
local ways = { "back", "close", "cancel", "home", "quit", "exit", "return", "skip", "skin", "confirm", "pause",
  "begin", "guest", "tick" }
function child.goHome()
  isOnline = true
  network(true, true)
  for step = 1, 400 do
    if scene() == "MainNewScene" then return end
    local things, wanted = touchable(), {}
    local isLogin = exists "btnGuest"  -- closing the login panel leads no further
    for _, thing in ipairs(things) do
      for rank, way in ipairs(ways) do
        if nameOf(thing):find(way) then
          for _ = 1, rank < 8 and not isLogin and 5 or 1 do wanted[#wanted + 1] = thing end
          break
        end
      end
    end
    if scene() == "SplashScene" and exists "btnConfirm" then  -- refusing the agreements would end the application
      note "the agreements"
      attempt(tap, "btnConfirm")
    -- Without this branch, the close button would be tapped more often than the buttons that start as a guest.
    elseif exists "btnGuest" and exists "btnTick" and step % 5 == 0 then
      note "a guest"
      attempt(tap, "btnTick")
      attempt(tap, "btnGuest")
    elseif parents.areAsked() and step % 2 == 0 then passGate()
    elseif #wanted > 0 and math.random() < 0.9 then touch(wanted[math.random(#wanted)])
    elseif #things > 0 and step % 3 == 0 then touch(pick(things))
    else tapAt(child.width / 2, child.height / 2) end
    wait(1)
  end
  error("no way leads from " .. scene() .. " to the app centre", 0)
end

function child.visit(island)
  for _ = 1, 40 do
    if scene() ~= "MainNewScene" then return end
    local things, door = touchable()
    for _, thing in ipairs(things) do
      if thing[3]:find("/" .. island .. "$") and (not door or thing[3]:find "Content") then door = thing end
    end
    if parents.areAsked() then passGate() elseif #things > 0 then touch(door or pick(things)) end
    wait(1.5)
  end
end

return child
