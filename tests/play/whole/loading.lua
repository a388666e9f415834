-- Up to the app centre, neither a sub-app nor the film player nor the speech scorer is loaded, at the first start and
-- at later ones. The film player and the scorer are loaded when they are first used.
local start, english = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/english.lua"

-- The files that may be read before the app centre opens. The catalogue and the folder "server" belong to the local
-- back end.
local needed = {
  "^catalogue/", "^data/server/", "^data/preferences$", "^config/build%.json$", "^ui/",
  "^Scenes/SplashScene%.", "^Scenes/LoginScene%.", "^Scenes/MainNewScene%.",
  "^Prefabs/GameManager%.", "^Prefabs/Login/", "^Prefabs/Home/", "^Prefabs/Video/MainPlayerVideo%.",
  "^Prefabs/Video/Overlay%.", "^Prefabs/Video/Waiting%.",
  "^Sprites/Ui/", "^Sprites/Scenery/", "^Sprites/Things/", "^Sprites/Mobile/", "^Sprites/Avatar/",
  "^Sprites/Setting/avatar", "^Skeletons/Islands/", "^Skeletons/panda_", "^Skeletons/host_", "^Skeletons/finger_",
  "^Audios/Login/", "^Audios/Effects/", "^Audios/Main/new_", "^Audios/Music/home%.",
  -- The app centre logs in like the literacy sub-app, which compares these stored lists with the server's.
  "^data/Config/NewCacheTime%.", "^data/Config/NewLevelListList%.", "^data/Config/SceneCategoryModuleList%.",
  "^data/Config/ExamListModuleList%.", "^data/Levels/Config/", "^data/NewGenericRes/Config/",
  "^data/SingleModule/Config/", "^data/Config/NewLessonProgress_",
}

-- The film player loads the speech scorer's library, too. Only an open model file shows that the scorer itself is in
-- use.
local player, scorer = "/libmpv", "/pocketsphinx/model/"
local function isMapped(name)
  local file <close> = assert(io.open(("/proc/%d/maps"):format(process())))
  return file:read "a":find(name, 1, true) ~= nil
end

local function expectOnlyNeeded()
  wait(10)
  local early, files = {}, filesRead()
  for _, path in ipairs(files) do
    local name = path:sub(1, #data) == data and "data" .. path:sub(#data + 1) or path:match "/assets/(.*)" or
      path:match "/(catalogue/.*)"
    local isNeeded = not name  -- fonts and other files of the system are allowed
    for _, pattern in ipairs(needed) do isNeeded = isNeeded or name:find(pattern) end
    if not isNeeded then early[#early + 1] = name end
  end
  assert(#files > 50, "reading is not watched")
  assert(#early == 0, "read too early: " .. table.concat(early, " "))
  assert(not isMapped(player) and not isMapped "pocketsphinx")
end

start.first()
expectOnlyNeeded()

english.enter()
assert(not isMapped(player))
english.open(1)
english.watchUntil "ClickCard"
assert(isMapped(player) and not isMapped(scorer))
english.playCards()
english.watchUntil "FollowTalk"
english.answer(ask("Talk", "Sentence"))
english.takeCoins()
assert(isMapped(scorer))

restart()
start.again()
expectOnlyNeeded()
