-- The lists of albums, courses, questions and summaries on the local server, with their pictures, spoken texts and
-- films.
local art = use "knowledge/drawings"
local show = art.show
local tints = { "english", "knowledge", "literacy", "pinyin", "math" }
local pale = { english = "#DDF5E5", knowledge = "#FFEFCB", literacy = "#FFE3DC", pinyin = "#DCF0FD", math = "#E9E3FC" }
local looks = { "day", "spring", "autumn", "day", "spring" }

local function pictured(width, height, body,
  scale) return address(pictureFile(width, height, body, { scale = scale })) end
local function spoken(words) return address(voiceFile(words)) end

local function plate(width, height, pair, inner)
  return box(0, 14, width, height - 14, 44, pair[2]) .. box(0, 0, width, height - 14, 44, pair[1]) .. inner
end

local function card(tint, name, caption)
  return plate(360, 400, colours[tint], box(18, 18, 324, 290, 30, pale[tint]) .. circle(180, 163, 124, white, .7) ..
    show(name, 180, 163, 220) .. text(caption, 180, 361, 42, white))
end

local function title(name)
  local width = utf8.len(name) * 56 + 120
  return pictured(width, 104, box(0, 10, width, 94, 30, "#A2754C") .. box(0, 0, width, 94, 30, "#C99A66") ..
    box(12, 10, width - 24, 74, 22, paper) .. text(name, width / 2, 66, 54), 1.5)
end

local function answer(choice, isRight)
  local tick = circle(296, 46, 34, colours.english[2]) .. line("M279 46l12 13l22 -25", 9, white)
  return pictured(340, 370, plate(340, 370, isRight and colours.english or colours.milk,
    box(14, 14, 312, 328, 32, isRight and pale.english or white) .. show(choice[2], 170, 145, 230) ..
    text(plainText(choice[1]), 170, 318, 44) .. (isRight and tick or "")), 1.25)
end

local function prop(name, does)
  local own = name:match("^@(.+)")
  if own then return { drawing = art[own], scale = 1.4, size = 280, does = does } end
  return { name, does = does }
end

local function storyOf(course, look)
  local story = { world = "knowledge", look = look, pause = 1.3,
    { say = course.ask, prop(course.picture, "sway"),
      { "red-question-mark", size = 150, does = "pulse", comes = .6 } } }
  local again = { say = "你记住了吗？", pause = 1.6 }
  for i, fact in ipairs(course) do
    local shot = { say = fact.says }
    for k, name in ipairs(fact.shows) do
      shot[k] = prop(name, k == #fact.shows and "point" or "float")
      shot[k].comes = k > 1 and (k - 1) / #fact.shows * .7 or nil
    end
    story[i + 1], again[i] = shot, prop(fact.right[2], "hop")
  end
  story[#story + 1] = again
  return story
end

-- On which side the right answer of each question stands; no course has all of them on one side.
local sides = { { 0, 1, 1 }, { 1, 0, 1 }, { 1, 0, 0 }, { 0, 1, 0 }, { 1, 1, 0 }, { 0, 0, 1 } }

local function publishFacts(course, album_id, item_id)
  local gains = {}
  for i, fact in ipairs(course) do
    local side = sides[item_id % #sides + 1][i]
    local first, second = fact.right, fact.wrong
    if side == 1 then first, second = second, first end
    list("knowledge/question/all", { { question_id = item_id * 10 + i, album_id = album_id, item_id = item_id, sort = i,
      status = 1, question = plainText(fact.question), question_audio = spoken(fact.question),
      answer1_image = answer(first), answer1_audio = spoken(first[1]),
      answer2_image = answer(second), answer2_audio = spoken(second[1]),
      correct_image = answer(fact.right, true), correct_index = side } })
    list("knowledge/summary/all", { { item_id = item_id, audio = spoken(fact.says),
      image = pictured(256, 256, circle(128, 128, 128, "#F2FBFF") .. show(fact.right[2], 128, 128, 184)) } })
    gains[i] = plainText(fact.says)
  end
  return gains
end

local item_id = 0
for album_id, album in ipairs(use "knowledge/course") do
  local tint, look = tints[album_id], looks[album_id]
  list("knowledge/album/all", { { album_id = album_id, name = album.name, name_image = title(album.name),
    name_mp3 = spoken(album.name), image = pictured(360, 400, card(tint, album.picture, album.name), 1.25),
    report_name_image = pictured(240, 72, box(0, 0, 240, 72, 36, colours[tint][1]) .. circle(38, 36, 30, white) ..
      show(album.picture, 38, 36, 46) .. text(album.name, 146, 51, 42, white), 1.5) } })
  for sort, course in ipairs(album.courses) do
    item_id = item_id + 1
    local name, stars = plainText(course.name), ""
    for i = -1, 1 do stars = stars .. thing("star", 180 + i * 64, 274 - (i == 0 and 8 or 0), 64) end
    local cover = card(tint, course.picture, name)
    local small = pictured(240, 180, box(0, 0, 240, 180, 28, pale[tint]) .. show(course.picture, 120, 90, 150), 1.25)
    list("knowledge/album-item/list", { { item_id = item_id, album_id = album_id, name = name, sort = sort, status = 1,
      zhishi_point = #course, name_image = title(name), name_mp3 = spoken(course.name),
      question_mp3 = spoken(course.ask),
      normal_image = pictured(360, 400, cover, 1.25), finish_image = pictured(360, 400, cover .. stars, 1.25),
      zhishi_image = pictured(340, 340, circle(170, 170, 170, colours[tint][1]) .. circle(170, 170, 154, pale[tint]) ..
        show(course.picture, 170, 170, 220), 1.25),
      report_image = small, video = address(film(storyOf(course, look))) } })
    list("knowledge/share/item-data", { { item_id = item_id, name = name, album_name = album.name, share_image = small,
      zhishi_point = #course, zhishi_gain = publishFacts(course, album_id, item_id),
      background_image = pictured(640, 360, at(0, 0, backdrop("knowledge", look), .5)),
      report_url = "~/h5/zhishi/report.htm" } })
  end
end
