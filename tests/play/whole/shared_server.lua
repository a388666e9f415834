-- A server of its own process, as several devices share it: known by its address, trusted by its fingerprint.
local start = dofile "tests/play/parts/start.lua"
local command = ("echo $$; exec timeout 600 build/bin/server --data %q"):format(data .. "/server/elsewhere")
local server = assert(io.popen(command))
local process, line = server:read "l", server:read "l"
local ends <close> = setmetatable({}, { __close = function() os.execute("kill " .. process) end })

options("--server", line)
start.first()
assert(pref "kUserDefaultsKey_UserId" > 0 and not io.open(data .. "/server/server.db"))

forget()
options("--server", (line:gsub("#%x+", "#0123")))
allowErrors()
assert(not pcall(start.first), "a server with another certificate is not spoken to")
assert(not pref "kUserDefaultsKey_UserId")
