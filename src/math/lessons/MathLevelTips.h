#pragma once
// The mascot that looks in at an edge of a mathematics scene and speaks its tips. A tap has it repeat the
// last one.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

enum class PositionType { Left, Right, Bottom };
DESCRIBE_ENUM(PositionType, Left, Right, Bottom);

class MathLevelTips : public Component {
 public:
  void Show(float positionX, float positionY);  // design pixels along its edge, from the middle
  // A new tip takes the place of one that is being spoken, whose action then never runs.
  void PlayAudioPath(AudioSource* source, std::string path, Action end);
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end);
  void OnClick();
  void HideZef();

  static float GetFrustumHeight();  // of the main camera's view, in units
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
  bool playingAudio = false;   // or it has left
  int waitTime = NotCounting;  // idle seconds
  Timer speech;
};

}  // namespace sprout
