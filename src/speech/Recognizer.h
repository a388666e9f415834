#pragma once
// PocketSphinx with its US English model. Making one loads both, and every call takes its time: for workers.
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
  static constexpr int Rate = 16000;  // of the samples that it takes

  static std::unique_ptr<Recognizer> Load();  // none when the library or its model is not installed
  ~Recognizer();

  // A stretch of the recording, in frames of 10 ms. `fit` is the logarithm of how well it matches what it is
  // taken for: 0 at best, else below.
  struct Segment {
    bool isPause = false;
    int from = 0, frames = 0;
    double fit = 0;
  };
  std::vector<Segment> HearPhones(std::span<const int16_t> samples);  // any phones in any order
  // Aligns the words in the given order, with pauses between them; empty when the recording cannot hold them.
  std::vector<Segment> HearWords(std::span<const int16_t> samples, const std::vector<std::string>& words);

 private:
  Recognizer() = default;
  std::vector<Segment> Hear(const char* search, std::span<const int16_t> samples);
  std::string Grammar(const std::vector<std::string>& words);

  ps_decoder_s* decoder = nullptr;
  std::string dictionary;
  std::set<std::string> known;  // the pronunciations that the decoder has
};

}  // namespace sprout
