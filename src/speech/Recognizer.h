#pragma once
// The speech recogniser PocketSphinx with its US English model. Loading and every call are slow, so they
// belong on worker threads.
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
  static constexpr int Rate = 16000;  // required sample rate in Hz

  static std::unique_ptr<Recognizer> Load();  // null if the library or its model isn't installed
  ~Recognizer();

  // A section of a recording, in frames of 10 ms. `fit` is the log-likelihood of the phone or word that was
  // recognised there: 0 is a perfect match, worse ones are negative.
  struct Segment {
    bool isPause = false;
    int from = 0, frames = 0;
    double fit = 0;
  };
  std::vector<Segment> HearPhones(std::span<const int16_t> samples);  // recognises phones in any order
  // Aligns a recording with the given words in their order, with pauses between them. Empty if they can't be
  // aligned.
  std::vector<Segment> HearWords(std::span<const int16_t> samples, const std::vector<std::string>& words);

 private:
  Recognizer() = default;
  std::vector<Segment> Hear(const char* search, std::span<const int16_t> samples);
  std::string Grammar(const std::vector<std::string>& words);

  ps_decoder_s* decoder = nullptr;
  std::string dictionary;
  std::set<std::string> known;  // pronunciations that were already added to the decoder
};

}  // namespace sprout
