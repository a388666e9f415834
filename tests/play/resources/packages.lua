-- The application is killed while it downloads a large package. The next start downloads only the rest, checks and
-- unpacks it, and opens the scene in it.
local function await(name, wanted, seconds)
  return waitUntil(function() return text(name):find(wanted) and text(name) end, seconds, wanted)
end
local function megabytes(words) return tonumber(words:match "([%d.]+)[ MB]*/") or 0 end

open "PackagesScene"
tap "btnMake"
await("state", "0.0 MB", 30)
tap "btnFetch"
waitFor("textProgress", 5)
repeat wait(0.01) until megabytes(text "textProgress") > 12
kill()

open "PackagesScene"
local before = megabytes(text "state")
assert(before > 2 and before < 30, "half of it must be here: " .. text "state")
tap "btnFetch"
await("state", "可以打开了", 60)
local resumed = false
for _, line in ipairs(log()) do
  local from = tonumber(line:match "fetches .* from byte (%d+)")
  resumed = resumed or from and from > 2e6
end
assert(resumed, "it must go on where it ended")
tap "btnOpen"
waitScene("SamplePackageScene", 10)
assert(text("welcome"):find "包裹")
