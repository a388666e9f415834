-- The application is killed at random moments while it saves the recording of an English book, a first one or one that
-- replaces another. Afterwards one complete recording is stored and listed. KILLS=40 in the environment makes a longer
-- run.
local english, books = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_books.lua"
local start = dofile "tests/play/parts/start.lua"
local seconds = { first = 0.3, anew = 0.2 } -- first estimates of how long saving a recording takes

-- Returns the round in which the saved recording was made. The files of all pages but the first begin with its number.
local function savedRound()
  if not books.saved(1, 0) then return nil end
  local round = books.saved(1, 1):match "^%d+"
  for page = 1, books.Pages - 1 do assert(books.saved(1, page) == books.take(round), "page " .. page .. " differs") end
  return tonumber(round)
end

local function saveFirst()
  waitFor "plane"
  wait(0.1)
end

local function saveAnew()
  tap "btnConfirm"
  wait(0.1)
end

english.first()
books.skipGuides()
for round = 1, tonumber(os.getenv "KILLS" or 2) do
  local folder, isAnew = data .. "/BookRecord1", round % 2 == 0
  assert(os.execute(("rm -rf %q"):format(folder)))
  setPref("finishWord1", isAnew and 1 or 0)
  if isAnew then books.layOut(folder, 0, 0) end
  local before = savedRound()
  books.recordLastTake(1, round)
  if before then
    books.waitPanel()
    tap "isSaveBtn"
    wait(0.5)
  else
    for _, plays in ipairs { true, false } do
      waitUntil(function() return ask("Desk/AudioSource", "IsPlaying") == plays end, 9, "the playback")
    end
    wait(0.3) -- the recording is saved half a second after this tap
  end
  local kind = before and "anew" or "first"
  local isCut, took = killDuring(math.random() * seconds[kind], before and saveAnew or saveFirst)
  seconds[kind] = isCut and seconds[kind] * 1.3 or (seconds[kind] + took) / 2
  start.again()
  english.enter()
  local after = savedRound()
  print(("%s: killed after %.3f s, %s"):format(kind, took, after == round and "saved" or "as before"))
  assert(after == round or isCut and after == before, "the work is lost")
  assert(after == round or io.open(data .. "/BookRecordTemp1/p0.wav"), "the takes are lost")
  assert(not after or pref "finishWord1" == 1, "the work is not listed")
end
