-- What the scripts about sharing have in common.
local sharing = {}

local function shell(command, ...)
  local pipe = assert(io.popen(command:format(...)))
  local printed = pipe:read "a"
  pipe:close()
  return (printed:gsub("%s+$", ""))
end

-- Only when SHOTS names a folder.
function sharing.look(name)
  if os.getenv "SHOTS" then shot(os.getenv "SHOTS" .. "/" .. name .. ".png") end
end

-- What the picture's QR code says, by a decoder that is not ours.
function sharing.decode(file) return shell("zbarimg --quiet --raw --nodbus %q", file) end

-- The file that the desktop says it has kept; closes the message.
function sharing.kept()
  waitFor("txtMessage", 5)
  wait(0.4)
  local file = assert(text("txtMessage"):match "这台电脑不能分享.*已保存到：\n(.*)", text "txtMessage")
  sharing.look "kept"
  tap "PanelMessageBg/btnCancel"
  wait(0.4)
  return file
end

function sharing.make(page, row)
  open "MakersScene"
  waitFor("pages/" .. page)
  tap("pages/" .. page)
  wait(0.2)
  tap("rows/" .. row)
end

return sharing
