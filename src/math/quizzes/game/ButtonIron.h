#pragma once
// The button with which the child confirms the answer to a quiz question. The answer is checked, and the next
// question appears.
#include "engine/draw/SpriteView.h"
#include "math/quizzes/game/AudioList.h"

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
  // Stores whether the answer was right, and plays the sound `effect`.
  void PlayAudio(EffectType effect);

 private:
  DESCRIBED;
  // Returns the picture that the child has chosen; the question's first picture if none was chosen.
  const SpriteField& Chosen() const;
  void SetReady(bool ready);
  void Conclude(bool isRight);
  void MarkResultCard();

  // Each of these methods checks the answers to one kind of question. They are called by the names in
  // `Handlers`.
  void CommonPart();
  void UpAndDownPart();
  void MultiSelectPart();
  void DrawLinePart();
  void DragPart();

  // The button's pictures: first disabled, then enabled.
  std::vector<Asset<Picture>> irons;
  Ref<SpriteView> button;
  bool isSelect = false;
};

}  // namespace sprout::MathTest
