-- The pinyin edition has its own home, and the server's settings reach the application.
local start = dofile("tests/play/parts/start.lua")

options("--host", "devices/editions/pinyin.json")
serverSettings("chinese", { credit_game = 77 })
start.first("PinYinMainNewScene")
assert(pref("kUserDefault_Credit_Game") == 77)
