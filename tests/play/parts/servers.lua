-- Servers with data of their own, in a folder below the script's data folder. The application's own server uses
-- "/server".
local servers = {}

-- Starts a server as a process of its own, as for several devices. Returns the line with its address, a value that
-- stops the server when it is closed, and the server's output.
function servers.start(folder)
  local command = ("echo $$; exec timeout 600 %q/server --data %q"):format(programs, data .. folder)
  local output = assert(io.popen(command))
  local process, line = output:read "l", output:read "l"
  -- Lua waits for the server's end when it frees `output`, so it must not do that earlier.
  return line, setmetatable({ output }, { __close = function() os.execute("kill " .. process) end }), output
end

-- Gives a server other packages than the built ones: they have a comment at their end. `packages` is a pattern for
-- bash.
function servers.changePackages(folder, packages, comment)
  local path = data .. folder .. "/content/packages/"
  local names <close> = assert(io.popen(("bash -c 'cd build/catalogue/packages && ls %s.zip'"):format(packages)))
  for name in names:lines() do
    local built <close> = assert(io.open("build/catalogue/packages/" .. name, "rb"))
    assert(os.execute(("mkdir -p %q"):format(path .. name:match "(.*)/")))
    local changed <close> = assert(io.open(path .. name, "wb"))
    changed:write(built:read "a":sub(1, -3), string.pack("<s2", comment))
  end
end

return servers
