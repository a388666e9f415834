-- Several devices share one server, which runs as its own process. Devices know it by its address, and trust it by its
-- certificate's fingerprint.
local start = dofile "tests/play/parts/start.lua"
local function serve(folder)
  local command = ("echo $$; exec timeout 600 build/bin/server --data %q"):format(data .. folder)
  local server = assert(io.popen(command))
  local process, line = server:read "l", server:read "l"
  return line, setmetatable({}, { __close = function() os.execute("kill " .. process) end })
end
local line, ends <close> = serve "/server/elsewhere"

options("--server", line)
start.first()
assert(pref "kUserDefaultsKey_UserId" > 0 and not io.open(data .. "/server/server.db"))

forget()
options("--server", (line:gsub("#%x+", "#0123")))
allowErrors()
assert(not pcall(start.first), "a server with another certificate is not spoken to")

-- On the computer on which the family's server runs, an application whose settings lack the server's address shows a
-- message about that, even if a login is stored.
forget()
options("--server", "")
start.first()
restart()
local _, own <close> = serve "/server"
allowErrors()
wait(2)
picture "beside_the_server"
assert(text("PanelMessageBg/txtMessage"):find "^家里的服务器正在这台电脑上运行")
