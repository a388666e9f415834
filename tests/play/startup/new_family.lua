-- A new family's first start on a desktop: a login by text message, a resized window, the web page with instructions,
-- and a pause during the first lesson.
local start = dofile "tests/play/parts/start.lua"

start.agree()
start.press()
waitFor("CanvasMobileLogin", 5)
tap "btnTick"
tap "inputMobile"
enterText "13800000001"
tap "btnVerify"
waitFor("TextMessage", 10)
wait(0.5)
picture "message"
local code = assert(text("TextMessage/card/words"):match "%d%d%d%d")
tap "TextMessage/card"
assert(not exists "TextMessage")
tap "inputCaptcha"
enterText(code)
tap "btnLogin"
waitScene("MainNewScene", 20)

wait(1)
resize(960, 720)
wait(1)
picture "centre"
local bar, arrow = points("names/english")[1][1], points("toLeft")[1][1]
local tab = points("names/pinyin")[1][1] - bar
assert(bar - arrow > tab, "the arrow lies under the bar")

start.openLiteracy()
wait(3)
picture "map"
tap "objFingerpost"
waitFor("DevicePage", 3)
wait(1)
picture "guide"
tap "DevicePage/WebUI/btnClose"
assert(not exists "DevicePage")

tap "level1/plate/stateBg"
waitScene("recognizescene", 40)
wait(3)
tap "btnPause"
wait(0.3)
picture "pause"
tap "btnGoOn"
assert(not exists "btnGoOn" and script "return Time.Scale()" == 1)
