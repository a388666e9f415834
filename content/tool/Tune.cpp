// Plays the notes of a tune into one sound, and hands that to a command, usually sox, which adds reverb and
// sets the loudness. The first line has the samples a second and the command, each further line a note:
// start, length, rise, loudness, then frequency and strength of each partial. A note without partials is
// noise:
// 24000 sox … | ffmpeg … "$out"
// 1.5 0.73 0.004 0.55 523.25 0.8 2093 0.14
// 0.5 0.2 0.07 0.55
#include <fstream>
#include <random>
#include <sstream>

#include "Recipe.h"

namespace sprout::pack {
namespace {

struct Note {
  double start, length, rise, loudness;
  std::vector<std::pair<double, double>> partials;
};

// A note that rises quickly and dies away by 100 dB until its end, like something that was struck.
void Ring(const Note& note, int rate, std::span<float> sound) {
  for (auto [frequency, strength] : note.partials) {
    const double turn = 2 * M_PI * frequency / rate;
    for (size_t i = 0; i < sound.size(); i++) sound[i] += float(strength * std::sin(turn * double(i)));
  }
  const double rise = note.rise * rate, fall = double(sound.size()) - rise;
  for (size_t i = 0; i < sound.size(); i++) {
    const double quiet = double(i) < rise ? 1 - double(i) / rise : (double(i) - rise) / fall;
    sound[i] *= float(note.loudness * std::pow(10, -5 * quiet));
  }
}

// A puff of noise: white noise through a resonator around 1800 Hz.
void Puff(const Note& note, int rate, std::span<float> sound) {
  const double radius = std::exp(-2 * M_PI * 1500 / rate);
  const double turn = -4 * radius / (1 + radius) * std::cos(2 * M_PI * 1800 / rate);
  const double gain = std::sqrt(((1 + radius) * (1 + radius) - turn * turn) * (1 - radius) / (1 + radius));
  const double rise = note.rise * rate, fall = double(sound.size()) - rise;
  std::minstd_rand random;
  double last = 0, before = 0;
  for (size_t i = 0; i < sound.size(); i++) {
    const double white = 2. * random() / std::minstd_rand::max() - 1;
    const double now = gain * white - turn * last - radius * before;
    before = std::exchange(last, now);
    const double level = double(i) < rise ? double(i) / rise : (double(sound.size()) - double(i)) / fall;
    sound[i] = float(now * note.loudness * level);
  }
}

}  // namespace

Result<void> WriteTune(const std::string& text, const std::string& file) {
  std::istringstream lines(text);
  int rate = 0;
  std::string command, line;
  std::getline(lines >> rate, command);
  std::vector<float> tune;
  while (std::getline(lines, line)) {
    std::istringstream words(line);
    Note note;
    if (!(words >> note.start >> note.length >> note.rise >> note.loudness))
      return Error{"not a valid note: " + line, file};
    for (double frequency, strength; words >> frequency >> strength;)
      note.partials.emplace_back(frequency, strength);
    std::vector<float> sound(size_t(note.length * rate));
    (note.partials.empty() ? Puff : Ring)(note, rate, sound);
    const size_t start = size_t(note.start * rate);
    tune.resize(std::max(tune.size(), start + sound.size()));
    for (size_t i = 0; i < sound.size(); i++) tune[start + i] += sound[i];
  }
  float peak = 1e-6f;
  for (float sample : tune) peak = std::max(peak, std::abs(sample));
  for (float& sample : tune) sample *= .5f / peak;

  std::unique_ptr<FILE, int (*)(FILE*)> encoder(popen(("out=" + Quoted(file) + ";" + command).c_str(), "we"),
                                                pclose);
  if (!encoder) return Error{"cannot start a command", file};
  const bool written = std::fwrite(tune.data(), sizeof(float), tune.size(), encoder.get()) == tune.size();
  if (pclose(encoder.release()) != 0 || !written) return Error{"the command has failed: " + command, file};
  return {};
}

}  // namespace sprout::pack
