-- The 20 pinyin lessons on the server: their rows, and for each a package of games, of films and of writing.
local course, units, story = use "pinyin/course", use "pinyin/units", use "pinyin/story"
local rounds, films = use "pinyin/rounds", use "pinyin/lesson_films"
local landscapes, lettering = use "pinyin/landscapes", use "pinyin/lettering"

local games = {
  hear = { "Hear", "听一听，是哪[na3]一个？" },
  pair = { "Pair", "听一听，找到它的图片。" },
  tone = { "Tone", "听一听，是第几[ji3]声？" },
  join = { "Join", "听一听，把它拼出来。" },
}
for name, game in pairs(games) do voice("Pinyin/Games/" .. name, game[2]) end
for tone = 1, 4 do
  voice(("common/letter/%d_o"):format(tone), "wo", "wo" .. tone)
  centred("Pinyin/Games/tone_" .. tone, 110, 80, lettering.mark(tone, 42, 16, colours.literacy[1]), { scale = 2 })
end

-- Writes a value as Lua source code.
local function quoted(value)
  if type(value) ~= "table" then return ("%q"):format(value) end
  local members = {}
  for key, member in pairs(value) do
    if type(key) == "string" then members[#members + 1] = key .. "=" .. quoted(member) end
  end
  for _, member in ipairs(value) do members[#members + 1] = quoted(member) end
  return "{" .. table.concat(members, ",") .. "}"
end

-- The path of a scene's bundle in a package; only those of lesson 1 lack the ending ".scene".
local function sceneEntry(id, name) return "resource_android/" .. name .. (id == 1 and "" or ".scene") end

local function thingFile(name, size) return pictureFile(size, size, thing(name, size / 2, size / 2, size)) end

local function gameEntries(id)
  local assets = { ["Sprites/scenery.png"] = pictureFile(1760, 720, landscapes.scenery(id, 1760)) }
  local files, all = {}, {}
  for number, place in ipairs(story[id]) do
    all[number] = rounds[place.game](id)
    if #all[number] == 0 then complain(("pinyin: game %d of lesson %d has no questions"):format(number, id)) end
    for _, round in ipairs(all[number]) do
      for _, pair in ipairs(round.pairs or {}) do
        assets["Sprites/" .. pair.picture .. ".png"] = thingFile(pair.picture, 180)
      end
      if round.picture then
        files["Common/level_spell/" .. round.picture .. ".png"] = thingFile(round.picture, 220)
      end
    end
    assets[("Sprites/place_%d.png"):format(number)] = thingFile(place.picture, 220)
    files[sceneEntry(id, "scene_" .. number)] = sceneBundle("scene_" .. number, { use = "PinyinGames/Stage",
      with = { game = "Pinyin." .. games[place.game][1], number = tostring(number), title = place.title,
        scenery = "Sprites/scenery", place = "Sprites/place_" .. number } })
  end
  files["dll/ZefProject.dll"] = scripts { "lessons/LessonGame", "pinyin/Game", "pinyin/Hear", "pinyin/Pair",
    "pinyin/Tone", "pinyin/Join" } ..
    "Rounds = " .. quoted(all) .. "\n"
  return levelEntries { assets = assets, files = files }
end

-- The writing scenes of a lesson. In lessons 1 to 5 each letter is first shown and then written; up to lesson 13 it is
-- only written; later lessons, whose sounds have several letters, use a scene with a hint.
local function writeEntries(id, names)
  local assets, files, count = {}, {}, 0
  local kinds = id <= 5 and { "Teaching", "NewVersion" } or id <= 13 and { "NewVersion" } or { "Older" }
  for i, name in ipairs(names) do
    local unit, sound = units[name], ("Audios/LetterAudio_%d_%d"):format(id, i)
    assets[sound .. ".mp3"] = voiceFile(unit.shown, unit.spoken)
    for _, kind in ipairs(kinds) do
      count = count + 1
      files[sceneEntry(id, "writescene_" .. count)] = sceneBundle("writescene_" .. count, { use = "Tracing/" .. kind,
        with = { letters = unit.shown, voice = sound, trail = kind ~= "Teaching" and (id + i) % 6 or nil } },
        nil, 4.2)  -- half the height that the camera shows on tablets, so that the letters fit below the buttons
    end
  end
  return levelEntries { resources = "writeresources", assets = assets, files = files }, id <= 13 and "1.3" or "1.0"
end

local function preview(id, place)
  local scenery = '<svg width="390" height="270" viewBox="0 0 1040 720">' .. landscapes.scenery(id, 1040) .. "</svg>"
  return address(pictureFile(390, 270,
      scenery .. circle(195, 132, 104, white, .45) .. thing(place.picture, 195, 132, 170)))
end

-- The picture of the lesson's sounds on the four-line grid, in one or two rows.
local function subject(lesson)
  local names, half = lesson.about, #lesson.about // 2
  local rows = { table.concat(names, " ") }
  if #rows[1] > 13 then rows = { table.concat(names, " ", 1, half), table.concat(names, " ", half + 1) } end
  local size, drawn = #rows == 1 and 120 or 68, box(0, 0, 640, 260, 56, white)
  for _, letters in ipairs(rows) do size = lettering.fit(letters, 560, size) end
  for row, letters in ipairs(rows) do
    local middle = 130 + (row - (#rows + 1) / 2) * 118
    for i = -1.5, 1.5 do drawn = drawn .. line(("M30 %gH610"):format(middle + i * size * .52), 3, "#C4E6FB") end
    drawn = drawn .. lettering.text(letters, 320, middle + size * .26, size, colours.pinyin[2])
  end
  return address(pictureFile(640, 260, drawn))
end

local written = {}
for _, activity in ipairs(course.write) do
  written[activity.lesson] = written[activity.lesson] or {}
  table.move(activity.units, 1, #activity.units, #written[activity.lesson] + 1, written[activity.lesson])
end

for id, lesson in ipairs(course.lessons) do
  local row = { scene_id = id, name = story[id].name, pinyin_image = subject(lesson) }
  for number, place in ipairs(story[id]) do
    row["preview_image" .. number], row["preview_title" .. number] = preview(id, place), place.title
    voice(("levelscene/level%d_%d"):format(id, number), place.title)
  end
  list("pinyin/scene", { row })

  local function offer(kind, firstId, entries, version)
    listPackage("pinyin/res", { res_id = tostring(firstId + id), scene_id = id, type = kind, ver = version },
      ("pinyin/%s%d"):format(kind, id), entries)
  end
  offer("game", 1000, gameEntries(id))
  offer("video", 2000, films.entries(id))
  if written[id] then offer("write", 3000, writeEntries(id, written[id])) end
end
