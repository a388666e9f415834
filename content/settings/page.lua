-- The pictures and spoken texts of the parents' pages, and of the lists from which parents choose.
for name, colour in pairs { row = "#F7F6FB", row_down = "#E9E8F3" } do
  picture("Parents/" .. name, 64, 64, box(0, 0, 64, 64, 24, colour), { slice = { 26, 26, 26, 26 } })
end
picture("Parents/arrow", 28, 28, line("M10 4L20 14L10 24", 4.5, "#B9B8CA"), { scale = 2 })
picture("Parents/hills", 380, 260, group(shape("M0 90Q90 10 200 70T380 50V260H0Z", white), { opacity = .08 }) ..
  group(shape("M0 150Q120 200 230 140T380 130V260H0Z", white), { opacity = .08 }))
picture("Parents/no_avatar", 120, 120, circle(60, 60, 60, "#EEEDF5") .. circle(60, 48, 20, "#D8D7E4") ..
  box(30, 74, 60, 28, 14, "#D8D7E4"))
picture("Parents/chosen", 220, 220, line("M110 7A103 103 0 1 1 109.9 7Z", 12, colours.english[1]) ..
  circle(184, 184, 35, white) .. circle(184, 184, 29, colours.english[1]) .. line("M170 185l10 10l18 -21", 8, white))

local pill = { slice = { 32, 31, 32, 32 } }
local function choice(path, colour) return picture(path, 120, 64, box(0, 0, 120, 64, 32, colour), pill) end
choice("EnglishSetting/yuyantongyongliang", colours.english[1])
choice("EnglishSetting/yuyantongyongan", "#E9EFEC")
copy("MathSprites/Setting/togdownbg.png", choice("Parents/math_chosen", "#C5B7FA"))
copy("MathSprites/Setting/togupbg.png", choice("Parents/math_other", "#ECEAF5"))

for age, number in ipairs { "一", "两", "三", "四", "五", "六", "七", "八", "九", "十" } do
  voice("Main/age/age" .. age, number .. "岁。")
end
voice("Main/boy_cn", "男孩。")
voice("Main/girl_cn", "女孩。")
