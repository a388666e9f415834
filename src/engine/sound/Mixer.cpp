#include "engine/sound/Mixer.h"

#include <SDL.h>

#include "engine/core/Common.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Decoder.h"
#include "engine/sound/Microphone.h"
#include "engine/sound/SoundSystem.h"

namespace sprout {

class Mixer::Playing {
 public:
  explicit Playing(std::shared_ptr<Voice> voice) : voice(std::move(voice)) {}
  ~Playing() { SDL_FreeAudioStream(converter); }
  Playing(const Playing&) = delete;

  // Adds the sound's next samples to the output. Returns false when the sound is over. The volume changes
  // gradually, to avoid clicks.
  bool MixInto(std::span<float> samples, int rate) {
    if (!decoder && !Open(rate)) return false;
    const bool rests = voice->held || voice->stopped;
    if (rests && gain == 0) return !voice->stopped;
    const float target = rests ? 0 : voice->gain.load();
    const float step = (target - gain) / float(samples.size());
    piece.resize(samples.size());
    const size_t count = Read(piece);
    for (size_t i = 0; i < count; ++i) samples[i] += piece[i] * (gain + step * float(i));
    gain = target;
    return count == samples.size() && !voice->stopped;
  }

 private:
  bool Open(int rate) {
    decoder = Decoder::Open(voice->file);
    if (!decoder) return false;
    converter =
        SDL_NewAudioStream(AUDIO_F32SYS, Uint8(decoder->channels), decoder->rate, AUDIO_F32SYS, 2, rate);
    if (voice->start > 0) decoder->Seek(int64_t(voice->start * decoder->rate));
    else gain = voice->held ? 0 : voice->gain.load();
    return converter != nullptr;
  }

  size_t Read(std::span<float> to) {
    while (!drained && SDL_AudioStreamAvailable(converter) < int(to.size_bytes())) ReadOn();
    return size_t(std::max(0, SDL_AudioStreamGet(converter, to.data(), int(to.size_bytes())))) /
           sizeof(float);
  }
  void ReadOn() {
    std::array<float, 4096> space;
    std::span decoded = std::span(space).first(space.size() / decoder->channels * decoder->channels);
    size_t count = decoder->Read(decoded);
    if (count == 0 && voice->loops) {
      decoder->Seek(0);
      count = decoder->Read(decoded);
    }
    drained = count == 0;
    if (drained) SDL_AudioStreamFlush(converter);
    else SDL_AudioStreamPut(converter, decoded.data(), int(count * sizeof(float)));
  }

  const std::shared_ptr<Voice> voice;
  std::unique_ptr<Decoder> decoder;
  SDL_AudioStream* converter = nullptr;
  std::vector<float> piece;
  float gain = 0;
  bool drained = false;
};

Mixer& Mixer::Get() {
  // The mixer is never destroyed, because the sound device's thread may run longer than main.
  static Mixer& one = *new Mixer;
  return one;
}

void Mixer::OpenDevice() {
  isHeard = false;
  Work([this] { return Open(); },
       [this](uint32_t opened) {
         device = opened;
         isHeard = opened != 0;
         openings += isHeard;
         if (isHeard) AudioSource::ContinueAll();
         Watch();
       });
}

// Opens the device again if it was lost, for example because the sound server was restarted. That would also
// end a recording, so it has to wait for the recording's end.
void Mixer::Watch() {
  const auto look = [this] {
    const bool isLost = SDL_GetAudioDeviceStatus(device) == SDL_AUDIO_STOPPED;
    isLost && !Microphone::IsRecording() ? OpenDevice() : Watch();
  };
  After(3, look, nullptr, TimeKind::Real);
}

uint32_t Mixer::Open() {
  std::lock_guard guard(soundSystem);
  // SDL finds a new device, or a sound server that was restarted, only when it starts anew. That also ends
  // the former device's thread, which has used `playing`.
  const bool isRestart = SDL_WasInit(SDL_INIT_AUDIO) != 0;
  if (isRestart) SDL_QuitSubSystem(SDL_INIT_AUDIO);
  playing.clear();
  {
    std::lock_guard guard(lock);
    added.clear();
  }
  SDL_AudioSpec wanted{}, given{};
  wanted.freq = 44100;
  wanted.format = AUDIO_F32SYS;
  wanted.channels = 2;
  wanted.samples = 1024;
  wanted.callback = [](void*, Uint8* bytes, int size) {
    Mixer::Get().Fill({reinterpret_cast<float*>(bytes), size_t(size) / sizeof(float)}, Mixer::Get().rate);
  };
  uint32_t opened = 0;
  // A restart opens a device only if there is one, because each failure writes many lines to the terminal.
  if (!SDL_InitSubSystem(SDL_INIT_AUDIO) && (!isRestart || SDL_GetNumAudioDevices(0)))
    opened = SDL_OpenAudioDevice(nullptr, 0, &wanted, &given, SDL_AUDIO_ALLOW_FREQUENCY_CHANGE);
  if (opened) {
    rate = given.freq;
    SDL_PauseAudioDevice(opened, 0);
  } else if (!isRestart) {
    LogOnce(LogKind::Warning, fmt::format("there is no sound device: {}", SDL_GetError()));
  }
  return opened;
}

void Mixer::CloseDevice() {
  isHeard = false;
  if (device) SDL_CloseAudioDevice(std::exchange(device, 0));
}

void Mixer::Add(std::shared_ptr<Voice> voice) {
  if (!isHeard) return;
  std::lock_guard guard(lock);
  added.push_back(std::move(voice));
}

void Mixer::Fill(std::span<float> samples, int rate) {
  {
    std::lock_guard guard(lock);
    for (auto& voice : added) playing.push_back(std::make_unique<Playing>(std::move(voice)));
    added.clear();
  }
  std::ranges::fill(samples, 0.f);
  std::erase_if(playing, [&](auto& one) { return !one->MixInto(samples, rate); });
  for (float& sample : samples) sample = std::clamp(sample, -1.f, 1.f);
}

}  // namespace sprout
