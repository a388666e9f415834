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

  // All of these may change during playback. Setting another clip stops the sound.
  Asset<Clip> clip;
  float volume = 1;
  float pitch = 1;  // 0 pauses the sound, 1 continues it
  bool loop = false, mute = false;
  // For background music: reduces clips at the loudness of a voice to a fifth. The built-in music is recorded
  // that quietly already.
  bool music = false;
  bool playOnEnable = false;  // plays from the start whenever the component is enabled

  void Play();  // plays from the start
  void Play(Asset<Clip> newClip);
  // Plays a clip and runs the action when the clip's length has passed in game time, whatever happens to the
  // sound. A missing clip lasts 0 seconds, so the action runs in the next frame.
  Timer PlayThen(Asset<Clip> newClip, Action action);
  void Stop();
  void Pause();
  void Resume();
  bool IsPlaying() const;  // false if the sound is paused or over; true at pitch 0
  double PlayTime() const;
  void SetPlayTime(double seconds);

  void OnEnable() override;
  void OnDisable() override { Stop(); }

 private:
  friend AudioSource* PlayOneShot(Asset<Clip> clip, Vec3 point, float volume, std::string name);
  void Begin(double at);
  void Follow();  // called in each frame
  static void FollowAll();
  static const FrameWork following;
  double Elapsed() const;

  std::shared_ptr<Clip> sounding;  // null when nothing plays
  std::shared_ptr<Voice> voice;
  double before = 0, since = 0;  // `before` holds the seconds played up to the time `since`, in real time
  bool paused = false, moves = false;
  bool temporary = false;  // the object is destroyed when the sound is over
};

// Plays a clip on a new object, which is destroyed when the sound is over. Destroying it earlier stops the
// sound. Null if there is no clip.
AudioSource* PlayOneShot(Asset<Clip> clip, Vec3 point = {}, float volume = 1,
                         std::string name = "One shot audio");

}  // namespace sprout
