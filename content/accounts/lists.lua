-- What parents can choose for a child's profile: English names, each with a sound file of its pronunciation, and
-- kindergartens.
local names = {
  "Aaron Abel Adam Adrian Alan Albert Alex Alfred Alva Ben David Tom",  -- boys' names, gender 1
  "Abby Ada Adelaide Adeline Ailsa Aimee Alexandra Alice Alina Emma Lily Lucy",
}
for gender, all in ipairs(names) do
  for name in all:gmatch "%S+" do
    list("english/name/list", { { gender = gender, name = name, audio = address(voiceFile(name)) } })
  end
end

for name in ("阳光 彩虹 星星 月亮 小太阳 向日葵 蒲公英 小树苗 小海豚 小熊猫 春天 童心"):gmatch "[^ ]+" do
  list("pinyin/nursery/search", { { name = name .. "幼儿园" } })
end
