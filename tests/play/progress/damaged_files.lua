-- A file of a used data folder is emptied, cut in half or filled with random bytes: the application still starts, and
-- the child can complete a lesson. DAMAGE=all in the environment damages every file in every way, DAMAGE=WORD the files
-- whose name contains that word.
local start = dofile "tests/play/parts/start.lua"
local recovery = dofile "tests/play/parts/recovery.lua"
local shell = recovery.shell

local ways = {
  emptied = function() return "" end,
  cut = function(bytes) return bytes:sub(1, #bytes // 2) end,
  garbled = function(bytes)
    local from, noise = #bytes // 3, {}
    for i = 1, math.min(#bytes // 3 + 1, 8192) do noise[i] = string.char(math.random(0, 255)) end
    return bytes:sub(1, from) .. table.concat(noise) .. bytes:sub(from + #noise + 1)
  end,
}
local cases = {
  { "server/server.db", "cut" },
  { "ChineseData.db", "cut" },
  { "Levels/Item7/Recognize/dll/ZefProject.dll", "emptied" },
  { "Levels/Item7/Write/resource_android/writescene_6", "garbled" },
}

-- Plays a lesson. Returns false if a message or an error stopped it; the child is then on the map again.
local function tryLesson()
  local seen = #log()
  local function isStuck()
    local lines = log()
    for i = seen + 1, #lines do
      if lines[i]:find "there is no class" or lines[i]:find "cannot be read" then return true end
    end
    seen = #lines
  end
  local function reaches(module)
    for _ = 1, 200 do
      wait(0.2)
      if exists "PanelMessage" then
        wait(0.5)
        tap "btnCancel"
        return false
      end
      if scene():find("^" .. module .. "scene") then
        wait(1.5)
        if not isStuck() then return true end
        script "LevelSceneHelper.ActionBack()"
        return false
      end
    end
    error(module .. " did not come; it is still " .. scene())
  end
  waitFor("level6/plate", 20)
  tap "level6/plate"
  for _, module in ipairs { "recognize", "study", "practise", "write" } do
    if not reaches(module) then return false end
    script("LevelSceneHelper.Complete" .. module:gsub("^.", string.upper) .. "()")
  end
  waitFor("LevelOver", 30)
  return true
end

start.first()
start.openLiteracy()
assert(tryLesson())
waitScene("MainScene", 30)
wait(3)
restart()
local used = os.tmpname()
shell("tar -cf '%s' -C '%s' .", used, data)

local wanted = os.getenv "DAMAGE"
if wanted then
  cases = {}
  for file in shell("cd '%s' && find * -type f | sort", data):gmatch "[^\n]+" do
    for _, way in ipairs { "emptied", "cut", "garbled" } do
      if wanted == "all" or file:find(wanted) then cases[#cases + 1] = { file, way } end
    end
  end
end

local function damage(file, way)
  shell("rm -rf '%s'/* && tar -xf '%s' -C '%s'", data, used, data)
  -- A database's journal is deleted, too, since it could restore the whole database.
  if file:find "%.db$" then shell("rm -f '%s/%s'-*", data, file) end
  local bytes = shell("cat '%s/%s'", data, file)
  assert(io.open(data .. "/" .. file, "wb")):write(ways[way](bytes)):close()
end

local function leadsOn()
  allowErrors()
  recovery.toMap()
  if not tryLesson() then
    waitScene("MainScene", 30)
    assert(tryLesson(), "the lesson fails a second time")
  end
  for _, line in ipairs(log()) do assert(not line:find "%.db: ", line) end
end

local failures = {}
for _, case in ipairs(cases) do
  damage(table.unpack(case))
  local isWell, problem = pcall(leadsOn)
  if not isWell then failures[#failures + 1] = ("%s %s: %s"):format(case[1], case[2], problem) end
  kill()
end
os.remove(used)
print(#cases .. " damaged files tried")
assert(#failures == 0, table.concat(failures, "\n"))
