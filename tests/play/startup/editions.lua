-- The edition built around the pinyin sub-app starts with its own version of the app centre, and uses the settings that
-- the server sends.
local start = dofile("tests/play/parts/start.lua")

options("--host", "devices/editions/pinyin.json")
serverSettings("chinese", { credit_game = 77 })
start.first("PinYinMainNewScene")
assert(pref("kUserDefault_Credit_Game") == 77)
