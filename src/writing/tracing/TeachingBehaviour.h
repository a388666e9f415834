#pragma once
// Controls a teaching scene, which demonstrates a letter stroke by stroke before the child writes it.
#include "engine/skeleton/Armature.h"
#include "ui/AudioManager.h"
#include "writing/tracing/StrokeLines.h"

namespace sprout {

class TeachingBehaviour : public Component {
 public:
  Ref<Object> letterSprite;
  Ref<Armature> letterArmature;  // the animated letter; its animation "2" shows the letter
  // An animated point, whose animations "1", "2" and so on show where each stroke starts.
  Ref<Armature> letterPointArmature;
  std::vector<Ref<TweenPath>> m_Paths;
  std::vector<Ref<DrawReadyLine>> m_ReadyLine;
  std::vector<Ref<DrawTouchLine>> m_TouchLines;
  Ref<AudioController> m_AudioController;
  Asset<Clip> teachClip;

  void Awake() override;
  void Start() override;

 private:
  void begin();
  void animationLetterEventHandler(const std::string& animation);
  void DrawLineStart(float time);
  void DrawLineEnd();
  void GotoNextScene();

  int m_MaxWriteTimes = 0, m_CurrentWriteTimes = 0;
};

}  // namespace sprout
