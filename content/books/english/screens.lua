-- The pictures, animations and spoken texts of the scenes in which children choose, read and record English books.
local art, draw = use "books/english/illustrations", use "english/drawings"
local green, W, H = colours.english, art.Width, art.Height

picture("EnglishBook/town", 1680, 720, backdrop("english", 4, 1680, 720) .. box(0, 0, 1680, 720, 0, white, .25))

local desk = gradient("wood", "#F7DDB4", "#EFCB98") .. box(0, 0, 1680, 720, 0, "url(#wood)")
for y = 90, 720, 135 do
  desk = desk .. box(0, y, 1680, 3, 0, "#E2B982", .7) ..
    line(("M%d %dh190M%d %dh120"):format(y * 7 % 300, y + 48, 1330 + y * 3 % 200, y + 86), 4, "#E7C08B", nil, .7)
end
picture("EnglishBook/desk", 1680, 720, desk .. thing("crayon", 140, 250, 96, -20) .. thing("star", 150, 500, 60, -12) ..
  thing("teddy-bear", 1540, 470, 110, 12))

-- The open book's cover, with the edges of its pages.
local binding = box(-W - 18, -H / 2 - 4, 2 * W + 36, H + 34, 24, "#7A5226", .18) ..
  box(-W - 18, -H / 2 - 8, 2 * W + 36, H + 30, 18, green[2]) .. box(-W - 18, -H / 2 - 12, 2 * W + 36, H + 28, 18,
    green[1])
for layer = 3, 1, -1 do
  binding = binding .. box(-W - 3 * layer, -H / 2 + layer, 2 * W + 6 * layer, H + 1.5 * layer, 3,
    layer % 2 == 1 and "#FFFDF6" or "#E5DCC8")
end
centred("EnglishBook/binding", 2 * W + 40, H + 64,
  binding .. shape(("M-9 %dh26v32l-13 -9l-13 9Z"):format(H / 2), "#FF7F6B"))

-- The shadow on a right page beside the book's spine.
picture("EnglishBook/gutter", 64, 4, '<defs><linearGradient id="shade"><stop offset="0" stop-color="#3D2B1F" ' ..
  'stop-opacity=".3"/><stop offset=".2" stop-color="#3D2B1F" stop-opacity=".12"/><stop offset="1" ' ..
  'stop-color="#3D2B1F" stop-opacity="0"/></linearGradient></defs>' .. box(0, 0, 64, 4, 0, "url(#shade)"))

local function sign(name, drawing) centred("EnglishBook/" .. name, 84, 84, drawing, { scale = 2 }) end
local book = shape("M-3 -20Q-18 -30 -36 -25V22Q-18 18 -3 28Z", white) .. shape("M3 -20Q18 -30 36 -25V22Q18 18 3 28Z",
  white)
sign("automatic", book .. shape("M12 -13L29 -1L12 11Z", green[2]))
sign("read", book)
sign("translation", text("文", 13, 27, 46, white) .. draw.words("A", -18, -12, 50, white))
local tray = line("M-26 10V26H26V10", 8, white)
sign("save", tray .. line("M0 -28V8M-14 -5L0 9L14 -5", 8, white))
sign("saved", line("M-24 2L-8 18L25 -18", 11, white))
centred("EnglishBook/ring", 168, 168,
  tag("circle", { r = 76, fill = "none", stroke = colours.knowledge[1], stroke_width = 13 }), { scale = 2 })

local function disc(pair, drawing) return circle(0, 6, 46, pair[2]) .. circle(0, -2, 46, pair[1]) .. at(0, -2,
  drawing) end
skeleton("Skeletons/EnglishBook/playback", {
  parts = { { "button", box = { -48, -50, 48, 54 },
      disc(colours.pinyin, shape("M-23 -10H-12L3 -23V23L-12 10H-23Z", white)) },
    { "waves", on = "button", box = { 6, -26, 34, 22 }, line("M12 -11Q18 -2 12 7M21 -19Q32 -2 21 15", 5, white) } },
  motions = { ["2"] = { seconds = .1 },
    ["1"] = { seconds = .5, waves = { [0] = {}, [.25] = { alpha = .2 }, [.5] = {} } } } })

local microphone = box(-15, -38, 30, 50, 15, white) .. line("M-27 -4a27 27 0 0 0 54 0M0 24V38", 7, white)
local ear = shape("M-30 -13H-16L4 -30V30L-16 13H-30Z", white) .. line("M16 -12Q24 0 16 12M27 -23Q42 0 27 23", 7, white)
local function large(pair, drawing) return at(0, 0, disc(pair, at(0, 0, drawing, .76)), 1.35) end
local function pulse(seconds, size) return { [0] = {}, [seconds / 2] = { size = size }, [seconds] = {} } end
-- The button for recording one's own voice. Its looks: ready, recording, playing back, stopping.
skeleton("Skeletons/EnglishBook/microphone", {
  parts = { { "all" }, { "button", on = "all", box = { -64, -68, 64, 72 }, look = "ready", looks = {
    ready = large(green, microphone), recording = large(colours.literacy, microphone),
    playing = large(colours.pinyin, ear) } } },
  motions = { ["1"] = { seconds = .1, button = { [0] = "ready" } },
    ["2"] = { seconds = 1, times = 0, button = { [0] = "recording" }, all = pulse(1, 1.06) },
    ["3"] = { seconds = .6, times = 0, button = { [0] = "playing" }, all = pulse(.6, 1.05) },
    ["4"] = { seconds = .3, button = { [0] = "ready" }, all = pulse(.3, .8) } } })

for number, words in pairs { "你的作品在这里。", "跟着读一读。", "点一本绘本，一起来看吧！", "看绘本。",
  [6] = "先听一听，再跟着说。" } do voice("EnglishBook/" .. number, words) end
voice("Common/network2", "网络不好，上传[chuan2]失败，请联系[xi4]家长[zhang3]。")

-- A hand that shows how to turn a page.
skeleton("Skeletons/EnglishBook/swipe", {
  parts = { { "hand", box = { -56, -12, 68, 116 }, thing("backhand-index-pointing-up", 6, 52, 120) } },
  motions = { swipe = { seconds = 1.4, hand = { [0] = { alpha = 0 }, [.2] = {}, [1.1] = { x = -420, y = -90 },
    [1.4] = { x = -420, y = -90, alpha = 0 } } } } })
