-- Functions for making films; docs/content.md shows how to write one. This file only lists the film files, which is
-- quick. The scripts in kit/film/ do the long work, and only for films that have changed.
local rules, direct

-- Lists everything that a film shows and says, including the SVG of named drawings. The film is made again only if this
-- list has changed.
local function describe(value, parts)
  if type(value) ~= "table" then
    value = tostring(value)
    parts[#parts + 1] = value:find "^@" and drawing(value:sub(2)) or value
    return parts
  end
  parts[#parts + 1] = "{"
  for _, member in ipairs(value) do describe(member, parts) end
  for name, member in pairs(value) do
    if type(name) == "string" then
      parts[#parts + 1] = name
      describe(member, parts)
    end
  end
  parts[#parts + 1] = "}"
  return parts
end

local function keyOf(story)
  if not rules then
    local sources = { read "content/mascot/panda.lua" }
    for _, path in ipairs(files("content/kit", ".lua")) do
      if not path:find "^drawings/" then sources[#sources + 1] = read("content/kit/" .. path) end
    end
    rules = digest(table.concat(sources))
  end
  return rules .. digest(table.concat(describe(story, {}), "\0"))
end

local function director()
  direct = direct or use "kit/film/director"
  return direct
end

local function asList(value) return type(value) == "table" and value or { value } end

local spokenFiles = {}
local function spoken(words, reading, pace)
  local key = words .. (reading or "") .. (pace or "")
  spokenFiles[key] = spokenFiles[key] or speech(".ogg", words, reading, pace)
  return spokenFiles[key]
end

-- Gives for each shot its spoken sentences and the numbers that are counted aloud after them, and a list of all sounds
-- of the film.
local function soundsOf(story)
  local sounds = { pop = built "Audios/Effects/pop.ogg", star = built "Audios/Effects/star.ogg" }
  if story.music ~= false then sounds.music = story.music or built "Audios/Music/lesson.ogg" end
  for i, shot in ipairs(story) do
    local lines, numbers, pace = {}, {}, shot.pace or story.pace
    for k, words in ipairs(asList(shot.say)) do
      local reading = asList(shot.pinyin)[k] or pinyinOf(words)
      if reading then lines[#lines + 1] = { words = plainText(words), pinyin = reading,
        sound = spoken(words, reading, pace) } end
    end
    for _, words in ipairs(asList(shot.english)) do
      lines[#lines + 1] = { words = words, isEnglish = true, sound = spoken(words, nil, pace) }
    end
    for _, prop in ipairs(shot) do
      for _ = 1, prop.does == "count" and (prop.count or 1) or 0 do
        local number = #numbers + (shot.countFrom or 1)
        numbers[#numbers + 1] = spoken(shot.english and tostring(number) or chineseNumber(number))
      end
    end
    sounds[i] = { lines = lines, numbers = numbers, sound = shot.sound }
  end
  return sounds
end

local function needsOf(sounds)
  local needs = { sounds.pop, sounds.star, sounds.music }
  for _, shot in ipairs(sounds) do
    for _, said in ipairs(shot.lines) do needs[#needs + 1] = said.sound end
    table.move(shot.numbers, 1, #shot.numbers, #needs + 1, needs)
    needs[#needs + 1] = shot.sound
  end
  return needs
end

-- An MP4 file: film(PATH, story) in the built-in folder, film(story) for a package or a list.
function film(path, story)
  if not story then path, story = nil, path end
  local sounds = soundsOf(story)
  return make("film", path or ".mp4", function() return director().film(story, sounds) end, keyOf(story),
    needsOf(sounds))
end

-- A picture of how a shot ends, without its caption; the first shot and 320 by 180 unless given.
function thumbnail(story, shot, width, height)
  shot, width, height = shot or 1, width or 320, height or 180
  local sounds = soundsOf(story)
  return make("picture", ".png", function()
    return ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="160 40 960 540" %s>%s</svg>'):format(
      width, height, 'preserveAspectRatio="xMidYMid slice"', director().still(story, sounds, shot))
  end, table.concat({ keyOf(story), shot, width, height }, " "), needsOf(sounds))
end

-- Makes a text file with a film's times, such as its chapters. `write(starts, seconds)` returns the text: `starts` has
-- the second at which each shot starts, `seconds` is the film's length. `write` must not use anything else that can
-- change, because the file would not be made again then.
function filmText(story, write)
  local sounds = soundsOf(story)
  return make("text", ".txt", function() return write(director().times(story, sounds)) end,
    keyOf(story) .. digest(string.dump(write, true)), needsOf(sounds))
end
