#pragma once
// For each stroke, plays the next section of a cartoon figure's animation, and then puts collectable pictures
// on the figure.
#include "engine/core/Frame.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class ItemReplaceManager;

class LineStep : public Component {
 public:
  Ref<Armature> dragonBonesArmature;  // the animated cartoon figure; its child objects are its parts
  Ref<ItemReplaceManager> itemReplace;
  int max_step = 5;  // number of strokes, read from the scene's AudioCache at the start
  int m_step = 1;

  // For steps without an animation: only runs `callback`, a moment later.
  void PlayStepAnimation(Action callback);
  void PlayStepAnimation(const std::string& animName, Action callback);
  // Plays an animation and puts the collectable pictures on the cartoon figure at once, without waiting for
  // the animation's end. The call doesn't count as a step: `m_step` stays unchanged.
  void PlayStepAnimation2(const std::string& animName);
  void ResetStep() { m_step = 1; }
  // Sets the action that runs when the last collectable picture of a stroke has arrived at its container.
  void SetCallBack(Action value) { m_callback = std::move(value); }
  void Start() override;

 private:
  // Draws the cartoon figure in front of the scene and returns true. After the last stroke, draws it behind
  // the scene and returns false.
  bool ComeForward();
  Action m_callback;
};

}  // namespace sprout
