/*
 * Records from the microphone, or from a simulated one, into a clip that `Start` returns at once
 * as silence and `End` fills. The device's thread appends samples to a `Capture`, workers open and
 * close the device, and the remaining functions read the samples under its lock. Each recording
 * has its own `Capture`, shared with the workers' tasks, so a new recording can start while the
 * old device is still closing. A simulation needs no `Capture`: its samples are computed from the
 * time that has passed.
 */
#include "engine/sound/Microphone.h"

#include <SDL.h>

#include <mutex>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/sound/SoundSystem.h"

namespace sprout::Microphone {
namespace {

// The recording buffer, which the device's thread fills. Workers open and close the device, because that
// takes a while.
struct Capture {
  std::mutex lock;
  std::vector<int16_t> samples;
  // Separate from `lock`, because closing the device waits for its callback, which may itself be
  // waiting for `lock`.
  std::mutex deviceLock;
  SDL_AudioDeviceID device = 0;
  bool isOver = false;

  void Open(int rate) {
    std::shared_lock system(soundSystem);
    std::lock_guard guard(deviceLock);
    // A short recording may be closed before a worker gets to open it. The device must then stay
    // closed, as nobody would close it again.
    if (isOver) return;
    SDL_AudioSpec wanted{
        .freq = rate, .format = AUDIO_S16SYS, .channels = 1, .samples = 1024, .userdata = this};
    wanted.callback = [](void* self, Uint8* bytes, int size) {
      if (Time::isStopped) return;
      auto& capture = *static_cast<Capture*>(self);
      const auto* heard = reinterpret_cast<int16_t*>(bytes);
      std::lock_guard guard(capture.lock);
      capture.samples.insert(capture.samples.end(), heard, heard + size / 2);
    };
    device = SDL_OpenAudioDevice(nullptr, 1, &wanted, nullptr, 0);
    if (device) SDL_PauseAudioDevice(device, 0);
    else LogWarning("the microphone cannot be opened: {}", SDL_GetError());
  }
  void Close() {
    std::shared_lock system(soundSystem);
    std::lock_guard guard(deviceLock);
    isOver = true;
    if (device) SDL_CloseAudioDevice(std::exchange(device, 0));
  }
};

struct Simulation {
  std::shared_ptr<Clip> heard;
  bool isThere;
};

std::optional<Simulation> simulation;
std::shared_ptr<Capture> capture;
std::shared_ptr<Clip> recording;
double began = 0, recorded = 0;

// Resamples the first channel of the simulated sound. At a rate of 16000 and a clip of 24000,
// sample 101 lies at frame 151.5, halfway between two frames. Past the clip's end, or without a
// clip, the samples stay silent.
std::vector<int16_t> SimulatedSamples(int rate) {
  std::vector<int16_t> samples(size_t(RecordedSeconds() * rate));
  const Clip* clip = simulation->heard.get();
  if (!clip) return samples;
  const std::vector<int16_t> heard = clip->Samples();
  const auto channels = size_t(clip->Channels());
  for (size_t i = 0; i < samples.size(); ++i) {
    const double at = double(i) * clip->Rate() / rate;
    const size_t before = size_t(at) * channels;
    if (before + channels >= heard.size()) break;
    samples[i] = int16_t(std::lerp(double(heard[before]), heard[before + channels], at - std::floor(at)));
  }
  return samples;
}

const FrameWork endWhenFull(Phase::Events, 0, [] {
  if (recording && RecordedSeconds() >= recording->Length()) End();
});

}  // namespace

bool IsThere() {
  if (simulation) return simulation->isThere;
  std::shared_lock system(soundSystem);
  if (!SDL_WasInit(SDL_INIT_AUDIO) && SDL_InitSubSystem(SDL_INIT_AUDIO)) return false;
  // SDL returns −1 if it can't list the devices, which counts as having one.
  return std::string_view(SDL_GetCurrentAudioDriver()) != "dummy" && SDL_GetNumAudioDevices(1) != 0;
}

std::shared_ptr<Clip> Start(double seconds, int rate) {
  End();
  if (!IsThere()) return nullptr;
  began = Time::RealNow();
  recording = Clip::FromSamples(std::vector<int16_t>(size_t(std::max(seconds, 0.) * rate)), rate);
  if (simulation) return recording;
  capture = std::make_shared<Capture>();
  // The task holds its own reference, so `End` can let go of the capture before the device has
  // been opened.
  RunOnWorker([opened = capture, rate] { opened->Open(rate); });
  return recording;
}

void End() {
  if (!recording) return;
  const int rate = recording->Rate();
  std::vector<int16_t> samples;
  if (capture) {
    std::lock_guard guard(capture->lock);
    samples = capture->samples;
    RunOnWorker([closed = capture] { closed->Close(); });
  } else {
    samples = SimulatedSamples(rate);
  }
  // The recorded time must be taken before the samples are padded: 24000 samples at 16000 are 1.5
  // seconds, even in a clip of 10.
  recorded = std::min(double(samples.size()) / rate, recording->Length());
  // Padding with silence or cutting keeps the clip at the length it was started with. Its contents
  // are then replaced in place, so whoever got it from `Start` hears the recording.
  samples.resize(size_t(std::lround(recording->Length() * rate)));
  *recording = *Clip::FromSamples(samples, rate);
  recording = nullptr;
  capture = nullptr;
}

bool IsRecording() { return recording != nullptr; }

double RecordedSeconds() {
  return recording ? std::min(Time::RealNow() - began, recording->Length()) : recorded;
}

// Gives nothing until `count` samples have been recorded, never a shorter piece.
std::vector<int16_t> LatestSamples(size_t count) {
  const auto last = [count](const std::vector<int16_t>& all) {
    return all.size() < count ? std::vector<int16_t>() : std::vector(all.end() - ptrdiff_t(count), all.end());
  };
  if (!recording) return {};
  if (!capture) return last(SimulatedSamples(recording->Rate()));
  std::lock_guard guard(capture->lock);
  return last(capture->samples);
}

void Simulate(std::shared_ptr<Clip> heard, bool isThere) { simulation = {std::move(heard), isThere}; }

void UseDevice() {
  // Must come before the reset, because ending a simulated recording still reads `simulation`.
  End();
  simulation.reset();
}

}  // namespace sprout::Microphone
