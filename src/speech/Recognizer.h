#pragma once
// The speech recogniser PocketSphinx with its model for US English. All functions are slow, so call them on
// worker threads.
#include <cstdint>
#include <memory>
#include <set>
#include <span>
#include <string>
#include <vector>

#include "speech/Pronunciations.h"

struct ps_decoder_s;

namespace sprout {

class Recognizer {
 public:
  static constexpr int Rate = 16000;  // the sample rate that recordings must have, in Hz

  // Loads the recogniser. Returns null if the library or its language model isn't installed.
  static std::unique_ptr<Recognizer> Load();
  ~Recognizer();

  // A sound, a word or a pause that was recognised in a recording. `from` and `frames` are its start and
  // length in units of 10 ms. `fit` tells how well it matches: 0 is perfect, and the worse, the more
  // negative.
  struct Segment {
    bool isPause = false;
    int from = 0, frames = 0;
    double fit = 0;
  };
  // Recognises the single sounds of speech, without any expected words.
  std::vector<Segment> HearPhones(std::span<const int16_t> samples);
  // Finds the given words in a recording, in their order and with pauses between them. Returns nothing if the
  // recording doesn't match at all.
  std::vector<Segment> HearWords(std::span<const int16_t> samples, const std::vector<std::string>& words);

 private:
  Recognizer() = default;
  std::vector<Segment> Hear(const char* search, std::span<const int16_t> samples);
  std::string Grammar(const std::vector<std::string>& words);

  ps_decoder_s* decoder = nullptr;
  std::string dictionary;
  // Pronunciations that the recogniser already knows.
  std::set<std::string> known;
};

}  // namespace sprout
