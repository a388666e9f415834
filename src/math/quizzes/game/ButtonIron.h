#pragma once
// The button with which the child confirms an answer. It has the answer checked and goes on to the next
// question.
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
  void PlayAudio(EffectType effect);  // records the answer and plays its sound

 private:
  DESCRIBED;
  const SpriteField& Chosen() const;  // the chosen picture; the question's first one if none was chosen
  void SetReady(bool ready);
  void Conclude(bool isRight);
  void MarkResultCard();

  // Each of these methods checks the answer to one kind of question. They are called by name; see
  // `Handlers`.
  void CommonPart();
  void UpAndDownPart();
  void MultiSelectPart();
  void DrawLinePart();
  void DragPart();

  std::vector<Asset<Picture>> irons;  // the button's pictures: disabled and ready
  Ref<SpriteView> button;
  bool isSelect = false;
};

}  // namespace sprout::MathTest
