-- Spoken sentences.

local function quoted(words) return "'" .. words:gsub("'", "'\\''") .. "'" end

-- The command for a spoken sentence. Chinese is spoken from its pinyin; without pinyin the words are English.
-- Silence at both ends goes, quiet and loud sentences come to the same loudness.
function speech(words, pinyin, pace, quality)
  local chinese = pinyin and pinyin ~= ""
  return ([[
espeak-ng -v %s -s %d -p 55 -w "$out.wav" %s
sox -V1 "$out.wav" -r 22050 -c 1 "$out.even.wav" highpass 90 \
  silence 1 0.005 0.4%% fade 0.01 reverse silence 1 0.005 0.4%% fade 0.03 reverse pad 0.02 0.06 compand 0.01,0.15 -60,-60,-40,-30,-20,-16,0,-10
level=$(sox "$out.even.wav" -n stat 2>&1 | awk '/RMS.*amplitude/ { print 0.14 / $3 }')
sox -V1 -v "$level" "$out.even.wav" -C %s "$out" 2>/dev/null
rm "$out.wav" "$out.even.wav"]]):format(chinese and "cmn-latn-pinyin+f2" or "en+f2", pace or 125, quoted(chinese and pinyin or words), quality or 3)
end
function voice(path, words, pinyin, pace) return make("command", "Audios/" .. path .. ".ogg", speech(words, pinyin, pace)) end
function voiceFile(words, pinyin, pace) return make("command", ".mp3", speech(words, pinyin, pace, 48)) end
