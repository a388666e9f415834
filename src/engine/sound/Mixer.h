#pragma once
// The audio mixer, which runs on the sound device's thread. Without a device, sounds are silent but take the
// same time.
#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <span>
#include <string>
#include <vector>

namespace sprout {

// A sound that the mixer plays. The main thread may change the atomic fields at any time.
struct Voice {
  std::shared_ptr<const std::string> file;
  double start = 0;  // the starting point in seconds
  std::atomic<float> gain = 1;
  std::atomic<bool> loops = false;
  std::atomic<bool> held = false;  // pauses the sound
  std::atomic<bool> stopped = false;
};

class Mixer {
 public:
  static Mixer& Get();
  // Opens the sound device. That can take a while, so call it on a worker once the first picture is on the
  // screen.
  void OpenDevice();
  void CloseDevice();  // call it at the end of the program, after the workers have finished

  void Add(std::shared_ptr<Voice> voice);
  // Mixes the next stereo samples. The device calls it.
  void Fill(std::span<float> samples, int rate);
  std::atomic<bool> isHeard = false;  // false without a device; then voices are dropped

 private:
  class Playing;
  uint32_t device = 0;
  std::atomic<int> rate = 0;  // the device's sample rate
  std::mutex lock;
  std::vector<std::shared_ptr<Voice>> added;
  std::vector<std::unique_ptr<Playing>> playing;  // used only by the device's thread
};

}  // namespace sprout
