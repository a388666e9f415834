#pragma once
// Plays one clip at a time. Sounds last in real time, so they go on while the game stands still.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"

namespace sprout {

struct Voice;

class AudioSource : public Component {
 public:
  ~AudioSource() override;

  // All may change while it plays; another clip ends the sound.
  Asset<Clip> clip;
  float volume = 1;
  float pitch = 1;  // 0 freezes the sound in its place, 1 lets it go on
  bool loop = false, mute = false;
  // Plays a clip that is as loud as a voice at a fifth of that. The built-in music is made that quiet
  // already.
  bool music = false;
  bool playOnEnable = false;  // from the start, at every activation

  void Play();  // from the start
  void Play(Asset<Clip> newClip);
  // Acts once the clip's length has passed in game time, whatever becomes of the sound. A missing clip lasts
  // 0 seconds, so that the action comes with the next frame.
  Timer PlayThen(Asset<Clip> newClip, Action action);
  void Stop();
  void Pause();
  void Resume();
  bool IsPlaying() const;  // neither paused nor over; a frozen sound counts
  double PlayTime() const;
  void SetPlayTime(double seconds);

  void OnEnable() override;
  void OnDisable() override { Stop(); }

 private:
  friend AudioSource* PlayOneShot(Asset<Clip> clip, Vec3 point, float volume, std::string name);
  void Begin(double at);
  void Follow();  // once a frame
  static void FollowAll();
  static const FrameWork following;
  double Elapsed() const;

  std::shared_ptr<Clip> sounding;  // none when nothing plays
  std::shared_ptr<Voice> voice;
  double before = 0, since = 0;  // seconds played until `since`, in real time
  bool paused = false, moves = false;
  bool temporary = false;  // its object goes with the sound
};

// On an object of its own that goes when the sound is over; destroying it ends the sound. None without a
// clip.
AudioSource* PlayOneShot(Asset<Clip> clip, Vec3 point = {}, float volume = 1,
                         std::string name = "One shot audio");

}  // namespace sprout
