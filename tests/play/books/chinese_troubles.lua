-- When lists, packages or the network fail, the shelf of Chinese books opens or says why it cannot.
local start, shelf = dofile "tests/play/parts/start.lua", dofile "tests/play/parts/chinese_books.lua"
local function closeMessage(words)
  waitUntil(function() return exists "txtMessage" and text("txtMessage"):find(words) end, 20, words)
  wait(1.5)
  for _, thing in ipairs(touchable()) do
    if thing[3]:find "btn" then return tapAt(thing[1], thing[2]) end
  end
end

start.first()
start.openLiteracy()

-- No list of books is stored, and its first download fails; the next one succeeds.
fail("ErrorPage", "huiben-v2/list", 3)
tap "btnDraw"
waitUntil(function() return exists "status" and text("status"):find "无可用本地资源" end, 10, "the message")
picture "no_shelf"
shelf.wait()

-- An incomplete archive: a message appears, and the next tap downloads the book again.
for id, file in pairs { [2] = "res.dat", [10] = "res0.dat" } do
  shelf.openBook(id)
  shelf.quit()
  assert(os.execute(("find %q -path '*/Item%d/*' -name %s -exec truncate -s 5000 {} +"):format(data, id, file)))
  shelf.tapBook(id)
  closeMessage "打不开"
  shelf.wait()
  assert(exists(shelf.cell(id) .. "/look/cover/badge"))
  shelf.openBook(id)
  shelf.waitPage(2)
  shelf.quit()
end

-- A book without sounds and film, whose second page has a damaged picture, can still be read to its end.
shelf.openBook(3)
shelf.quit()
assert(os.execute(([[cd $(find %q -path '*/Item3/*' -name res.dat -printf '%%h\n' | grep %s) && rm res.dat &&
  cp $(find %q -path '*/Huiben/Category/1/*' | head -1) page_1.png && echo nothing > page_2.png]])
  :format(data, ask("Canvas", "match") == 1 and "Mobile" or "Pad", data)))
shelf.openBook(3)
assert(text "pageCount" == "1/2")
waitFor("endEgg", 15)
shelf.closeBook()

-- Without a network the stored shelf and the downloaded books open.
shelf.leave()
network(false)
shelf.open()
shelf.readPages(2)
network(true)
wait(20)
assert(#ask("strip", "lengths") == 6 and not exists "Item6", "the shelf was built twice")

-- The server has newer versions of the books. Until they can be downloaded, the old ones are read.
kill()
local list = data .. "/PicBookModule/Config/Res.txt"
local function outdated()
  local file = assert(io.open(list))
  local content = file:read "a"
  file:close()
  return select(2, content:gsub('"UpdateLevel":true', ""))
end
assert(os.execute(([[sed -i 's|/[^"/]*\.zip","DownloadStatus":3|/former.zip","DownloadStatus":3|g' %q]]):format(list)))
start.again()
start.openLiteracy()
shelf.open()
waitUntil(function() return outdated() > 0 end, 10, "the newer list")
local before = outdated()
network(false, true)
shelf.openBook(2)
shelf.waitPage(2)
shelf.quit()
network(true, true)
shelf.openBook(2)
shelf.quit()
waitUntil(function() return outdated() == before - 1 end, 10, "the newer version")
