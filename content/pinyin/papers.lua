-- The 15 test papers of pinyin, each worth 100 points. The build refuses a paper with a sound that has not been taught
-- yet.
local course, ask, draw = use "pinyin/course", use "pinyin/paper_questions", use "pinyin/paper_pictures"
local order, tones, spell, grid, link, linkUnits, linkHeard = ask.order, ask.tones, ask.spell, ask.grid, ask.link,
  ask.linkUnits, ask.linkHeard
local hear, choose, both, letterAndTone, addFinals, addInitial, boxes = ask.hear, ask.choose, ask.both,
  ask.letterAndTone, ask.addFinals, ask.addInitial, ask.boxes

local papers = {
  { grid "a o e", order "a o e", tones "a", linkUnits "a o e", linkHeard "o1 o2 o3 o4", hear "e a", letterAndTone "e2",
    boxes("一声", "a1 o1 e1", "四声", "a4 o4 e4") },
  { grid "i u v a o", order "i u v", tones "u", linkUnits "i u v e", linkHeard "i1 i2 i3 i4", hear "v3 u2",
    letterAndTone "v4", boxes("二声", "i2 u2 v2", "三声", "i3 u3 v3") },
  { grid "b p m f", order "b p m f", spell "马", link "八 笔 木 斧", linkHeard "b p m f", choose "爸 鼻",
    both "爬", addFinals "妈 蜜", addInitial "怕", boxes("声母", "b p f", "韵母", "a u e") },
  { grid "d t n l", order "d t n l", spell "绿", link "笛 兔 塔 梨", hear "d n", choose "鹿 梯", both "怒",
    addFinals "路 笛", boxes("声母", "d t l", "韵母", "o i v") },
  { grid "g k h j q x", order "g k h", order "j q x", spell "举", link "鼓 鸽 裤 虎", link "鸡 七 洗 锯", hear "k q",
    choose "荷 哭", both "狐", addFinals "锯 骨", addInitial "喝", boxes("韵母 u", "鼓 哭 虎", "韵母 ü", "举 qu4 xu1") },
  { spell "花", spell "家", link "瓜 火 虾 画", linkHeard "jia1 qia1 xia1", choose "锅 加", choose "火", both "瓜",
    addFinals "虾 锅", addInitial "画", boxes("两拼音节", "鸡 鼓 喝", "三拼音节", "家 瓜 火") },
  { grid "z c s r zh", order "zh ch sh r", link "足 猪 车 书", hear "c sh", choose "茶 蛇", both "锁", addInitial "鼠",
    boxes("平舌音", "z c s", "翘[qiao4]舌音", "zh ch sh") },
  { grid "zi ci si ri", order "zi ci si", tones "i", link "四 尺 狮 日", linkHeard "zi ci zhi chi", hear "si shi",
    choose "纸 紫", choose "十", boxes("整体认读", "紫 吃 日", "两拼音节", "足 车 热") },
  { grid "y w yi wu", order "yi wu yu", link "衣 五 鱼 叶", linkUnits "y w r", hear "yu ye", choose "雨 椅", both "鸭",
    addInitial "袜", boxes("声母", "y w r", "韵母", "i u v"), boxes("整体认读", "屋 爷 羽", "两拼音节", "牙 蛙 窝") },
  { grid "ai ei ui", order "ai ei ui", spell "水", link "菜 飞 龟 麦", hear "ei3 ai4", choose "杯 腿", both "白",
    addFinals "奶 黑", boxes("标在 a 上", "菜 拍 白", "标在 i 上", "水 龟 腿") },
  { grid "ao ou iu", order "ao ou iu", spell "鸟", link "猫 狗 牛 桃", linkHeard "ao ou iu ui", hear "ou3", choose "球 手",
    both "猴", addFinals "刀 九", addInitial "跑", boxes("标在 u 上", "牛 六 球", "标在 i 上", "龟 水 腿") },
  { grid "ie ve er", order "ie ve er", spell "雪", link "鞋 月 耳 靴", hear "ie ve", choose "蝶 二", choose "月", both "茄",
    addFinals "写 靴", boxes("韵母 ie", "鞋 蝶 茄", "韵母 üe", "雪 靴 jue2") },
  { grid "an en in un vn", order "an en in", spell "蒜", spell "铃", link "山 门 心 裙", link "羊 灯 星 龙", hear "an eng",
    choose "伞 冰", choose "针 橙", both "糖", addFinals "蓝 狼", addInitial "钟",
    boxes("前鼻韵母", "an en in", "后鼻韵母", "ang eng ing") },
  { grid "b g t y v l", tones "e", spell "桥", link "云 鹰 月 鱼", link "兔 花 猫 雪", linkHeard "yuan yin yun ying",
    hear "b zh", choose "马 绿", choose "龟 牛", both "树", addFinals "飞 豆", addInitial "风",
    boxes("声母", "m x sh", "韵母", "ai ou en") },
  { grid "p q f j ui er", spell "电", spell "锯", link "象 虫 桶 轮", linkHeard "in ing en eng", hear "vn un",
    choose "鹰 云", both "床", addFinals "金 镜", addInitial "三",
    boxes("整体认读", "鹰 云 十", "两拼音节", "心 裙 书"), boxes("平舌音", "三 足 菜", "翘[qiao4]舌音", "山 猪 茶") },
}
-- The number of questions that the application expects in each paper.
local counts = { 8, 8, 10, 9, 12, 10, 8, 9, 10, 9, 11, 10, 13, 13, 12 }

