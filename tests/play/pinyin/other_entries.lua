-- What else can open over the pinyin sub-app's home screen or lead away from it: the introductory film, an
-- announcement, the fish tank, links and test users.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local start = dofile "tests/play/parts/start.lua"
local films = dofile "tests/play/parts/films.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local parents = dofile "tests/play/parts/parents.lua"

-- A test user without a token is treated as a guest. The first tutorial appears only after the film.
sharing.useDevice { getTestUserInfo = "12345" }
pinyin.first(true)
films.waitFor(10)
assert(pref "UserDefault_LoginType_Spell" == 1 and not exists "btnGuide")
films.watch()
waitFor("btnGuide", 3)

serverSettings("pinyin", { ad_enable = 1, ad_image = pref "UserDefault_GiftImage_Spell" })
pinyin.complete(2)
tap "btnBack"
waitScene "MainNewScene"
wait(1)
pinyin.enter(true)
assert(pref "UserDefault_ShowFirstTipsDay_Spell" > 0, "each login is greeted")
waitFor("imgAd", 3)
picture "announcement"
tap "btnClose"
serverSettings("pinyin", { ad_enable = 0 })
setPref("UserDefault_MainSceneAdEnable_Spell", 0)

local middle = points "pages"[1]
tapAt(middle[1], middle[2] * 1.5)
assert(exists "dianji(Clone)")
local menu = points("categoryMenu")[1][1]
tap "btnMap"
wait(0.6)
assert(points("categoryMenu")[1][1] < 0 and not exists "dianji(Clone)")
tap "btnMap"
wait(0.6)
assert(math.abs(points("categoryMenu")[1][1] - menu) < 1)

-- The list of activities and the page with the other sub-apps lead back to the pinyin sub-app's home screen.
tap "btnActivity"
waitScene "ActivityListScene"
wait(1)
picture "activities"
tap "posters/1/poster"
parents.answer()
waitScene "GiftScene"
wait(1)
tap "btnBack"
waitScene "ActivityListScene"
tap "btnBack"
pinyin.waitHome()
fail("ErrorPage", "app-family", 1)  -- the page requests the list of applications again
tap "btnMore"
waitScene "AppRecommend"
waitFor("AppContent/0", 5)
tap "btnBack"
pinyin.waitHome()

tap "btnFish"
waitScene("FishBowlScene", 30)
wait(2)
tap "btnGameBack"
wait(0.5)
tap "btnLeave"
pinyin.waitHome()
pinyin.openCard("write", 1)
waitScene("writescene_1", 60)
wait(1)
-- The child goes back and opens the next activity at once. When the first scene closes, it must not remove anything
-- that belongs to the second one.
tap "btnGameBack"
wait(0.4)
tap "btnExit"
waitScene "WriteListScene"
tap "writeItem2"
waitScene("writescene_1", 60)
wait(1)

-- A link that the device passes to the application opens lesson 1.
restart()
sharing.useDevice { isTestDeeplink = true, checkEnterLessonOne = true }
start.again()
pinyin.tapIsland()
waitFor("btnGameBack", 20)
assert(script "return LevelManager.getInstance().LevelId" == 1 and not exists "CanvasMain")

restart()
sharing.useDevice { getTestUserInfo = "12345$wrong" }
start.again()
pinyin.tapIsland()
waitFor("PanelMessage", 5)
assert(scene() == "MainNewScene")

-- A link from a partner company's tablet opens the list of reading exercises. All of them can be opened there, even if
-- their lesson has not been reached yet.
restart()
sharing.useDevice { GetUmConfigTag = "CorbalentZx", getMachineId = "tablet", GetKdvChineseAction = "spell_read" }
waitScene("ReadListScene", 20)
wait(0.5)
assert(ask("readItem3", "isLock") and not exists "readItem3/imgLock")
tap "btnBack"
pinyin.waitHome()
pinyin.openCard("read", 3)
waitFor("PanelMessage", 2)
