#pragma once
// Plays a step of a figure for each stroke, and has that step's parts turned into flying pieces.
#include "engine/core/Frame.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class ItemReplaceManager;

class LineStep : public Component {
 public:
  Ref<Armature> dragonBonesArmature;  // its children are the parts
  Ref<ItemReplaceManager> itemReplace;
  int max_step = 5;  // the number of strokes, once it has started
  int m_step = 1;

  void PlayStepAnimation(Action callback);  // only calls it, in a moment
  void PlayStepAnimation(const std::string& animName, Action callback);
  void PlayStepAnimation2(const std::string& animName);  // pieces at once, and the step stays
  void ResetStep() { m_step = 1; }
  void SetCallBack(Action value) { m_callback = std::move(value); }  // the last piece of a step has arrived
  void Start() override;

 private:
  bool ComeForward();  // after the last step it goes behind instead
  Action m_callback;
};

}  // namespace sprout
