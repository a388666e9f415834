#pragma once
// The sounds of question screens: a title, a subtitle and a word, each with its own source.
#include "engine/core/Frame.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class AudioManager : public Component {
 public:
  static AudioManager* _instance() { return instance; }  // the newest instance; null if the screen has none
  // Plays a clip, unless its source is already playing that one.
  void PlayTittleAudio(Asset<Clip> clip) { Play(title, std::move(clip)); }
  void PlaySubAudio(Asset<Clip> clip) { Play(sub, std::move(clip)); }
  void PlayWordAudio(Asset<Clip> clip) { Play(word, std::move(clip)); }
  void StopAllAudio();
  void Awake() override { instance = this; }
  void Start() override;

 private:
  struct Channel {
    Ref<AudioSource> source;
    Asset<Clip> clip;  // the clip that is playing; null after its length has passed
    Timer clearing;
  };
  void Play(Channel& channel, Asset<Clip> clip);
  static inline Ref<AudioManager> instance;
  Channel title, sub, word;
};

// Plays the sound of a letter, once.
class AudioController : public Component {
 public:
  Ref<AudioSource> m_AudioSource;
  Asset<Clip> m_LetterAudio;
  bool m_HadLetterAudioPlay = false;

  virtual void PlayerLetterAudio();
};

enum class AudioType { UNKNOWN, MPEG, OGGVORBIS, WAV };

namespace AudioClipService {
// Loads a local file as a clip. The format is recognised by the contents, whatever `audioType` says. Null and
// a line in the log if it can't be read.
Asset<Clip> GetOnWWW(const std::string& path, AudioType audioType, const std::string& name);
}  // namespace AudioClipService

}  // namespace sprout
