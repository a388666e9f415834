#pragma once
// The button that gives the answer, once the child has chosen: it has it graded and moves the test on.
#include "engine/draw/SpriteView.h"
#include "math/tests/game/AudioList.h"

namespace sprout::MathTest {

class ButtonIron : public Component {
 public:
  int type() const { return Chosen().type; }
  bool right() const { return Chosen().right; }

  void OnSelect() { SetReady(true); }
  void ResetStatus() { SetReady(false); }
  void EnableButton(bool value);
  void HideButton(bool value) { button->object->SetActive(!value); }
  void Touch();
  void PlayAudio(EffectType effect);  // and records the answer

 private:
  DESCRIBED;
  const SpriteField& Chosen() const;  // without a chosen picture the question's first
  void SetReady(bool ready);
  void Conclude(bool isRight);
  void MarkResultCard();

  // Called by their names.
  void CommonPart();
  void UpAndDownPart();
  void MultiSelectPart();
  void DrawLinePart();
  void DragPart();

  std::vector<Asset<Picture>> irons;  // idle, ready
  Ref<SpriteView> button;
  bool isSelect = false;
};

}  // namespace sprout::MathTest
