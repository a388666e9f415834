#pragma once
// The result page and the review page, which follow the last question. They lie above the question panel, and
// the camera moves up to them.
#include "math/quizzes/game/ResultCards.h"

namespace sprout::MathTest {

class CardPage {
 public:
  Ref<Object> content;  // child N is the card of question N

  // These functions return the card of a question, or null if its card is of another kind.
  auto* Get_3squareContent(int index) const { return Card<_3squareContentSerialized>(index); }
  auto* Get_lineContent(int index) const { return Card<_lineContentSerialized>(index); }
  auto* Get_multiselectContent(int index) const { return Card<_multiselectSerialized>(index); }
  auto* Get_dragtContent(int index) const { return Card<_dragContentSerialized>(index); }

 protected:
  void MoveCamera(int page) const;  // 0 is the question panel, 1 the result page, 2 the review page
  void RaiseBackObject();           // moves the back button one page up from its original position

 private:
  template <class T>
  T* Card(int index) const {
    return content->Child(index) ? content->Child(index)->Get<T>() : nullptr;
  }
  std::optional<Vec3> oriBack;
};

// The result page with the name, the score and a card for each question. The object's third child is the
// button that opens the review page.
class OverPageManager : public SceneSingleton<OverPageManager>, public CardPage {
 public:
  void ShowOverPage();
  // despite its name, `true` shows the button
  void HideWrongButton(bool value) { Ref(object->Child(2))->SetActive(value); }
  void UpdateScore(int value);
  static bool Has_3squareContent() { return FindFirst<_3squareContentSerialized>(); }
  static bool Has_lineContent() { return FindFirst<_lineContentSerialized>(); }
  static bool Has_multiselectContent() { return FindFirst<_multiselectSerialized>(); }
  static bool Has_dragContent() { return FindFirst<_dragContentSerialized>(); }
  void Start() override;
};

// The review page, which shows the wrong answers one by one. The object's second child is the button that
// returns to the result page.
class Feedback : public SceneSingleton<Feedback>, public CardPage {
 public:
  Ref<Text> title;
  int current = 1;  // number of the visible wrong answer, from 1

  void ShowFeedbackPage();
  void SetTitle(int value) { title->text = fmt::format("错误1/{}", value); }
  void UpdateTitle(int value);  // −1 shows the previous wrong answer, 1 the next one
  void UpdateItem(int value);
  Object* GetPanel(int value) const;
  void Start() override;

 private:
  void ShowCurrent();
};

}  // namespace sprout::MathTest
