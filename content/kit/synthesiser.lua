-- Synthesisers speak for the recordings that are missing.

local function quoted(words) return "'" .. words:gsub("'", "'\\''") .. "'" end

-- A woman's voice without echo, and with so wide a range that the four tones are easy to tell apart.
local teacher = [[
name teacher
language cmn-latn-pinyin
phonemes cmn
dictionary cmn
words 1
pitch 114 304
flutter 0
roughness 0
formant 0 105 80 150
formant 1 110 80 160
formant 2 110 70 150
formant 3 110 70 150
formant 4 115 80 150
formant 5 115 80 150
breath 0 2 3 3 3 3 3 2
consonants 125 125]]

-- Silence at both ends goes, quiet and loud sentences come to the same loudness. Thousands of sentences are made, and
-- starting a program takes as long as its work, so the shell itself divides: by the loudness in millionths.
local evenOut = [[
sox -V1 "$folder/said.wav" -r 24000 -c 1 "$folder/even.wav" highpass 90 silence 1 0.005 0.4% fade 0.01 \
  reverse silence 1 0.005 0.4% fade 0.03 reverse pad 0.02 0.06 compand 0.01,0.15 -60,-60,-40,-30,-20,-16,0,-10 \
  stat 2> "$folder/stat"
while read -r kind what number; do
  if [ "$kind $what" = "RMS amplitude:" ]; then millionths=$((1${number#0.} - 1000000)); fi
done < "$folder/stat"
]]
local louder = '-v $((140000000 / millionths))e-3 "$folder/even.wav"'


-- Where flite takes a word for another that is spelled alike.
local respelled = { ["Close your"] = "Cloze your", ["Let's read"] = "Let's reed" }

local function english(words, pace)
  return ('flite -voice slt --setf duration_stretch=%.2f -t %s -o "$folder/said.wav"\n'):format(
    144 / pace, quoted((words:gsub("^%S+ %l+", respelled))))
end

-- Left alone, the second tone rises by only four semitones on a vowel, a little more after a hummed initial.
local function withClearRise(spoken)
  local marked, count = spoken:gsub("[%l\xC3\xBC]+2", function(syllable)
    local range, pitch = 100, 40
    if syllable:find("^[mnlyw]") then range, pitch = 75, 48 end
    return ('<prosody range="%d" pitch="%d">%s</prosody>'):format(range, pitch, syllable)
  end)
  return (count > 0 and "-m " or "") .. quoted(marked)
end

-- The synthesiser takes only a short name in small letters for a voice's file.
local function chinese(spoken, pace)
  return ([[
echo %s > "$folder/teacher"
cd "$folder"; espeak-ng --load -v teacher -s %d -p 55 -w said.wav %s; cd "$OLDPWD"
]]):format(quoted(teacher), pace, withClearRise(spoken))
end

-- A sound file from English words or from the pinyin of Chinese ones.
function synthesise(path, spoken, isEnglish, pace)
  return make("command", path, 'folder=$(mktemp -d); trap \'rm -r "$folder"\' EXIT\n' ..
    (isEnglish and english or chinese)(spoken, pace) .. evenOut ..
    (path:find "%.mp3$" and "sox -V1 " .. louder .. ' -C 48 "$out" 2>/dev/null' or toOpus(louder)))
end
