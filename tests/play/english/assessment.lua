-- The first English assessment, with its tutorials and a mistake in each part; then some questions repeated from the
-- score sheet, and the study report.
local english, extras = dofile "tests/play/parts/english.lua", dofile "tests/play/parts/english_extras.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local told = dofile("tests/play/parts/boxes.lua").told

english.first()
tap "btn_evaluating"
extras.waitList "EnglishAssessmentListScene"
picture "list_guide"
tap "Item1"
wait(0.5)
assert(exists "Guidefinger(Clone)" and not exists "txtMessage", "only the first card reacts to the guide")
tap "Item0"
tap "Item0"
extras.waitAssessment()
waitFor("XuanXiangMask(Clone)", 10)
wait(0.6)
picture "assessment_guide"

local heard, spoken = extras.takeAssessment { heard = 2, spoken = 3 }
assert(heard == "10" and spoken == "1101111", heard .. " " .. spoken)
assert(pref "EN_UserDefaultKey_FirstAssessment" == 1)
assert(text "rows/2/label/context" == "goodbye 的意思是: 再见")
picture "sheet"

-- A repeated listening question takes the new result; a spoken sentence that was right stays right.
tap "rows/1/label"
extras.choose(false)
extras.waitSheet()
tap "rows/2/label"
extras.choose(true)
extras.waitSheet()
tap "rows/4/label"
extras.speak "Purple elephants jump."
extras.waitSheet()
heard, spoken = extras.results()
assert(heard == "01" and spoken == "1101111", heard .. " " .. spoken)

extras.leave()
extras.waitList "EnglishAssessmentListScene"
picture "list"
tap "Item1"
told "需要完成第二关，才能解锁这个评测"
tap "btnBack"
english.waitHome()

tap "btn_achievement"
waitScene "StudyProgressScene"
wait(2.5)
picture "report"
assert(text "Word" == "1个" and text "Sentence" == "6个", text "Word" .. text "Sentence")
assert(text "Listen_Word_Click/total" == "2" and text "Read_Sentence_Click/bad" == "1个")
assert(exists "Part2_Select" and not exists "Part0_Select" and not exists "finishText")

tap "Output_button"
wait(1)
picture "report_share"
tap "wx"
local poster = sharing.kept()
assert(io.open(data .. "/StudyProgress/StudyProgress.png") and sharing.decode(poster):find "/h5/share", poster)
if os.getenv "SHOTS" then os.execute(("cp %q %q/report_poster.png"):format(poster, os.getenv "SHOTS")) end
assert(not exists "Share_Dialog")

tap "Read_Sentence_Click"
waitFor "Detail_Dialog"
wait(0.5)
picture "report_detail"
assert(text "Detail_Good_Num" == "6个")
tap "Bad_Button"
wait(0.2)
assert(text "items/0/content" == "Goodbye." and not exists "items/1")
tap "items/0/Tip_Button"
waitFor "Tip_Dialog"
wait(0.5)
picture "report_tips"
assert(text "Book_Scene" == "绘本第一集" and text "Test_Scene" == "能力评测第一集")
tap "Tip_Dialog/Cloes_Button"
wait(0.2)
tap "items/0/Re_Button"
extras.waitAssessment()
wait(2)
extras.leave()
waitScene("StudyProgressScene", 20)
