/*
 * Converts clips to float samples and back to 16-bit ones, to write a WAV file or to drop quiet
 * samples. Both convert and TrimSilence read a clip through SamplesOf. convert then goes through
 * ToPcm, while TrimSilence scales the samples that it keeps itself.
 */
#include "speech/EncodeWave.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace sprout::EncodeWave {
namespace {

// A clip's samples are 16-bit numbers. They are divided by this to get values between −1 and 1.
constexpr float FullScale = 32768;

std::vector<float> SamplesOf(const Clip& clip) {
  std::vector<float> samples;
  for (int16_t sample : clip.Samples()) samples.push_back(sample / FullScale);
  return samples;
}

}  // namespace

std::vector<int16_t> ToPcm(std::span<const float> samples) {
  std::vector<int16_t> pcm;
  pcm.reserve(samples.size());
  // NaN becomes 0, because clamp would let it through and its conversion to an integer is
  // undefined.
  for (float sample : samples)
    pcm.push_back(std::isnan(sample) ? 0 : int16_t(std::clamp(sample, -1.f, 1.f) * 32767));
  return pcm;
}

Result<void> convert(const Clip* clip, std::string filename) {
  if (Paths::Ending(filename) != ".wav") filename += ".wav";
  LogInfo("{}", filename);
  // Checked only after the extension is added, so that the error names the complete file.
  if (!clip) return Error{"没有录到声音。", "there is no recording for " + filename};
  return WriteFile(filename,
                   *Clip::FromSamples(ToPcm(SamplesOf(*clip)), clip->Rate(), clip->Channels())->File());
}

std::shared_ptr<Clip> TrimSilence(const Clip* clip, float min) {
  return clip ? TrimSilence(SamplesOf(*clip), min, clip->Channels(), clip->Rate()) : nullptr;
}

std::shared_ptr<Clip> TrimSilence(std::span<const float> samples, float min, int channels, int hz) {
  std::vector<int16_t> kept;
  // Scaling by FullScale reverses SamplesOf exactly: 16384 becomes 0.5, then 16384 again. The
  // upper limit is 32767, since 1.0 would give 32768, which int16_t can't hold. NaN fails the
  // comparison and is dropped.
  for (float sample : samples)
    if (std::abs(sample) > min)
      kept.push_back(int16_t(std::clamp(sample * FullScale, -FullScale, FullScale - 1)));
  if (kept.empty()) return nullptr;
  auto clip = Clip::FromSamples(kept, hz, channels);
  clip->name = "TempClip";
  return clip;
}

}  // namespace sprout::EncodeWave
