-- Effects and tunes.

-- Tunes are lists of notes { start, pitch, length, loudness, instrument }, in beats; pitches are numbers of a
-- piano's keys with 60 for the middle C, 0 for noise.
local instruments = {
  -- what sox's synthesiser plays, how the partials mix, and the length of the tail in seconds
  marimba = { { 1, 4, 9.2 }, { .8, .14, .03 }, .5 },
  bell = { { 1, 2.76, 5.4 }, { .6, .25, .1 }, 1.1 },
  flute = { { 1, 2, 3 }, { .75, .14, .05 }, .35 },
  bass = { { 1, 2 }, { .85, .2 }, .7 },
}
local function note(rate, start, pitch, length, loudness, instrument)
  if pitch == 0 then
    return ('"|sox -n -r %d -c 1 -p synth %.3f whitenoise band -n 1800 1500 fade t %.3f %.3f %.3f vol %.3f pad %.4f"'):format(
      rate, length, length * .35, length, length * .64, loudness, start)
  end
  local sound = instruments[instrument]
  local frequency, waves, mix = 440 * 2 ^ ((pitch - 69) / 12), "", {}
  for i, partial in ipairs(sound[1]) do
    waves = waves .. (" sine %.2f"):format(frequency * partial)
    mix[i] = i .. "v" .. sound[2][i]
  end
  local total = length + sound[3]
  local rise = instrument == "flute" and .04 or .004
  return ('"|sox -n -r %d -p synth %.3f%s remix %s fade l %.3f %.3f %.3f vol %.3f pad %.4f"'):format(
    rate, total, waves, table.concat(mix, ","), rise, total, total - rise - .001, loudness, start)
end

-- `options`: beat (seconds), instrument, level (loudness in dB, voices lie near -3), room (reverberance),
-- length (seconds, for loops).
function tune(path, notes, options)
  options = options or {}
  local beat, rate, parts = options.beat or .12, options.length and 24000 or 48000, {}
  for i, part in ipairs(notes) do
    parts[i] = note(rate, part[1] * beat, part[2], (part[3] or 1) * beat, part[4] or 1,
      part[5] or options.instrument or "marimba")
  end
  if #parts == 1 then parts[2] = ('"|sox -n -r %d -c 1 -p trim 0 0.01"'):format(rate) end
  local cut = options.length and (" trim 0 %.4f fade 0.002 %.4f 0.01"):format(options.length, options.length) or ""
  return make("command", "Audios/" .. path .. ".ogg",
    ('sox -V1 -m %s -C %d "$out" reverb %d gain -n %s%s 2>/dev/null'):format(
    table.concat(parts, " \\\n  "), options.length and 2 or 4, options.room or 15, options.level or -6, cut))
end
