#pragma once
// Recordings as WAV files: 44 bytes of header, then 16 bits for each sample.
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/sound/Clip.h"

namespace sprout {

namespace EncodeWave {
// ".wav" is added to a name without it.
Result<void> convert(const Clip* clip, std::string filename);
std::vector<int16_t> ToPcm(std::span<const float> samples);  // times 32767, towards zero; beyond ±1 clamped

// Only the samples that are louder than `min` (of 1), wherever they lie; none when there is no such sample.
std::shared_ptr<Clip> TrimSilence(const Clip* clip, float min);
std::shared_ptr<Clip> TrimSilence(std::span<const float> samples, float min, int channels, int hz);
}  // namespace EncodeWave
namespace EncodeWaveSpell = EncodeWave;

}  // namespace sprout
