-- Finds the way to the literacy map and into a lesson, whatever state the data folder is in.
local start = dofile "tests/play/parts/start.lua"
local map = dofile "tests/play/parts/map.lua"
local recovery = {}

-- Taps any of the given buttons that is there, until a scene opens whose name begins with `wanted`.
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
  setPref("kUserSetting_IsShowMainVideo", 1)  -- marks the introductory film as seen, so that no start shows it
  -- The last tap on "begin" may hit a sub-app's island in the app centre, which has just opened. "btnBack" then leads
  -- back.
  tapUntil("MainNewScene",
    { "PanelMessageBg/btnCancel", "btnConfirm", "btnGuest", "begin_star", "begin", "btnBack" })
  wait(0.5)
  start.openLiteracy()
end

function recovery.openLesson(character)
  map.open(character)
  tapUntil("recognizescene", {})
end

-- Returns the output of a shell command.
function recovery.shell(command, ...)
  local pipe = assert(io.popen(command:format(...)))
  local printed = pipe:read "a"
  pipe:close()
  return printed
end

-- Switches to another device, a new one at first; a second call switches back. The server stays the same.
function recovery.swapDevice()
  restart()
  assert(os.execute(([[cd %q && mkdir -p .other .next && for file in *; do [ "$file" = server ] || mv "$file" .next; done &&
    find .other -mindepth 1 -maxdepth 1 -exec mv {} . \; && rmdir .other && mv .next .other]]):format(data)))
end

return recovery
