-- Pictures whose names the code knows.

-- Stages of the level map: seedling, tree, forest.
for stage, name in ipairs { "seedling", "deciduous-tree", "national-park" } do
  picture("Main1/stage" .. stage, 88, 96, circle(44, 52, 44, ink, .2) .. circle(44, 44, 44, white) .. thing(name, 44, 42, 58))
end
picture("MianOne/lock/dialog_level_select1", 240, 100, box(0, 8, 240, 92, 46, colours.english[2]) .. box(0, 0, 240, 92, 46, colours.english[1]))
picture("MianOne/lock/dialog_level_select2", 240, 100, box(0, 8, 240, 92, 46, colours.english[2]) .. box(0, 0, 240, 92, 46, colours.english[1]))

-- Cells of the character lists: learned, being learned, to come, left out.
for name, pair in pairs {
  ["ChineseNew/study"] = { "#FFE3B0", "#F2C87E" }, ["ChineseNew/un_master"] = { "#D9F3DC", "#A9DDB4" },
  ["ChineseNew/un_study"] = { "#FFFFFF", "#DDE5E1" }, ["ChineseNew/skip"] = { "#DCEBF7", "#B3D0E6" },
  ["MainFirstSkip/word_bg"] = { "#FFFFFF", "#E6DCC6" }, ["MainFirstSkip/word_bg_select"] = { "#FFE3B0", colours.knowledge[1] },
} do
  picture(name, 108, 116, box(0, 8, 108, 108, 30, pair[2]) .. box(0, 0, 108, 108, 30, pair[1]), { slice = { 30, 30, 30, 38 } })
end

-- What stands where a picture is still on its way.
picture("Common/placeholder", 320, 240, box(0, 0, 320, 240, 30, "#EAF3EE") .. group(thing("framed-picture", 160, 120, 96), { opacity = .5 }))
picture("Common/levelplaceholder", 320, 240, box(0, 0, 320, 240, 30, "#E4F3FB") .. group(thing("panda", 160, 120, 96), { opacity = .5 }))
picture("Main/main_scene_lessonph", 320, 240, box(0, 0, 320, 240, 30, "#E4F3FB") .. group(thing("musical-note", 160, 120, 90), { opacity = .4 }))

-- Marks and results of tests.
picture("Exam/right", 64, 64, circle(32, 32, 30, colours.english[1]) .. at(32, 32, line("M-17 1 L-5 13 L17 -12", 11, white), .85))
picture("Exam/wrong", 64, 64, circle(32, 32, 30, colours.knowledge[1]) .. at(32, 32, line("M12 -8 A14 14 0 1 0 14 3 M14 -18 V-7 H3", 7, white), .85))
picture("Exam/good", 420, 120, text("真棒！", 210, 92, 96, colours.literacy[1]))
picture("Exam/bad", 420, 120, text("再练一练", 210, 88, 84, colours.pinyin[2]))
picture("Exam/zef_good", 260, 260, thing("panda", 130, 140, 210) .. thing("party-popper", 218, 62, 84) .. thing("glowing-star", 42, 50, 70))
picture("Exam/zef_bad", 260, 260, thing("panda", 130, 140, 210) .. thing("open-book", 206, 214, 90))

-- Coins with the amount won.
for amount = 1, 100 do
  picture("Gold/gold_" .. amount, amount < 100 and 176 or 212, 88, at(4, 8, circle(36, 39, 34, "#D98A00") .. circle(36, 35, 34, "#FFC83D") .. circle(36, 35, 25, "#F5A623") ..
    thing("star", 36, 34, 34)) .. text("+" .. amount, 80, 64, 60, "#D98A00", { text_anchor = "start", font_family = "Andika", stroke = white, stroke_width = 10, paint_order = "stroke", stroke_linejoin = "round" }))
end

-- Portraits.
local faces = { "boy", "girl", "panda", "rabbit-face", "tiger-face", "frog", "cat-face", "koala", "fox", "penguin" }
local grounds = { "#FFD9C9", "#FFE3B0", "#D9F3DC", "#FBD3E2", "#FFE7AE", "#DCEBF7", "#E7DEFB", "#D6EFEF", "#FBE0C8", "#DDE6FA" }
local function portrait(path, number)
  picture(path, 160, 160, circle(80, 80, 80, grounds[number]) .. thing(faces[number], 80, 84, 116))
end
for number = 1, #faces do
  portrait("Avatar/avatar_" .. number, number)
  portrait("AvatarNew/avatar_" .. number, number)
  portrait("Setting/avatar" .. number, number)
end
portrait("Avatar/avatar_0", 1)
portrait("Main/user/10001", 1)

-- Ways to log in. Partners have a plain sign of our own.
for name, sign in pairs {
  guest = { "#FFB545", thing("panda", 44, 44, 58) }, mobile = { "#5CC98A", thing("mobile-phone", 44, 44, 54) },
  qq = { "#4FB5F5", thing("speech-balloon", 44, 44, 52) }, weixin = { "#3BA96B", thing("speech-balloon", 44, 44, 52) },
  huawei = { "#FF7F6B", text("H", 44, 62, 52, white, { font_family = "Andika" }) },
  xiaomi = { "#FFB545", text("X", 44, 62, 52, white, { font_family = "Andika" }) },
  oppo = { "#5CC98A", text("O", 44, 62, 52, white, { font_family = "Andika" }) },
  kestrom = { "#9B85F0", text("K", 44, 62, 52, white, { font_family = "Andika" }) },
} do
  picture("Main/logintype_" .. name, 88, 88, circle(44, 44, 44, sign[1]) .. sign[2])
end

-- Tick boxes, the button that asks for a code, setting choices.
for _, path in ipairs { "Mobile/select", "Mobile/unselect" } do
  local on = path == "Mobile/select"
  picture(path, 48, 48, on and box(2, 2, 44, 44, 15, colours.english[1]) .. at(24, 24, line("M-17 1 L-5 13 L17 -12", 11, white), .66)
    or box(2, 2, 44, 44, 15, "#CDBFA6") .. box(6, 6, 36, 36, 11, white))
end
for _, folder in ipairs { "Mobile", "Launch" } do
  for name, pair in pairs { on = colours.english, off = colours.asleep } do
    picture(folder .. "/mobile_verifi_" .. name, 200, 84, box(0, 8, 200, 76, 38, pair[2]) .. box(0, 0, 200, 76, 38, pair[1]), { slice = { 38, 37, 38, 46 } })
  end
end
for _, folder in ipairs { "Setting", "EnglishSetting" } do
  picture(folder .. "/togdownbg", 200, 76, box(0, 0, 200, 76, 38, colours.english[1]), { slice = { 38, 37, 38, 38 } })
  picture(folder .. "/togupbg", 200, 76, box(0, 0, 200, 76, 38, "#E9EFEC"), { slice = { 38, 37, 38, 38 } })
end
