#include <lame/lame.h>

#include <fstream>

#include "Recipe.h"
#include "engine/sound/Decoder.h"

namespace sprout::pack {
namespace {

std::unique_ptr<Decoder> OpenSound(const std::string& file) {
  std::ifstream stream(file, std::ios::binary);
  return Decoder::Open(std::make_shared<const std::string>(std::istreambuf_iterator(stream),
                                                           std::istreambuf_iterator<char>()));
}

// Reads a sound as one channel with `SoundRate` samples a second.
Result<std::vector<float>> ReadAll(Decoder& sound, const std::string& name) {
  if (sound.rate % SoundRate != 0)
    return Error{
        fmt::format("{} has {} samples a second; it must be a multiple of {}", name, sound.rate, SoundRate),
        name};
  const size_t step = size_t(sound.rate / SoundRate * sound.channels);
  std::vector<float> samples, piece(8192);
  size_t place = 0;
  while (size_t count = sound.Read(piece)) {
    samples.resize((place + count + step - 1) / step);
    for (size_t i = 0; i < count; i++) samples[place++ / step] += piece[i] / float(step);
  }
  return samples;
}

}  // namespace

Result<double> SoundSeconds(const std::string& file) {
  auto sound = OpenSound(file);
  if (!sound) return Error{"cannot read the sound " + file, file};
  return double(sound->CountFrames()) / sound->rate;
}

Result<std::vector<float>> ReadSound(const std::string& file) {
  auto sound = OpenSound(file);
  if (!sound) return Error{"cannot read the sound " + file, file};
  return ReadAll(*sound, file);
}

Result<void> WriteMp3(std::string_view sound, const std::string& file) {
  auto decoder = Decoder::Open(std::make_shared<const std::string>(sound));
  if (!decoder) return Error{"a recording cannot be read", file};
  auto samples = ReadAll(*decoder, file);
  if (!samples) return samples.error();

  std::unique_ptr<lame_global_flags, decltype([](lame_t held) { lame_close(held); })> encoder(lame_init());
  lame_set_in_samplerate(encoder.get(), SoundRate);
  lame_set_num_channels(encoder.get(), 1);
  lame_set_out_samplerate(encoder.get(), SoundRate);
  lame_set_VBR(encoder.get(), vbr_mtrh);
  lame_set_VBR_quality(encoder.get(), 7);  // variable bit rate of about 46 kbit/s
  lame_init_params(encoder.get());
  std::vector<unsigned char> bytes(samples->size() * 2 + 8192);
  int size = lame_encode_buffer_ieee_float(encoder.get(), samples->data(), nullptr, int(samples->size()),
                                           bytes.data(), int(bytes.size()));
  if (size >= 0) size += lame_encode_flush(encoder.get(), bytes.data() + size, int(bytes.size()) - size);
  if (size <= 0) return Error{"the MP3 encoder has failed", file};
  // Fills the MP3's first frame, which was left free until now, with the exact length.
  lame_get_lametag_frame(encoder.get(), bytes.data(), bytes.size());
  return Save(file, {reinterpret_cast<char*>(bytes.data()), size_t(size)});
}

}  // namespace sprout::pack
