-- A device that has lists and lessons from its own server joins the family's, whose packages differ, and goes back.
-- Then the packages change while the application runs. Each time, a lesson that it doesn't have yet opens in each
-- sub-app.
local start, map = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/map.lua"
local pinyin, pinyinLesson = dofile "tests/play/parts/pinyin.lua", dofile "tests/play/parts/pinyin_lesson.lua"
local english, maths = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/math.lua"
local know, films = dofile "tests/play/parts/knowledge.lua", dofile "tests/play/parts/films.lua"
local servers = dofile "tests/play/parts/servers.lua"
local opened = "{{8,15,22,29}/*,{pinyin,english,math}/*[a-z]{1,7,13,19}}"  -- the packages of the lessons below

-- For each sub-app, a function that opens a lesson. Lessons with a toolbar are left by their back button, because the
-- toolbar would stay when the script opens another scene.
local openers = {
  function(lesson)
    start.openLiteracy()
    map.open(6 + lesson)
    waitUntil(function() return scene():find "^recognizescene" end, 20, "the character")
    tap "btnBack"
    tap "btnLeave"
    waitScene("MainScene", 20)
  end,
  function(lesson)
    pinyin.enter()
    pinyin.complete(lesson - 1)
    pinyinLesson.open(lesson)
    tap "btnBegin"
    films.watch()
    tap "btnLeave"
    tap "PanelMessageBg/btnLeave"
    pinyin.waitHome()
  end,
  function(lesson)
    english.enter()
    for earlier = 1, lesson - 1 do english.complete(earlier) end
    english.open(lesson)
    waitUntil(film, 20, "the English lesson's film")
  end,
  function(lesson)
    maths.enter()
    maths.open(lesson)
    waitScene("scene_1", 20)
    tap "btnBack"
    maths.leave()
  end,
  function(lesson)
    know.enter()
    know.open(lesson)
    know.entry "video"
    waitFor("ProgressCanvas", 20)
  end,
}
local function openInEach(lesson)
  for _, openLesson in ipairs(openers) do
    openLesson(lesson)
    open "MainNewScene"
    waitScene("MainNewScene", 20)
    wait(1)
  end
end

servers.changePackages("/server/elsewhere", opened, "of the family")
local device <close> = assert(io.open(data .. "/device.json", "w"))
device:write '{ "answers": { "getBackDownloadValue": 0 } }'  -- else pinyin downloads most lessons in the background
device:close()
options("--host", data .. "/device.json")
start.first()
openInEach(1)  -- the next lessons are far apart, because the other sub-apps download a few, too

local line, ends <close> = servers.start "/server/elsewhere"
restart()
options("--server", line)
start.again()
openInEach(7)

restart()
options("--server", "")
start.again()
openInEach(13)

servers.changePackages("/server", opened, "of a new build")
openInEach(19)
