#pragma once
// A teaching scene: it demonstrates a letter stroke by stroke before the child writes it.
#include "engine/skeleton/Armature.h"
#include "ui/AudioManager.h"
#include "writing/tracing/StrokeLines.h"

namespace sprout {

class TeachingBehaviour : public Component {
 public:
  Ref<Object> letterSprite;
  Ref<Armature> letterArmature;       // the letter's figure, whose animation "2" shows the letter
  Ref<Armature> letterPointArmature;  // a figure whose animations "1", "2", … show where each stroke starts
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
