#pragma once
// The result page and the review page, which follow the last question of a quiz. They lie above the question
// panel in the scene, and the camera moves up to them.
#include "math/quizzes/game/ResultCards.h"

namespace sprout::MathTest {

class CardPage {
 public:
  // The object's child number N is the result card of question N.
  Ref<Object> content;

  // Each of these functions returns the result card of a question, or null if the question is of another
  // kind.
  auto* Get_3squareContent(int index) const { return Card<_3squareContentSerialized>(index); }
  auto* Get_lineContent(int index) const { return Card<_lineContentSerialized>(index); }
  auto* Get_multiselectContent(int index) const { return Card<_multiselectSerialized>(index); }
  auto* Get_dragtContent(int index) const { return Card<_dragContentSerialized>(index); }

 protected:
  // Moves the camera to the question panel (0), the result page (1) or the review page (2).
  void MoveCamera(int page) const;
  // Moves the back button up with the camera, from the question panel to the result page.
  void RaiseBackObject();

 private:
  template <class T>
  T* Card(int index) const {
    return content->Child(index) ? content->Child(index)->Get<T>() : nullptr;
  }
  std::optional<Vec3> oriBack;
};

// The result page of a quiz, with the learner's name, the score and a card for each question. The object's
// third child is the button that opens the review page.
class OverPageManager : public SceneSingleton<OverPageManager>, public CardPage {
 public:
  void ShowOverPage();
  // Despite the function's name, `true` shows the button that opens the review page, and `false` hides it.
  void HideWrongButton(bool value) { Ref(object->Child(2))->SetActive(value); }
  void UpdateScore(int value);
  static bool Has_3squareContent() { return FindFirst<_3squareContentSerialized>(); }
  static bool Has_lineContent() { return FindFirst<_lineContentSerialized>(); }
  static bool Has_multiselectContent() { return FindFirst<_multiselectSerialized>(); }
  static bool Has_dragContent() { return FindFirst<_dragContentSerialized>(); }
  void Start() override;
};

// The review page of a quiz, which shows the wrong answers one by one. The object's second child is the
// button that returns to the result page.
class Feedback : public SceneSingleton<Feedback>, public CardPage {
 public:
  Ref<Text> title;
  // Number of the wrong answer that is shown, from 1.
  int current = 1;

  void ShowFeedbackPage();
  void SetTitle(int value) { title->text = fmt::format("错误1/{}", value); }
  // Goes to the previous wrong answer (−1) or to the next one (1).
  void UpdateTitle(int value);
  void UpdateItem(int value);
  Object* GetPanel(int value) const;
  void Start() override;

 private:
  void ShowCurrent();
};

}  // namespace sprout::MathTest
