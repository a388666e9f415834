"""Speaks Chinese from pinyin.

The voice gives a short text that stands alone no clear tones. So it is spoken inside a sentence, made longer where it is
too quick for a child, and cut out. The melody of a single syllable is drawn towards that of its tone.
"""
import re

import jieba
import numpy
from misaki.zh import ZHG2P

from voice import LENGTH, PITCH, RATE, SYMBOLS, Voice

VOICE = Voice("zf_xiaobei")
PACE = 147  # the voice's natural speed
SHORT = 6  # texts with up to so many syllables count as short
SHORT_PACE = 125
BEFORE, AFTER = ("我们一起来说，", "wo3 men5 yi4 qi3 lai2 shuo1,"), ("，好不好？", ", hao3 bu4 hao3?")
# Spoken before longer texts and cut off again, because the voice swallows a "d" at the very beginning.
LEAD = "来，", "lai2,"
SONORANTS = {*"mnl"}  # texts that begin with these sounds need no LEAD, and would merge with it
REST = .22  # the pause between pieces in seconds
SILENCE = 18  # units by which the comma before a short text is lengthened; otherwise "美" would lose its "m"

# The least duration of a syllable in a short text, in seconds, by the number of syllables; then the sounds that can be
# lengthened to reach it.
LEAST, LEAST_OF_MANY = {1: .34, 2: .255}, .21
RIME = {*"aeiouɤɛəʊɨyjwɥɚɔœ→↗↓↘nŋ"}

# The pitch curve of a single syllable for each tone: points in its voiced part (0 to 1) and semitones above 100 Hz.
TONES = {"1": ((0, 16.4), (1, 16.2)), "2": ((0, 12.8), (.3, 11.6), (.6, 13), (1, 17)),
         "3": ((0, 13.2), (.45, 9.8), (.7, 9.8), (1, 13.2)), "4": ((0, 18.8), (.25, 18.4), (1, 11.4))}

jieba.setLogLevel(60)


def speak(text, pinyin, pace):
    """A character and its word, "脖，脖子", or "b，í，bí" are spoken piece by piece: in one breath their tones blur."""
    pieces = [*zip(split(text), split(pinyin))]
    counts = [len(piece.split()) for piece in split(pinyin)]
    if len(split(text)) != len(counts) or len(counts) == 1 or min(counts) > 1 or max(counts) > 3:
        return speak_phrase(text, pinyin, pace)
    rest = numpy.zeros(int(REST * RATE), numpy.float32)
    return numpy.concatenate([sound for piece in pieces for sound in (speak_short(*piece), rest)])


def split(text):
    return [piece.strip() for piece in re.split("[，。！？、；：,.!?]", text) if piece.strip()]


def speak_phrase(text, pinyin, pace):
    if len(re.findall("[1-5]", pinyin)) <= SHORT:
        return speak_short(text, pinyin)
    body, _ = symbols_of(text, pinyin)
    if pinyin[0] in SONORANTS:
        return VOICE.say(body, pace / PACE)
    lead = symbols_of(*LEAD)[0]
    sounds, first = [*lead, " ", *body], len(lead) + 2
    starts, _ = VOICE.plan(sounds, pace / PACE)
    sound = VOICE.say(sounds, pace / PACE)
    return sound[quietest(sound, starts[first] - 3000, starts[first] + 300):]


def speak_short(text, pinyin):
    pinyin = pinyin.strip(",.!? ")
    count = len(re.findall("[1-5]", pinyin))
    speed = 1 if count == 1 else SHORT_PACE / PACE
    before, (body, owners), after = symbols_of(*BEFORE)[0], symbols_of(text, pinyin), symbols_of(*AFTER)[0]
    sounds, first = [*before, " ", *body, *after], len(before) + 2
    last = first + len(body)

    starts, _ = VOICE.plan(sounds, speed)
    longer = numpy.zeros(len(sounds) + 2, numpy.float32)
    longer[first - 2] = SILENCE
    for syllable in range(count):
        own = [first + place for place, owner in enumerate(owners) if owner == syllable]
        rime = [place for place in own if sounds[place - 1] in RIME][-4:]
        lacking = LEAST.get(count, LEAST_OF_MANY) * RATE - (starts[own[-1] + 1] - starts[own[0]])
        for i in range(round(lacking / LENGTH)):
            longer[rime[i % len(rime)]] += 1

    starts, melody = VOICE.plan(sounds, speed, longer)
    higher = 0
    if count == 1 and pinyin[-1] in TONES:
        higher = towards_tone(melody, starts[first] // PITCH - 4, starts[last] // PITCH - 1, TONES[pinyin[-1]])
    sound = VOICE.say(sounds, speed, longer, higher)
    return sound[quietest(sound, starts[first] - 3000, starts[first] + 300):
                 quietest(sound, starts[last] - 200, max(starts[last] + 300, starts[last + 1] - 900))]


def symbols_of(text, pinyin):
    """The voice's symbols, and for each the number of the syllable that it belongs to, or none. It runs together what
    belongs to one word."""
    count = len(re.findall("[1-5]", pinyin))
    words = [len(word) for characters in re.findall("[\u4e00-\u9fff]+", text) for word in jieba.lcut(characters)]
    if sum(words) != count:  # this happens if the text contains digits or Latin letters
        words = [1] * count
    begins = {0, *numpy.cumsum(words)}
    symbols, owners, syllable = [], [], 0
    for part in re.findall(r"[a-zü]+[1-5]|[,.!?]", pinyin):
        if part in ",.!?":
            symbols.append(part)
            owners.append(None)
            continue
        if symbols and syllable in begins:
            symbols.append(" ")
            owners.append(None)
        sounds = [sound for sound in ZHG2P.py2ipa(part.replace("ü", "v")) if sound in SYMBOLS]
        symbols += sounds
        owners += [syllable] * len(sounds)
        syllable += 1
    return symbols, owners


def towards_tone(melody, begin, end, tone):
    """What must be added to a melody on the voiced part between the two places."""
    higher = numpy.zeros_like(melody)
    voiced = numpy.flatnonzero(melody[begin:end] > 120) + begin
    if len(voiced) > 8:
        wanted = 100 * 2 ** (numpy.interp(numpy.linspace(0, 1, len(voiced)), *zip(*tone)) / 12)
        higher[voiced] = .8 * (wanted - melody[voiced])
    return higher


def quietest(sound, low, high):
    low, step = max(0, low), 120
    places = range(low, max(low + step, high), step)
    return min(places, key=lambda place: abs(sound[place:place + step]).mean())
