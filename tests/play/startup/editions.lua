-- The pinyin edition has a home of its own, and the server's settings reach the application.
local start = dofile("tests/play/parts/start.lua")

options("--host", "devices/editions/pinyin.json")
serverSettings("chinese", { credit_game = 77 })
waitFor("btnConfirm", 10)
wait(0.5)
tap("btnConfirm")
start.press()
waitFor("CanvasMobileLogin", 5)
wait(0.4)
tap("btnTick")
tap("btnGuest")
waitScene("PinYinMainNewScene", 20)
