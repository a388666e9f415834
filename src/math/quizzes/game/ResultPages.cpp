/*
 * Moves the camera between the result page and the review page, and picks the card that the review
 * page shows. The two page objects reach each other through ProxyFace when their buttons are
 * tapped. Which answers were wrong comes from MathGameManager, and Feedback only keeps its place
 * among them in `current`.
 */
#include "math/quizzes/game/ResultPages.h"

#include "accounts/Membership.h"
#include "math/parents/HeadDataUpdate.h"
#include "math/quizzes/game/MathGameManager.h"
#include "resources/lists/ResInfo.h"
#include "ui/buttons/TriggerButton.h"

namespace sprout {
using namespace MathTest;

static constexpr float PageHeight = 9.5f;

static void OnTap(Object* button, Action action) {
  TriggerButton(button, TriggerButtonComponent::_Collider).AddStaticClickListener([action] {
    PlaySound("Audios/Effects/page");
    action();
  });
}

void CardPage::MoveCamera(int page) const {
  // The pages are stacked 9.5 units apart, so page 2 puts the camera at y = 19.
  Ref(Camera::Main())->object->SetPosition({0, PageHeight * float(page), -10});
}

void CardPage::RaiseBackObject() {
  Object* back = FindObject("static_object/back");
  if (!back) return;
  // The first position is kept, so that repeated calls do not push the button higher. Each page
  // object keeps its own: if the result page came first, the review page starts from the raised
  // button and lifts it one page more.
  if (!oriBack) oriBack = back->Position();
  back->SetPosition(*oriBack + Vec3{0, PageHeight, 0});
}

void OverPageManager::Start() {
  Ref(FindFirst<TitleContentSerialized>())->UpdateUserName(NameToShow(Membership.Nickname()));
  OnTap(object->Child(2), [] { Feedback::ProxyFace->ShowFeedbackPage(); });
}

void OverPageManager::ShowOverPage() {
  MoveCamera(1);
  RaiseBackObject();
}

void OverPageManager::UpdateScore(int value) {
  Ref(FindFirst<TitleContentSerialized>())->UpdateUserScore(std::to_string(value));
}

void Feedback::Start() {
  LogInfo("{}", current);
  OnTap(object->Child(1), [] { OverPageManager::ProxyFace->ShowOverPage(); });
}

void Feedback::ShowFeedbackPage() {
  if (MathGameManager::ProxyFace->WrongCount() > 0) {
    MoveCamera(2);
    ShowCurrent();
  }
  RaiseBackObject();
}

void Feedback::UpdateTitle(int value) {
  const int count = MathGameManager::ProxyFace->WrongCount();
  // Steps beyond either end are ignored: with 3 wrong answers and current 3, a step of 1 changes
  // nothing.
  if (current + value < 1 || current + value > count) return;
  current += value;
  title->text = fmt::format("错误{}/{}", current, count);
  ShowCurrent();
}

// `current` counts from 1 and GetWrongStep is asked from 0. The + 1 turns a step into a child
// number of `content`, so step 4 shows child 5.
void Feedback::ShowCurrent() { UpdateItem(MathGameManager::ProxyFace->GetWrongStep(current - 1) + 1); }

void Feedback::UpdateItem(int value) {
  // Starts at 1 because child 0 is not a card and must keep its state.
  for (int i = 1; i < content->ChildCount(); ++i) Ref(content->Child(i))->SetActive(i == value);
}

Object* Feedback::GetPanel(int value) const {
  return content->Child(value) ? content->Child(value)->FindBelow("panel") : nullptr;
}

DESCRIBE(OverPageManager, Inherited(content));
DESCRIBE(Feedback, Inherited(content), Field(title), Field(current), Method(UpdateTitle));

}  // namespace sprout
