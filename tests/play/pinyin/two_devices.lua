-- One child learns pinyin on two tablets, the first of which has no network: afterwards both know the best results of
-- both.
local pinyin = dofile "tests/play/parts/pinyin.lua"
local recovery = dofile "tests/play/parts/recovery.lua"

local Game, Read, Exam = 0, 3, 5
local function record(method, ...)
  script(("ProgressService.getInstance():%s(%s)"):format(method, table.concat({ ... }, ", ")))
end
local function play(lesson, stars) record("UpdateProgressForLevel", lesson, Game, 100, stars) end
local function practise(kind, index, score) record("UpdateProgressForIndex", index, kind, score) end
local function winCup(lesson, stars)
  script(("LevelManager.getInstance().LevelId = %d LevelManager.Star = %d"):format(lesson, stars))
  open "CupScene"
  pinyin.takeCup()
end

pinyin.firstAsMember()
local gold = tonumber(text "goldCountText")
network(false)
winCup(1, 1)
network(true)
play(2, 1)
wait(5)  -- time for the upload
network(false)
play(2, 3) -- this lesson was already completed, and now gets more stars
practise(Exam, 1, 40)
practise(Read, 1, 100)
wait(1)

recovery.swapDevice()
pinyin.firstAsMember()
pinyin.complete(1)
practise(Exam, 2, 90)
practise(Exam, 1, 30)
play(3, 2)
wait(5)

local function thirdStar(lesson)
  return ('FindObject("Level%d/leveltitle/stars(Clone)/star3"):Get("Image").picture'):format(lesson)
end
local function looksAlike(one, other) return script("return " .. thirdStar(one) .. " == " .. thirdStar(other)) end
local function expectAll()
  pinyin.again()
  waitUntil(function() return text "txtLesson" == "第四课" end, 20, "the lessons of both tablets")
  wait(6)
  waitUntil(function() return tonumber(text "goldCountText") == gold + 20 end, 20, "the coins")
  assert(looksAlike(1, 2) and not looksAlike(2, 3), "lessons 1 and 2 have three stars")
  tap "CanvasMain/PanelBottomButton/btnExam"
  pinyin.turnTo("exam", 1)
  for index, score in ipairs { "40", "90" } do
    assert(text(("examItem%d/goScore"):format(index)) == score)
    assert(text(("examItem%d/textDate"):format(index)):find "%d%d%d%d%-%d%d%-%d%d", "no date at test " .. index)
  end
  tap "btnBack"
  pinyin.waitHome()
  tap "CanvasMain/PanelBottomButton/btnRead"
  waitFor "readItem1/imgComplete"
end
recovery.swapDevice()
expectAll()
recovery.swapDevice()
expectAll()
