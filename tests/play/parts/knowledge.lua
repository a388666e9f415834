-- Plays the knowledge courses as a child would.
local start = dofile "tests/play/parts/start.lua"
local know = {}

function know.awaitMenu(menu)
  waitUntil(function() return exists(menu) and not exists "blockFrame" and not ask("MainCanvas",
      "isLoading") end, 20, menu)
  wait(0.8)
end

-- Waits for the albums, and skips the introductory film.
function know.waitHome()
  waitScene("BookList-ver2", 20)
  wait(0.5)
  if exists "CommonStartViedo" then tap "CommonStartViedo/btnClose" end
  know.awaitMenu "Level1"
end

function know.tapIsland() start.tapIsland "knowledge" end

-- Opens the knowledge courses from the app centre.
function know.enter()
  know.tapIsland()
  know.waitHome()
end

function know.first()
  start.first()
  know.enter()
end

-- Taps the start button on the login screen of the edition built around the knowledge courses.
function know.pressStart()
  waitScene("LoginSceneKnow", 15)
  wait(1)
  tap "btnStar"
end

function know.waitPhonePanel()
  waitFor("KnowMobileLogin", 5)
  wait(0.5)
end

-- The first start, as a guest, of the edition built around the knowledge courses.
function know.firstOfEdition()
  start.agree()
  know.pressStart()
  know.waitPhonePanel()
  tap "btnTick"
  tap "btnGuest"
  waitScene("PinYinMainNewScene", 20)
end

function know.again()
  start.again()
  know.enter()
end

-- Swipes until the button of an album or course is near the middle, and taps it.
function know.choose(menu, number)
  local card = ("%s/Viewport/Content/item%d/img"):format(menu, number)
  for _ = 1, 8 do
    local away = number - 1 - ask(menu, "CurrentIndex")
    if math.abs(away) <= 1 then break end
    local x, y = table.unpack(points(menu)[1])
    drag({ { x, y }, { x - (away > 0 and 1 or -1) * x * 0.4, y } }, 0.8)
    wait(2)
  end
  tap(card)
  wait(0.3)
  know.awaitMenu(menu == "Level1" and "Level2" or "Level3")
end

-- Opens a course from the list of albums. `item` is the course's number, counted through all albums.
function know.open(item)
  know.choose("Level1", (item - 1) // 4 + 1)
  know.choose("Level2", (item - 1) % 4 + 1)
end

function know.entry(stage) tap("Level3/Viewport/Content/item" .. ({ video = 2, question = 3, summary = 4 })[stage]) end

function know.watch()
  waitFor("ProgressCanvas", 20)
  wait(6)
  picture "film"
  waitFor("Complete/next", 60)
  wait(0.5)
end

function know.skipFilm()
  waitFor("ProgressCanvas", 20)
  wait(0.2)
  tap "lockBtn"
  wait(0.2)
  local x, y = table.unpack(points("progressBar")[1])
  drag({ { x, y }, { 2 * x, y } }, 0.3)  -- drags the position beyond the film's end
  waitFor("Complete/next", 5)
  wait(0.5)
end

function know.answer(wrongAt)
  for question = 0, 2 do
    waitUntil(function()
      return exists "Question" and ask("Question", "m_subject_id") == question and ask("Question", "m_canClick")
    end, 20, "a question")
    local right = ask("Question", "m_currentRight") + 1
    if question == wrongAt then
      tap("Border/" .. 3 - right)
      wait(3)
      picture "question"
      assert(ask("Question", "m_subject_id") == question and ask("Question", "m_canClick"), "a wrong answer led on")
    end
    tap("Border/" .. right)
    wait(1.5)
    if question == wrongAt then picture "praise" end
  end
  waitFor("Complete/next", 20)
  wait(0.5)
end

function know.launch()
  for rocket = 1, 3 do
    waitUntil(function() return exists "Summary" and ask("Summary", "m_canTouch") end, 40, "a rocket")
    if rocket == 3 then picture "rocket" end
    tap "btnLaunch"
    wait(0.3)
  end
  waitFor("gameset_home", 20)
  wait(0.5)
end

-- Completes a course from its menu to the panel at its end.
function know.complete(wrongAt)
  know.entry "video"
  know.watch()
  picture "stage_end"
  tap "Complete/next"
  know.answer(wrongAt)
  know.launch() -- the countdown opens the summary
end

function know.openReport()
  tap "btnReport"
  waitFor("Report/view", 20)
  wait(1)
end

function know.stars(item)
  for _, row in ipairs { "top/element2", "item1/element1", "item1/element2", "bottom/element1", "bottom/element2" } do
    local path = ("Report/view/Viewport/Content/%s/strip/Viewport/Content/item%d/star"):format(row, item)
    if exists(path) then return ask(path, "Lit") end
  end
end

return know
