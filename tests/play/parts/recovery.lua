-- The way back to the literacy map and into a lesson, whatever state the data folder is in.
local start = dofile "tests/play/parts/start.lua"
local map = dofile "tests/play/parts/map.lua"
local recovery = {}

-- Taps whichever of the buttons shows, until a scene whose name begins so is there.
local function tapUntil(wanted, buttons)
  for _ = 1, 300 do
    if scene():find("^" .. wanted) then return end
    for _, button in ipairs(buttons) do
      if exists(button) then
        wait(0.5)
        if button == "btnGuest" and exists "btnTick" then tap "btnTick" end
        if exists(button) then tap(button) end
        wait(1)
        break
      end
    end
    wait(0.3)
  end
  error(wanted .. " did not come; it is still " .. scene(), 3)
end

function recovery.toMap()
  setPref("kUserSetting_IsShowMainVideo", 1)  -- else a second start begins with the film
  -- The last tap on "begin" may reach an island of the home that has just come: back from there.
  tapUntil("MainNewScene",
    { "PanelMessageBg/btnCancel", "btnConfirm", "btnGuest", "begin_star", "begin", "btnBack" })
  wait(0.5)
  start.openLiteracy()
end

function recovery.openLesson(character)
  map.open(character)
  tapUntil("recognizescene", {})
end

-- The output of a shell command.
function recovery.shell(command, ...)
  local pipe = assert(io.popen(command:format(...)))
  local printed = pipe:read "a"
  pipe:close()
  return printed
end

-- Puts the device in use away and takes out another one, at first a new one; the server stays.
function recovery.swapDevice()
  restart()
  assert(os.execute(([[cd %q && mkdir -p .other .next && for file in *; do [ "$file" = server ] || mv "$file" .next; done &&
    find .other -mindepth 1 -maxdepth 1 -exec mv {} . \; && rmdir .other && mv .next .other]]):format(data)))
end

return recovery
