#pragma once
// The two pages after the last question. They lie above the board, and the camera moves to them.
#include "math/tests/game/ResultCards.h"

namespace sprout::MathTest {

class CardPage {
 public:
  Ref<Object> content;  // its child N is the card of question N

  // None when that question has a card of another kind.
  auto* Get_3squareContent(int index) const { return Card<_3squareContentSerialized>(index); }
  auto* Get_lineContent(int index) const { return Card<_lineContentSerialized>(index); }
  auto* Get_multiselectContent(int index) const { return Card<_multiselectSerialized>(index); }
  auto* Get_dragtContent(int index) const { return Card<_dragContentSerialized>(index); }

 protected:
  void MoveCamera(int page) const;  // the board is page 0
  void RaiseBackObject();           // one page above the place where this page first found it

 private:
  template <class T>
  T* Card(int index) const {
    return content->Child(index) ? content->Child(index)->Get<T>() : nullptr;
  }
  std::optional<Vec3> oriBack;
};

// Name, score and a card for each question. Child 2 is the button that leads to the review.
class OverPageManager : public SceneSingleton<OverPageManager>, public CardPage {
 public:
  void ShowOverPage();
  void HideWrongButton(bool value) { Ref(object->Child(2))->SetActive(value); }  // true shows it
  void UpdateScore(int value);
  static bool Has_3squareContent() { return FindFirst<_3squareContentSerialized>(); }
  static bool Has_lineContent() { return FindFirst<_lineContentSerialized>(); }
  static bool Has_multiselectContent() { return FindFirst<_multiselectSerialized>(); }
  static bool Has_dragContent() { return FindFirst<_dragContentSerialized>(); }
  void Start() override;
};

// The review of wrong answers, one at a time. Child 1 is the button that leads back to the result.
class Feedback : public SceneSingleton<Feedback>, public CardPage {
 public:
  Ref<Text> title;
  int current = 1;  // among the wrong ones

  void ShowFeedbackPage();
  void SetTitle(int value) { title->text = fmt::format("错误1/{}", value); }
  void UpdateTitle(int value);  // −1: the previous one, 1: the next
  void UpdateItem(int value);
  Object* GetPanel(int value) const;
  void Start() override;

 private:
  void ShowCurrent();
};

}  // namespace sprout::MathTest
