#include "speech/Voicing.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <numeric>
#include <random>

namespace sprout {
namespace {
// The least volume at which a sound counts as a voice; the greatest possible volume is 32768.
constexpr double Quietest = 60;
// A sound counts as a voice only if it is this many times as loud as the background noise.
constexpr double Contrast = 3;
// How much of the recording is kept before and after the speech, in units of 20 ms.
constexpr size_t Margin = 10;
constexpr double Peak = 16000;
}  // namespace

std::span<const int16_t> SpokenPart(std::span<const int16_t> samples, int rate) {
  const size_t frame = size_t(rate) / 50;
  std::vector<double> loudness;
  for (size_t at = 0; frame > 0 && at + frame <= samples.size(); at += frame) {
    const auto piece = samples.subspan(at, frame);
    const double mean = std::accumulate(piece.begin(), piece.end(), 0.) / double(frame);
    double energy = 0;
    for (int16_t sample : piece) energy += (sample - mean) * (sample - mean);
    loudness.push_back(std::sqrt(energy / double(frame)));
  }
  if (loudness.empty()) return {};
  std::vector<double> sorted = loudness;
  std::ranges::sort(sorted);
  const double noise = sorted[sorted.size() / 10], loudest = sorted.back();
  if (loudest < Quietest || loudest < Contrast * noise) return {};
  auto isHeard = [&](double level) { return level > std::max(loudest / 20, 2 * noise); };
  const auto first = size_t(std::ranges::find_if(loudness, isHeard) - loudness.begin());
  const auto end = size_t(loudness.rend() - std::find_if(loudness.rbegin(), loudness.rend(), isHeard));
  const size_t from = first - std::min(first, Margin), to = std::min(end + Margin, loudness.size());
  return samples.subspan(from * frame, (to - from) * frame);
}

std::vector<int16_t> Resample(std::span<const int16_t> samples, double from, double to) {
  // The resampling filter is a windowed sinc function with `Waves` zero crossings on each side. It is stored
  // as a table with `Steps` values between two crossings.
  constexpr int Waves = 8, Steps = 128;
  static const std::vector<double> kernel = [] {
    std::vector<double> table{1};
    for (int i = 1; i <= Waves * Steps; ++i) {
      const double x = std::numbers::pi * i / Steps;
      table.push_back(std::sin(x) / x * (0.5 + 0.5 * std::cos(x / Waves)));
    }
    return table;
  }();
  const double step = from / to, width = std::max(step, 1.);
  int loudest = 1;
  for (int16_t sample : samples) loudest = std::max(loudest, std::abs(sample));
  std::minstd_rand room;
  std::vector<int16_t> result(size_t(double(samples.size()) / step));
  for (size_t i = 0; i < result.size(); ++i) {
    const double at = double(i) * step, last = std::min(at + Waves * width, double(samples.size() - 1));
    double sum = 0;
    for (double j = std::max(std::ceil(at - Waves * width), 0.); j <= last; ++j)
      sum += samples[size_t(j)] * kernel[size_t(std::abs(j - at) / width * Steps)];
    result[i] = int16_t(sum / width * Peak / loudest + double(room() % 33) - 16);
  }
  return result;
}

}  // namespace sprout
