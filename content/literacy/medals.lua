-- The eleven medals: in three parts for the award ceremony, whole for the scene that shows all medals, and with the
-- sentence that is spoken for each.
local medals = {  -- metal, emblem, number of learned levels, spoken sentence
  { "bronze", "seedling", 2, "天才就是百分之九十九的汗水，加百分之一的灵感。",
    "tian1 cai2 jiu4 shi4 bai3 fen1 zhi1 jiu3 shi2 jiu3 de5 han4 shui3, jia1 bai3 fen1 zhi1 yi1 de5 ling2 gan3." },
  { "bronze", "four-leaf-clover", 5, "读书破万卷，下笔如有神。", "du2 shu1 po4 wan4 juan4, xia4 bi3 ru2 you3 shen2." },
  { "bronze", "tulip", 10, "书山有路勤为径，学海无涯苦作舟。",
    "shu1 shan1 you3 lu4 qin2 wei2 jing4, xue2 hai3 wu2 ya2 ku3 zuo4 zhou1." },
  { "silver", "sailboat", 20, "学如逆水行舟，不进则退。", "xue2 ru2 ni4 shui3 xing2 zhou1, bu2 jin4 ze2 tui4." },
  { "silver", "honeybee", 50, "聪明在于勤奋，天才在于积累。",
    "cong1 ming5 zai4 yu2 qin2 fen4, tian1 cai2 zai4 yu2 ji1 lei3." },
  { "silver", "books", 100, "重复是学习之母。", "chong2 fu4 shi4 xue2 xi2 zhi1 mu3." },
  { "gold", "deciduous-tree", 200, "少壮不努力，老大徒伤悲。", "shao4 zhuang4 bu4 nu3 li4, lao3 da4 tu2 shang1 bei1." },
  { "gold", "rainbow", 300, "三人行，必有我师焉。", "san1 ren2 xing2, bi4 you3 wo3 shi1 yan1." },
  { "gold", "rocket", 400, "学而时习之，不亦悦乎？", "xue2 er2 shi2 xi2 zhi1, bu2 yi4 yue4 hu1?" },
  { "violet", "crown", 600, "知识就是力量。", "zhi1 shi5 jiu4 shi4 li4 liang4." },
  { "rose", "sun-with-face", "你好", "学习从来无捷径，循序渐进登高峰。",
    "xue2 xi2 cong2 lai2 wu2 jie2 jing4, xun2 xu4 jian4 jin4 deng1 gao1 feng1." },
}
local metals = {  -- surface, shaded side
  bronze = { "#F2A96B", "#D9854A" }, silver = { "#BBD3EE", "#8FAFD6" }, gold = { "#FFD04A", "#F0A92B" },
  violet = { "#B29EF7", "#8C74E3" }, rose = { "#FF9DB4", "#EE7496" }, empty = { "#EADFC8", "#DDCFB2" },
}

-- The three parts of a medal. Each is drawn around its own middle, which is `y` below the middle of the whole medal.
local parts = {
  { name = "hand", width = 300, height = 140, y = -66, draw = function(metal)
    return line("M-80 -46 H-112 Q-138 -46 -134 -16 Q-126 42 -56 54 M80 -46 H112 Q138 -46 134 -16 Q126 42 56 54",
      20, metal[2])
  end },
  { name = "middle", width = 220, height = 240, y = -36, draw = function(metal, medal)
    return box(-18, 50, 36, 56, 6, metal[2]) .. box(-52, 96, 104, 24, 12, metal[1]) ..
      shape("M-92 -104 H92 V-30 Q92 62 0 70 Q-92 62 -92 -30 Z", metal[1]) ..
      shape("M62 -104 H92 V-30 Q92 62 0 70 Q64 46 62 -30 Z", metal[2], .55) ..
      box(-104, -118, 208, 26, 13, metal[2]) .. line("M-72 -74 V-30 Q-72 0 -60 18", 10, white, nil, .5) ..
      circle(0, -20, 50, white, medal and .9 or .4) .. (medal and thing(medal[2], 0, -20, 72) or "")
  end },
  { name = "bottom", width = 200, height = 76, y = 118, draw = function(metal, medal)
    if not medal then return box(-82, -38, 164, 66, 14, metal[1]) .. box(-100, 18, 200, 20, 10, metal[2]) end
    return box(-82, -38, 164, 66, 14, "#8A5A44") .. box(-100, 18, 200, 20, 10, "#6F4535") ..
      box(-54, -30, 108, 42, 10, paper) .. text(medal[3], 0, 3, 34)
  end },
}

local function whole(metal, medal)
  local drawing = ""
  for _, part in ipairs(parts) do drawing = drawing .. at(0, part.y, part.draw(metal, medal)) end
  return at(0, 0, drawing, .56)
end

for id, medal in ipairs(medals) do
  local metal = metals[medal[1]]
  for _, part in ipairs(parts) do
    centred("Trophy/" .. part.name .. id, part.width, part.height, part.draw(metal, medal), { scale = 1.5 })
  end
  centred("Trophy/won" .. id, 170, 180, whole(metal, medal), { scale = 1.5 })
  voice("Trophy/saying" .. id, medal[4], medal[5])
end
centred("Trophy/empty", 170, 180, whole(metals.empty), { scale = 1.5 })
centred("Trophy/tail", 28, 14, shape("M-14 7 L-3 -5 Q0 -8 3 -5 L14 7 Z", white), { scale = 2 })

voice("Trophy/award_login", "欢迎你回来！这个奖杯送给你！", "huan1 ying2 ni3 hui2 lai2! zhe4 ge5 jiang3 bei1 song4 gei3 ni3!")
voice("Trophy/award_first", "你学会了两个字，得到了第一个奖杯！",
  "ni3 xue2 hui4 le5 liang3 ge4 zi4, de2 dao4 le5 di4 yi1 ge4 jiang3 bei1!")
voice("Trophy/award_second", "你学会了五个字，又得到一个奖杯！",
  "ni3 xue2 hui4 le5 wu3 ge4 zi4, you4 de2 dao4 yi2 ge4 jiang3 bei1!")
voice("Trophy/award_other", "太棒了！你得到了新的奖杯！", "tai4 bang4 le5! ni3 de2 dao4 le5 xin1 de5 jiang3 bei1!")
voice("Trophy/not_yet", "还没有获得这个奖杯哦，继续加油吧！",
  "hai2 mei2 you3 huo4 de2 zhe4 ge5 jiang3 bei1 o5, ji4 xu4 jia1 you2 ba5!")

-- The animation of the award ceremony: the medal grows in front of turning rays. Its three slots get the pictures of
-- the medal's parts.
local figure = { { "rays", box = { -340, -340, 340, 340 }, sunrays(340, "#FFE27A") }, { "cup" } }
for slot, part in ipairs(parts) do
  figure[#figure + 1] = { "hz" .. slot, on = "cup", joint = { 0, part.y },
    box = { -part.width // 2, part.y - part.height // 2, part.width // 2, part.y + part.height // 2 },
    at(0, part.y, part.draw(metals.gold)) }
end
skeleton("Skeletons/Trophy/award", { parts = figure, scale = 1, motions = { ["1"] = { seconds = 6,
  rays = { [0] = { size = 0 }, [.5] = { turn = 15, ease = "even" }, [6] = { turn = 120 } },
  cup = { [0] = { size = 0 }, [.1] = { size = 0 }, [.5] = { size = 1.15, turn = -6 }, [.8] = { turn = 4 }, [1.1] = {},
    [2.2] = { y = -12 }, [3.3] = {}, [4.4] = { y = -12 }, [6] = {} } } } })
