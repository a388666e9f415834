-- Watches films in scripts. Films follow the game's clock, so watching one takes no real time.
local films = {}

-- Waits until a film is on the screen, and returns its length in seconds.
function films.waitFor(seconds) return waitUntil(film, seconds or 20, "a film")[2] end

function films.position() return assert(film(), "there is no film")[1] end

-- Watches the film that is playing, or the next one, to its end.
function films.watch()
  wait(films.waitFor() - films.position() + 0.2)
end

-- Makes the simulated microphone hear an English sentence, in a voice that the lessons do not use.
function films.say(sentence)
  local file = data .. "/said.wav"
  assert(os.execute(("flite -voice rms -t %q -o %q"):format(sentence, file)))
  microphone(file)
end

return films
