-- Packages of levels. A package's entries are a table by path; each is a text, a file (as `picture`, `voiceFile` and
-- `film` give it) or an archive, { zip = entries }.

local sources = {}

-- Refers to a file in the built-in folder, whichever script makes it.
function built(path) return { file = "assets/" .. path } end

-- Removes comments from a level script, so that rewording one changes no package. Line breaks stay, since error
-- messages give line numbers.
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
  if compiled(code) ~= compiled(kept) then
    error(path .. ": cannot remove the comments, because a text has escaped quotes or line breaks", 0)
  end
  return kept
end

-- Joins level scripts in the given order: scripts { "literacy/Lesson", "literacy/Pairs" } takes the files of these
-- names from content/literacy/scripts. Each script's local names stay its own.
function scripts(names)
  local parts = {}
  for i, name in ipairs(names) do
    local path = "content/" .. name:gsub("/", "/scripts/", 1) .. ".lua"
    sources[name] = sources[name] or "do " .. withoutComments(read(path), path) .. "end\n"
    parts[i] = sources[name]
  end
  return table.concat(parts)
end

-- An archive of pictures, sounds, texts and templates, each under the path by which it is loaded.
function bundle(assets)
  local entries = {}
  for path, entry in pairs(assets) do entries["Assets/Resources/" .. path] = entry end
  return { zip = entries }
end

-- Makes a bundle with one scene: a camera and `object`, which is usually { use = TEMPLATE, with = { … } }. `padSize` is
-- half the height that the camera shows on tablets, in world units.
function sceneBundle(name, object, background, padSize)
  local camera = { name = "Main Camera", tag = "MainCamera", Camera = { background = background or paper },
    pad = padSize and { Camera = { size = padSize } } }
  local scene = encode { objects = { camera, object } }
  thingsNamedIn(scene)
  return { zip = { ["Scenes/" .. name .. ".json"] = scene } }
end

-- The entries of a level's package, or of one module of a level. Every member may be left out:
--   scenes      each scene's root object, by the scene's name (see `sceneBundle`); `background` is the camera's colour
--   scripts     names of level scripts (see `scripts`)
--   assets      pictures, sounds and templates (see `bundle`); `resources` names their bundle, else "levelresources"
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

-- Makes a package that the server offers as "packages/NAME.zip", and gives its address.
function packageOf(name, entries) return address(zip("catalogue/packages/" .. name .. ".zip", entries)) end

-- Makes a package and adds its row to a list of packages. `row` gets the member "file", and "ver" unless it has one.
function listPackage(listPath, row, name, entries)
  row.file, row.ver = packageOf(name, entries), row.ver or "1.0"
  list(listPath, { row })
end

-- Puts a package's entries unpacked into a folder that ships with the application.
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
