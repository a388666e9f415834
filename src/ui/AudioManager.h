#pragma once
// Plays the sounds of a question screen. The title, the subtitle and the word each have their own audio
// source.
#include "engine/core/Frame.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class AudioManager : public Component {
 public:
  // Returns the newest AudioManager; null if the screen has none.
  static AudioManager* _instance() { return instance; }
  // PlayTittleAudio, PlaySubAudio and PlayWordAudio each use an audio source of their own. If the clip is
  // already playing there, it isn't restarted.
  void PlayTittleAudio(Asset<Clip> clip) { Play(title, std::move(clip)); }
  void PlaySubAudio(Asset<Clip> clip) { Play(sub, std::move(clip)); }
  void PlayWordAudio(Asset<Clip> clip) { Play(word, std::move(clip)); }
  void StopAllAudio();
  void Awake() override { instance = this; }
  void Start() override;

 private:
  struct Channel {
    Ref<AudioSource> source;
    Asset<Clip> clip;  // the clip that the audio source is playing; null once the clip has ended
    Timer clearing;
  };
  void Play(Channel& channel, Asset<Clip> clip);
  static inline Ref<AudioManager> instance;
  Channel title, sub, word;
};

// Plays the sound of a letter at the first call of PlayerLetterAudio. Later calls do nothing.
class AudioController : public Component {
 public:
  Ref<AudioSource> m_AudioSource;
  Asset<Clip> m_LetterAudio;
  bool m_HadLetterAudioPlay = false;

  virtual void PlayerLetterAudio();
};

enum class AudioType { UNKNOWN, MPEG, OGGVORBIS, WAV };

namespace AudioClipService {
// Loads a local sound file. Its format is recognised by its contents; `audioType` is ignored. If the file
// can't be read, the result is null and an error is logged.
Asset<Clip> GetOnWWW(const std::string& path, AudioType audioType, const std::string& name);
}  // namespace AudioClipService

}  // namespace sprout
