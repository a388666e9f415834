#pragma once
// Plays one step of a figure's animation for each stroke, and turns the parts of that step into flying
// pieces.
#include "engine/core/Frame.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class ItemReplaceManager;

class LineStep : public Component {
 public:
  Ref<Armature> dragonBonesArmature;  // the figure; its child objects are the parts
  Ref<ItemReplaceManager> itemReplace;
  int max_step = 5;  // number of strokes; set at the start
  int m_step = 1;

  void PlayStepAnimation(Action callback);  // plays nothing; only runs `callback` shortly after
  void PlayStepAnimation(const std::string& animName, Action callback);
  // makes the pieces at once and doesn't advance the step
  void PlayStepAnimation2(const std::string& animName);
  void ResetStep() { m_step = 1; }
  // runs when the last piece of a step has arrived
  void SetCallBack(Action value) { m_callback = std::move(value); }
  void Start() override;

 private:
  // draws the figure in front of the scene; after the last step draws it behind and returns false
  bool ComeForward();
  Action m_callback;
};

}  // namespace sprout