-- Divides 100 points among a paper's questions, as evenly as possible. Questions that are right only as a whole get the
-- remainder.
local function sharePoints(questions)
  local left, whole = 100, {}
  for _, question in ipairs(questions) do
    if question.units > 1 then
      question.points = math.max(1, math.floor(100 / #questions / question.units + 0.5))
      left = left - question.points * question.units
    else
      whole[#whole + 1] = question
    end
  end
  for i, question in ipairs(whole) do question.points = (left + i - 1) // #whole end
  assert(left >= 3 * #whole and #whole > 0, "the 100 points of a test paper cannot be divided among its questions")
end

-- Makes the sound file of a sentence. Equal sentences share one file.
local sentences = {}
local function spoken(sentence, name)
  if not sentences[sentence] then
    sentences[sentence] = "Audios/Test/Title/" .. name
    voice("Test/Title/" .. name, sentence)
    local withWo, count = pinyinOf(sentence):gsub("%f[%l]o1", "wo1")
    if count > 0 then voice("Test/Title/" .. name .. "_wo", sentence, withWo) end
  end
  return sentences[sentence]
end

local function audioName(clip) return clip and clip:sub(#"Audios/" + 1) or "" end

local function record(question, index, name)
  local subs, cards = array {}, array {}
  for i, sub in ipairs(question.subs or {}) do
    subs[i] = { subQuestionIndex = i - 1, imagePath = sub.picture, gradeImagePath = sub.graded or sub.picture,
      audioName = audioName(sub.clip), animationIndex = sub.clip and 1 or -1 }
  end
  for i, card in ipairs(question.cards) do
    cards[i] = { subQuestionIndex = card.sub, animationIndex = 1, sortIndex = card.order or 0,
      positionType = card.preset and 1 or 0, answerString = card.text,
      audioName = audioName(card.clip or "Audios/Effects/pop") }
  end
  return { questionIndex = index, questionType = question.type, gradeNum = question.points,
    questionName = question.title, questionNamePath = draw.title(question.title, name),
    audioPath = spoken(question.say or question.title .. "。", name), subQuestionList = subs, questionWordList = cards }
end

for number, paper in ipairs(papers) do
  assert(#paper == counts[number], ("pinyin test paper %d has a wrong number of questions: %d"):format(number, #paper))
  local questions, records = {}, {}
  for i, question in ipairs(paper) do questions[i] = question(course.test[number].lesson) end
  sharePoints(questions)
  for i, question in ipairs(questions) do records[i] = record(question, i - 1, number .. "_" .. i) end
  make("text", ("config/Test/TestConfiguration%d.json"):format(number - 1), encode {
    testIndex = number - 1,
    testName = number > 13 and "综合测试" .. chineseNumber(number - 13) or "测试" .. chineseNumber(number),
    subQuestionAnimationPath = draw.skeleton, subQuestionAmratureName = "card", wordAnimationPath = draw.skeleton,
    wordAmratureName = "card", testAudioPath = "Audios/", questionList = records })
end

-- Spoken texts for families that read the letter o as "wo".
for tone = 1, 4 do voice(("Pinyin/o%d_wo"):format(tone), "wo", "wo" .. tone) end
voice("Test/Word/o_wo", "噢", "wo1")

voice("Test/submit", "要交卷[juan4]了吗？")
voice("Test/full_marks", "一百分[fen1]！你真棒！")
voice("Test/mistakes", "做完啦！我们看看哪里可以更好。")
