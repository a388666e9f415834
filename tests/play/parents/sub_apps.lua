-- The parents' pages of the English and mathematics sub-apps and the knowledge courses. A chosen profile picture
-- appears everywhere.
local start, pages = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/pages.lua"
local english, maths = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/math.lua"
local know, forms = dofile "tests/play/parts/knowledge.lua", dofile "tests/play/parts/forms.lua"
local told = dofile("tests/play/parts/boxes.lua").told
local function chooseAvatar(cell)
  tap "avatarBtn"
  waitFor(cell)
  wait(1)
  tap(cell)
  picture "avatar_list"
  tap "body/btnConfirm"
  wait(0.3)
end
local function openStorage()
  pages.tap "btnStorage"
  waitFor "btnCloseStorage"
  wait(0.5)
  picture "storage"
  tap "btnCloseStorage"
  wait(0.3)
end

english.first()
pages.open("btn_set_up", "EnglishSettingScene")
pages.tap "lanEBtn"
pages.tap "levelslider"
assert(pref "EN_UserDefault_LanguageType" == 1 and pref "EN_UserDefault_LevelLimit" == 1)
picture "english"
openStorage()
tap "userInfoBtn"
tap "sexBtn"
wait(0.5)
tap "girl"
tap "body/btnConfirm"
wait(0.3)
tap "nameBtn"
waitFor "names/11"
tap "names/10"
wait(1)
assert(io.open(data .. "/mp3/Lily.mp3"), "its voice was fetched")
picture "names"
tap "body/btnConfirm"
wait(0.3)
network(false)
tap "avatarBtn"
wait(3)
tap "body/btnConfirm"  -- the button can be reached, since no loading box covers it
network(true)
wait(0.3)
assert(not exists "avatarContent")
chooseAvatar "cell3"
tap "realNameBtn"
forms.identify()
tap "tipsBtn"
wait(0.3)
assert(text "realNameBtn/value" == "已认证" and pref "EN_UserDefault_NeedRealNameIndex" == 1)
picture "english_profile"
tap "btnReport"
pages.answer("是否进入学习报告", true)
pages.answer("是否保存", true)
waitScene "StudyProgressScene"
wait(2.5)
tap "Bcak_Button"
waitScene "EnglishSettingScene"
wait(1.5)
assert(text "babyNameLeft" == "Lily")
tap "btnBack"
english.waitHome()
local englishAvatar = pref "EN_UserDefaultsKey_Avatar"
assert(text "textName" == "Lily" and englishAvatar:find "^https://")
picture "english_home"

restart()
start.again()
maths.enter()
assert(pref "kUserDefaultsKey_Nickname" == "" and pref "Math_UserDefaultsKey_Nickname" == "")
pages.open("img_setting", "MathSettingScene")
pages.tap "limitBtn1"
pages.tap "freemodeslider"
assert(pref "Math_UserDefault_LevelLimit" == 1 and pref "Math_UserDefault_FreeModeIndex" == 0)
picture "math"
openStorage()
pages.tap "btnReset"
pages.answer("重置课程后会删除所有学习进度，是否继续？", true)
told "重置课程成功"
tap "userInfoBtn"
pages.type("name", "a&b c")
chooseAvatar "cell6"
tap "btnReport"
pages.answer("进入学习报告", true)
pages.answer("是否保存", true)
waitScene "MathProgressScene"
wait(1)
assert(text "nickNameText" == "a&b c")
tap "btnBack"
waitScene "MathSettingScene"
wait(1.5)
fail("ErrorPage", "h5/service", 1)
tap "customerServiceBtn"
wait(1.5)
assert(ask("service/Viewport/page", "Title") ~= "客服")
tap "userInfoBtn"
wait(0.5)
tap "customerServiceBtn" -- loads the page of the customer service again
wait(1.5)
assert(ask("service/Viewport/page", "Title") == "客服")
picture "math_service"
tap "btnBack"
maths.waitHome()
assert(not exists "img_classification", "learning in order hides the categories")

restart()
start.again()
assert(pref "EN_UserDefaultsKey_Avatar" == pref "Math_UserDefaultsKey_Avatar")
assert(pref "EN_UserDefaultsKey_Avatar" ~= englishAvatar and pref "EN_UserDefaultsKey_EnNickname" == "Lily")
know.width = points("toRight")[1][1]
know.enter()
pages.open("btnSetting", "KnowSettingScene")
pages.tap "levelslider"
picture "knowledge"
pages.tap "btnReset"
pages.answer("重置课程后会删除所有学习进度，是否继续？", true)
told "重置课程成功"
tap "userInfoBtn"
assert(text "userId" == "ID : " .. pref "KL_kUserDefaultsKey_UserId")
tap "btnBack"

-- The parents have limited the child to one new course a day.
know.awaitMenu "Level1"
know.choose("Level1", 1)
know.awaitMenu "Level2"
know.choose("Level2", 1)
know.awaitMenu "Level3"
know.entry "video"
know.skipFilm()
restart()
know.again()
know.choose("Level1", 1)
know.choose("Level2", 2)
know.awaitMenu "Level3"
know.entry "video"
told "今天的学习任务完成了，明天再继续学习哦"
