-- The introductory films of the sub-apps and of the app centre. The app centre's film also introduces the application
-- at its first start.
local function guide(world, greeting, ...)
  local story = { world = world, { say = greeting, { mascot = true, size = 400 } }, ... }
  story[#story + 1] = { say = "我们出发吧！", { mascot = true, size = 400, does = "hop" },
    { "glowing-star", size = 170, does = "spin" } }
  return film(story)
end

local function card(words, colour, more)
  local prop = more or {}
  prop.text, prop.colour = words, colour
  return prop
end

local subApps = {}
for i, app in ipairs { { "books", "识字" }, { "parrot", "拼音" }, { "input-latin-letters", "英语" }, { "abacus", "数学" },
  { "owl", "知识" } } do
  subApps[i] = { app[1], label = app[2], when = app[2], card = true }
end

return {
  centre = guide("literacy", "你好，小朋友！",
    { say = "这里有识字、拼音、英语、数学和知识。", table.unpack(subApps) },
    { say = "喜欢哪个，就点哪个。", { "books", card = true, does = "point", when = "就" }, { "abacus", card = true } },
    { say = "学一会儿，让眼睛休息一下。", { "eyes" }, { "deciduous-tree", when = "休息" } }),
  literacy = guide("literacy", "欢迎来学汉字！",
    { say = "先看图，认一认。", { "mountain", into = card("山", "literacy"), when = "认" } },
    { say = "再玩游戏，找一找。", card("日"), card("山", "literacy", { does = "point", when = "找" }), card("水") },
    { say = "最后写一写。", { strokes = "山", size = 380 } }),
  pinyin = guide("pinyin", "欢迎来到拼音王国！",
    { say = "先听一听：a，i，u。", card("a", "literacy", { when = "a" }), card("i", "pinyin", { when = "i" }),
      card("u", "english", { when = "u" }) },
    { say = "再拼一拼：m，ǎ，mǎ。", card("m"), card("ǎ"), { "horse", label = "mǎ", when = "mǎ" } },
    { say = "学完一课，就有奖杯。", { "trophy", does = "hop" } }),
  english = guide("english", "欢迎来到英语小镇！",
    { say = "看动画，学单词。", english = "Apple.",
      { "red-apple", into = card("apple", "english", { size = 200 }), when = "Apple" } },
    { say = "跟着我，大声说。", english = "Hello!", { "microphone", does = "pulse" },
      { "waving-hand", comes = "Hello", does = "sway" } },
    { say = "还能唱儿歌。", { "musical-notes", count = 3, does = "hop" } }),
  math = guide("math", "欢迎来到数学星球！",
    { say = "我们来数一数。", { "star", count = 3, does = "count" } },
    { say = "比一比，哪个大？", { "ringed-planet", size = 150 }, { "ringed-planet", size = 320, does = "point", when = "大" } },
    { say = "算一算，1+2=3。", card("1+2", "math"), card("=3", "literacy", { when = "=" }) }),
  knowledge = guide("knowledge", "欢迎来到知识树屋！",
    { say = "毛毛虫会变成什么？", { "bug", into = "butterfly", when = "什么" } },
    { say = "看短片，找答案。", { "television" }, { "magnifying-glass-tilted-left", comes = "找", does = "sway" } },
    { say = "答对问题，点亮星星。", { "star", count = 3, does = "hop", when = "点" } }),
}
