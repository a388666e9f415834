"""Speaks Chinese texts, with an artificial voice and their pronunciation in pinyin.

The tones of a short text are unclear if the voice speaks only this text. So the voice speaks it as part of a sentence,
from which the text is then cut out. Syllables that are too quick for a child are made longer. The pitch of a single
syllable is corrected, so that it follows the syllable's tone.
"""
import re

import jieba
import numpy
from misaki.zh import ZHG2P

from voice import LENGTH, PITCH, RATE, SYMBOLS, Voice

VOICE = Voice("zf_xiaobei")
PACE = 147  # the value of `pace` for the normal speed of the voice
SHORT = 6  # texts with at most this many syllables count as short
SHORT_PACE = 125
BEFORE, AFTER = ("我们一起来说，", "wo3 men5 yi4 qi3 lai2 shuo1,"), ("，好不好？", ", hao3 bu4 hao3?")
# These words are spoken before a longer text and then cut off, because the voice swallows a "d" at the very beginning.
LEAD = "来，", "lai2,"
# Texts that begin with these sounds don't need the words in LEAD, and couldn't be separated from them.
SONORANTS = {*"mnl"}
REST = .22  # seconds of silence after each word of a list, such as "脖，脖子"
# The pause before a short text is made longer by this many units of 25 ms. Otherwise the first sound gets lost, such as
# the "m" of "美".
SILENCE = 18

# How many seconds a syllable in a short text must last: in a text with one syllable, with two, and with more. RIME
# lists the sounds that can be made longer for this.
LEAST, LEAST_OF_MANY = {1: .34, 2: .255}, .21
RIME = {*"aeiouɤɛəʊɨyjwɥɚɔœ→↗↓↘nŋ"}

# The pitch of a single syllable in each of the four tones, as a curve. Each point has a time, from 0 (start of the
# syllable's voiced part) to 1 (its end), and a pitch in semitones above 100 Hz.
TONES = {"1": ((0, 16.4), (1, 16.2)), "2": ((0, 12.8), (.3, 11.6), (.6, 13), (1, 17)),
         "3": ((0, 13.2), (.45, 9.8), (.7, 9.8), (1, 13.2)), "4": ((0, 18.8), (.25, 18.4), (1, 11.4))}

jieba.setLogLevel(60)


def speak(text, pinyin, pace):
    """Returns the recording of a text. Lists of short pieces, such as "脖，脖子" or "b，í，bí", are spoken piece by piece,
    because their tones would be unclear in a single sentence."""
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
    """Returns the phonetic symbols of a text, and for each symbol the number of its syllable, from 0. Spaces and
    punctuation marks belong to no syllable. There are spaces only between words, so that the voice connects the
    syllables of a word."""
    count = len(re.findall("[1-5]", pinyin))
    words = [len(word) for characters in re.findall("[\u4e00-\u9fff]+", text) for word in jieba.lcut(characters)]
    # If the text contains digits or Latin letters, its words can't be matched with the pinyin, so each syllable counts
    # as a word.
    if sum(words) != count:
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
    """Returns how much higher or lower the syllable between `begin` and `end` must be spoken, so that its pitch follows
    the curve `tone`. `melody` is the pitch at which the voice would speak it."""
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
