#pragma once
// The audio mixer, which runs on the sound device's own thread. Without a device sounds pass in
// silence, as long as ever.
#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <span>
#include <string>
#include <vector>

namespace sprout {

// A sound on its way to the device. The main thread may change what is atomic at any time.
struct Voice {
  std::shared_ptr<const std::string> file;
  double start = 0;  // seconds from the beginning
  std::atomic<float> gain = 1;
  std::atomic<bool> loops = false;
  std::atomic<bool> held = false;  // stands still, and goes on from there
  std::atomic<bool> stopped = false;
};

class Mixer {
 public:
  static Mixer& Get();
  // On a worker, since it can take a while. Call it when the first picture is on the screen.
  void OpenDevice();
  void CloseDevice();  // at the end of the program, after the workers

  void Add(std::shared_ptr<Voice> voice);
  // The next samples, left and right side by side: what the device asks for.
  void Fill(std::span<float> samples, int rate);
  std::atomic<bool> isHeard = false;  // else voices are dropped

 private:
  class Playing;
  uint32_t device = 0;
  std::atomic<int> rate = 0;  // of the device
  std::mutex lock;
  std::vector<std::shared_ptr<Voice>> added;
  std::vector<std::unique_ptr<Playing>> playing;  // the device's
};

}  // namespace sprout
