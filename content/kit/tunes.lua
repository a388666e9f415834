-- Makes sound effects and music.

-- A shell command that turns a sound that sox can read into the Opus file $out.
function toOpus(source, effects)
  return ("sox -V1 %s -t wav - %s 2>/dev/null | "):format(source, effects or "") ..
    'ffmpeg -v error -y -f wav -i - -c:a libopus -b:a 48k -fflags +bitexact -f ogg "$out"'
end

-- A tune is a list of notes { start, pitch, length, loudness, instrument }. Start and length are in beats; pitches are
-- MIDI numbers with 60 for middle C, and 0 for noise.
local instruments = {
  -- for each instrument: the partials, their strengths, and the seconds that a note takes to die away
  marimba = { { 1, 4, 9.2 }, { .8, .14, .03 }, .5 },
  bell = { { 1, 2.76, 5.4 }, { .6, .25, .1 }, 1.1 },
  flute = { { 1, 2, 3 }, { .75, .14, .05 }, .35 },
  bass = { { 1, 2 }, { .85, .2 }, .7 },
}
local function note(start, pitch, length, loudness, instrument)
  if pitch == 0 then return ("%.4f %.3f %.3f %.3f"):format(start, length, length * .35, loudness) end
  local sound, frequency, partials = instruments[instrument], 440 * 2 ^ ((pitch - 69) / 12), ""
  for i, partial in ipairs(sound[1]) do
    partials = partials .. (" %.2f %g"):format(frequency * partial, sound[2][i])
  end
  return ("%.4f %.3f %.3f %.3f%s"):format(start, length + sound[3], instrument == "flute" and .04 or .004,
    loudness, partials)
end

-- Makes a sound file of a tune. `options`: beat (seconds), instrument, level (loudness in dB; spoken texts have about
-- -3), room (reverb), length (seconds, for music that repeats).
function tune(path, notes, options)
  options = options or {}
  local beat, rate = options.beat or .12, options.length and 24000 or 48000
  local cut = options.length and (" trim 0 %.4f fade 0.002 %.4f 0.01"):format(options.length, options.length) or ""
  local lines = { rate .. " " .. toOpus(("-t f32 -r %d -c 1 -"):format(rate),
    ("reverb %d gain -n %s%s"):format(options.room or 15, options.level or -6, cut)) }
  for i, part in ipairs(notes) do
    lines[i + 1] = note(part[1] * beat, part[2], (part[3] or 1) * beat, part[4] or 1,
      part[5] or options.instrument or "marimba")
  end
  return make("tune", "Audios/" .. path .. ".ogg", table.concat(lines, "\n"))
end
