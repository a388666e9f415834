-- How the five sub-apps are shown in adverts and recommendations. Each has two pictures, described by a headline and
-- some cards with an emoji and a word.
return {
  { key = "literacy", name = "识字", package = "com.wuj.app.chinese", intro = "认一认，练一练，写一写",
    sign = "books", friend = "panda", light = "#FFE4DC",
    { "看图认字，一看就懂", { "sun", "日" }, { "crescent-moon", "月" }, { "fire", "火" } },
    { "每个字都有四步", { "eyes", "认" }, { "open-book", "学" }, { "balloon", "练" }, { "pencil", "写" } } },
  { key = "pinyin", name = "拼音", package = "com.wuj.pinying", intro = "声母、韵母，拼一拼就会读",
    sign = "castle", friend = "parrot", light = "#DDF0FD",
    { "拼一拼，读出来", { "horse", "mǎ" }, { "fish", "yú" }, { "rabbit", "tù" } },
    { "听、读、写，都练到", { "ear", "听" }, { "microphone", "读" }, { "pencil", "写" } } },
  { key = "english", name = "英语", package = "com.wuj.app.english", intro = "学单词，听儿歌，读绘本",
    sign = "airplane", friend = "lion", light = "#DDF5E6",
    { "从身边的单词学起", { "red-apple", "apple" }, { "cat", "cat" }, { "bus", "bus" } },
    { "边玩边说", { "musical-notes", "儿歌" }, { "open-book", "绘本" }, { "artist-palette", "涂色" } } },
  { key = "math", name = "数学", package = "com.wuj.app.math", intro = "数一数，比一比，算一算",
    sign = "rocket", friend = "abacus", light = "#E9E3FD",
    { "动手玩，学数学", { "abacus", "数数" }, { "balance-scale", "比较" }, { "puzzle-piece", "图形" } },
    { "一关一关飞向太空", { "clapper-board", "动画" }, { "rocket", "闯关" }, { "glowing-star", "星星" } } },
  { key = "knowledge", name = "百科", package = "com.pemor.org", intro = "小问题里有大世界",
    sign = "globe-showing-asia-australia", friend = "owl", light = "#FFEFD2",
    { "世界真奇妙", { "butterfly", "动物" }, { "seedling", "植物" }, { "rainbow", "自然" } },
    { "每一课都有三步", { "clapper-board", "看" }, { "light-bulb", "答" }, { "rocket", "记" } } },
}
