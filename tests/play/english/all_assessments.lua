-- The assessments of English lessons are downloaded and completed: the test taps every right picture, and the speech
-- scorer accepts every sentence.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local courses = dofile "tests/play/parts/courses.lua"

english.first()
for lesson = 1, 20 do english.complete(lesson) end
setPref("EN_UserDefaultKey_FirstAssessment", 1)
setPref("EN_UserDefaultKey_FirstAssessmentList", 1)
tap "btn_evaluating"
local questions = 0
for id in courses.pick("English assessments", 20) do
  extras.waitList "EnglishAssessmentListScene"
  extras.tapCard(id, 8)
  local heard, spoken = extras.takeAssessment()
  assert(not (heard .. spoken):find "0", ("assessment %d gives %s %s"):format(id, heard, spoken))
  questions = questions + #heard + #spoken
  extras.leave()
end
assert(not courses.all or questions == 99 + 184, questions .. " questions")
