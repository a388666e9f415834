-- An English assessment can be finished without a microphone, a network or an answer of the speech scorer. Its results
-- appear in the study report later.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"

local told = dofile("tests/play/parts/boxes.lua").told

local function submit()
  waitFor("complete", 15)
  tap "complete"
  tap "complete"
end

english.first()
setPref("EN_UserDefaultKey_FirstAssessment", 1)

-- After a failed or damaged download, the home screen of the English sub-app says so, and the next tap downloads the
-- assessment again.
for _, failure in ipairs { "ErrorPage", "WrongBytes" } do
  fail(failure, "files/", 1)
  english.open(1, "test")
  told "下载失败"
  assert(scene() == "EnglishMainSceneNew")
end
english.open(1, "test")
extras.waitAssessment()

-- The pause panel restarts the assessment.
wait(2)
tap "btnGameBack"
wait(0.6)
tap "btnReset"
waitScene("AssessmentScene", 20)
extras.waitAssessment()
extras.choose(true)
microphone(false)
extras.choose(true)

-- The first failure of the microphone is reported; after the second one the assessment goes on.
submit()
told "没有找到麦克风"
assert(ask("bj1", "QuestionNumber2") == 1)
tap "complete"
microphone()
wait(4.5)
assert(ask("bj1", "QuestionNumber2") == 2)

-- A score for which the assessment has not asked changes nothing.
host("bj1", "ScoreCallback", "90+late")
wait(1)
assert(not exists "zefscore")

-- Silence counts as wrong. Without a network, speech is still scored.
submit()
wait(3.5)
network(false, true)
for _ = 3, 7 do extras.speak() end
told "."
extras.waitSheet()
local heard, spoken = extras.results()
assert(heard == "11" and spoken == "-1011111", heard .. " " .. spoken)
picture "sheet_not_scored"

network(true)
extras.leave()
english.waitHome()
tap "btn_achievement"
waitScene "StudyProgressScene"
wait(2.5)
assert(text "Word" == "2个" and text "Read_Sentence_Click/bad" == "1个" and text "Sentence" == "5个")

-- The speech scorer never answers.
local device = data .. "/silent.json"
assert(io.open(device, "w")):write '{ "answers": { "NewStopRecordEngine": "" } }':close()
options("--host", device)
restart()
dofile("tests/play/parts/start.lua").again()
english.enter()
english.open(1, "test")
extras.waitAssessment()
extras.choose(true)
extras.choose(true)
submit()
told "没有收到评分"
submit()
wait(15)
assert(ask("bj1", "QuestionNumber2") == 2)
