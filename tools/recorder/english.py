"""Speaks English texts with an artificial voice."""
import json
import re
import subprocess
from importlib.resources import files

from voice import SYMBOLS, Voice

VOICE = Voice("af_heart")
PACE = 139  # the value of `pace` for the normal speed of the voice
# The lowest speed, relative to PACE. When the voice speaks more slowly, words get unclear: "lamp" sounds like "lamped".
SLOWEST = .9
# The recording begins this many samples before the first word. Earlier, the voice makes a noise that sounds like a
# word.
BREATH = 1200

WORDS = {word: sounds for name in ("us_silver", "us_gold")
         for word, sounds in json.loads((files("misaki") / f"data/{name}.json").read_text()).items()}
# The pronunciation of the verb "close", since the dictionary has only that of the adjective.
CLOSE = "klˈOz"
# Phonetic symbols of the program espeak-ng, and the symbols that the voice uses for the same sounds.
SPELLINGS = {"eɪ": "A", "aɪ": "I", "oʊ": "O", "aʊ": "W", "ɔɪ": "Y", "tʃ": "ʧ", "dʒ": "ʤ", "ɚ": "əɹ", "ɜː": "ɜɹ", "ː": ""}


def speak(text, pace):
    sounds, parts = "", re.findall(r"[A-Za-z']+|[,.!?:;]", text)
    for part, following in zip(parts, [*parts[1:], ""]):
        sounds += part if part in ",.!?:;" else " " + sounds_of(part, following.strip(",.!?:;"))
    sounds = [sound for sound in sounds.strip() + ("" if parts[-1] in ".!?" else ".") if sound in SYMBOLS]
    speed = max(SLOWEST, pace / PACE)
    starts, _ = VOICE.plan(sounds, speed)
    return VOICE.say(sounds, speed)[max(0, starts[1] - BREATH):]


def sounds_of(word, following=""):
    """Returns the phonetic symbols of a word. Words such as "a" and "the" are unstressed if another word follows.
    Otherwise, "a" is the letter A."""
    small, before_vowel = word.lower(), following[:1].lower() in tuple("aeiou")
    weak = {"a": "ɐ", "an": "ɐn", "the": "ði" if before_vowel else "ðə", "to": "tʊ" if before_vowel else "tə"}
    known = CLOSE if small == "close" else weak.get(small) if following else None
    known = known or next((WORDS[form] for form in (word, small, small.capitalize()) if form in WORDS), None)
    if isinstance(known, dict):
        return known["DEFAULT"]
    if known:
        return known
    if small.endswith("'s"):
        return sounds_of(small[:-2]) + "z"
    if small.endswith("s"):
        return sounds_of(small[:-1]) + ("s" if small[-2] in "ptkf" else "z")
    return by_rule(word)


def by_rule(name):
    answer = subprocess.run(["espeak-ng", "-q", "--ipa", "-v", "en-us", name], capture_output=True, text=True, check=True)
    sounds = answer.stdout.strip()
    for theirs, ours in SPELLINGS.items():
        sounds = sounds.replace(theirs, ours)
    return sounds
