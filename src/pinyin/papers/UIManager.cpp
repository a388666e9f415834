#include "pinyin/papers/UIManager.h"

#include "engine/core/Type.h"
#include "pinyin/papers/QuestionController.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AndroidHelper.h"
#include "ui/GlobalUi.h"
#include "ui/ScreenFitting.h"
#include "ui/animation/SpriteEventListener.h"

namespace sprout {

DESCRIBE(UIManager, Field(paper), Field(btnChange), Field(btnTittle), Field(btnSubmit), Field(place));

static constexpr std::string_view NormalPicture = "Sprites/Test/Other/btn-Normal";
// the radius of the "next" arrow, which lies below the submit button, in world units
static constexpr float SignRadius = 0.6f;

void UIManager::Awake() {
  SpriteEventListener::Get(btnChange)->onClick.Add([this](Object*) { OnChangeButtonClick(); });
  SpriteEventListener::Get(btnTittle)->onClick.Add([this](Object*) { OnTittleButtonClick(); });
  SpriteEventListener::Get(btnSubmit)->onClick.Add([this](Object*) { OnSubmitButtonClick(); });
  ShowChangePicture(NormalPicture);
  for (auto& button : {btnTittle, btnSubmit}) ScreenFixedUtil::Fixed(button);
  PlaceChangeButton();
  btnSubmit->SetActive(false);
}

// Places the bar with the arrows "back" and "next", which lead to other questions, along the lower edge of
// the screen. The arrows lie in the corners.
void UIManager::PlaceChangeButton() {
  const Vec2 corner = btnSubmit->Position();
  btnChange->SetPosition({0, corner.y});
  auto* bar = btnChange->Get<SpriteView>();
  bar->size = Vec2{2 * (corner.x / btnChange->LocalScale().x + SignRadius), bar->DrawnSize().y};
}

// Returns whether a touch is on the "back" or the "next" arrow. The bar between the arrows ignores touches,
// because the question lies there.
bool UIManager::IsOnSign() const {
  const Box bar = btnChange->Get<SpriteView>()->WorldBounds();
  const float x = Pointer::World().x;
  return std::min(x - bar.x, bar.Right() - x) < bar.height;
}

void UIManager::ShowChangePicture(std::string_view path) {
  btnChange->Get<SpriteView>()->picture = Load<Picture>(path);
}

void UIManager::ShowPlace() {
  place->text = fmt::format("{}/{}", paper->CurrentQuestionIndex() + 1, paper->QuestionCount());
  if (!paper->IsLastQuestion()) btnSubmit->SetActive(false);
}

void UIManager::OnChangeButtonClick() {
  if (!IsOnSign()) return;
  const bool isNext = btnChange->Get<SpriteEventListener>()->RightOrLeft() == TouchPointType::Right;
  if (paper->QuestionState != QuestionState::None ||
      (isNext ? paper->IsLastQuestion() : paper->IsFirstQuestion()))
    return;
  CloseBottonClick();
  PlaySound("Audios/Effects/page");
  ShowChangePicture(isNext ? "Sprites/Test/Other/btn-Next" : "Sprites/Test/Other/btn-Last");
  resetChangeButton.Stop();
  resetChangeButton = StartTask(ResetChangeButtonState());
  isNext ? paper->TurnNextQuestion() : paper->TurnLastQuestion();
}

Task UIManager::ResetChangeButtonState() {
  co_await Seconds{0.1};
  ShowChangePicture(NormalPicture);
}

void UIManager::OnTittleButtonClick() {
  paper->PlayTittleAudio();
  btnTittle->Get<Animator>()->SetTrigger("Pressed");
}

// Ignores the submit button while a question slides in. Otherwise the child could answer the submit dialog
// before the slide ends, and two questions would slide at once.
void UIManager::OnSubmitButtonClick() {
  if (paper->QuestionState != QuestionState::None) return;
  btnSubmit->Get<Animator>()->SetTrigger("Pressed");
  PlaySound("Audios/Effects/click");
  AskToSubmit();
}

void UIManager::AskToSubmit() {
  CloseBottonClick();
  paper->QuestionState = QuestionState::TouchButton;
  PlaySound("Audios/Test/submit");
  GameManagerSpell::Provide().ShowConfirmBox(
      "是否提交试卷？",
      [self = Ref(this)] {
        if (self) self->OnConfimButtonClick();
      },
      [self = Ref(this)] {
        if (self) self->OnCancelButtonClick();
      });
}

// After the test was submitted, its buttons stay disabled until the scene has closed, so that it can't be
// submitted twice.
void UIManager::OnConfimButtonClick() {
  paper->SaveAnswer();
  AndroidHelper::LoadScene("GradeScene");
}

void UIManager::OpenButtonClick() {
  paper->QuestionState = QuestionState::None;
  ButtonClickControl(true);
}

void UIManager::ButtonClickControl(bool isOpen) {
  for (Object* button : {btnTittle.get(), btnSubmit.get()})
    SpriteEventListener::Get(button)->ButtonClickEnabled = isOpen;
}

}  // namespace sprout
