-- Letters are traced in each kind of tracing scene of the pinyin and English sub-apps, a stroke is coloured, and a word
-- card is painted.
local tracing = dofile "tests/play/parts/tracing.lua"

local function openLetter(kind, letter)
  tap("kind_" .. kind)
  tap("letter_" .. letter)
  waitScene(kind .. "_" .. letter, 10)
end

open("TracingScene")
for letter, strokes in pairs { o = 1, m = 3 } do
  openLetter("Older", letter)
  tracing.waitForMarker(1)
  local way = points("path1")
  drag({ way[1], way[3], way[5] }, 0.3) -- the finger is lifted too early
  assert(ask("game", "CurrentStroke") == 0 and not ask("game", "IsGameOver"), "half a stroke does not count")
  assert(tracing.pass(0.5, 20) == strokes)
  waitScene("TracingScene", 8)

  openLetter("NewVersion", letter)
  tracing.pass(0.2)
  wait(3)
  assert(scene() == "NewVersion_" .. letter, "it is written twice")
  tracing.pass(0.5, 20)
  waitScene("TracingScene", 4)

  openLetter("English", letter)
  assert(exists("Guide") == (pref("write_course") ~= 1), "the finger shows the way until the first grab")
  tracing.pass()
  assert(pref("write_course") == 1)
  waitScene("TracingScene", 8)
end
openLetter("Teaching", "a")
waitScene("TracingScene", 25)

-- A stroke is coloured. A first try, which goes beyond the stroke's end, is erased.
openLetter("Writing", "stroke")
local way = points("path1")
local astray = { table.unpack(way) }
astray[#astray + 1] = { way[#way][1], way[#way][2] * 1.3 }
drag(astray, 0.6)
assert(ask("game", "CurrentStroke") == 1)
local voice = script 'return FindObject("game"):Get("AudioSource").clip.name'
assert(voice == "13", "the instruction goes on while the stroke is named: " .. voice)
drag(way, 0.5)
assert(ask("game", "CurrentStroke") == 0)
waitScene("TracingScene", 8)

-- The first card, the pig, explains the tools, but only once.
local painting = dofile "tests/play/parts/painting.lua"
local function coloured(step) return ask("canvas" .. step, "Coloured") end
painting.open "pig"
waitFor("mask_color", 10)
painting.scribble(0.3)
assert(coloured(1) == 0, "the paper waits for the guide")
picture "pig_pens"
wait(4)
tap "eraser"
assert(not exists "eraserDottedLine", "a pen comes first")
tap "pink"
waitFor("mask_eraser", 1)
picture "pig_eraser"
waitFor("hintFinger", 15)
wait(0.5)
picture "pig_hint"

painting.scribble(0.5, 0, 0, 0.3)
assert(coloured(1) > 0.1 and not exists "next" and not exists "hintFinger")
picture "pig_painting"
tap "eraser"
painting.scribble(0.5, 0, 0, 0.3)
assert(coloured(1) < 0.02, "the eraser takes it back")
tap "pink"
painting.scribble(1, 20)
assert(exists "next" and exists "mask_button")
picture "pig_next"
tap "next"
wait(1.2)
assert(painting.paintAll(1, 20) == 3 and exists "mask_button")
tap "finish"
waitFor("fingerClick", 4)
picture "pig_tap"
assert(exists "mask_click" and pref("paint_course") == 0)
tap "paper"
assert(pref("paint_course") == 1)
waitFor("CanvasGold(Clone)", 5)
waitScene("MakersScene", 15)

painting.open "pig"
waitFor("hintFinger", 1.5)
assert(not exists "mask_color")

-- When the child goes back to an area that is already painted, the button for the next step is there.
painting.open "cat"
waitFor("hintFinger", 2)
wait(0.2)
painting.scribble(0.7)
tap "next"
wait(1.2)
tap "pre"
waitFor("next", 1)
