-- The pictures on the pages of the Chinese books: a backdrop, and in front of it the people and objects that the page's
-- sentence names.
local draw = use "books/chinese/drawings"

-- One wavy layer of a backdrop. A `view` has the picture's `width` and `height`, the `ground` line on which things
-- stand, and their `scale`.
local function wave(view, above, swell, turn, colour)
  local points = {}
  for x = 0, view.width + 19, 20 do
    local phase = (x - view.width / 2) / 210
    points[#points + 1] = ("%d %.1f"):format(x,
      view.ground - above + swell * (math.sin(phase + turn) + .4 * math.sin(phase * 2 + 2 * turn)))
  end
  return shape(("M%s V%d H0Z"):format(table.concat(points, " L"), view.height), colour)
end

local function scatter(view, count, top, bottom, piece)
  local drawn = {}
  for i = 1, math.floor(count * view.width / 1560) do
    drawn[i] = at((i - chance(i + top)) * 1560 / count, top + (bottom - top) * chance(i * 3 + bottom), piece(i))
  end
  return table.concat(drawn)
end

local function wash(view, from, to)
  return gradient("sky", from, to) .. box(0, 0, view.width, view.ground, 0, "url(#sky)") ..
    box(0, view.ground - 1, view.width, view.height, 0, to)
end

local function clouds(view)
  local puff = group(cloudPuff(), { fill = white, opacity = .6 })
  return at(view.width / 2 - 440 * view.scale, view.ground - 400, puff, .8) .. at(view.width / 2 + 480 * view.scale,
    view.ground - 340, puff, .6)
end

local function flowers(view)
  return scatter(view, 16, view.ground + 10, view.height - 10, function(i)
    return group(circle(-6, 0, 5) .. circle(6, 0, 5) .. circle(0, -6, 5) .. circle(0, 6, 5),
      { fill = i % 3 == 0 and "#FFD3DC" or white, opacity = .85 }) .. circle(0, 0, 4, "#FFD75E")
  end)
end

local green = { "#C9EEC2", "#A9E2A0", "#8FD68F", tree = "#86CF94" }
local dusk = { "#E8CFA0", "#C9CC8A", "#A8C27E", tree = "#A9B078" }
local dark = { "#5C66A8", "#4F5A9E", "#444E8E", tree = "#46608F", trunk = "#3A437F" }
local function hills(view, ground)
  local trees = ""
  for _, place in ipairs { { -690, 1.25 }, { -560, .75 }, { 545, .65 }, { 670, 1.1 } } do
    local crown = circle(-30, -84, 38) .. circle(30, -84, 38) .. circle(0, -118, 48)
    trees = trees .. at(view.width / 2 + place[1] * view.scale, view.ground - 85,
      box(-9, -70, 18, 74, 8, ground.trunk or "#C9A57C") .. group(crown, { fill = ground.tree }), place[2] * view.scale)
  end
  return wave(view, 175, 24, 1, ground[1]) .. wave(view, 110, 14, 3.4, ground[2]) .. trees ..
    wave(view, 48, 7, 5, ground[3])
end

local function indoors(view, wall, floor, outside, sight)
  local window = box(-92, -92, 184, 184, 22, white) .. box(-80, -80, 160, 160, 14, outside) .. thing(sight, 0, 0, 96) ..
    box(-108, 84, 216, 18, 9, "#E8C890")
  local middle = view.width / 2
  return box(0, 0, view.width, view.height, 0, wall) ..
    scatter(view, 26, 10, view.ground - 150, function() return circle(0, 0, 9, white, .25) end) ..
    box(0, view.ground - 70, view.width, view.height, 0, floor) .. box(0, view.ground - 84, view.width, 18, 0, white,
      .7) ..
    ellipse(middle, view.ground + 6, 520 * view.scale, 52, white, .35) ..
    at(middle + 430 * view.scale, view.ground - 350 * view.scale, window, .8 * view.scale)
end

-- Each backdrop gives two drawings: the sky, and the landscape in front of it.
local backdrops = {}
function backdrops.day(view) return wash(view, "#8FD9FF", "#E6F8FF"), hills(view, green) .. flowers(view) end
function backdrops.meadow(view)
  return wash(view, "#9FE2F5", "#F0FCF4") .. clouds(view), hills(view, green) .. flowers(view)
end
function backdrops.morning(view)
  return wash(view, "#BFE6FF", "#FFE9C4") .. clouds(view), hills(view, green) .. flowers(view)
end
function backdrops.evening(view) return wash(view, "#9C86C8", "#FFD0A0"), hills(view, dusk) end
function backdrops.night(view)
  local stars = scatter(view, 44, 0, view.ground - 200, function(i) return circle(0, 0, 1.5 + i % 3, white, .55) end)
  return wash(view, "#2E3A78", "#7A7CC4") .. stars, hills(view, dark)
