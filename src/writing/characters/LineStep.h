#pragma once
// Plays one part of a figure's animation for each stroke, and then turns some of the figure's parts into
// flying pieces.
#include "engine/core/Frame.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class ItemReplaceManager;

class LineStep : public Component {
 public:
  Ref<Armature> dragonBonesArmature;  // the animated figure; its child objects are its parts
  Ref<ItemReplaceManager> itemReplace;
  int max_step = 5;  // number of strokes, read from the scene's AudioCache at the start
  int m_step = 1;

  void PlayStepAnimation(Action callback);  // only runs `callback`, a moment later; no animation is played
  void PlayStepAnimation(const std::string& animName, Action callback);
  // Like PlayStepAnimation, but makes the pieces at once and leaves `m_step` unchanged.
  void PlayStepAnimation2(const std::string& animName);
  void ResetStep() { m_step = 1; }
  // Sets the action that runs when the last piece of a stroke has arrived.
  void SetCallBack(Action value) { m_callback = std::move(value); }
  void Start() override;

 private:
  // Draws the figure in front of the scene and returns true; after the last stroke, draws it behind the scene
  // and returns false.
  bool ComeForward();
  Action m_callback;
};

}  // namespace sprout
