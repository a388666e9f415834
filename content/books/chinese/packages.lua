-- The catalogue of the Chinese books and their packages. Ids count through all categories of four books each: book 3 of
-- category 2 has the id 7.
local scenery, draw = use "books/chinese/scenery", use "books/chinese/drawings"
local password = assert(read("assets/config/build.json"):match '"picBookPassword": "(.-)"')

local devices = {
  Mobile = { width = 1560, height = 720, ground = 555, scale = 1, pixels = 1, words = 62 },
  Pad = { width = 960, height = 720, ground = 565, scale = .78, pixels = 2, words = 48 },
}
-- The size of a page's picture in books 9 to 16. Phones show the middle 720 pixels of its height, tablets the middle
-- 1160 × 870.
local textView = { width = 1560, height = 1170, ground = 785, scale = .95 }

local function titlePage(book, view, new)
  return scenery.cover(book, view, 38) ..
    at(view.width / 2, view.ground - 405 * view.scale, scenery.words(book.title, 88 * view.scale, new))
end

local function filmOf(book, id)
  local story, together = { world = "literacy", look = id }, { say = {}, caption = false }
  for i, new in ipairs(book.new) do
    local shown = { new[2], count = new.count, columns = 3, size = new.size, does = "hop" }
    if new[2]:find "^@" then shown = { drawing = draw.of(new[2], 280), size = 360, does = "hop" } end
    story[i] = { say = new[1] .. "。", caption = false, seconds = 2.2, shown, { text = new[1] } }
    together[i], together.say[i] = { text = new[1] }, new[1] .. "。"
  end
  story[#story + 1] = together
  return film(story)
end

local function pageBook(book, id)
  local entries, new, video = {}, {}, filmOf(book, id)
  for _, character in ipairs(book.new) do new[character[1]] = true end
  for device, view in pairs(devices) do
    local function file(body) return pictureFile(view.width, view.height, body, { scale = view.pixels }) end
    local inside = { ["page_1.png"] = file(titlePage(book, view, new)), ["title.mp3"] = voiceFile(book.title),
      ["video.mp4"] = video }
    for n, page in ipairs(book) do
      inside[("page_%d.png"):format(n + 1)] = file(scenery.picture(page, view) ..
        at(view.width / 2, 640, scenery.words(page.says, view.words, new)))
      inside[("v%d.mp3"):format(n)] = voiceFile(page.says)
    end
    entries[device .. "/res.dat"] = { zip = inside, password = password }
  end
  return entries
end

local function textBook(book)
  local function file(body) return pictureFile(textView.width, textView.height, body) end
  local inside = { ["1.jpg"] = file(titlePage(book, textView, {})), ["1.mp3"] = voiceFile(book.title) }
  local names, texts = { "1" }, {}
  for n, page in ipairs(book) do
    local name, words = tostring(n + 1), plainText(page.says)
    names[n + 1] = name
    inside[name .. ".jpg"], inside[name .. ".mp3"] = file(scenery.picture(page, textView)), voiceFile(page.says)
    texts[n] = { text = words, belong_page = name, font_size = "64", fade_speed = "2.4", rect_transform_pos = "0,-282",
      rect_transform_size = ("%d,110"):format(utf8.len(words) * 66 + 60) }
  end
  inside["subText.json"] = encode { datas = texts }
  names = table.concat(names, ",")
  inside["server_setting.json"] = encode { ver = 1, datas = { { png_name = names, audioclip_name = names } } }
  return { ["res0.dat"] = { zip = inside } }
end

-- A small picture of a book with its spine, as it stands on the shelf.
local function thumb(book, colour)
  local page = { backdrop = book.look or book[1].backdrop, things = {} }
  local places = ({ { { 0, 0, 68 } }, { { -.14, .22, 54 }, { .21, -.1, 42 } },
    { { 0, .55, 40 }, { -.23, -.1, 38 }, { .23, -.1, 38 } } })[#book.cover]
  for i, name in ipairs(book.cover) do
    local x, y, size = table.unpack(places[i])
    page.things[i] = { name, x, y, size * (draw.share(name) + 1) / 2 / draw.growth(name) }
  end
  local front = at(0, 0, scenery.picture(page, { width = 560, height = 660, ground = 580, scale = 1 }), .3)
  return pictureFile(196, 214, '<clipPath id="front">' .. box(0, 0, 168, 194, 12) .. "</clipPath>" ..
    box(0, 4, 196, 210, 16, colour[2]) .. box(14, 196, 178, 13, 5, paper) .. box(0, 0, 196, 202, 16, colour[1]) ..
    at(24, 4, group(front, { clip_path = "url(#front)" })) .. line("M6 30h11M6 42h11M6 160h11M6 172h11", 4, white, nil,
      .6),
    { scale = 1.5 })
end

-- The upright sign with a section's name on the shelf.
local function sign(name, emblem, colour)
  local characters, drawn = charactersOf(name), ""
  for i, character in ipairs(characters) do
    drawn = drawn .. text(character, 64, 320 + (i - (#characters + 1) / 2) * 76, 62, white)
  end
  return box(0, 10, 128, 470, 44, colour[2]) .. box(0, 0, 128, 470, 44, colour[1]) .. circle(64, 72, 50, paper) ..
    at(64, 72, draw.of(emblem, 72)) .. drawn
end
picture("Books/featured", 128, 480, sign("推荐", "star", colours.literacy), { scale = 1.5 })
picture("Books/no_header", 128, 480, sign("绘本", "books", colours.knowledge), { scale = 1.5 })

local looks = { { "deciduous-tree", colours.english }, { "rabbit-face", colours.pinyin },
  { "house-with-garden", colours.knowledge }, { "crown", colours.math } }
local id = 0
for number, category in ipairs(use "books/chinese/table") do
  local emblem, colour = table.unpack(looks[number])
  list("chinese/huiben-v2/category", { { category_id = number, name = category.name,
    image = address(pictureFile(128, 480, sign(category.name, emblem, colour), { scale = 1.5 })) } })
  for place, book in ipairs(category.books) do
    id = id + 1
    list("chinese/huiben-v2/list", { { huiben_id = id, category_id = number, name = plainText(book.title),
      image = address(thumb(book, colour)), rank = 100 - id, elite = place == 1 and 1 or 0 } })
    listPackage("chinese/huiben-v2/package", { package_id = id, item_id = id, huiben_id = id }, "books/chinese" .. id,
      category.kind == "page" and pageBook(book, id) or textBook(book))
  end
end
