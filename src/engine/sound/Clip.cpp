/*
 * Turns sound files and raw samples into clips, and clips back into samples. Both ways of making a
 * clip end with the bytes of a whole file in memory, so playback needs no special case for
 * recordings; the frame count and rate are stored beside them, because the length is computed from
 * these.
 */
#include "engine/sound/Clip.h"

#include "engine/core/Common.h"
#include "engine/files/Files.h"
#include "engine/sound/Decoder.h"

namespace sprout {

Result<std::shared_ptr<Clip>> Clip::Decode(std::string bytes, const std::string& path) {
  auto clip = std::make_shared<Clip>();
  clip->name = Paths::Stem(path);
  clip->file = std::make_shared<const std::string>(std::move(bytes));
  auto decoder = Decoder::Open(clip->file);
  if (!decoder) return Error{"The sound cannot be read.", fmt::format("{} is no MP3, Ogg or WAV file", path)};
  // A decoder may report a failed count as a negative number, which would make the length
  // negative.
  clip->frames = std::max<int64_t>(0, decoder->CountFrames());
  clip->rate = decoder->rate;
  clip->channels = decoder->channels;
  return clip;
}

std::shared_ptr<Clip> Clip::FromSamples(std::span<const int16_t> samples, int rate, int channels) {
  std::string file;
  // Appends a number with its lowest byte first, as WAV files need it: 300 in two bytes becomes
  // 44, 1.
  auto put = [&file](uint32_t number, int size) {
    for (int i = 0; i < size; ++i) file += char(number >> (8 * i));
  };
  const auto size = uint32_t(samples.size_bytes());
  file += "RIFF";
  // The size of all that follows: 4 bytes for "WAVE", 24 for the format block and 8 for the head
  // of the data block, plus the samples.
  put(36 + size, 4);
  file += "WAVEfmt ";
  put(16, 4);
  put(1, 2);  // the code for uncompressed samples in a WAV file
  put(uint32_t(channels), 2);
  put(uint32_t(rate), 4);
  put(uint32_t(rate * channels * 2), 4);
  put(uint32_t(channels * 2), 2);
  put(16, 2);
  file += "data";
  put(size, 4);
  for (int16_t sample : samples) put(uint16_t(sample), 2);

  auto clip = std::make_shared<Clip>();
  clip->file = std::make_shared<const std::string>(std::move(file));
  clip->frames = int64_t(samples.size()) / channels;
  clip->rate = rate;
  clip->channels = channels;
  return clip;
}

std::vector<int16_t> Clip::Samples() const {
  std::vector<int16_t> samples;
  auto decoder = Decoder::Open(file);
  std::vector<float> piece(size_t(4096 * channels));
  // Without a decoder the result is empty. A full level of 1 would become 32768, one more than 16
  // bits can hold, hence the limit.
  while (size_t count = decoder ? decoder->Read(piece) : 0)
    for (size_t i = 0; i < count; ++i)
      samples.push_back(int16_t(std::clamp(std::lround(piece[i] * 32768), -32768l, 32767l)));
  return samples;
}

}  // namespace sprout
