"""Records all texts that have no recording yet, and deletes recordings of texts that no longer exist.

record.py TEXTS FOLDER
Each line of the file TEXTS has the name of a sound file in FOLDER, its text, the pinyin and the pace, with tabs between
them.
"""
import os
import sys
import time
from concurrent.futures import ThreadPoolExecutor, as_completed
from pathlib import Path

import numpy
import soundfile

import chinese
import english
from voice import RATE

LOUDNESS, LOUDEST = .18, .6


def without_hiss(sound, window=240):
    """Softens consonants that the artificial voice speaks too sharply. At no moment are the frequencies above 4 kHz
    louder than a third of the vowels' volume below 4 kHz."""
    shape = numpy.sin(numpy.arange(window) * numpy.pi / window)
    padded = numpy.pad(sound, window)
    places = range(0, len(padded) - window, window // 2)
    spectra = numpy.fft.rfft([padded[place:place + window] * shape for place in places])
    low, high = spectra[:, :40], spectra[:, 40:]
    most = numpy.percentile(numpy.linalg.norm(low, axis=1), 95) / 3
    high *= numpy.minimum(1, most / (numpy.linalg.norm(high, axis=1, keepdims=True) + 1e-9))
    result = numpy.zeros(len(padded))
    for place, part in zip(places, numpy.fft.irfft(spectra, window)):
        result[place:place + window] += part * shape
    return result[window:window + len(sound)]


def finish(sound):
    """Prepares a recording for its file: removes the silence at both ends, fades the ends to avoid a click, and sets
    the volume that all recordings have."""
    sound = without_hiss(sound)
    heard = numpy.flatnonzero(abs(sound) > .015 * abs(sound).max())
    sound = sound[max(0, heard[0] - 300):heard[-1] + 900].copy()
    sound[:240] *= numpy.linspace(0, 1, 240)
    sound[-600:] *= numpy.linspace(1, 0, 600)
    loud = numpy.sort(sound ** 2)[len(sound) // 3:].mean() ** .5
    sound *= LOUDNESS / loud
    # Reduces short loud peaks. Without this, the rest of the recording would have to be quieter.
    over = numpy.maximum(0, abs(sound) - LOUDEST)
    sound -= numpy.sign(sound) * (over - .3 * numpy.tanh(over / .3))
    return numpy.pad(sound, (480, 1440))


def record(path, text, pinyin, pace):
    sound = chinese.speak(text, pinyin, int(pace)) if pinyin else english.speak(text, int(pace))
    path.parent.mkdir(parents=True, exist_ok=True)
    fresh = path.with_name("fresh-" + path.name)
    # With this compression level, a second of sound takes 32 kbit.
    soundfile.write(fresh, finish(sound), RATE, format="OGG", subtype="OPUS", compression_level=.896)
    fresh.rename(path)


def main():
    folder = Path(sys.argv[2])
    rows = [line.split("\t") for line in Path(sys.argv[1]).read_text().splitlines()]
    texts = {folder / name: rest for name, *rest in rows}
    unsaid = [path for path in folder.rglob("*.opus") if path not in texts]
    for path in unsaid:
        path.unlink()
    missing = [path for path in texts if not path.exists()]
    print(f"{len(texts)} texts, {len(unsaid)} unused recordings deleted, {len(missing)} to be recorded")

    start, failures = time.monotonic(), 0
    workers = ThreadPoolExecutor(int(os.environ.get("JOBS") or os.cpu_count()))
    jobs = {workers.submit(record, path, *texts[path]): path for path in missing}
    try:
        for count, job in enumerate(as_completed(jobs), 1):
            if fault := job.exception():
                failures += 1
                print(f"\r{jobs[job]}: {type(fault).__name__}: {fault}", file=sys.stderr)
            left = (time.monotonic() - start) / count * (len(jobs) - count) / 60
            print(f"\r{count} of {len(jobs)} recorded, about {left:.0f} minutes left  ", end="", flush=True)
    except KeyboardInterrupt:
        workers.shutdown(cancel_futures=True)
        print("\ninterrupted; the next run will continue")
        return 130
    if jobs:
        print()
    return 1 if failures else 0


if __name__ == "__main__":
    sys.exit(main())
