-- Sings a line of a song over its accompaniment. The synthesiser speaks the whole line once at each pitch. Every
-- syllable is cut from the recording with its pitch, and its vowel is stretched to the length of its note.
local steps = { C = 0, D = 2, E = 4, F = 5, G = 7, A = 9, B = 11 }

-- The frequency of a note in a song: "C"; "C," is an octave lower, "C'" an octave higher. `key` is the MIDI number of
-- the song's C.
local function frequency(name, key)
  local octave = name:find "," and -12 or name:find "'" and 12 or 0
  return 440 * 2 ^ ((key + steps[name:sub(1, 1)] + octave - 69) / 12)
end

-- An awk script that reads a song's phonemes with their end times, and prints the inputs with which sox joins the
-- syllables. Consonants before a vowel are sung before the beat. Of the consonants between two vowels, the last one
-- belongs to the next syllable.
local cutter = [[
BEGIN { notes = split(pitches, pitch); split(starts, start); split(lengths, long); RS = " " }
/:/ { split($0, part, ":"); phone[++n] = part[1]; stop[n] = part[2]; if (part[1] ~ /^[aeiou]/) vowel[++count] = n }
END {
  if (count != notes) { print words ": " count " syllables for " notes " notes" > "/dev/stderr"; exit 1 }
  for (i = 1; i <= count; i++) {
    v = vowel[i]; first[i] = i == 1 ? 2 : vowel[i - 1] < v - 1 ? v - 1 : v
    if (i > 1 && first[i] - 1 > vowel[i - 1] && phone[v - 1] ~ /^[lrw]$/ && phone[v - 2] ~ /^[bfgkpt]$/) first[i]--
  }
  first[count + 1] = n
  for (i = 1; i <= count; i++) {
    v = vowel[i]; a = stop[first[i] - 1]; b = stop[v - 1]; c = stop[v]; d = stop[first[i + 1] - 1]
    room = long[i] - (i < count ? stop[vowel[i + 1] - 1] - d : 0.3)
    held = room - (d - c); if (held < room / 2) held = room / 2; if (held < 0.09) held = 0.09
    ending = room - held; if (ending < 0.03) ending = 0.03
    printf "%s %.3f %.3f %.3f %.3f %.3f %.3f %.3f\n", pitch[i], a, b, c, d, (c - b) / held,
      (d - c > ending ? (d - c) / ending : 1), start[i] - (b - a)
  }
}]]

local script = [[
folder=$(mktemp -d); trap 'rm -r "$folder"' EXIT
for pitch in $(printf '%s\n' $pitches | sort -u); do
  flite -voice slt --setf duration_stretch=1.2 --setf int_f0_target_mean=$pitch --setf int_f0_target_stddev=0 \
    -psdur -t "$words" -o "$folder/$pitch.wav" > "$folder/phones"
done
awk -v words="$words" -v pitches="$pitches" -v starts="$starts" -v lengths="$lengths" "$cutter" "$folder/phones" \
  > "$folder/cuts" || exit 1
count=0
while read -r pitch a b c d vowel ending start; do
  count=$((count + 1))
  slow=$(awk "BEGIN { print sqrt($vowel) }")
  sox -V1 "$folder/$pitch.wav" "$folder/1.wav" trim $a =$b
  sox -V1 "$folder/$pitch.wav" "$folder/2.wav" trim $b =$c tempo $slow 24 9 6 tempo $slow 24 9 6
  sox -V1 "$folder/$pitch.wav" "$folder/3.wav" trim $c =$d tempo $ending 24 9 6
  sox -V1 "$folder/1.wav" "$folder/2.wav" "$folder/3.wav" "$folder/syllable$count.wav" \
    fade 0.008 reverse fade 0.02 reverse pad $start
done < "$folder/cuts"
sox -V1 -m "$folder"/syllable*.wav -r 24000 "$folder/voice.wav" highpass 90 gain -n -3 \
  compand 0.01,0.15 -60,-60,-40,-30,-20,-16,0,-10 gain -n -4
]]

local function quoted(words) return "'" .. words:gsub("'", "'\\''") .. "'" end

local function plucked(hertz, start, seconds, loudness)
  return ('"|sox -n -r 24000 -c 1 -p synth %.3f pluck %.2f fade 0.004 %.3f 0.2 vol %.2f pad %.3f"'):format(
    seconds + .2, hertz, seconds + .2, loudness, start)
end

local singer = { lead = .3 } -- seconds of a recording before its first beat

-- Sings a line. `notes` has a note for each syllable, followed by a colon and its beats unless it lasts one: "C C G:2".
-- `chords` has the root of the chord in each bar. Without `words`, the melody is only played. Gives the sound and its
-- length in seconds.
function singer.sing(song, words, notes, chords)
  local pitches, starts, lengths, parts, now = {}, {}, {}, {}, singer.lead
  for name, beats in notes:gmatch "([A-G][,']?):?([%d.]*)" do
    local hertz, seconds = frequency(name, song.key), (tonumber(beats) or 1) * song.beat
    pitches[#pitches + 1], starts[#starts + 1], lengths[#lengths + 1] = ("%.1f"):format(hertz), now, seconds
    parts[#parts + 1] = plucked(hertz * 2, now, seconds, words and .14 or .4)
    now = now + seconds
  end
  local bars = 0
  for root in chords:gmatch "[A-G]" do
    local start, hertz = singer.lead + bars * song.bar * song.beat, frequency(root, song.key - 12)
    parts[#parts + 1] = plucked(hertz, start, song.bar * song.beat, .22)
    parts[#parts + 1] = plucked(hertz * 1.498, start + song.bar / 2 * song.beat, song.beat, .13)
    bars = bars + 1
  end
  local seconds = bars * song.bar * song.beat
  assert(math.abs(now - singer.lead - seconds) < .01,
    notes .. ": the notes are not as long as the bars of their chords")

  local command = ""
  if words then
    for _, setting in ipairs { { "words", (words:gsub("[,.!?]", "")) }, { "pitches", table.concat(pitches, " ") },
      { "starts", table.concat(starts, " ") }, { "lengths", table.concat(lengths, " ") }, { "cutter", cutter } } do
      command = command .. setting[1] .. "=" .. quoted(setting[2]) .. "\n"
    end
    command, parts[#parts + 1] = command .. script, '"$folder/voice.wav"'
  end
  command = command .. ('sox -V1 -m -v 1 %s "$out" gain -3 reverb 25'):format(table.concat(parts, " -v 1 "))
  return make("command", ".wav", command), seconds
end

return singer
