-- Runs all content scripts, which list the files that the build makes. Every script can call the functions in
-- content/kit. Each other folder belongs to a feature; the path of a file decides what is made of it (see
-- docs/content.md).

-- Lua's own `pairs` goes through a table in a different order in each run, and the files would differ. This one goes
-- through it in the order of the keys.
local sort = table.sort
local function numbersFirst(a, b)
  if type(a) == type(b) then return a < b end
  return type(a) == "number"
end
function pairs(list)
  local keys, count, place = {}, 0, 0
  for key in next, list do
    count = count + 1
    keys[count] = key
  end
  if count > 1 and not pcall(sort, keys) then sort(keys, numbersFirst) end
  return function()
    place = place + 1
    local key = keys[place]
    return key, list[key]
  end
end

for _, script in ipairs(files("content/kit", ".lua")) do
  if not script:find("/") then run("content/kit/" .. script) end
end

local results, running, complaints = {}, {}, {}

-- Reports a mistake that need not stop the scripts; the build lists all of them at its end.
function complain(message) complaints[#complaints + 1] = message end

-- Runs a feature's script and returns its result: use "literacy/course". Each script runs only once, and has global
-- names of its own.
function use(name)
  if running[name] then error(name .. " uses itself, directly or through another script", 2) end
  if not results[name] then
    local path = "content/" .. name .. ".lua"
    running[name] = true
    results[name] = { assert(load(read(path), "@" .. path, "t", setmetatable({}, { __index = _G })))() }
    running[name] = nil
  end
  return results[name][1]
end

-- Scenes, templates and texts are copied unchanged.
local function takeAsset(path, source)
  make("text", path, source)
  thingsNamedIn(source)
end

local function take(feature, path)
  local source = "content/" .. feature .. "/" .. path
  if path:find("^scripts/") then
    thingsNamedIn(read(source))
  elseif path:find("^assets/") then
    takeAsset(path:match("/(.*)"), read(source))
  elseif path:find("^pages/") then
    publish("h5/" .. path:match("/(.*)"), read(source))
  elseif path:find("^pictures/.*%.svg$") then
    make("picture", "Sprites/" .. path:match("/(.*)%.svg") .. ".png", read(source))
  elseif path:find("voices%.csv$") then
    for _, row in ipairs(rows(source)) do voice(row.path, row.text, row.pinyin) end
  elseif path:find("%.lua$") then
    use(feature .. "/" .. path:match("(.*)%.lua"))
  end
end

for _, found in ipairs(files "content") do
  local feature, path = found:match("^(.-)/(.*)")
  if feature and feature ~= "kit" and feature ~= "tool" then take(feature, path) end
end

for _, path in ipairs(files "assets") do takeAsset(path, read("assets/" .. path)) end

if complaints[1] then error(table.concat(complaints, "\n"), 0) end
publishTexts()
publishLists()
