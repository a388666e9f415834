-- The tutorials on the literacy map: pointing fingers, the announcement, and the dialog about the map's stages.
local start, characters = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/characters.lua"

start.first()
start.openLiteracy()
waitFor("GuideMask2(Clone)", 3)
picture "first_level"
assert(exists "horn")
wait(55)
assert(not exists "horn", "the announcement runs through twice")

tap "btnStages"
wait(0.5)
picture "stages"
tap "dialogLevel2"
wait(0.5)
assert(exists "OneLockDialog(Clone)", "a later stage is not open yet")
tap "dialogLevel1"
waitScene("LoadingScene", 5)
waitScene("MainScene", 20)
wait(2)
assert(not exists "horn" and not exists "GuideMask2(Clone)")

-- After the first character, hints show where to find that character again, and the fish tank.
characters.restartWith(1)
waitFor("MainFirstWordOver(Clone)", 2)
local function left() return points("MainFirstWordOver(Clone)")[1][1] end
local head = left()
wait(6)
assert(left() > head + 200)
picture "fish"
wait(6)
assert(not exists "MainFirstWordOver(Clone)")

-- After the third character, the hint about the picture books appears when the map opens the next time.
characters.restartWith(3)
assert(not exists "GuideMask2(Clone)")
wait(5)
characters.enter("btnWordCard", "ChineseDictionaryScene")
characters.backToMap()
waitFor("GuideMask2(Clone)", 1)
wait(2)
picture "picture_books"
wait(6)
assert(not exists "GuideMask2(Clone)" and pref "kUserDefault_IsShowGuideDraw" == 2)
