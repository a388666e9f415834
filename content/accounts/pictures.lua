-- Children's profile pictures. Some are built in, the others come from the back ends' lists.
local faces = { "boy", "girl", "panda", "rabbit-face", "tiger-face", "frog", "cat-face", "koala", "fox", "penguin" }
local grounds = { "#FFD9C9", "#FFE3B0", "#D9F3DC", "#FBD3E2", "#FFE7AE", "#DCEBF7", "#E7DEFB", "#D6EFEF", "#FBE0C8",
  "#DDE6FA" }
local function portrait(path, number)
  return picture(path, 160, 160, circle(80, 80, 80, grounds[number]) .. thing(faces[number], 80, 84, 116))
end
for number = 1, #faces do
  portrait("Avatar/avatar_" .. number, number)
  portrait("AvatarNew/avatar_" .. number, number)
  local image = address(portrait("Setting/avatar" .. number, number))
  for _, backEnd in ipairs { "chinese", "english", "math" } do
    list(backEnd .. "/user/avatar-list", { { image = image } })
  end
end
portrait("Avatar/avatar_0", 1)
portrait("Main/user/10001", 1)

-- The icons of the login methods. Partner companies get a neutral icon in place of their logo.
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

-- Check boxes, the button that requests a text message's code, and the buttons of the settings.
for _, path in ipairs { "Mobile/select", "Mobile/unselect" } do
  local on = path == "Mobile/select"
  picture(path, 48, 48, on and box(2, 2, 44, 44, 15, colours.english[1]) .. at(24, 24,
      line("M-17 1 L-5 13 L17 -12", 11, white), .66)
    or box(2, 2, 44, 44, 15, "#CDBFA6") .. box(6, 6, 36, 36, 11, white))
end
for _, folder in ipairs { "Mobile", "Launch" } do
  for name, pair in pairs { on = colours.english, off = colours.asleep } do
    picture(folder .. "/mobile_verifi_" .. name, 200, 84,
      box(0, 8, 200, 76, 38, pair[2]) .. box(0, 0, 200, 76, 38, pair[1]), { slice = { 38, 37, 38, 46 } })
  end
end
for _, folder in ipairs { "Setting", "EnglishSetting" } do
  picture(folder .. "/togdownbg", 200, 76, box(0, 0, 200, 76, 38, colours.english[1]), { slice = { 38, 37, 38, 38 } })
  picture(folder .. "/togupbg", 200, 76, box(0, 0, 200, 76, 38, "#E9EFEC"), { slice = { 38, 37, 38, 38 } })
end
