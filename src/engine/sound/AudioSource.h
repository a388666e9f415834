#pragma once
// Plays one clip at a time. Sounds run in real time, so they continue while the game is paused.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/sound/Clip.h"

namespace sprout {

struct Voice;

class AudioSource : public Component {
 public:
  ~AudioSource() override;

  // The clip and the fields below it can be changed while the sound is playing. Setting another clip stops
  // the sound.
  Asset<Clip> clip;
  float volume = 1;
  float pitch = 1;  // a pitch of 0 pauses the sound; any higher value plays it unchanged
  bool loop = false, mute = false;
  // True for background music that is recorded as loud as voices: it is played at a fifth of its volume. The
  // built-in music is already recorded that quietly.
  bool music = false;
  bool playOnEnable = false;  // if true, plays the clip whenever the component is enabled

  void Play();  // plays the clip from its start
  void Play(Asset<Clip> newClip);
  // Plays a clip and runs the action when the clip's length has passed in game time, whatever happens to the
  // sound. A missing clip lasts 0 seconds, so the action runs in the next frame.
  Timer PlayThen(Asset<Clip> newClip, Action action);
  void Stop();
  void Pause();
  void Resume();
  bool IsPlaying() const;  // false if the sound is paused or over; a pitch of 0 doesn't count as paused
  double PlayTime() const;
  void SetPlayTime(double seconds);
  // Lets a new sound device join in with all sounds that are playing.
  static void ContinueAll();

  void OnEnable() override;
  void OnDisable() override { Stop(); }

 private:
  friend AudioSource* PlayOneShot(Asset<Clip> clip, Vec3 point, float volume, std::string name);
  void Begin(double at);
  void Follow();  // applies changes of the fields to the sound; called in each frame
  static void FollowAll();
  static const FrameWork following;
  double Elapsed() const;

  std::shared_ptr<Clip> sounding;  // the clip that is playing; null if there is none
  std::shared_ptr<Voice> voice;
  // At the time `since`, the clip had been playing for `before` seconds. Both are in real time.
  double before = 0, since = 0;
  bool paused = false, moves = false;
  bool temporary = false;  // if true, the object is destroyed when the sound is over
};

// Plays a clip on a new object, which is destroyed when the sound is over. Destroying it earlier stops the
// sound. Null if there is no clip.
AudioSource* PlayOneShot(Asset<Clip> clip, Vec3 point = {}, float volume = 1,
                         std::string name = "One shot audio");

}  // namespace sprout
