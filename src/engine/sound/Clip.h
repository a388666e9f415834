#pragma once
// An audio clip. It keeps the compressed bytes of its file and is decoded during playback, so that long ones
// take little memory.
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

  // Reads an MP3, Ogg or WAV file, on any thread. The format is recognised by the contents, not by the name.
  static Result<std::shared_ptr<Clip>> Decode(std::string bytes, const std::string& path = {});
  // Makes a WAV clip from a microphone's samples.
  static std::shared_ptr<Clip> FromSamples(std::span<const int16_t> samples, int rate, int channels = 1);

  double Length() const { return double(frames) / rate; }  // the clip's exact length in seconds
  int Rate() const { return rate; }                        // the number of samples a second for each channel
  int Channels() const { return channels; }
  std::vector<int16_t> Samples() const;  // decodes the whole clip, so use it only for short ones
  const std::shared_ptr<const std::string>& File() const { return file; }

 private:
  std::shared_ptr<const std::string> file;
  int64_t frames = 0;
  int rate = 1, channels = 1;
};

// The length of a clip in seconds; 0 for a missing one.
inline double LengthOf(const Clip* clip) { return clip ? clip->Length() : 0; }

}  // namespace sprout