end
function backdrops.rain(view)
  local drops = scatter(view, 60, 0, view.ground, function() return line("M0 0l-8 26", 5, white, nil, .6) end)
  return wash(view, "#93AECB", "#DCEAF2"), hills(view, green) .. drops
end
function backdrops.hilltop(view)
  local middle, ground = view.width / 2, view.ground
  local function peak(x, size)
    return at(x, ground + 80, shape("M-330 0L-30 -370Q0 -400 30 -370L330 0Z", "#B5D8E8") ..
      shape("M-95 -290L-30 -370Q0 -400 30 -370L95 -290L45 -305L0 -275L-45 -305Z", white), size)
  end
  return wash(view, "#8FD9FF", "#E6F8FF") .. peak(middle - 520 * view.scale, 1) .. peak(middle + 560 * view.scale, .85),
    wave(view, -60, 14, 2, green[1]) .. ellipse(middle, ground + 520, 900 * view.scale, 630, green[3])
end
function backdrops.river(view)
  local ripples = scatter(view, 14, view.ground - 80, view.height,
    function() return box(-30, 0, 60, 6, 3, white, .55) end)
  return wash(view, "#8FD9FF", "#E6F8FF") .. clouds(view), wave(view, 240, 22, 1, green[1]) ..
    wave(view, 180, 10, 3, green[2]) .. wave(view, 115, 6, 2, "#9BDCF7") .. wave(view, 30, 8, 4, "#7CCEF4") .. ripples
end
function backdrops.underwater(view)
  local bubbles = scatter(view, 20, 20, view.ground - 60, function(i) return circle(0, 0, 5 + i % 4 * 3, white, .3) end)
  local weed = scatter(view, 9, view.ground, view.ground + 30, function(i)
    return at(0, 0, line("M0 0q-20 -30 0 -60t0 -60M24 0q16 -22 0 -44t0 -36", 12, "#4DBFA6"), .6 + i % 3 * .2)
  end)
  return wash(view, "#C4F1FA", "#8AD8EE") .. bubbles, wave(view, 10, 10, 1, "#FBE3B8") .. weed
end
function backdrops.room(view) return indoors(view, "#DDF1F0", "#F3D3A2", "#A8E1FF", "cloud"), "" end
function backdrops.bedroom(view) return indoors(view, "#8A8CCB", "#6F70B0", "#2E3A78", "crescent-moon"), "" end

local scenery = {}

function scenery.picture(page, view)
  local sky, land = backdrops[page.backdrop](view)
  local far, near = "", ""
  local hasShadows = page.backdrop ~= "river" and page.backdrop ~= "underwater"
  for _, item in ipairs(page.things) do
    local size = item[4] * 7.2 * view.scale * draw.growth(item[1])
    local x, foot = view.width / 2 + item[2] * 550 * view.scale, view.ground - item[3] * 400 * view.scale
    local drawn = at(x, foot - size * .46, group(draw.of(item[1], size), { transform = item.flip and "scale(-1,1)" }))
    if item.badge then drawn = circle(x, foot - size * .46, size * .68, white, .92) .. drawn end
    if item[3] == 0 and hasShadows and size < 500 * view.scale and not item[1]:find "net" then
      drawn = ellipse(x, foot, size * .36, size * .04, ink, .1) .. drawn
    end
    if item.far then far = far .. drawn else near = near .. drawn end
  end
  return sky .. far .. land .. near
end

-- Draws a book's cover, with the people and objects of the book side by side.
function scenery.cover(book, view, size)
  local things, count = {}, #book.cover
  size = size * (count == 1 and 1.1 or count == 2 and 1 or .7)
  for i, name in ipairs(book.cover) do
    things[i] = { name, (i - (count + 1) / 2) * size / 74, 0, size * draw.share(name) / draw.growth(name) }
  end
  return scenery.picture({ backdrop = book.look or book[1].backdrop, things = things }, view)
end

-- Draws words on a card around the origin, with pinyin above them. The characters in `new` are red.
function scenery.words(sentence, size, new)
  local characters, syllables = charactersOf(plainText(sentence)), (pinyinOf(sentence) or ""):gmatch "[%lü]+%d"
  local step = size * 1.14
  local width, drawn = #characters * step + size * .7, ""
  for i, character in ipairs(characters) do
    local x, colour = (i - (#characters + 1) / 2) * step, new[character] and colours.literacy[2] or ink
    drawn = drawn .. text(character, x, size * .6, size, colour)
    if isChinese(character) then
      drawn = drawn .. text(pinyin(syllables() or ""), x, -size * .42, size * .37, colour,
        { font_family = "Andika", font_weight = "normal" })
    end
  end
  return box(-width / 2, 8 - size, width, size * 2, size * .5, colours.cream[2]) ..
    box(-width / 2, -size, width, size * 2, size * .5, paper) .. drawn
end

return scenery
