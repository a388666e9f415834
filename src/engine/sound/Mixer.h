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
  double start = 0;  // the position in the sound file, in seconds, at which playing starts
  std::atomic<float> gain = 1;
  std::atomic<bool> loops = false;
  std::atomic<bool> held = false;  // true while the sound is paused
  std::atomic<bool> stopped = false;
};

class Mixer {
 public:
  static Mixer& Get();
  // Opens the sound device on a worker, because that can take a while. From then on, also opens a device that
  // appears later, or that was lost and has returned.
  void OpenDevice();
  void CloseDevice();  // closes the sound device at the end of the program, after the workers have finished

  void Add(std::shared_ptr<Voice> voice);
  // Fills `samples` with the next part of all sounds, in stereo. Called by the sound device.
  void Fill(std::span<float> samples, int rate);
  std::atomic<bool> isHeard = false;  // false if there is no sound device; Add then ignores all sounds
  std::atomic<int> openings = 0;      // how often a sound device was opened

 private:
  class Playing;
  uint32_t Open();  // opens the device and returns its number; 0 if there is none
  void Watch();
  uint32_t device = 0;
  std::atomic<int> rate = 0;  // the device's sample rate
  std::mutex lock;
  std::vector<std::shared_ptr<Voice>> added;
  // The sounds that are being mixed; used only by the sound device's thread.
  std::vector<std::unique_ptr<Playing>> playing;
};

}  // namespace sprout
