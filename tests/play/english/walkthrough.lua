-- A guest plays the first English lesson, wins its word-shooting game, takes its assessment and reads the report. After
-- a restart all of it is still there.
local start = dofile "tests/play/parts/start.lua"
local english = dofile "tests/play/parts/english.lua"
local extras = dofile "tests/play/parts/english_extras.lua"
local sharing = dofile "tests/play/parts/sharing.lua"

local function checkReport()
  tap "btn_achievement"
  waitScene "StudyProgressScene"
  wait(2.5)
  assert(text "Word" == "1个" and text "Sentence" == "6个")
  tap "Bcak_Button"
  english.waitHome()
end

english.first()
english.open(1)
assert(#english.watchUntil "ClickCard" == 2)
english.playCards(function(card) if card == 3 then picture "cards" end end)
english.watchUntil "FollowTalk"

-- A badly spoken sentence must be repeated, and then earns one coin less.
english.answer "Yellow submarine"
waitFor("hint", 10)
wait(1.5)
picture "talk_again"
assert(ask("Talk", "error") == 1 and not exists "GoldCollecter")
english.answer(ask("Talk", "Sentence"))
assert(english.takeCoins() == 2)
english.playTalk()

-- A wrong picture only wobbles.
english.watchUntil "scene_1"
assert(english.playGame(function(move)
  local wanted = ask("Game", "Hint")
  for word = 1, 4 do
    if "word" .. word ~= wanted and exists("field/word" .. word) then tap("field/word" .. word) end
  end
  assert(ask("Game", "Hint") == wanted)
  if move == 2 then picture "game1" end
end) == 4)

english.watchUntil "EnglishLevelOverScene"
wait(3)
picture "over"
tap "btnShare"
wait(2)
picture "share"
tap "wxpyq"
assert(sharing.decode(sharing.kept()):find "/h5/share" and io.open(data .. "/GameShare/GameShare1.png"))
tap "choose"
wait(0.5)
english.leave()
wait(2)
assert(english.isDone(1) and text "textFishGold" == "8", text "textFishGold")

english.open(1, "fun")
extras.winShooting()
tap "buttons/home"
english.waitHome()
english.open(1, "test")
local heard, spoken = extras.takeAssessment { heard = 2, spoken = 3 }
assert(heard == "10" and spoken == "1101111")
extras.leave()
english.waitHome()
checkReport()

local coins = text "textFishGold"
restart()
start.again()
english.enter()
picture "home_again"
assert(text "textFishGold" == coins and english.isDone(1))
for activity, look in pairs { book = "2", test = "11", fun = "11" } do
  assert(ask("lesson1/activities/" .. activity .. "/background", "animation") == look, activity)
end
checkReport()
