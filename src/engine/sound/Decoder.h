#pragma once
// A streaming decoder for MP3, Opus and WAV files.
#include <cstdint>
#include <memory>
#include <span>
#include <string>

namespace sprout {

class Decoder {
 public:
  // Creates a decoder for the contents of a sound file. Returns null if they contain no sound.
  static std::unique_ptr<Decoder> Open(std::shared_ptr<const std::string> file);
  virtual ~Decoder() = default;
  // The exact number of frames; a frame consists of one sample for each channel.
  virtual int64_t CountFrames() = 0;
  // Decodes the next samples, from -1 to 1; those of one frame follow each other. Returns the number of
  // samples, or 0 at the end.
  virtual size_t Read(std::span<float> to) = 0;
  virtual void Seek(int64_t frame) = 0;

  int rate = 0, channels = 0;
};

}  // namespace sprout
