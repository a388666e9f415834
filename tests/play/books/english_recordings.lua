-- A child records its own reading of an English book, records it anew and shares it; then the lists of such recordings,
-- and the screens to which no button leads.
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

-- Without a microphone or without speech, no recording is kept, and the back button still works.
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

-- The button for the next page does not move a running recording to that page.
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

-- A failed upload of the recording is reported; the next upload succeeds and shows the picture for sharing it.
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

-- The child closes the progress dialog of a slow upload: the application stays usable.
fail("Late", "storage", 1, 600)
tap "shareBtn"
wait(0.5)
tap "PanelLoading/body/btnCancel"
tap "againReadBtn"
fail "None"
wait(1)
assert(not exists "plane")

-- The child records the book again. The new recording replaces the old one only after the child has confirmed it.
books.record(2, "Another one")
assert(books.saved(2, 5) == first and exists "goback" and not exists "btnGameBack")
picture "unsaved"
open "EnglishToReadScene"  -- the recorder also opens after the break that follows the allowed play time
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

-- A book whose download ends while the list of recordings is open does not open by itself.
fail("Late", "files/", 1, 600)
tap "Item2"
wait(0.5)
tap "btnWorks"
waitScene "EnglishMyWordListScene"
fail "None"
wait(6)
assert(scene() == "EnglishMyWordListScene")
tap "btnBack"
books.waitList()

-- Pages whose recording is damaged or missing are skipped.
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

-- Turning a page by hand stops the playback of the recording, even in the pause between two pages. The panel after the
-- book appears only if the last page has been played.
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

-- The list of recorded books in the study report.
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

-- The recorder opens from the dialog on a book's cover and from the developers' menu. Its back button then leads to the
-- home screen of the English sub-app.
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
