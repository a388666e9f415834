#pragma once
// Prepares a recording for the recogniser.
#include <cstdint>
#include <span>
#include <vector>

namespace sprout {

// From shortly before the first sound to shortly after the last; empty when nothing stands out from silence
// or from an even noise.
std::span<const int16_t> SpokenPart(std::span<const int16_t> samples, int rate);

// At another rate, equally loud whatever it was, and with the faint noise of a room in place of exact zeros.
std::vector<int16_t> Resample(std::span<const int16_t> samples, double from, double to);

}  // namespace sprout
