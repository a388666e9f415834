-- Spoken sentences: a recording where content/voices has one, else a synthesiser. Chinese is spoken from pinyin; a text
-- without characters and without pinyin is English.

-- A short text is always said calmly; the pace of a longer one may be chosen.
local shortText, calmPace, usualPace = 6, 110, 125

local function paceOf(spoken, pace)
  local _, count = spoken:gsub("%S+", "")
  return count <= shortText and calmPace or pace or usualPace
end

-- Recordings are named after how they sound, so that equal words share one: "ni3-hao3_xiao3-peng2-you5", "what-is-it~".
-- "_" is a pause, "~" a question.
local function nameOf(spoken, pace)
  local name = spoken:lower():gsub("ü", "v"):gsub("'", ""):gsub("%?", "~"):gsub("[,.!:;]+", "_"):gsub("_$", "")
  name = name:gsub("%s+", "-"):gsub("([_~])%-", "%1")
  return name .. (paceOf(spoken) == pace and "" or "@" .. pace)
end

local recordings, texts = {}, {}
for _, path in ipairs(files("content/voices", ".opus")) do recordings[path] = true end

local function plainEnglish(words)
  return (words:gsub("？", "?"):gsub("，", ", "):gsub("！", "!"):gsub("。", "."):gsub("’", "'"))
end

local function chinesePinyin(words, spoken)
  spoken = spoken or pinyinOf(words)
  local fault = spoken and pinyinFault(words, spoken)
  if fault then complain(("%s (%s): %s"):format(words, spoken, fault)) end
  return spoken or ""
end

-- A sentence as an Ogg or MP3 file. `spoken` is its pinyin, which `pinyinOf` supplies when it is left out.
function speech(path, words, spoken, pace)
  if spoken == "" then spoken = nil end
  local isEnglish = not spoken and not isChinese(words)
  spoken = isEnglish and plainEnglish(words) or chinesePinyin(words, spoken)
  pace = paceOf(spoken, pace)
  local name = nameOf(spoken, pace)
  local recording = name:sub(1, 1) .. "/" .. name .. ".opus"
  texts[recording] = texts[recording] or { plainText(words), isEnglish and "" or spoken, pace }
  if not recordings[recording] then return synthesise(path, spoken, isEnglish, pace) end
  return make(path:find "%.mp3$" and "mp3" or "text", path, read("content/voices/" .. recording))
end

-- For tools/record: all that is spoken. The build says what it lacks.
function publishTexts()
  local lines, missing = {}, 0
  for recording, text in pairs(texts) do
    lines[#lines + 1] = recording .. "\t" .. table.concat(text, "\t") .. "\n"
    if not recordings[recording] then missing = missing + 1 end
  end
  publish("speech.tsv", table.concat(lines))
  if missing > 0 then remark(("texts without a recording: %d (tools/record makes them)"):format(missing)) end
end

-- A sound below "Audios/".
function voice(path, words, spoken) return speech("Audios/" .. path .. ".ogg", words, spoken) end

-- An MP3 file for a package or a list.
function voiceFile(words, spoken) return speech(".mp3", words, spoken) end
