-- The pinyin sub-app's adverts appear only when the server turns them on. The trophy for a lesson is shared as a
-- screenshot.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local sharing, films = dofile "tests/play/parts/sharing.lua", dofile "tests/play/parts/films.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local makers = dofile "tests/play/parts/makers.lua"
local popup = "MainSceneAD(Clone)"

local function splash()
  makers.choose("Promotion", "Fetch splash advert")
  wait(1)
  tap "rows/Splash advert"
  wait(0.5)
end

pinyin.first()
assert(not exists(popup))

script [[LevelManager.getInstance().LevelId = 4 LevelManager.Star = 2]]
open "ShareScene"
waitFor "spriteLevelPic"
wait(1)
picture "cup"
assert(text "textLevelIntro" == "眼光锐利，能够识别真伪。" and exists "imgStar")
tap "btnQZone"
assert(io.open(sharing.kept())):close()
assert(told() == "分享失败" and exists "ShareCanvas/btnClose")
tap "btnWeixin"  -- another way to share the same trophy
sharing.kept()
told()
host("ShareCanvas", "ShareSucessCallBack", "")
assert(told() == "分享成功")
pinyin.waitHome()

splash()
assert(scene() ~= "SplashAdScene")

serverSettings("pinyin", { ad_enable = 1, splash_ad_enable = 1 })
restart()
pinyin.again()
waitFor(popup, 5)
wait(1)
picture "popup"

-- The damaged picture of an advert is downloaded again.
assert(os.execute(("for file in %q/PinYin/Ad/*.png; do echo damaged > \"$file\"; done"):format(data)))
open "MainLoadingScene"
wait(0.2)
pinyin.waitHome()
waitFor(popup, 5)

splash()
wait(1)
assert(text "textTime" == "4秒")
picture "splash"
waitScene("OpenVideoScene", 4.5)

-- Whoever taps the advert's link returns to the scene that follows it.
splash()
tapAt(500, 400)
wait(8)
assert(scene() == "SplashAdScene" and exists "DevicePage")
focus(false)
focus(true)
waitScene("OpenVideoScene", 2)

-- The edition built around the pinyin sub-app begins with an advert.
options("--host", "devices/editions/pinyin.json")
restart()
waitScene("SplashAdScene", 15)
waitScene("OpenVideoScene", 7)
films.watch()
waitScene("LoginScene", 15)
