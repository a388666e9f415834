/*
 * Keeps the clock of each playing sound and passes the component's fields on to a voice in the
 * mixer. `Begin` creates a voice and enters the source in `active`; from then on `FollowAll` lets
 * `Follow` compare the fields with the sound in each frame, and drops sources that have ended. The
 * position is computed from real time and not asked from the device, so a sound also ends on time
 * if its voice was never given to the mixer.
 */
#include "engine/sound/AudioSource.h"

#include "engine/core/Common.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/Muting.h"

namespace sprout {
namespace {
constexpr float MusicGain = 0.2f;
std::vector<Ref<AudioSource>> active;  // the audio sources that are playing
}  // namespace

DESCRIBE(AudioSource, Field(clip), Field(volume), Field(pitch), Field(loop), Field(mute), Field(music),
         Field(playOnEnable), Method(Play, void(), void(Asset<Clip>)), Method(PlayThen), Method(Stop),
         Method(Pause), Method(Resume), Method(IsPlaying), Method(PlayTime), Method(SetPlayTime));

AudioSource::~AudioSource() {
  if (voice) voice->stopped = true;
}

void AudioSource::OnEnable() {
  if (playOnEnable) Play();
}

void AudioSource::Play() {
  Stop();
  if (clip && IsRunning()) Begin(0);
}

void AudioSource::Play(Asset<Clip> newClip) {
  clip = std::move(newClip);
  Play();
}

Timer AudioSource::PlayThen(Asset<Clip> newClip, Action action) {
  // The length must be read before the clip is moved away.
  const double length = LengthOf(newClip);
  Play(std::move(newClip));
  return After(length, std::move(action));
}

void AudioSource::Begin(double at) {
  sounding = clip.shared();
  voice = std::make_shared<Voice>();
  voice->file = sounding->File();
  voice->start = before = at;
  since = Time::RealNow();
  moves = true;
  if (std::ranges::find(active, Ref(this)) == active.end()) active.push_back(this);
  // Sets the voice's gain, looping and hold before the mixer gets it. A position at the clip's end
  // makes this call stop the sound.
  Follow();
  if (!sounding) return;  // the position is the clip's end
  if (!isClipMuted || !isClipMuted(*sounding)) Mixer::Get().Add(voice);
}

void AudioSource::Stop() {
  if (voice) voice->stopped = true;
  voice = nullptr;
  sounding = nullptr;
  paused = false;
}

void AudioSource::Pause() {
  paused = sounding != nullptr;
  Follow();
}
void AudioSource::Resume() {
  paused = false;
  Follow();
}

// With `before` at 3 and `since` at 100, the result at time 102 is 5; while the sound is held it
// stays 3.
double AudioSource::Elapsed() const { return before + (moves ? Time::RealNow() - since : 0); }

bool AudioSource::IsPlaying() const {
  return sounding && !paused && sounding.get() == clip.get() && (loop || Elapsed() < sounding->Length());
}

double AudioSource::PlayTime() const {
  if (!sounding) return 0;
  return loop ? std::fmod(Elapsed(), sounding->Length()) : std::min(Elapsed(), sounding->Length());
}

void AudioSource::SetPlayTime(double seconds) {
  if (!sounding || sounding.get() != clip.get()) return;
  // A voice isn't moved to another position but replaced by a new one. Unlike `Play`, this keeps a
  // paused sound paused.
  voice->stopped = true;
  Begin(std::clamp(seconds, 0., sounding->Length()));
}

void AudioSource::ContinueAll() {
  constexpr double JustBegun = 0.5;  // a sound that has played for less than this starts again
  for (AudioSource* source : active) {
    if (!source) continue;
    const double time = source->PlayTime();
    source->SetPlayTime(time < JustBegun ? 0 : time);
  }
}

void AudioSource::Follow() {
  if (!sounding) return;
  const double length = sounding->Length();
  if (sounding.get() != clip.get()) return Stop();
  // Takes off the finished passes: 9 seconds of a 4-second clip become 1. If `loop` is switched
  // off later, the current pass can thus play to its end. The lower limit avoids a division by
  // zero for an empty clip.
  if (loop && Elapsed() >= length) before -= length * std::floor(Elapsed() / std::max(length, 1e-3));
  voice->loops = loop;
  // A sound is over when the clip's length has passed, although the device may still be playing its last
  // samples.
  if (Elapsed() >= length) {
    // Dropping the voice first keeps `Stop` from marking it as stopped, which would cut off those
    // last samples.
    voice = nullptr;
    return Stop();
  }
  const bool goes = pitch > 0 && !paused && !Time::isStopped;
  if (goes != moves) {
    // The elapsed time must be fixed before `since` and `moves` change, because it is computed
    // from them.
    before = Elapsed();
    since = Time::RealNow();
    moves = goes;
  }
  voice->held = !goes;
  voice->gain = mute ? 0 : std::clamp(volume, 0.f, 1.f) * (music ? MusicGain : 1);
}

void AudioSource::FollowAll() {
  for (size_t i = 0; i < active.size(); ++i) {
    AudioSource* source = active[i];
    if (!source) continue;
    source->Follow();
    if (source->sounding) continue;
    // Entries are only emptied here and erased after the loop, so the indices stay valid.
    active[i] = nullptr;
    if (source->temporary) Destroy(source->object);
  }
  std::erase(active, nullptr);
}

AudioSource* PlayOneShot(Asset<Clip> clip, Vec3 point, float volume, std::string name) {
  if (!clip) return nullptr;
  Object* object = Object::Create(std::move(name));
  object->SetPosition(point);
  auto* source = object->Add<AudioSource>();
  source->volume = volume;
  source->temporary = true;
  source->Play(std::move(clip));
  return source;
}

const FrameWork AudioSource::following(Phase::Motion, 0, AudioSource::FollowAll);

}  // namespace sprout
