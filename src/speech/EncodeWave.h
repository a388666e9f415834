#pragma once
// Writes recordings as WAV files, with 16 bits per sample.
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/sound/Clip.h"

namespace sprout {

namespace EncodeWave {
// Writes `clip` to `filename`, and appends ".wav" if the name lacks it.
Result<void> convert(const Clip* clip, std::string filename);
// clamps samples to ±1, multiplies them by 32767 and rounds towards zero
std::vector<int16_t> ToPcm(std::span<const float> samples);

// Drops all samples that aren't louder than `min` (0 to 1), also those between louder ones. Null if nothing
// is left.
std::shared_ptr<Clip> TrimSilence(const Clip* clip, float min);
std::shared_ptr<Clip> TrimSilence(std::span<const float> samples, float min, int channels, int hz);
}  // namespace EncodeWave
namespace EncodeWaveSpell = EncodeWave;

}  // namespace sprout
