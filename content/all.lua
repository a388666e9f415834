-- Says which files the built-in folder has. "make", "publish", "run", "read", "files", "decode" and "encode" come from
-- the tool; everything else is defined in kit.lua.
run "content/kit.lua"
run "content/skeleton.lua"
run "content/writing.lua"

for _, script in ipairs(files("content/pictures", ".lua")) do run("content/pictures/" .. script) end
for _, script in ipairs(files("content/sounds", ".lua")) do run("content/sounds/" .. script) end
course = run "content/characters.lua"
run "server/lists.lua"
run "content/lessons.lua"
run "content/fish_tank/package.lua"
for _, drawing in ipairs(files("content/pictures", ".svg")) do
  make("picture", "Sprites/" .. drawing:gsub("svg$", "png"), read("content/pictures/" .. drawing))
end
for _, script in ipairs(files("content/skeletons", ".lua")) do run("content/skeletons/" .. script) end

-- Scenes, templates and texts are taken as they are.
for _, path in ipairs(files "assets") do make("text", path, read("assets/" .. path)) end
