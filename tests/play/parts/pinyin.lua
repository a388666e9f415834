-- Opens the pinyin sub-app and uses its home screen as a child would.
local start = dofile "tests/play/parts/start.lua"
local pinyin = {}

function pinyin.waitHome()
  waitScene("SpellMainScene", 20)
  wait(1)
end

function pinyin.tapIsland() start.tapIsland "pinyin" end

-- Opens the pinyin sub-app without a daily limit. Its introductory film and the tutorials are skipped, unless
-- `withGuides` is set.
function pinyin.enter(withGuides)
  setPref("UserDefault_SettingLevelLimit_Spell", 1)
  if not withGuides then
    setPref("kUserSetting_IsShowBootstrapVideoPinyin", 1)
    setPref("UserDefault_GuideStatus_Spell", 9)
  end
  pinyin.tapIsland()
  pinyin.waitHome()
end

-- A family's first start, as a guest, up to the home screen of the pinyin sub-app.
function pinyin.first(withGuides)
  start.first()
  pinyin.enter(withGuides)
end

-- A family's first start with a phone number, so that other devices can log in as the same child.
function pinyin.firstAsMember()
  start.agree()
  start.press()
  dofile("tests/play/parts/forms.lua").logIn "13800000001"
  waitScene("MainNewScene", 20)
  setPref("kUserSetting_IsShowMainVideo", 1)  -- marks the introductory film as seen, so that the next start skips it
  wait(0.5)
  pinyin.enter()
end

function pinyin.again()
  start.again()
  pinyin.enter(true)
end

-- Marks lessons 1 to `last` as completed with three stars, and opens the pinyin sub-app's home screen again.
function pinyin.complete(last)
  script(("for id = 1, %d do ProgressService.getInstance():UpdateProgressForLevel(id, 0, 100, 3) end"):format(last))
  open "MainLoadingScene"
  wait(0.2)
  pinyin.waitHome()
end

-- Turns the pages of the open list to the button of an activity. `kind` is write, read, spell or exam.
function pinyin.turnTo(kind, index)
  waitFor(kind .. "Item1", 5)
  wait(0.2)
  while exists "btnLeft" do tap "btnLeft" end
  for _ = 1, (index - 1) // 3 do tap "btnRight" end
end

-- Opens an activity from its list. If the pinyin sub-app's home screen is open, opens the list first.
function pinyin.openCard(kind, index)
  if scene() == "SpellMainScene" then tap("CanvasMain/PanelBottomButton/btn" .. kind:gsub("^%l", string.upper)) end
  pinyin.turnTo(kind, index)
  tap(kind .. "Item" .. index)
end

-- Waits until the trophy and the coins for a lesson have been awarded, then returns to the pinyin sub-app's home
-- screen.
function pinyin.takeCup()
  waitScene("CupScene", 20)
  waitFor("GoldCollecter", 15)
  for _ = 1, 100 do
    if not exists "GoldCollecter" then break end
    wait(0.2)
  end
  picture "cup"
  tap "btnClose"
  pinyin.waitHome()
end

return pinyin
