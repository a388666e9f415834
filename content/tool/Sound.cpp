#include <vorbis/vorbisfile.h>

#include "Recipe.h"

namespace sprout::pack {

Result<double> SoundSeconds(const std::string& file) {
  OggVorbis_File sound;
  if (ov_fopen(file.c_str(), &sound) != 0) return Error{"cannot read the sound " + file, file};
  double seconds = ov_time_total(&sound, -1);
  ov_clear(&sound);
  return seconds;
}

Result<std::vector<float>> ReadSound(const std::string& file) {
  OggVorbis_File sound;
  if (ov_fopen(file.c_str(), &sound) != 0) return Error{"cannot read the sound " + file, file};
  const size_t step = std::max(1L, ov_info(&sound, -1)->rate / SoundRate);  // effects have twice the rate
  std::vector<float> samples;
  float** channels = nullptr;
  size_t place = 0;
  while (true) {
    long count = ov_read_float(&sound, &channels, 4096, nullptr);
    if (count <= 0) break;
    samples.resize((place + count + step - 1) / step);
    for (long i = 0; i < count; i++) samples[place++ / step] += channels[0][i] / step;
  }
  ov_clear(&sound);
  return samples;
}

}  // namespace sprout::pack
