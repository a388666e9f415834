-- The map of the pinyin lessons: its pictures and spoken texts, and the templates of its four pages.
local course, story = use "pinyin/course", use "pinyin/story"
local landscapes, lettering = use "pinyin/landscapes", use "pinyin/lettering"

-- Where the mascot stands beside the button of the child's current lesson, in world units.
local markers = { { 0, .3 }, { 0, .8 }, { 0, .6 }, { 0, .8 }, { 0, 1.2 }, { 0, 1 }, { 0, .6 }, { 0, 1 }, { .2, .8 },
  { 0, .4 }, { .2, .5 }, { .2, 1.3 }, { -.2, .3 }, { 0, .8 }, { -.4, .4 }, { 0, 1.2 }, { 0, .9 }, { .3, 1.9 },
  { .5, 1.1 }, { .3, -.1 } }
-- The places of a page's five lessons, as shares of its width and height.
local places = { { .2, .43 }, { .37, .6 }, { .54, .41 }, { .71, .6 }, { .875, .43 } }
local padPlaces = { { .23, .42 }, { .39, .66 }, { .555, .4 }, { .72, .66 }, { .875, .42 } }
local nodeSize, padScale, markerPlace = { 240, 230 }, 1.2, { -88, -22 }
local pageColours = { "pinyin", "english", "literacy", "math" }

-- The lesson's sounds, in one or two lines of text.
local function titleLines(lesson)
  local short = { [8] = "g k h / j q x", [12] = "z c s / zh ch sh r", [17] = "an en in / un vn",
    [18] = "ang eng / ing ong", [19] = "-n -ng", [20] = "yuan yin / yun ying" }
  local letters = short[lesson.id] or lesson.new or lesson.spells
  local first, second = letters:match("(.*) / (.*)")
  return first and { first, second } or { letters }
end

