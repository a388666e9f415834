-- Scenes and templates name pictures of things as "Sprites/Things/SIZE/NAME", the size in design pixels:
-- those that they name are made, and those that the code needs are listed here.
local wanted = {}
for _, name in ipairs { "64/panda", "128/panda" } do wanted[name] = true end
for _, path in ipairs(files("assets", ".json")) do
  for name in read("assets/" .. path):gmatch("Sprites/Things/(%d+/[%w-]+)") do wanted[name] = true end
end
for path in pairs(wanted) do
  local size, name = path:match("(%d+)/(.+)")
  picture("Things/" .. path, size, size, thing(name, size / 2, size / 2, size))
end
