-- Synthesises the sentences that nobody has recorded yet.

local function quoted(words) return "'" .. words:gsub("'", "'\\''") .. "'" end

-- The voice for Chinese: a woman without echo, with so wide a range of pitch that the four tones are easy to tell
-- apart.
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

-- Cuts silence from both ends of a sentence, and brings all sentences to the same loudness. The shell computes the
-- factor itself, in whole millionths, because starting another program for each sentence would double the time.
local evenOut = [[
sox -V1 "$folder/said.wav" -r 24000 -c 1 "$folder/even.wav" highpass 90 silence 1 0.005 0.4% fade 0.01 \
  reverse silence 1 0.005 0.4% fade 0.03 reverse pad 0.02 0.06 compand 0.01,0.15 -60,-60,-40,-30,-20,-16,0,-10 \
  stat 2> "$folder/stat"
while read -r kind what number; do
  if [ "$kind $what" = "RMS amplitude:" ]; then millionths=$((1${number#0.} - 1000000)); fi
done < "$folder/stat"
]]
local louder = '-v $((140000000 / millionths))e-3 "$folder/even.wav"'


-- Spellings that keep flite from mistaking a word for one that is spelled the same way.
local respelled = { ["Close your"] = "Cloze your", ["Let's read"] = "Let's reed" }

local function english(words, pace)
  return ('flite -voice slt --setf duration_stretch=%.2f -t %s -o "$folder/said.wav"\n'):format(
    144 / pace, quoted((words:gsub("^%S+ %l+", respelled))))
end

-- Makes the second tone rise clearly. The synthesiser's own rise is only four semitones on a vowel, and a little more
-- after a voiced initial such as m.
local function withClearRise(spoken)
  local marked, count = spoken:gsub("[%l\xC3\xBC]+2", function(syllable)
    local range, pitch = 100, 40
    if syllable:find("^[mnlyw]") then range, pitch = 75, 48 end
    return ('<prosody range="%d" pitch="%d">%s</prosody>'):format(range, pitch, syllable)
  end)
  return (count > 0 and "-m " or "") .. quoted(marked)
end

-- The synthesiser accepts only a short name in small letters for its voice file.
local function chinese(spoken, pace)
  return ([[
echo %s > "$folder/teacher"
cd "$folder"; espeak-ng --load -v teacher -s %d -p 55 -w said.wav %s; cd "$OLDPWD"
]]):format(quoted(teacher), pace, withClearRise(spoken))
end

-- A shell command that speaks English words, or the pinyin of Chinese ones.
function synthesise(path, spoken, isEnglish, pace)
  return make("command", path, 'folder=$(mktemp -d); trap \'rm -r "$folder"\' EXIT\n' ..
    (isEnglish and english or chinese)(spoken, pace) .. evenOut ..
    (path:find "%.mp3$" and "sox -V1 " .. louder .. ' -C 48 "$out" 2>/dev/null' or toOpus(louder)))
end