local function plate(lesson, isLit)
  local colour = colours[pageColours[landscapes.pageOf(lesson.id)]]
  local face, inkOf = isLit and colours.milk or colours.asleep, isLit and ink or "#8A949C"
  local lines, written = titleLines(lesson), ""
  local left = lesson.new and -56 or -22
  for i, letters in ipairs(lines) do
    local size = lettering.fit(letters, 106 - left, #lines == 2 and 27 or 38)
    local base = #lines == 2 and i * 29 - 37 or size * .25
    written = written .. lettering.text(letters, (left + 108) / 2, base, size, inkOf)
  end
  if not lesson.new then written = written .. text("拼", -40, 9, 28, isLit and colour[2] or inkOf) end
  return box(-120, -31, 240, 72, 34, face[2]) .. box(-120, -39, 240, 72, 34, face[1]) ..
    circle(-86, -3, 26, isLit and colour[1] or "#B4C0BB") .. lettering.text(tostring(lesson.id), -86, 7, 28, white) ..
    written
end

local stands = {
  ellipse(0, 14, 116, 30, white, .45) .. ellipse(0, 8, 102, 27, "#EFCB8E") .. ellipse(0, 0, 100, 25, "#FBE3B8") ..
    ellipse(0, -5, 76, 17, "#A9E2A0"),
  ellipse(0, 10, 104, 28, "#6FBF76") .. ellipse(0, 0, 102, 26, "#DDF3CF"),
  ellipse(0, 10, 104, 28, "#D9BC84") .. ellipse(0, 0, 102, 26, "#F8E6BD"),
  landscapes.cloud(-40, 0, .8, "#E9E0FB", 1) .. landscapes.cloud(40, 0, .8, "#E9E0FB", 1) ..
    landscapes.cloud(-40, -7, .8, white, 1) .. landscapes.cloud(40, -7, .8, white, 1),
}

for id, lesson in ipairs(course.lessons) do
  local title = "Main/main_level_title/main_level_title_" .. id
  centred(title .. "_on", 244, 84, plate(lesson, true), { scale = 1.5 })
  if id > 1 then centred(title .. "_off", 244, 84, plate(lesson, false), { scale = 1.5 }) end
  centred("Main/Map/place_" .. id, 240, 200,
    at(0, 52, stands[landscapes.pageOf(id)]) .. thing(story[id].landmark, 0, -22, 146), { scale = 1.5 })
  voice("main/main_level" .. id, ("第%d节，%s。"):format(id, story[id].name))
end

local function star(fill, edge)
  local outline = "M0 -15L4.6 -5.6L15 -4.2L7.5 3.1L9.3 13.4L0 8.5L-9.3 13.4L-7.5 3.1L-15 -4.2L-4.6 -5.6Z"
  local function layer(colour) return shape(outline, colour) .. line(outline, 6, colour) end
  return at(0, 3, layer(edge)) .. layer(fill)
end
centred("Star/mainstar1", 40, 44, star("#E4E9E6", "#C6D1CC"), { scale = 2 })
centred("Star/mainstar2", 40, 44, star("#FFD75E", "#E69425"), { scale = 2 })
centred("Main/Map/rabbit", 72, 72, group(thing("rabbit", 0, 0, 72), { transform = "scale(-1,1)" }))
centred("Main/Map/rocket", 100, 100, thing("rocket", 0, 0, 76, 45))
centred("Main/Map/cloud", 160, 100, landscapes.cloud(0, -2, 1))
voice("main/main_nogetcup", "先学完前面的关卡，再来这里吧。")
voice("main/main_nostudy", "先学完这一节，再来练习吧。")
voice("main/main_daycomplete", "今天学完啦，明天再来玩吧。")

local function image(name, path, anchor, size)
  return { name = name, rect = { anchor = anchor, size = size }, Image = { picture = "Sprites/" .. path } }
end

local function thingPath(name, size)
  if name == "cloud" then return "Main/Map/cloud", { size * 1.6, size } end
  things { size .. "/" .. name }
  return ("Things/%d/%s"):format(size, name), { size, size }
end

local function node(id, place, padPlace)
  -- Shifts the button's origin, so that the position in `markers` puts the mascot at the same place beside each button.
  local origin = { markerPlace[1] - markers[id][1] * 100, markerPlace[2] - markers[id][2] * 100 }
  local picture = image("place", "Main/Map/place_" .. id, { .5, .5 }, { 240, 200 })
  local title = image("leveltitle", ("Main/main_level_title/main_level_title_%d_%s"):format(id,
    id == 1 and "on" or "off"), { .5, .5 }, { 244, 84 })
  picture.rect.at, title.rect.at = { 0, 24 }, { 0, -80 }
  return { name = "Level" .. id, Button = {}, Image = { color = "#FFFFFF00", catchesTouches = true },
    rect = { anchor = place, at = origin, size = nodeSize,
      pivot = { .5 + origin[1] / nodeSize[1], .5 + origin[2] / nodeSize[2] } },
    pad = { rect = { anchor = padPlace, at = { origin[1] * padScale, origin[2] * padScale } }, scale = padScale },
    on = { click = ("MainLevelUI.OnClickLevel(%d)"):format(id) }, children = { picture, title } }
end

-- Makes a thing on the map sway once whenever the map's script sets the parameter "playing".
local function swaying(object)
  object.Animator = { start = "rest", states = {
    rest = { length = .1, changes = { { to = "sway", parameter = "playing" } } },
    sway = { length = 1.2, next = "rest",
      tracks = { ["."] = { turn = { { 0, 0 }, { .3, 9 }, { .7, -7 }, { 1.2, 0 } } } } } } }
  return object
end

-- The objects that the component MainAnim moves on each map page. Each one has the
-- name of the component's field, the name and the size of its picture, and its distance from the middle of the left
-- edge: on phones and, if it differs, on tablets.
-- `shift` moves all objects of a page to the side.
local movers = {
  { { "boat", "sailboat", 84, { 1100, 190 }, { 1000, 270 } } },
  { { "rabbit", "Main/Map/rabbit", 72, { 1040, -224 }, { 1040, -290 }, mirrored = true },
    shift = -190 },  -- so that the rabbit hops between the two groups of buttons
  { { "fish1", "tropical-fish", 72, { 900, 190 }, { 900, 335 } }, { "fish2", "fish", 60, { 900, -280 } } },
  { { "ship1", "Main/Map/rocket", 100, { 300, 200 }, { 300, 335 } },
    { "ship2", "flying-saucer", 72, { 900, 205 }, { 900, 335 } } },
}

local function page(number)
  picture("Main/Map/ground_" .. number, 1560, 720, landscapes.grounds[number](1560, 720, number), { scale = .75 })
  local children = { { name = "ground", rect = { fill = 0 },
      Image = { picture = "Sprites/Main/Map/ground_" .. number } } }
  local anim, details = { animaCategory = number, animators = {} }, landscapes.details[number]
  local function addDetail(name, anchor, size)
    local path, box = thingPath(name, size)
    local object = swaying(image("detail" .. #children, path, anchor, box))
    table.insert(anim.animators, object.name)
    table.insert(children, object)
  end
  for i, x in ipairs { .2, .55, .9 } do addDetail(details.above[i], { x, .79 + i % 2 * .03 }, 64) end
  -- Two things on the ground. On the first page they lie on the beach, where no button covers half of them.
  for i, x in ipairs(number == 1 and { .525, .622 } or { .36, .72 }) do
    addDetail(details.below[i], { x, number == 1 and .06 or .27 }, 56)
    if number == 1 then children[#children].pad = { rect = { anchor = { .355 + i * .047, .06 } } } end
  end

  local moving = { name = "movers", rect = { anchor = { 0, .5 }, size = { 0, 0 } }, children = {} }
  moving.rect.at = { movers[number].shift or 0, 0 }
  for i, mover in ipairs(movers[number]) do
    local path = mover[2]:find("/") and mover[2] or thingPath(mover[2], mover[3])
    moving.children[i] = image(mover[1], path, { .5, .5 }, { mover[3], mover[3] })
    moving.children[i].rect.at, moving.children[i].mirrored = mover[4], mover.mirrored
    moving.children[i].pad = mover[5] and { rect = { at = mover[5] } }
    anim[mover[1]] = "movers/" .. mover[1]
  end
  table.insert(children, moving)

  -- Stepping stones between neighbouring lessons.
  for i = 1, #places - 1 do
    for _, share in ipairs { .36, .5, .64 } do
      local function between(list)
        return { list[i][1] + (list[i + 1][1] - list[i][1]) * share,
          list[i][2] + (list[i + 1][2] - list[i][2]) * share }
      end
      table.insert(children, { name = "stone", Image = { color = "#FFFFFFB0", radius = 8 },
        rect = { size = { 26, 16 }, at = { 0, -20 }, anchor = between(places) },
        pad = { rect = { anchor = between(padPlaces) } } })
    end
  end
  for i, place in ipairs(places) do table.insert(children, node((number - 1) * 5 + i, place, padPlaces[i])) end
  return { name = "PanelCategory" .. number, Mask = {}, MainAnim = anim, children = children,
    rect = { anchor = { { (number - 1) / 4, 0 }, { number / 4, 1 } }, size = { 0, 0 } } }
end

for number, name in ipairs(story.pages) do
  make("text", ("Prefabs/Main/MapPage%d.json"):format(number), encode(page(number)))
  voice("main/main_category" .. number, name)
end
make("text", "Prefabs/Main/MapMarkers.json", encode { MainLevelUI = { arrLevelTags = markers } })

-- The music of each map page: for each bar the chord's root and the melody. It is played twice.
local tunes = {
  { "marimba", .5, { 48, 76, 79, 84, 79 }, { 53, 81, 77, 72, 77 }, { 48, 79, 76, 72, 76 }, { 43, 74, 79, 74 },
    { 48, 76, 79, 84, 79 }, { 45, 81, 76, 72, 76 }, { 43, 74, 71, 67, 74 }, { 48, 72, 72 } },
  { "flute", .55, { 48, 72, 74, 76, 79 }, { 45, 81, 79 }, { 53, 77, 76, 74, 72 }, { 43, 74 },
    { 48, 76, 74, 72, 67 }, { 53, 69, 72 }, { 43, 74, 76, 74, 71 }, { 48, 72 } },
  { "bell", .7, { 45, 76, 72 }, { 53, 77, 81 }, { 48, 79, 76 }, { 43, 74 },
    { 45, 72, 76 }, { 53, 81, 77 }, { 43, 74, 71 }, { 48, 72 } },
  { "bell", .55, { 53, 81, 84, 81, 77 }, { 48, 79, 84 }, { 50, 77, 81, 77, 74 }, { 45, 76 },
    { 53, 72, 77, 81, 84 }, { 48, 79, 76 }, { 43, 74, 77, 79, 83 }, { 48, 84 } },
}
for number, score in ipairs(tunes) do
  local notes, bars = {}, #score - 2
  for bar = 0, 2 * bars - 1 do
    local line = score[bar % bars + 3]
    local length = 4 / (#line - 1)
    notes[#notes + 1] = { bar * 4, line[1], 3, .5, "bass" }
    for beat, lift in ipairs(bar < bars and { 19 } or { 19, 24, 19 }) do
      notes[#notes + 1] = { bar * 4 + beat, line[1] + lift, .5, .16, "marimba" }
    end
    for i = 2, #line do notes[#notes + 1] = { bar * 4 + (i - 2) * length, line[i], length * .9, .5, score[1] } end
  end
  tune(("main/main_category%d_bg"):format(number), notes,
    { beat = score[2], room = 40, level = -14, length = bars * 8 * score[2] })
end
