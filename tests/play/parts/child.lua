-- A child who taps everything, and somebody who finds the way back to the app centre afterwards.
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

local function place() return { math.random(0, 1558), math.random(0, 719) } end
local function touch(thing)
  note(thing[3])
  tapAt(thing[1], thing[2])
end
local function nameOf(thing) return thing[3]:match "[^/]*$":lower() end
local function leadsOut(thing) return nameOf(thing):find "back" or nameOf(thing):find "close" end

-- Of a few, the one that was touched least: so the child gets about, instead of going in and out of one door.
local function pick(things)
  local best, fewest
  for _ = 1, 3 do
    local thing = things[math.random(#things)]
    local count = (tapped[thing[3]] or 0) + (leadsOut(thing) and 5 or 0)
    if not best or count < fewest then best, fewest = thing, count end
  end
  tapped[best[3]] = (tapped[best[3]] or 0) + 1
  return best
end

local function passGate()
  note "the parents' question"
  local isPassed, problem = pcall(parents.answer)  -- an earlier tap may take it away meanwhile
  if not isPassed and not problem:find "there is no %w+ in " and not problem:find "screen" then error(problem, 0) end
end

local isOnline = true
local habits = {
  { 52, function(things) touch(pick(things)) end, needsThings = true },
  { 8, function(things)
    touch(pick(things))
    touch(things[math.random(#things)])
  end, needsThings = true },
  { 6, function(things)
    local from, to = pick(things), things[math.random(#things)]
    note("drag " .. from[3])
    drag({ { from[1], from[2] }, { to[1] + 1, to[2] } }, 0.2)
  end, needsThings = true },
  { 2, function(things)
    for _, thing in ipairs(things) do
      if leadsOut(thing) then return touch(thing) end
    end
  end },
  { 8, function()
    note "tap anywhere"
    tapAt(table.unpack(place()))
  end },
  { 6, function()
    note "scribble"
    drag({ place(), place(), { math.random(-200, 1800), math.random(-200, 900) } }, 0.2)
  end },
  { 13, function()
    note "wait"
    wait(math.random() ^ 3 * 6)
  end },
  { 2, function()
    isOnline = not isOnline or math.random() < 0.5
    note(isOnline and "network on" or "network off")
    network(isOnline, math.random() < 0.5)
  end },
  { 1, function()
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

function child.act()
  if parents.areAsked() and math.random() < 0.3 then return passGate() end
  local things, roll = touchable(), math.random(100)
  for _, habit in ipairs(habits) do
    roll = roll - habit[1]
    if roll <= 0 and (#things > 0 or not habit.needsThings) then
      habit[2](things)
      break
    end
  end
  wait(math.random() * 0.3)
end

-- By what is on the screen alone: mostly what says back, close or yes, and else anything.
local ways = { "back", "close", "cancel", "home", "quit", "exit", "return", "skip", "skin", "confirm", "pause",
  "begin", "guest", "tick" }
function child.goHome()
  isOnline = true
  network(true, true)
  for step = 1, 400 do
    if scene() == "MainNewScene" then return end
    local things, wanted = touchable(), {}
    for _, thing in ipairs(things) do
      for rank, way in ipairs(ways) do
        if nameOf(thing):find(way) then
          for _ = 1, rank < 8 and 5 or 1 do wanted[#wanted + 1] = thing end
          break
        end
      end
    end
    if parents.areAsked() and step % 2 == 0 then passGate()
    elseif #wanted > 0 and math.random() < 0.9 then touch(wanted[math.random(#wanted)])
    elseif #things > 0 and step % 3 == 0 then touch(pick(things))
    else tapAt(780, 360) end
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
