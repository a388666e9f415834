#pragma once
// Sounds of question screens: a title, a part of it and a word, each on its own source.
#include "engine/core/Frame.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class AudioManager : public Component {
 public:
  static AudioManager* _instance() { return instance; }  // the one made last, none without such a screen
  // A sound that its channel is still playing is not started anew.
  void PlayTittleAudio(Asset<Clip> clip) { Play(title, std::move(clip)); }
  void PlaySubAudio(Asset<Clip> clip) { Play(sub, std::move(clip)); }
  void PlayWordAudio(Asset<Clip> clip) { Play(word, std::move(clip)); }
  void StopAllAudio();
  void Awake() override { instance = this; }
  void Start() override;

 private:
  struct Channel {
    Ref<AudioSource> source;
    Asset<Clip> clip;  // until its length has passed
    Timer clearing;
  };
  void Play(Channel& channel, Asset<Clip> clip);
  static inline Ref<AudioManager> instance;
  Channel title, sub, word;
};

// Says a letter once.
class AudioController : public Component {
 public:
  Ref<AudioSource> m_AudioSource;
  Asset<Clip> m_LetterAudio;
  bool m_HadLetterAudioPlay = false;

  virtual void PlayerLetterAudio();
};

enum class AudioType { UNKNOWN, MPEG, OGGVORBIS, WAV };

namespace AudioClipService {
// A file on this device as a sound, which is decoded while it plays; its bytes tell its type best. None, and
// a line in the log, when it cannot be read.
Asset<Clip> GetOnWWW(const std::string& path, AudioType audioType, const std::string& name);
}  // namespace AudioClipService

}  // namespace sprout
