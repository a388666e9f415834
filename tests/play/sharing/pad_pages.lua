-- Partner companies' tablets open a sub-app at once for a learner who is logged in.
local start = dofile "tests/play/parts/start.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
options("--host", "devices/tablets/ZefPadDz.json")
start.first()

for _, case in ipairs {
  { "ZefPadDz", "openchinese", "FirstSkipScene", 3 }, { "ZefPadDz", "opensepll", "SpellMainScene", 2 },
  { "Pellasford", "openmath", "MathMainScene", 4 }, { "Pellasford", "openenglish", "EnglishMainSceneNew", 1 },
  { "Vudizazararadadi", "openknow", "BookList-ver2", 5 }, { "ZefPadDz", "opensesame", "LoginScene", 5 },
} do
  restart()
  sharing.useDevice { GetUmConfigTag = case[1], GetZefPadChineseAction = case[2] }
  waitScene(case[3], 40)
  assert(pref "MainNewScenePageIndex" == case[4], case[2])
end

-- A learner whom the tablet knows gets in without a network, too.
restart()
sharing.useDevice { GetUmConfigTag = "ZefPadDz", GetZefPadChineseAction = "openmath" }
network(false)
waitScene("MathMainScene", 30)
