-- The story of the pinyin course. Each lesson has a name, a landmark on the map, and three places with their picture
-- and the game that is played there. Lessons 1 to 5 are at the sea, 6 to 10 in the forest, 11 to 15 under water and 16
-- to 20 in the sky.
local tale = [[
拯救公主 castle | 奥尔特国 crown hear | 寻找城堡 castle tone | 魔法房门 door pair
海边寻宝 beach-with-umbrella | 金色沙滩 beach-with-umbrella hear | 贝壳唱歌 spiral-shell tone | 打开宝箱 gem-stone pair
热闹的马戏团 circus-tent | 气球飞飞 balloon hear | 小丑朋友 clown-face pair | 旋转木马 carousel-horse tone
扬帆出海 anchor | 造一艘船 sailboat join | 海豚带路 dolphin pair | 海浪滚滚 water-wave tone
椰子岛 desert-island | 椰子树下 palm-tree hear | 鹦鹉学舌 parrot pair | 海岛小屋 hut join
走进森林 evergreen-tree | 林间小路 evergreen-tree join | 松鼠的家 chipmunk pair | 小鸟唱歌 bird tone
蘑菇村 mushroom | 采蘑菇 mushroom hear | 刺猬搬家 hedgehog pair | 村口木桥 wood join
快乐露营 camping | 搭帐篷 tent join | 围着篝火 fire pair | 猫头鹰 owl tone
蜂蜜农场 house-with-garden | 向日葵 sunflower join | 蜜蜂采蜜 honeybee pair | 甜甜的蜂蜜 honey-pot tone
翻过雪山 snow-capped-mountain | 山脚下 mountain hear | 堆雪人 snowman pair | 坐缆车 mountain-cableway join
珊瑚花园 coral | 彩色珊瑚 coral hear | 吹泡泡 bubbles pair | 小鱼唱歌 tropical-fish tone
章鱼的家 octopus | 章鱼帮忙 octopus join | 螃蟹来了 crab pair | 水母跳舞 jellyfish tone
沉船的秘密 ship | 大海龟 turtle hear | 藏宝图 world-map pair | 金钥匙 old-key join
鲸鱼音乐会 spouting-whale | 鲸鱼来了 spouting-whale hear | 海螺号角 postal-horn tone | 一起打鼓 drum join
海底龙宫 @chinese_palace | 龙宫大门 @chinese_palace hear | 美人鱼 woman-merpeople pair | 龙王的礼物 dragon-face join
彩虹桥 rainbow | 白云朵朵 cloud hear | 放风筝 kite tone | 走上彩虹 rainbow join
空中乐园 ferris-wheel | 摩天轮 ferris-wheel hear | 过山车 roller-coaster pair | 甜甜圈 doughnut join
月亮船 crescent-moon | 坐上火箭 rocket hear | 玉兔的家 rabbit-face tone | 月亮弯弯 crescent-moon join
星星王国 ringed-planet | 摘星星 glowing-star join | 流星飞过 shooting-star pair | 飞碟朋友 flying-saucer tone
拼音小博士 trophy | 魔法学校 school hear | 毕业舞会 party-popper pair | 戴上博士帽 graduation-cap tone]]

local story = { pages = { "海边城堡", "快乐森林", "海底世界", "天空王国" } }
for row in tale:gmatch("[^\n]+") do
  local name, landmark = row:match("^(%S+) (%S+)")
  local lesson = { name = name, landmark = landmark }
  for title, picture, game in row:gmatch("| (%S+) (%S+) (%l+)") do
    lesson[#lesson + 1] = { title = title, picture = picture, game = game }
  end
  story[#story + 1] = lesson
end

return story
