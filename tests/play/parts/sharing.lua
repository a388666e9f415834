-- Functions for scripts that share pictures or links with other applications.
local sharing = {}

local function shell(command, ...)
  local pipe = assert(io.popen(command:format(...)))
  local printed = pipe:read "a"
  pipe:close()
  return (printed:gsub("%s+$", ""))
end

-- The text in a picture's QR code, read by an independent program.
function sharing.decode(file) return shell("zbarimg --quiet --raw --nodbus %q", file) end

-- Closes the message that names the saved file, and returns that file.
function sharing.kept()
  waitFor("txtMessage", 5)
  wait(0.4)
  local file = assert(text("txtMessage"):match "这台电脑不能分享.*已保存到：\n(.*)", text "txtMessage")
  picture "kept"
  tap "PanelMessageBg/btnCancel"
  wait(0.4)
  return file
end

-- Makes the next starts run on a simulated device that returns these answers to the application's calls.
function sharing.useDevice(answers)
  local lines = {}
  for method, answer in pairs(answers) do lines[#lines + 1] = ("%q: %q"):format(method, answer) end
  local file = data .. "/device.json"
  assert(os.execute(("mkdir -p %q"):format(data)))
  assert(assert(io.open(file, "w")):write('{ "answers": { ' .. table.concat(lines, ", ") .. " } }")):close()
  options("--host", file)
end

return sharing
