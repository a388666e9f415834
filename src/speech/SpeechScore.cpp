// Scores pronunciation. Each recording is recognised twice: first as any sequence of speech sounds, then as
// the expected words. The smaller the difference between the two results, the better the pronunciation.
#include "speech/SpeechScore.h"

#include <algorithm>
#include <cmath>
#include <mutex>

#include "speech/Recognizer.h"
#include "speech/Voicing.h"

namespace sprout {
namespace {

using Segments = std::vector<Recognizer::Segment>;

// The speech recogniser was trained with the voices of adults. For children's voices, the recording is also
// tried at these slower speeds, and the best score counts.
constexpr double Warps[] = {1, 1.2};
// A recording with at least this score isn't also tried at slower speeds, which are for children's voices.
constexpr int Excellent = 90;
// The score loses this many points for each unit by which the expected words match the recording worse than
// the best sequence of any sounds. On average, correctly said sentences match up to 25 units worse, wrong
// ones 40 or more.
constexpr double PointsPerLoss = 1.7;
// The least length of speech that gets a score, in units of 10 ms.
constexpr int LeastSpoken = 8;

std::mutex lock;
Recognizer* Shared() {
  static Recognizer* const recognizer = Recognizer::Load().release();
  return recognizer;
}

double FitWithin(const Segments& segments, int from, int to) {
  double fit = 0;
  for (const auto& segment : segments) {
    const int shared = std::min(to, segment.from + segment.frames) - std::max(from, segment.from);
    if (shared > 0) fit += segment.fit * shared / segment.frames;
  }
  return fit;
}

// Calculates the score. The average of all words counts for two thirds of it, the worst word for one third.
int Compare(const Segments& phones, const Segments& words) {
  int spoken = 0;
  double loss = 0, worstWord = 0;
  for (const auto& phone : phones) {
    loss += phone.fit;
    if (!phone.isPause) spoken += phone.frames;
  }
  if (spoken < LeastSpoken || words.empty()) return 0;
  for (const auto& word : words) {
    loss -= word.fit;
    if (word.isPause || word.frames <= 0) continue;
    worstWord =
        std::max(worstWord, (FitWithin(phones, word.from, word.from + word.frames) - word.fit) / word.frames);
  }
  return std::clamp(int(std::lround(100 - PointsPerLoss * (2 * loss / spoken + worstWord) / 3)), 0, 100);
}

}  // namespace

void PrepareSpeechScore() { Shared(); }

Result<int> SpeechScore(std::span<const int16_t> samples, int rate, std::string_view sentence) {
  Recognizer* recognizer = Shared();
  if (!recognizer) return Error{"这台设备不能给发音打分。", "PocketSphinx or its model is not installed"};
  const std::vector<std::string> words = WordsOf(sentence);
  const std::span<const int16_t> spoken = SpokenPart(samples, rate);
  if (words.empty() || spoken.empty()) return 0;
  std::lock_guard guard(lock);
  int best = 0;
  for (double warp : Warps) {
    if (best >= Excellent) break;
    const std::vector<int16_t> heard = Resample(spoken, rate, Recognizer::Rate * warp);
    best = std::max(best, Compare(recognizer->HearPhones(heard), recognizer->HearWords(heard, words)));
  }
  return best;
}

}  // namespace sprout
