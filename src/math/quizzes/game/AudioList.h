#pragma once
// The animated figure that reads a quiz question aloud. While it is speaking, the child can't answer.
#include "engine/sound/Clip.h"
#include "math/quizzes/game/QuestionData.h"

namespace sprout::MathTest {

enum class EffectType { Right, Wrong };

struct AudioInfos {
  Asset<Clip> clip;
  float length = 0;
};

class AudioList : public SceneSingleton<AudioList> {
 public:
  std::vector<Asset<Clip>> clips;   // the recording of each question
  std::vector<Asset<Clip>> effect;  // the sound effects, in the order of EffectType
  // The first child of this object is the figure that reads the questions aloud.
  Ref<Object> audio;

  Asset<Clip> GetAudio(size_t id) const { return id < clips.size() ? clips[id] : nullptr; }
  Asset<Clip> GetEffectAudio(size_t id) const { return id < effect.size() ? effect[id] : nullptr; }
  AudioInfos GetAudioInfos(size_t id) const { return InfosOf(GetAudio(id)); }
  AudioInfos GetEffectAudioInfos(size_t id) const { return InfosOf(GetEffectAudio(id)); }

  void Touch(Object* o);
  void EnableAudioTouch(bool value, bool play);
  void DisposeAudioAnimation() { audio->SetActive(false); }
  void FadeAudio(float value);
  // True when the question was read to its end and the child hasn't answered yet.
  bool IsListening() const;

 private:
  static AudioInfos InfosOf(Asset<Clip> clip);
  void SetTalking(Object& figure, bool talks);
};

}  // namespace sprout::MathTest
