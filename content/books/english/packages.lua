-- The book of each English lesson: its row in the list, its cover and its package.
local course, stagings = use "english/course", use "books/english/stagings"
local art, draw = use "books/english/illustrations", use "english/drawings"
local W, H, View = art.Width, art.Height, 1680
local Parts = "EnglishPrefabs/EnglishBook/"

local function sceneOf(id, page)
  local staged = stagings[id][page] or course[id].book[page][3]
  return art.place(staged.on or stagings[id].on, id), art.things(staged)
end

-- The pictures of two facing pages. The right one has a sheet of paper for the sentence.
local function pagesOf(place, things)
  local sheet = box(W + 44, 120, W - 88, 290, 44, ink, .08) .. box(W + 44, 112, W - 88, 290, 44, "#FFFDF6")
  return pictureFile(W, H, place .. things, { scale = 1.5 }), pictureFile(W, H, place .. sheet, { left = W })
end

local function coverOf(id)
  local place, things = sceneOf(id, stagings[id].cover or 1)
  return place .. things
end

local function posterOf(id, cover)
  local clip = '<clipPath id="cover">' .. box(0, 0, W, H, 36, white) .. "</clipPath>"
  local green = colours.english
  return pictureFile(1200, 675, backdrop("english", 2, 1200, 675) .. clip ..
    at(110, 70, box(-18, -18, W + 36, H + 36, 50, white) .. group(cover, { clip_path = "url(#cover)" }), .68, -4) ..
    box(540, 80, 590, 120, 60, green[2]) .. box(540, 70, 590, 120, 60, green[1]) ..
    text("我会读绘本啦！", 845, 154, 66, white) .. box(540, 226, 590, 96, 48, white, .9) ..
    draw.words(course[id].book.title, 835, 274, 48, ink))
end

local function assetsOf(id, cover)
  local book, folder = course[id].book, ("book%d/"):format(id)
  local assets, pages, strip = {}, { { name = "Page0", use = Parts .. "Page" } }, {}
  for s, sentence in ipairs(book) do
    local with = { left = folder .. "Sprites/left" .. s, right = folder .. "Sprites/right" .. s,
      sentence = sentence[1], translation = sentence[2], number = ("%d / %d"):format(s, #book) }
    assets[with.left .. ".png"], assets[with.right .. ".png"] = pagesOf(sceneOf(id, s))
    assets[("%sAudios/%d.mp3"):format(folder, s - 1)] = voiceFile(sentence[1])
    table.insert(pages, { name = "Page" .. 2 * s - 1, use = Parts .. "LeftPage", with = { left = with.left } })
    table.insert(pages, { name = "Page" .. 2 * s, use = Parts .. "RightPage",
      with = { right = with.right, sentence = with.sentence, translation = with.translation, number = with.number } })
    strip[s] = { name = "spread" .. s, use = Parts .. "Spread", with = with, rect = { at = { (s - 1) * View, 0 } } }
  end
  table.insert(pages, { name = "Page" .. #pages, use = Parts .. "Page" })
  table.insert(pages, { name = "Narrator", AudioSource = {}, ZefScriptBehaviour = { scriptName = "Books.Narrator",
    valueParams = { { name = "folder", value = folder } } } })
  local function template(name, object) assets[folder .. "Prefabs/" .. name .. ".json"] = encode(object) end
  template("pages", { rect = { size = { 0, 0 } }, children = pages })
  for _, name in ipairs { "recordContent", "wordContent" } do
    template(name, { rect = { anchor = { 0, 1 }, pivot = { 0, .5 }, size = { #book * View, 720 } }, children = strip })
  end
  template("shareBg", { use = Parts .. "Cover", with = { title = book.title,
    picture = folder .. "Sprites/left" .. (stagings[id].cover or 1) } })
  assets[("%sPrefabs/sharehb000%d.png"):format(folder, id)] = posterOf(id, cover)
  return assets
end

for id, lesson in ipairs(course) do
  local cover = coverOf(id)
  local icon = picture("bookicon/" .. id, 260, 229, at(0, -26, cover, .5), { scale = 1.25 })
  list("english/book/list", { { book_id = id, name = lesson.book.title, image = address(icon) } })
  listPackage("english/book/package", { item_id = id }, "english/book" .. id,
    levelEntries { assets = assetsOf(id, cover), scripts = { "books/Narrator" } })
end
