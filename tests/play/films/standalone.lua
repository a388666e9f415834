-- The films that belong to no lesson or album: each plays to its end by itself, and leads to the next scene.
local start, films = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/films.lua"
local pinyin, lesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local english, maths = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/math.lua"
local know = dofile "tests/play/parts/knowledge.lua"
local courses = dofile "tests/play/parts/courses.lua"

local function watch()
  local length = films.waitFor()
  wait(length - films.position() - 1)
  assert(length > 4 and films.position() > length - 1.5, "the film has stopped")
  wait(3)
end

local function guide(name, tapIsland)
  return function()
    local key = "kUserSetting_IsShowBootstrapVideo" .. name
    setPref(key, 0)
    tapIsland()
    watch()
    assert(pref(key) == 1 and not film(), name)
  end
end

-- Opens the pinyin sub-app. `saysWo`: with the films for families whose teachers read the letter o as "wo".
local function enterPinyin(saysWo)
  pinyin.enter()
  setPref("UserDefault_SettingOSpeakMode_Spell", saysWo and 1 or 0)
  setPref("UserDefault_Subfix_Wo_Spell", saysWo and "_wo" or "")
end
local function behind(door, screen, button, saysWo)
  return function()
    enterPinyin(saysWo)
    tap(door)
    waitScene(screen)
    wait(1.5)
    tap(button)
    watch()
    waitScene(screen)
  end
end

-- Each entry starts in the app centre, and plays one film.
local singles = {
  function()
    setPref("kUserSetting_NeedShowVideoClass", 1)
    setPref("kUserSetting_NeedShowVideoOpenAppNum", pref "kUserDefaultsKey_OpenAppNum" + 1)
    restart()
    start.again(true)
    watch()
    assert(pref "kUserSetting_IsShowMainVideo" == 1 and not film())
  end,
  guide("Pinyin", pinyin.tapIsland),
  guide("Abc", english.tapIsland),
  guide("Zozid", maths.tapIsland),
  guide("Zhishi", know.tapIsland),
  behind("CanvasMain/PanelBottomButton/btnWrite", "WriteListScene", "btnVideo"),
  behind("btnDictionary", "DictionaryScene", "btn-tone"),
  behind("btnDictionary", "DictionaryScene", "btn-tone", true),
  behind("btnDictionary", "DictionaryScene", "btn-mistake"),
  function()
    enterPinyin(true)
    lesson.open(1)
    tap "btnBegin"
    films.watch()  -- the lesson's opening film
    wait(1)
    assert(films.waitFor() > 20, "this is not the lesson's film")
    watch()
    waitScene("writescene_1", 20)
  end,
  function()
    enterPinyin()
    open "OpenVideoScene"
    watch()
    assert(scene() ~= "OpenVideoScene")
  end,
  function()
    open "AppRecommend"
    tap "VideoBt"
    watch()
    assert(exists "VideoBt" and not film())
  end,
  -- The introductory film of the literacy sub-app is only shown in editions built around another sub-app.
  function()
    options("--host", "devices/editions/math.json")
    restart()
    start.press()
    waitFor("literacy", 20)
    wait(3)
    guide("Shizi", start.openLiteracy)()
  end,
}

start.first()
for number in courses.pick("guides and single films", #singles) do
  restart()
  start.again()
  singles[number]()
end
