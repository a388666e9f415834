#pragma once
// The mascot that appears at an edge of a mathematics scene and speaks tips. A tap repeats the last tip.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

enum class PositionType { Left, Right, Bottom };
DESCRIBE_ENUM(PositionType, Left, Right, Bottom);

class MathLevelTips : public Component {
 public:
  // position along the mascot's edge in design pixels, from the middle of the screen
  void Show(float positionX, float positionY);
  // Speaks a tip and then runs `end`. If another tip is still being spoken, it is cut off and its action
  // doesn't run.
  void PlayAudioPath(AudioSource* source, std::string path, Action end);
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end);
  void OnClick();
  void HideZef();

  static float GetFrustumHeight();  // size of the main camera's view in units
  static float GetFrustumWidth();

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void BeginSpeech(AudioSource* source, Action end);
  void HandleZef(const std::string& completed);
  void Play();
  void Rest();
  void CountIdleSecond();

  static constexpr int NotCounting = -10000;
  Ref<Armature> armatureZef;
  PositionType positionType = PositionType::Bottom;
  Ref<AudioSource> audioSource;
  std::string audioPath;
  Action actionPlayEnd;
  Asset<Clip> audioClip;
  Ref<Object> tipsZef;
  bool playingAudio = false;   // a tip is being spoken, or the mascot has left; taps are ignored
  int waitTime = NotCounting;  // seconds without a tip
  Timer speech;
};

}  // namespace sprout
