-- The pinyin dictionary: its entries, their sounds, and a page of buttons for each kind of sound.
local units = use "pinyin/units"
local Columns = 6

-- How the mouth makes each sound, in a few Chinese words.
local hints = {
  a = "嘴巴张大", o = "嘴巴圆圆", e = "嘴巴扁扁", i = "牙齿对齐", u = "嘴巴突出", v = "嘴吹口哨",
  b = "双唇闭合，不送气", p = "双唇闭合，用力送气", m = "双唇闭合，鼻子出气", f = "上齿轻碰下唇",
  d = "舌尖抵住上牙床，不送气", t = "舌尖抵住上牙床，用力送气", n = "舌尖抵住上牙床，鼻子出气", l = "气从舌头两边出来",
  g = "舌根抬起，不送气", k = "舌根抬起，用力送气", h = "舌根靠近软腭，呼出气",
  j = "舌面贴住硬腭，不送气", q = "舌面贴住硬腭，用力送气", x = "舌面靠近硬腭，挤出气",
  z = "平舌音，不送气", c = "平舌音，用力送气", s = "平舌音，气从缝里挤出",
  zh = "翘舌音，不送气", ch = "翘舌音，用力送气", sh = "翘舌音，气从缝里挤出", r = "翘舌音，声带振动",
  y = "读得像 i，又轻又短", w = "读得像 u，又轻又短", ve = "从 ü 滑到 ê", ie = "从 i 滑到 ê", er = "发 e 的同时卷起舌尖",
}
local function hintOf(unit)
  if hints[unit.name] then return hints[unit.name] end
  if unit.kind == "whole" then return "不用拼，直接读出来" end
  if unit.name:find("ng$") then return "后鼻韵母，舌根抬起收音" end
  if unit.name:find("n$") then return "前鼻韵母，舌尖抵住上牙床收音" end
  return ("从 %s 滑到 %s"):format(unit.name:sub(1, 1), unit.name:sub(2))
end

local groups, index = {}, 0
for type, group in ipairs { { "final", "韵母" }, { "initial", "声母" }, { "whole", "整体认读音节" } } do
  local lines, buttons = {}, {}
  for place, unit in ipairs(units[group[1]]) do
    local line = (place - 1) // Columns
    lines[line + 1] = lines[line + 1] or { lineIndex = line, lineData = {} }
    table.insert(lines[line + 1].lineData, { index = index, word = unit.shown, writeEnable = #unit.name == 1,
      remarks = ("%s\n%s %s"):format(hintOf(unit), unit.word, pinyin(unit.reading)) })
    buttons[place] = { name = "unit_" .. unit.name, use = "Prefabs/DictionaryPrefabs/UnitButton",
      with = { word = unit.shown }, WordButton = { typeIndex = type - 1, lineIndex = line, index = index } }
    voice("DictionaryAudios/" .. unit.shown, unit.spoken:sub(1, -2), unit.spoken)
    index = index + 1
  end
  groups[type] = { type = type - 1, typeName = group[2], wordData = lines }
  make("text", "Prefabs/DictionaryPrefabs/Page_" .. group[1] .. ".json",
    encode { use = "Prefabs/DictionaryPrefabs/Page", children = buttons })
end
make("text", "config/DictionaryConfig/WordInformation.json", encode { data = groups })

voice("DictionaryAudios/o_wo", "wo", "wo1")
voice("main/main_dictionary", "点一个拼音，听一听，看一看。")

local art = use "pinyin/drill_art"
for name, pair in pairs { key = colours.milk, tab_on = art.blue, tab_off = colours.white } do
  centred("Dictionary/Pinyin/" .. name, 100, 96, art.tile(100, 96, 26, pair), { slice = { 28, 28, 28, 36 } })
end
centred("Dictionary/Pinyin/chosen", 100, 96, tag("rect", { x = -47, y = -45, width = 94, height = 86, rx = 24,
  fill = art.blue[1], fill_opacity = 0.14, stroke = art.blue[1], stroke_width = 6 }), { slice = { 30, 30, 30, 36 } })
