-- The switches on the parents' pages change what the child can do.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local map = dofile "tests/play/parts/map.lua"
local english, maths = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/math.lua"
local gate, characters = dofile "tests/play/parts/parents.lua", dofile "tests/play/parts/characters.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function switch(gear, page, ...)
  local home = scene()
  pages.open(gear, page)
  for _, row in ipairs { ... } do pages.tap(row) end
  tap "btnBack"
  waitScene(home, 20)
  wait(2.5)
end
local function literacy(...) switch("img_setting", "SettingScene", ...) end

local device = data .. "/mobile.json"
assert(os.execute(("mkdir -p %q"):format(data)))
assert(io.open(device, "w")):write '{ "network": "mobile" }':close()
options("--host", device)
start.first()
assert(exists "fish")
start.openLiteracy()
assert(ask("AudioBg", "IsPlaying") and exists "btnFish")
literacy("limitBtn1", "fishTankShowSlider", "bgAudioBtn", "download4Gslider")
assert(not ask("AudioBg", "IsPlaying") and not exists "btnFish")

-- The daily number of lessons and their order are enforced until the free mode ends both.
local today = script "return Clock.DayOfYear()"
setPref("UserDefaultKey_CompleteDayAndNum_" .. pref "kUserDefaultsKey_UserId", today .. "_5")
map.open(6)
told "今天的学习任务完成了，明天再继续学习哦"
literacy "learnInOrder"
map.open(6)
waitFor("MainGuideOneBack(Clone)", 2)
open(scene())
wait(2.5)
literacy "freemodeslider"
map.open(6)
told "当前设置为4G网络环境下，不允许下载！"
literacy("examNeedVerify", "download4Gslider", "parentslider")
map.open(6)
gate.answer()

-- The character test that the map suggests after five characters can be declined without a parent.
setPref("kUserDefaultsKey_LearnTotalTemp", 4)
characters.hurry()
waitFor("btnDecline", 40)
tap "btnDecline"
wait(1)
assert(not exists "btnDecline" and not gate.areAsked())

restart()
start.again()
assert(not exists "fish")
maths.enter()
assert(ask("AudioBg", "IsPlaying") and not exists "img_fish_tank")
switch("img_setting", "MathSettingScene", "freemodeslider", "fishTankShowSlider", "bgAudioBtn")
assert(not ask("AudioBg", "IsPlaying") and exists "img_fish_tank")
maths.open(2)
told "要先完成上一关，才能继续学习后面的内容"

-- The mascot on the English sub-app's home screen speaks once a day.
restart()
start.again()
english.enter()
local heard = {}
for _, language in ipairs { "lanEBtn", "lanCBtn" } do
  setPref("EN_CurDate", "")
  switch("btn_set_up", "EnglishSettingScene", language)
  waitFor("drtHome", 28)
  heard[language] = script 'return FindObject("Audio Source"):Get("AudioSource").clip.name'
end
assert(heard.lanEBtn == "tohome_en" and heard.lanCBtn == "tohome", heard.lanEBtn)
