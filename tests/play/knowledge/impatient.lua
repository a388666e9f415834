-- A child taps twice, anywhere and at any time, while the network comes and goes: it can always get back to the albums.
local know = dofile "tests/play/parts/knowledge.lua"
allowErrors()
math.randomseed(tonumber(os.getenv "SEED") or 1)

local function poke(name)
  if not exists(name) then return false end
  tapAt(table.unpack(points(name)[1]))
  return true
end

local targets = { "btnBack", "btnLeave", "btnStay", "btnStay", "Complete/next", "Complete/replay", "gameset_home",
  "gameset_replay", "btnLaunch", "Border/1", "Border/2", "lockBtn", "playBtn", "progressBar", "btnReport" }
for number = 1, 4 do
  table.insert(targets, ("Level1/Viewport/Content/item%d/img"):format(number))
  table.insert(targets, ("Level2/Viewport/Content/item%d/img"):format(number))
  table.insert(targets, ("Level3/Viewport/Content/item%d"):format(number))
end

local function dismiss()
  return poke "NetworkAlert/body/btnConfirm" or poke "CommonStartViedo/btnClose" or poke "btnCancel"
end

local function fidget()
  local roll = math.random(40)
  if roll == 1 then network(false, math.random(2) == 1) end
  if roll >= 2 and roll <= 8 then network(true, true) end
  if roll == 9 then
    focus(false)
    focus(true)
  end
  if dismiss() then return end
  local there = {}
  for _, name in ipairs(targets) do
    if exists(name) then there[#there + 1] = name end
  end
  if #there == 0 then return tapAt(500, 300) end
  local name = there[math.random(#there)]
  poke(name)
  if math.random(2) == 1 then poke(name) end
end

local function goToAlbums()
  network(true, true)
  for _ = 1, 30 do
    wait(2)
    if scene() ~= "BookList-ver2" then
      know.enter()
    elseif not dismiss() and not poke "btnLeave" then
      if exists "btnReport" then break end
      if not poke "btnBack" then tapAt(500, 300) end
    end
  end
  know.awaitMenu "Level1"
  for _, left in ipairs { "loadingBG", "Dialog", "Video", "Question", "Summary", "Complete/panel", "Level3" } do
    assert(not exists(left), left .. " stays")
  end
  assert(exists "homebackbtn" and not exists "btnBack")
  wait(0.5)
  picture "albums"
end

local function openCourse()
  know.choose("Level1", 1)
  know.choose("Level2", 1)
end

know.first()
openCourse()
know.entry "video"
know.skipFilm()
tap "Complete/next"
know.answer()
goToAlbums()

-- Each round begins at another stage of a course.
for round = 1, tonumber(os.getenv "ROUNDS") or 4 do
  local stage = ({ "video", "question", "summary" })[round % 4]
  if stage then
    openCourse()
    know.entry(stage)
    wait(math.random() * 20)
  end
  for _ = 1, 40 do
    if scene() ~= "BookList-ver2" then break end
    fidget()
    wait(({ 0.02, 0.15, 0.4, 1.3 })[math.random(4)])
  end
  goToAlbums()
end
