-- Spoken sentences: a recording if content/voices has one, else a synthesiser. Chinese is spoken from its pinyin; a
-- text without Chinese characters and without given pinyin is English.

-- Texts of up to `shortText` syllables are always spoken slowly; longer ones at a pace that the caller may choose.
local shortText, calmPace, usualPace = 6, 110, 125

local function paceOf(spoken, pace)
  local _, count = spoken:gsub("%S+", "")
  return count <= shortText and calmPace or pace or usualPace
end

-- The file name of a text's recording. It follows the sound, so that texts that sound alike share one recording:
-- "ni3-hao3_xiao3-peng2-you5", "what-is-it~". "_" is a pause, "~" a question.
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

-- Makes an Ogg or MP3 file of a spoken sentence. `spoken` is its pinyin, which `pinyinOf` works out if it is left out.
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

-- Writes the list of all spoken texts, from which tools/record works. The build reports how many recordings are
-- missing.
function publishTexts()
  local lines, missing = {}, 0
  for recording, text in pairs(texts) do
    lines[#lines + 1] = recording .. "\t" .. table.concat(text, "\t") .. "\n"
    if not recordings[recording] then missing = missing + 1 end
  end
  publish("speech.tsv", table.concat(lines))
  if missing > 0 then remark(("texts without a recording: %d (tools/record records them)"):format(missing)) end
end

-- Makes the sound file of a spoken text in the built-in folder, below "Audios/".
function voice(path, words, spoken) return speech("Audios/" .. path .. ".ogg", words, spoken) end

-- Makes the sound file of a spoken text for a package or a list, as an MP3 file.
function voiceFile(words, spoken) return speech(".mp3", words, spoken) end
