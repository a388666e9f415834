#pragma once
// A streaming decoder for MP3, Opus and WAV files.
#include <cstdint>
#include <memory>
#include <span>
#include <string>

namespace sprout {

class Decoder {
 public:
  // Opens a file, whose bytes it keeps. Null if they contain no sound.
  static std::unique_ptr<Decoder> Open(std::shared_ptr<const std::string> file);
  virtual ~Decoder() = default;
  virtual int64_t CountFrames() = 0;  // the exact number of frames; a frame has one sample for each channel
  // Decodes the next samples, from -1 to 1, with those of one frame side by side. Returns their number; 0 at
  // the end.
  virtual size_t Read(std::span<float> to) = 0;
  virtual void Seek(int64_t frame) = 0;

  int rate = 0, channels = 0;
};

}  // namespace sprout
