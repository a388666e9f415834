-- Letters are traced in both pinyin forms and in English, and a stroke is coloured.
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
  drag({ way[1], way[3], way[5] }, 0.3) -- lifted too early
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

-- A stroke is coloured; the first try leaves it and is taken back.
openLetter("Writing", "stroke")
local way = points("path1")
local astray = { table.unpack(way) }
astray[#astray + 1] = { 780, 700 }
drag(astray, 0.6)
assert(ask("game", "CurrentStroke") == 1)
drag(way, 0.5)
assert(ask("game", "CurrentStroke") == 0)
waitScene("TracingScene", 8)
