#pragma once
// Writes sound recordings as WAV files, with 16 bits per sample.
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/sound/Clip.h"

namespace sprout {

namespace EncodeWave {
// Writes a recording to the file `filename`. Appends ".wav" to the name if it has no such extension.
Result<void> convert(const Clip* clip, std::string filename);
// Converts samples between −1 and 1 to 16-bit numbers. Samples beyond this range are limited to it.
std::vector<int16_t> ToPcm(std::span<const float> samples);

// Removes all samples that aren't louder than `min` (from 0 to 1), even in the middle of the recording.
// Returns null if no sample is left.
std::shared_ptr<Clip> TrimSilence(const Clip* clip, float min);
std::shared_ptr<Clip> TrimSilence(std::span<const float> samples, float min, int channels, int hz);
}  // namespace EncodeWave
namespace EncodeWaveSpell = EncodeWave;

}  // namespace sprout
