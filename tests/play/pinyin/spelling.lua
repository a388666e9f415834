-- The spelling game of pinyin with its mistakes, and what happens when a word list is missing.
local pinyin, lesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local courses = dofile "tests/play/parts/courses.lua"
local told = dofile("tests/play/parts/boxes.lua").told
pinyin.first()
pinyin.complete(19)

local function wanted() return ask("Spell_Main", "Wanted") end
local function waitForTurn()
  return waitUntil(function() return wanted() ~= "" and wanted() end, 10, "the child's turn")
end

-- The game opens from a lesson's panel; lesson 19 has one word list for its two activities.
lesson.open(19)
tap "activities/btnSpell"
waitScene "SpellScene"
wait(1)
assert(text "curNum" == "1" and text "totalNum" == "6")

-- After a wrong card, taps have no effect for a while, and no letter is filled in.
local right = waitForTurn()
assert(not exists "finger")
waitFor("finger", 11)  -- a hand shows a waiting child the right card
local finger, card = points "finger"[1], points(right)[1]
assert(math.abs(finger[1] - card[1]) < 2 and math.abs(finger[2] - card[2]) < 2)
tap(right == "bt_spell_1" and "bt_spell_2" or "bt_spell_1")
assert(wanted() == "")
tap(right)
assert(waitForTurn() == right and exists "character_line1")

while not waitForTurn():find "tone" do tap(wanted()) end
local tone = wanted()
tap(tone == "choose_tone_1" and "choose_tone_2" or "choose_tone_1")
wait(3)
assert(wanted() == tone and not exists "Chinese", "a wrong tone leaves the choice open")
tap(tone)
wait(0.5)
assert(text "Chinese" == text "chinese_word")

local function isMarked(index) return exists(("spellItem%d/imgComplete"):format(index)) end
lesson.spell()
waitScene "SpellListScene"
wait(0.5)
assert(isMarked(10) and isMarked(11) and not isMarked(9))

for index in courses.pick("pinyin spelling lists", 11) do
  script(("Spell_Main.spellIndex, Spell_Main.levelId = %d, 0"):format(index))
  open "SpellScene"
  lesson.spell()
  waitScene "SpellListScene"
  wait(0.5)
  assert(isMarked(index), "activity " .. index)
end

-- A word list that doesn't exist leads back to the list of spelling activities.
script "Spell_Main.spellIndex = 99"
open "SpellScene"
told()
waitScene "SpellListScene"
