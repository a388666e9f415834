-- Recording a book, recording it anew, sharing, the lists of works, and the screens that no button leads to.
local english = dofile "tests/play/parts/english.lua"
local books = dofile "tests/play/parts/english_books.lua"
local sharing = dofile "tests/play/parts/sharing.lua"
local makers = dofile "tests/play/parts/makers.lua"

english.first()
books.skipGuides()
setPref("isTalkBook3", nil)
books.openList()
books.choose(2)
tap "RecordObj"

-- Neither a missing nor a silent microphone gives a take, and the way back stays.
microphone(false)
books.waitRecorder()
wait(10)
assert(not ask("Desk", "IsBusy") and not exists "finish" and exists "btnGameBack")
microphone()
tap "btnRecord"
wait(0.5)
tap "btnRecord"
wait(1.5)
assert(ask("Desk", "recroding"), "a tap in the first second does not end it")
picture "recording"
wait(6)
assert(not ask("Desk", "IsBusy") and not exists "finish")

-- Going on during a take does not move it to the next page.
dofile("tests/play/parts/films.lua").say "One"
tap "btnRecord"
books.say "One"
picture "take"
tap "btnRecord"
wait(0.3)
tap "finish"
wait(5.5)
assert(not io.open(data .. "/BookRecordTemp2/p1.wav"))
for page = 2, books.Pages do
  books.say "One"
  wait(0.3)
  if page < books.Pages then tap "finish" end
end
books.waitGold()
local first = assert(books.saved(2, 5))

-- An upload that fails says so; the next one ends with the poster.
fail("CutOff", "storage", 1)
allowErrors "storage"
tap "shareBtn"
waitFor("txtMessage", 20)
assert(text("txtMessage"):find "上传失败")
wait(0.5)
tap "btnConfirm"
wait(0.5)
tap "shareBtn"
waitFor("sheet/poster", 20)
wait(0.5)
picture "sheet"
assert(sharing.decode(data .. "/BookRecord2/hbshare.png"):find "/h5/share.htm")
tap "choose"

-- A slow upload whose box was closed holds nobody up.
fail("Late", "storage", 1, 20)
tap "shareBtn"
wait(0.5)
tap "PanelLoading/body/btnCancel"
tap "againReadBtn"
wait(1)
assert(not exists "plane")

-- New takes replace the work only when the child says so.
dofile("tests/play/parts/films.lua").say "Another one"
tap "btnRecord"
books.record(2, "Another one")
assert(books.saved(2, 5) == first and exists "goback" and not exists "btnGameBack")
picture "unsaved"
open "EnglishToReadScene"  -- as at the end of a rest
books.waitRecorder()
assert(exists "goback" and not exists "CanvasGold(Clone)")
tap "isSaveBtn"
wait(0.5)
assert(text "txtMessage" == "是否覆盖")
tap "btnConfirm"
wait(1)
assert(books.saved(2, 5) ~= first and not io.open(data .. "/BookRecordTemp2/p0.wav"))
tap "btnGameBack"
waitScene("EnglishBookListScene", 20)
waitFor "WordShadow(Clone)"
wait(1)
picture "works_hint"
wait(3)

-- A book that arrives while the works are shown does not open among them.
fail("Late", "files/", 1, 3)
tap "Item2"
wait(0.5)
tap "btnWorks"
waitScene "EnglishMyWordListScene"
wait(6)
assert(scene() == "EnglishMyWordListScene")
tap "btnBack"
books.waitList()

-- A broken or missing take is passed over.
assert(io.open(data .. "/BookRecord2/p1.wav", "w")):close()
os.remove(data .. "/BookRecord2/p2.wav")
setPref("finishWord7", 1)
tap "btnWorks"
waitScene "EnglishMyWordListScene"
wait(1)
assert(text "Item0/textTitle" == "My Family" and text "Item1/textTitle" == "Yummy Fruit" and not exists "Item2")
tap "Item0"
waitFor("pauseBtn", 20)
waitFor("playBtn", 20)

-- A page turned by hand, here between two pages, ends the playing. The last page must have been played to lead on.
tap "nextBtn"
wait(4)
assert(ask("Desk", "currentIndex") == 1 and exists "playBtn" and exists "chooseClip")
for _ = 3, books.Pages do tap "nextBtn" end
wait(6)
assert(not exists "plane")
for _ = 3, books.Pages do tap "preBtn" end
tap "chooseClip"
tap "playBtn"
waitFor("plane", 60)
tap "btnGameBack"
books.waitList()

tap "btnWorks"
waitScene "EnglishMyWordListScene"
wait(0.5)
tap "editObj"
tap "deleteObj"
tap "Item0"
wait(0.2)
picture "edit"
tap "deleteObj"
wait(0.2)
assert(text "Item0/textTitle" == "Yummy Fruit" and not books.saved(2, 0) and not exists "deleteObj")

-- The works of the study report.
setPref("finishWord1", 1)
makers.choose("English books", "Works")
waitScene "OralWorksScene"
wait(0.5)
tap "Item0"
waitScene("MyWord", 20)
waitFor("plane", 30)
tap "btnGameBack"
waitScene("StudyProgressScene", 20)
wait(2)
makers.choose("English books", "Works")
waitScene "OralWorksScene"
wait(0.5)
tap "Item0/DeleteButton"
tap "Item1/DeleteButton"
tap "deleteObj"
wait(0.5)
assert(exists "emptyObj")
picture "empty"
tap "btnBack"
waitScene "BookListScene"

makers.choose("English books", "Cover")
waitScene("EnglishBookCoverScene", 20)
wait(1.5)
assert(exists "my_job_1" and not exists "my_job_2")
picture "cover"
tap "play_2"
books.waitReader()
tap "btnGameBack"
wait(0.5)
tap "btnReturn"
books.waitList()

for _, row in ipairs { "Share a link", "Watermark" } do
  makers.choose("English books", row)
  waitFor "sheet"
end
assert(io.open(data .. "/BookRecord1/hbshare.png"))

-- The cover's question leads to the recorder, and so does the opener, whose way back is the home.
makers.choose("English books", "Cover")
waitScene("EnglishBookCoverScene", 20)
wait(1.5)
for _, answer in ipairs { "tipsNo", "tipsYes" } do
  script 'FindObject("play_1"):Parent():Child("tipsBg"):SetActive(true)'
  wait(0.6)
  picture "cover_question"
  tap(answer)
  wait(0.5)
  assert(not exists "tipsBg")
end
books.waitRecorder()
makers.choose("English books", "Opener")
tap "record"
books.waitRecorder()
tap "btnGameBack"
wait(0.5)
tap "btnReturn"
english.waitHome()
makers.choose("English books", "Opener")
tap "works"
waitScene "EnglishMyWordListScene"
makers.choose("English books", "Opener")
tap "home"
english.waitHome()
