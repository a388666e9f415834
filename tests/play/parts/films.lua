-- Films in scripts. They follow the stepped clock, so watching one takes no real time.
local films = {}

-- Until a film is on the screen; gives its length in seconds.
function films.waitFor(seconds) return waitUntil(film, seconds or 20, "a film")[2] end

function films.position() return assert(film(), "there is no film")[1] end

-- To the end of the film that is running, or that comes next.
function films.watch()
  wait(films.waitFor() - films.position() + 0.2)
end

-- The simulated microphone hears an English sentence, in a voice that the lessons do not use.
function films.say(sentence)
  local file = data .. "/said.wav"
  assert(os.execute(("flite -voice rms -t %q -o %q"):format(sentence, file)))
  microphone(file)
end

return films
