-- Packages of levels. Their entries go by path and are texts, files (what `picture`, `voiceFile`, `film` and the
-- like give) or archives, { zip = entries }.

local sources = {}

-- A file of the built-in folder, whoever makes it.
function built(path) return { file = "assets/" .. path } end

-- Code without its comments, so that rewording one changes no package. Line breaks stay, since errors name lines.
local function withoutComments(code, path)
  local kept = code:gsub("[^\n]+", function(line)
    local place = 1
    while place do
      local mark, after = line:match("([\"'-])()", place)
      if mark == "-" and line:sub(after, after) == "-" then return (line:sub(1, after - 2):gsub("%s+$", "")) end
      place = mark == "-" and after or mark and line:find(mark, after, true) + 1
    end
  end)
  local function compiled(text) return string.dump(assert(load(text, "@" .. path))) end
  if compiled(code) ~= compiled(kept) then error(path .. ": a comment hides in an escaped or long text", 0) end
  return kept
end

-- Level scripts as one text, in the given order: scripts { "literacy/Lesson", "literacy/Pairs" } are the files of
-- these names in content/literacy/scripts. Each keeps its local names to itself.
function scripts(names)
  local parts = {}
  for i, name in ipairs(names) do
    local path = "content/" .. name:gsub("/", "/scripts/", 1) .. ".lua"
    sources[name] = sources[name] or "do " .. withoutComments(read(path), path) .. "end\n"
    parts[i] = sources[name]
  end
  return table.concat(parts)
end

-- A bundle of pictures, sounds, texts and templates, by the paths under which they are loaded.
function bundle(assets)
  local entries = {}
  for path, entry in pairs(assets) do entries["Assets/Resources/" .. path] = entry end
  return { zip = entries }
end

-- A bundle with one scene: a camera and `object`, as a rule { use = TEMPLATE, with = { … } }. On pads the camera may
-- show more: `padSize` units up and down from its middle.
function sceneBundle(name, object, background, padSize)
  local camera = { name = "Main Camera", tag = "MainCamera", Camera = { background = background or paper },
    pad = padSize and { Camera = { size = padSize } } }
  local scene = encode { objects = { camera, object } }
  thingsNamedIn(scene)
  return { zip = { ["Scenes/" .. name .. ".json"] = scene } }
end

-- The entries of a level, or of one of its modules. All members may be left out.
--   scenes      objects by the scene's name, see `sceneBundle`; `background` is their camera's colour
--   scripts     names, see `scripts`
--   assets      see `bundle`; `resources` names their bundle, "levelresources" unless given
--   files       further entries
function levelEntries(level)
  local resources = level.resources or "levelresources"
  local entries = { ["resource_android/" .. resources] = bundle(level.assets or { ["about.txt"] = resources }) }
  for name, object in pairs(level.scenes or {}) do
    entries["resource_android/" .. name] = sceneBundle(name, object, level.background)
  end
  if level.scripts then entries["dll/ZefProject.dll"] = scripts(level.scripts) end
  for path, entry in pairs(level.files or {}) do entries[path] = entry end
  return entries
end

-- A package on the server, "packages/NAME.zip". Gives its address.
function packageOf(name, entries) return address(zip("catalogue/packages/" .. name .. ".zip", entries)) end

-- A package together with its row in a list of packages; `row` gets "file" and, unless it has one, "ver".
function listPackage(listPath, row, name, entries)
  row.file, row.ver = packageOf(name, entries), row.ver or "1.0"
  list(listPath, { row })
end

-- The same entries unpacked, in a folder that ships with the application.
function builtInPackage(folder, entries)
  for path, entry in pairs(entries) do
    local target = folder .. "/" .. path
    if type(entry) == "string" then
      make("text", target, entry)
    elseif entry.zip then
      zip(target, entry.zip)
    else
      copy(target, entry)
    end
  end
end
