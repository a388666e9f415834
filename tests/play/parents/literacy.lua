-- The parents' page of the literacy sub-app: every switch, the profile with and without a network, photos, and the
-- buttons that leave the page.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local told = dofile("tests/play/parts/boxes.lua").told
start.first()
start.openLiteracy()
pages.open("img_setting", "SettingScene")
picture "literacy"
assert(pref "kUserDefault_LevelLimit" == 2 and pref "kUserDefault_TimeLimit" == 30)

for _, row in ipairs {
  { "learnInOrder", "kUserDefaultsKey_LearnInOrder", 1, true },
  { "freemodeslider", "kUserDefault_FreeModeIndex", 1, true },
  { "examNeedVerify", "kUserDefaultsKey_ExamNeedVerify", 0, false },
  { "fishTankShowSlider", "kUserSetting_IsFishTankShow", 0, false },
  { "bgAudioBtn", "kUserDefault_BgAudioIndex", 1, false },
  { "effectAudioBtn", "kUserDefault_EffectAudioIndex", 0, false },
  { "parentslider", "kUserDefault_DownloadCheckByParent", 1, true },
  { "download4Gslider", "kUserDefault_Allow4GDownload", 1, true },
} do
  pages.tap(row[1])
  assert(pref(row[2]) == row[3] and ask(row[1], "isOn") == row[4], row[1])
end
pages.tap "parentslider"
assert(pref "kUserDefault_DownloadCheckByParent" == 1, "it is blocked while mobile data is refused")
pages.tap "btnShared"
wait(1)
assert(ask("ProtocolWebView(Clone)", "protocolURL"):find "/h5/shizi/zhengce.htm#id_12$")
tap "head/btnClose"
wait(0.3)
picture "literacy_end"
pages.tap "passFBtn"
assert(not pref "kUserSetting_IsLevelFirstSkip", "that was the choice already")
pages.tap "passBtn"
pages.tap "limitBtn3"
assert(pref "kUserDefault_PassTeaching" == 2 and pref "kUserSetting_IsLevelFirstSkip" == 1)
assert(pref "kUserDefault_LevelLimit" == 0 and ask("levelLimit", "shown") == 0)

-- The screen for skipped characters leads back to this page.
pages.tap "btnSkipped"
waitScene("ChineseSkipScene", 10)
wait(1)
tap "btnBack"
waitScene("SettingScene", 10)
wait(1.5)
assert(pref "kUserDefault_DownloadCheckByParent" == 0 and ask("passTeaching", "shown") == 2)

-- Without a network the profile cannot be saved, and the typed text stays.
tap "userInfoBtn"
pages.type("name", "小禾")
pages.type("postAddress", "幸福路 8 号")
tap "sexBtn"
wait(0.5)
tap "girl"
picture "gender"
tap "body/btnConfirm"
wait(0.3)
network(false)
tap "btnBack"
pages.answer("是否保存", true)
told()
assert(scene():find "^SettingScene" and text "name/input/label" == "小禾" and pref "kUserDefaultsKey_Nickname" == "")
network(true)

-- A damaged photo and a very large one are refused. A good photo stays when other fields are saved.
os.execute(("mkdir -p '%s/Photos/假期'"):format(data))
local function put(name, bytes) assert(io.open(data .. "/Photos/" .. name, "wb")):write(bytes):close() end
local rabbit = assert(io.open("build/assets/Sprites/Setting/avatar4.png", "rb")):read "a"
put("damaged.png", rabbit:sub(1, 200))
put("huge.jpg", ("x"):rep(11 << 20))
put("假期/rabbit.png", rabbit)
local function choose(...)
  tap "btnCustomAvatar"
  for _, name in ipairs { ... } do
    waitFor(name)
    wait(0.4)
    picture "photos"
    tap(name)
  end
end
tap "avatarBtn"
wait(0.5)
choose "damaged.png"
told "这张照片打不开，请换一张"
choose "huge.jpg"
told "照片太大了，请选一张 10 MB 以内的"
choose("假期", "rabbit.png")
wait(2)
local photo = pref "kUserDefaultsKey_Avatar"
assert(photo:find "^https://" and not exists "btnCustomAvatar")
picture "profile"
tap "btnSave"
told "保存成功"
assert(pref "kUserDefaultsKey_Avatar" == photo and pref "kUserDefaultsKey_Gender" == 2)
assert(pref "kUserDefault_PostAddress" == "幸福路 8 号")
for _, line in ipairs(log()) do assert(not line:find "小禾" and not line:find "幸福路", line) end

-- A built-in profile picture replaces the photo.
tap "avatarBtn"
wait(0.5)
tap "avatar1"
picture "avatars"
tap "body/btnConfirm"
wait(0.3)
tap "btnSave"
told "保存成功"
assert(pref "kUserDefaultsKey_Avatar" == "1")

tap "customerServiceBtn"
wait(0.3)
picture "service"
tap "userInfoBtn"
pages.chooseAge(3)
tap "btnBack"
pages.answer("是否保存", false)
waitScene("MainScene", 20)
assert(pref "kUserDefaultsKey_Age" == 0)

-- Without a network the page shows the stored profile, and does not pretend to save.
wait(1)
network(false)
pages.open("img_setting", "SettingScene")
told()
tap "userInfoBtn"
assert(text "babyNameLeft" == "小禾" and text "sexBtn/value" == "女")
tap "btnSave"
assert(told() ~= "保存成功")
