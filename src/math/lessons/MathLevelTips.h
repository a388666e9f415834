#pragma once
// The mascot that appears at an edge of the screen in a mathematics level and speaks tips. When it is tapped,
// it repeats its last tip.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

enum class PositionType { Left, Right, Bottom };
DESCRIBE_ENUM(PositionType, Left, Right, Bottom);

class MathLevelTips : public Component {
 public:
  // Lets the mascot appear at its edge of the screen. The position along this edge is given in design pixels,
  // from the middle of the screen.
  void Show(float positionX, float positionY);
  // Speaks a tip and then runs `end`. A tip that is still being spoken is cut off, and its own `end` doesn't
  // run.
  void PlayAudioPath(AudioSource* source, std::string path, Action end);
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end);
  void OnClick();
  void HideZef();

  // Height and width of the area that the main camera shows, in world units.
  static float GetFrustumHeight();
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
  // True while the mascot speaks a tip, or when it has left. Taps on it are ignored then.
  bool playingAudio = false;
  int waitTime = NotCounting;  // seconds since the mascot has spoken or moved
  Timer speech;
};

}  // namespace sprout
