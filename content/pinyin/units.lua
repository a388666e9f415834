-- The 63 sounds of pinyin, each with a word that contains it and that word's picture. "v" stands for ü.
--
-- Returns the list, whose entries can also be found by name: units.zh = { name = "zh", shown = "zh", kind = "initial",
-- spoken = "zhi1", lesson = 10, word = "蜘蛛", reading = "zhi1 zhu1", picture = "spider" }. `units.initial`,
-- `units.final` and `units.whole` list each kind in the order that schools use.
local course = use "pinyin/course"

local kinds = {
  { "initial", [[
b 菠萝 bo1 luo2 pineapple;  p 婆婆 po2 po5 old-woman;  m 蘑菇 mo2 gu5 mushroom;  f 斧头 fu3 tou5 axe
d 笛子 di2 zi5 flute;  t 兔子 tu4 zi5 rabbit;  n 奶牛 nai3 niu2 cow;  l 梨 li2 pear
g 鸽子 ge1 zi5 dove;  k 裤子 ku4 zi5 jeans;  h 荷花 he2 hua1 lotus
j 鸡 ji1 chicken;  q 气球 qi4 qiu2 balloon;  x 西瓜 xi1 gua1 watermelon
zh 猪 zhu1 pig;  ch 车 che1 automobile;  sh 书 shu1 open-book;  r 肉 rou4 cut-of-meat
z 足球 zu2 qiu2 soccer-ball;  c 草莓 cao3 mei2 strawberry;  s 伞 san3 umbrella
y 鸭子 ya1 zi5 duck;  w 袜子 wa4 zi5 socks]] },
  { "final", [[
a 阿姨 a1 yi2 woman;  o 噢 o1 face-with-open-mouth;  e 鹅 e2 @white_goose
i 衣服 yi1 fu5 t-shirt;  u 乌龟 wu1 gui1 turtle;  v 鱼 yu2 fish
ai 爱心 ai4 xin1 red-heart;  ei 飞机 fei1 ji1 airplane;  ui 水 shui3 droplet
ao 猫 mao1 cat-face;  ou 狗 gou3 dog-face;  iu 六 liu4 keycap-6
ie 鞋 xie2 running-shoe;  ve 雪 xue3 snowflake;  er 耳朵 er3 duo5 ear
an 山 shan1 mountain;  en 门 men2 door;  in 钢琴 gang1 qin2 musical-keyboard;  un 轮子 lun2 zi5 wheel
vn 裙子 qun2 zi5 dress;  ang 糖 tang2 candy;  eng 灯 deng1 light-bulb;  ing 星星 xing1 xing5 star
ong 钟 zhong1 alarm-clock]] },
  { "whole", [[
zhi 蜘蛛 zhi1 zhu1 spider;  chi 尺子 chi3 zi5 straight-ruler;  shi 狮子 shi1 zi5 lion;  ri 日出 ri4 chu1 sunrise
zi 紫色 zi3 se4 purple-circle;  ci 刺猬 ci4 wei5 hedgehog;  si 四 si4 keycap-4
yi 椅子 yi3 zi5 chair;  wu 屋子 wu1 zi5 house;  yu 雨 yu3 cloud-with-rain;  ye 椰子 ye1 zi5 coconut
yue 月亮 yue4 liang5 crescent-moon;  yuan 圆圈 yuan2 quan1 hollow-red-circle;  yin 音乐 yin1 yue4 musical-notes
yun 云 yun2 cloud;  ying 鹰 ying1 eagle]] },
}

local lessonOf = {}
for id, lesson in ipairs(course.lessons) do
  for _, name in ipairs(lesson.units) do
    if lessonOf[name] then complain(("pinyin: two lessons introduce %s"):format(name)) end
    lessonOf[name] = id
  end
end

local units = {}
for _, kind in ipairs(kinds) do
  units[kind[1]] = {}
  for entry in kind[2]:gmatch("[^;\n]+") do
    local name, word, reading, picture = entry:match("^%s*(%l+) (%S+) (.+) (%S+)$")
    local unit = { name = name, shown = name:gsub("v", "ü"), kind = kind[1], spoken = spokenUnit(name),
      lesson = lessonOf[name], word = word, reading = reading, picture = picture }
    local fault = pinyinFault(word, reading) or not unit.lesson and "no lesson brings it"
    if fault then complain(("pinyin: %s, %s: %s"):format(name, word, fault)) end
    units[#units + 1], units[name], lessonOf[name] = unit, unit, nil
    table.insert(units[kind[1]], unit)
  end
end
if next(lessonOf) then complain("pinyin: a lesson introduces an unknown sound: " .. next(lessonOf)) end

return units
