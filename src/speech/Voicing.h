#pragma once
// Prepares a recording of a voice for speech recognition.
#include <cstdint>
#include <span>
#include <vector>

namespace sprout {

// Cuts off the silence before and after the speech, except for a short margin. Returns nothing if no sound is
// clearly louder than the background noise.
std::span<const int16_t> SpokenPart(std::span<const int16_t> samples, int rate);

// Converts a recording to another sample rate and to a standard volume, and adds faint noise, so that there
// is no complete silence in it.
std::vector<int16_t> Resample(std::span<const int16_t> samples, double from, double to);

}  // namespace sprout
