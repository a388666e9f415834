#pragma once
// A sound of known length. It keeps its file's bytes, which are decoded while it plays, however long it is.
#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Resource.h"

namespace sprout {

class Clip final : public Resource {
 public:
  static constexpr std::array<const char*, 3> Endings{".ogg", ".mp3", ".wav"};

  // From an MP3, Ogg or WAV file's bytes, whatever its name; any thread may do this.
  static Result<std::shared_ptr<Clip>> Decode(std::string bytes, const std::string& path = {});
  // As a microphone gives them; the file becomes a WAV.
  static std::shared_ptr<Clip> FromSamples(std::span<const int16_t> samples, int rate, int channels = 1);

  double Length() const { return double(frames) / rate; }  // seconds, exactly
  int Rate() const { return rate; }                        // samples per second and channel
  int Channels() const { return channels; }
  std::vector<int16_t> Samples() const;  // all of them; for short clips
  const std::shared_ptr<const std::string>& File() const { return file; }

 private:
  std::shared_ptr<const std::string> file;
  int64_t frames = 0;
  int rate = 1, channels = 1;
};

inline double LengthOf(const Clip* clip) { return clip ? clip->Length() : 0; }  // a missing one lasts 0 s

}  // namespace sprout
