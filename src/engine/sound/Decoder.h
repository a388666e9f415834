#pragma once
// A streaming decoder for MP3, Opus and WAV files.
#include <cstdint>
#include <memory>
#include <span>
#include <string>

namespace sprout {

class Decoder {
 public:
  // None when the file holds no sound. It keeps the file's bytes.
  static std::unique_ptr<Decoder> Open(std::shared_ptr<const std::string> file);
  virtual ~Decoder() = default;
  virtual int64_t CountFrames() = 0;  // exactly; a frame has one sample per channel
  // Samples from -1 to 1, those of one frame side by side. Returns how many; 0 at the end.
  virtual size_t Read(std::span<float> to) = 0;
  virtual void Seek(int64_t frame) = 0;

  int rate = 0, channels = 0;
};

}  // namespace sprout
