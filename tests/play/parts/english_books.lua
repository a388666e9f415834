-- Opens, reads and records English picture books as a child would.
local english = dofile "tests/play/parts/english.lua"
local films = dofile "tests/play/parts/films.lua"
local books = { course = dofile "content/english/course.lua", Pages = 6 }

function books.skipGuides()
  for _, key in ipairs { "isTalkBook", "isTalkBook1", "isTalkBook2", "isTalkBook3" } do setPref(key, 2) end
end

function books.waitList()
  waitScene("EnglishBookListScene", 20)
  waitFor("Item0", 10)
  wait(1.5)
end

function books.openList()
  tap "dg_picture_book"
  books.waitList()
end

-- Turns the list to a book and taps it, which opens the dialog with the choice between reading and recording.
function books.choose(id)
  for _ = 1, 3 do
    local shown, wanted = ask("pages", "currentPageIndex"), (id - 1) // 8
    if shown == wanted then break end
    drag(shown < wanted and { { 800, 360 }, { 200, 360 } } or { { 300, 360 }, { 900, 360 } }, 0.3)
    wait(0.6)
  end
  tap("Item" .. id - 1)
  waitFor("BouncedObj", 20)
  wait(0.6)
end

function books.waitReader()
  waitScene("EnglishPictureBookScene", 20)
  wait(1)
end

function books.read(id)
  books.choose(id)
  tap "playObj"
  books.waitReader()
end

function books.spread() return ask("Desk", "CurrentPaper") end
function books.sentence(spread) return (text(("Page%d/sentence"):format(2 * spread)):gsub("<.->", "")) end

-- A point on the open book for `drag`. `x` and `y` count from the book's middle, in page widths and page heights.
function books.point(x, y)
  local left, right = points("LeftHotSpot")[1], points("RightHotSpot")[1]
  local page = (right[1] - left[1]) * 520 / 540
  return { (left[1] + right[1]) / 2 + x * page, left[2] - y * page * 540 / 520 }
end

function books.dragPage(direction)
  drag({ books.point(direction * 0.9, -0.4), books.point(direction * -0.3, -0.2) }, 0.5)
  wait(0.7)
end

function books.waitEnd()
  waitFor("theEnd", 60)
  waitFor("CanvasGold(Clone)", 2)
  books.waitGold()
end

function books.waitGold() waitUntil(function() return not exists "CanvasGold(Clone)" end, 20, "the coin") end

function books.waitRecorder()
  waitScene("EnglishToReadScene", 20)
  wait(1)
end

function books.waitRecording() waitUntil(function() return ask("Desk", "recroding") end, 20, "the recording") end

-- Records a page and waits until it has been played back.
function books.say(sentence)
  films.say(sentence)
  books.waitRecording()
  wait(2)
  tap "btnRecord"
  waitUntil(function() return not ask("Desk", "IsBusy") end, 20, "the playback's end")
end

function books.waitPanel()
  waitFor "plane"
  wait(0.5)
  books.waitGold()
end

function books.record(id, sentence)
  for page, words in ipairs(books.course[id].book) do
    books.say(sentence or words[1])
    if page < books.Pages then
      wait(0.3)
      tap "finish"
    end
  end
  books.waitPanel()
end

-- Returns a text with as many bytes as five seconds of recorded speech. Tests write it to a file in place of a
-- recording.
function books.take(mark) return mark .. (" "):rep(441000) end

function books.layOut(folder, mark, firstPage)
  assert(os.execute(("mkdir -p %q"):format(folder)))
  for page = firstPage, books.Pages - 1 do
    assert(io.open(("%s/p%d.wav"):format(folder, page), "wb")):write(books.take(mark)):close()
  end
end

-- Makes a recording of a whole book, starting on the English sub-app's home screen. The first page is recorded through
-- the simulated microphone; the other pages get files with a text.
function books.recordLastTake(id, mark)
  books.openList()
  books.choose(id)
  tap "RecordObj"
  books.waitRecorder()
  books.layOut(("%s/BookRecordTemp%d"):format(data, id), mark, 1)
  films.say "One"
  books.waitRecording()
  wait(2)
  tap "btnRecord"
end

-- Returns true if the home screen of the English sub-app shows the lesson's book as done.
function books.isTicked(lesson) return ask(("lesson%d/activities/book/background"):format(lesson),
  "animation") == "11" end

-- The content of the file with a page's recording, or nil.
function books.saved(id, page)
  local file = io.open(("%s/BookRecord%d/p%d.wav"):format(data, id, page), "rb")
  if not file then return nil end
  local bytes = file:read "a"
  file:close()
  return bytes
end

return books
