#pragma once
// Prepares a recording for the recogniser.
#include <cstdint>
#include <span>
#include <vector>

namespace sprout {

// Cuts off the silence before and after the speech, with a short margin. Empty if nothing is louder than the
// background noise.
std::span<const int16_t> SpokenPart(std::span<const int16_t> samples, int rate);

// Converts a recording to another sample rate, normalises its volume and adds faint noise, so that no sample
// is exactly zero.
std::vector<int16_t> Resample(std::span<const int16_t> samples, double from, double to);

}  // namespace sprout
