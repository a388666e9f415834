-- Downloads in the background pause while the child waits for another one, and continue afterwards.
local pinyin, drills = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_drills.lua"
local function background(...) ask("GameManagerSpell", ...) end
local function logged(words) return select(2, table.concat(log(), "\n"):gsub(words, "")) end

dofile("tests/play/parts/start.lua").first()
fail("Late", "files/", 1, 60)
pinyin.enter()

-- A background download that is stopped stays stopped, even if a package is being checked at that moment.
for frames = 1, 4 do
  background "StopBgDownload"
  background("BackgroundDownloadRes", false)
  for _ = 1, frames do wait(0.001) end
  background "StopBgDownload"
  local fetched = logged "fetches "
  wait(1)
  assert(logged "fetches " == fetched, ("it went on after a stop in frame %d"):format(frames))
end

-- After a package that fails, the next one is downloaded.
fail("ErrorPage", "files/", 1)
local asked = logged "fetches "
background("BackgroundDownloadRes", false)
wait(0.5)
fail("Late", "files/", 1, 60)
waitUntil(function() return logged "fetches " == asked + 2 end, 40, "another package")
local fetched = {}
for _, line in ipairs(log()) do fetched[#fetched + 1] = line:match "^fetches (%S+)" end
assert(fetched[#fetched] ~= fetched[#fetched - 1])
background "StopBgDownload"

-- The child cancels the download of a training level while a background download waits for a slow package. The
-- background download then continues.
tap "btnTrain"
waitScene "SpellTrainingScene"
fail("Late", "files/", 2, 60)
background("BackgroundDownloadRes", false)
wait(0.5)
assert(logged "下载队列空" == 0)
drills.tapLevel(9)
tap "ButtonDownloadCancel"
for _ = 1, 300 do
  if logged "下载队列空" > 0 then break end
  wait(0.2)
end
assert(logged "下载队列空" > 0, "the background did not go on")
assert(scene() == "SpellTrainingScene" and not exists "PanelMessageBg" and not exists "PanelProgress")
drills.tapLevel(9)
drills.train()
