-- Calm background music that repeats, a fifth as loud as spoken texts. Each line is a bar of four beats: the root of
-- the chord, and the melody as { beat, pitch }.
local function loop(path, beat, first, second, instrument)
  local bars = {}
  for _, part in ipairs { first, second, first } do table.move(part, 1, #part, #bars + 1, bars) end
  local notes = {}
  for i, bar in ipairs(bars) do
    local at, root = (i - 1) * 4, bar[1]
    notes[#notes + 1] = { at, root, 2, .5, "bass" }
    notes[#notes + 1] = { at + 2, root + 7, 1.5, .3, "bass" }
    for step, lift in ipairs { 12, 19, 24, 19 } do notes[#notes + 1] = { at + step - .5, root + lift, .5, .16,
      "marimba" } end
    for j = 2, #bar do notes[#notes + 1] = { at + bar[j][1], bar[j][2], bar[j][3] or 1, .55, instrument } end
  end
  tune(path, notes, { beat = beat, room = 40, level = -14, length = #bars * 4 * beat })
end
local C, D, E, F, G, A = 48, 50, 52, 53, 43, 45

loop("Music/home", .5, {
  { C, { 0, 76 }, { 1, 79 }, { 2, 81, 2 } }, { A, { 0, 79 }, { 1, 76 }, { 2, 72, 2 } },
  { F, { 0, 74 }, { 1, 76 }, { 2, 79 }, { 3, 76 } }, { G, { 0, 74, 3 } },
  { C, { 0, 76 }, { 1, 79 }, { 2, 84, 2 } }, { A, { 0, 81 }, { 1, 79 }, { 2, 76, 2 } },
  { F, { 0, 74 }, { .5, 76, .5 }, { 1, 74 }, { 2, 72 }, { 3, 69 } }, { G, { 0, 67 }, { 1, 69 }, { 2, 74, 1.5 } },
}, {
  { F, { 0, 69, 2 }, { 2, 72 }, { 3, 76 } }, { C, { 0, 79, 2 }, { 2, 76, 2 } },
  { D, { 0, 77 }, { 1, 74 }, { 2, 69, 2 } }, { A, { 0, 72, 3 } },
  { F, { 0, 77 }, { 1, 76 }, { 2, 72, 2 } }, { C, { 0, 76 }, { 1, 74 }, { 2, 67, 2 } },
  { D, { 0, 69 }, { 1, 74 }, { 2, 77, 2 } }, { G, { 0, 74 }, { 1, 71 }, { 2, 67, 1.5 } },
}, "marimba")
loop("Music/map", .46, {
  { C, { 0, 67 }, { .5, 72, .5 }, { 1, 76 }, { 2, 74 }, { 3, 72 } },
  { F, { 0, 69 }, { .5, 72, .5 }, { 1, 77 }, { 2, 76, 2 } },
  { C, { 0, 67 }, { .5, 72, .5 }, { 1, 76 }, { 2, 79 }, { 3, 76 } }, { G, { 0, 74, 2 }, { 2, 71 }, { 3, 67 } },
  { C, { 0, 67 }, { .5, 72, .5 }, { 1, 76 }, { 2, 74 }, { 3, 72 } }, { F, { 0, 69 }, { 1, 77 }, { 2, 81, 2 } },
  { C, { 0, 79 }, { 1, 76 }, { 2, 72 }, { 3, 74 } }, { G, { 0, 74 }, { 1, 71 }, { 2, 72, 1.5 } },
}, {
  { A, { 0, 72 }, { 1, 76 }, { 2, 81, 2 } }, { F, { 0, 79 }, { 1, 77 }, { 2, 76 }, { 3, 74 } },
  { C, { 0, 76 }, { 1, 72 }, { 2, 67 }, { 3, 72 } }, { G, { 0, 74, 3 } },
  { A, { 0, 76 }, { 1, 72 }, { 2, 69, 2 } }, { F, { 0, 72 }, { 1, 77 }, { 2, 81 }, { 3, 77 } },
  { D, { 0, 74 }, { 1, 77 }, { 2, 74, 2 } }, { G, { 0, 71 }, { 1, 74 }, { 2, 67, 1.5 } },
}, "marimba")
loop("Music/lesson", .6, {
  { F, { 0, 72, 2 }, { 2, 76, 2 } }, { C, { 0, 79, 3 } }, { D, { 0, 77, 2 }, { 2, 74, 2 } }, { A, { 0, 76, 3 } },
  { F, { 0, 69, 2 }, { 2, 72, 2 } }, { C, { 0, 76, 2 }, { 2, 72, 2 } }, { G, { 0, 74, 2 }, { 2, 71, 2 } },
  { C, { 0, 72, 3 } },
}, {
  { A, { 0, 69, 2 }, { 2, 72, 2 } }, { D, { 0, 74, 3 } }, { G, { 0, 71, 2 }, { 2, 74, 2 } }, { C, { 0, 76, 3 } },
}, "flute")
