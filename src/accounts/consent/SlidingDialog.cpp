/*
 * Runs the slide and fade of the dialogs and stores what the user chose in them. Awake puts the
 * box above the screen with a transparent mask, Show brings both in, and the button handlers
 * mostly end in Leave, which runs the chosen action after the slide and then destroys the dialog.
 */
#include "accounts/consent/SlidingDialog.h"

#include "accounts/Membership.h"
#include "accounts/consent/AgreementPages.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/app/App.h"
#include "engine/motion/Tween.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

constexpr Vec2 Above{0, 720}, Middle{0, 20}, Below{0, -720};

Tween Move(Object* box, Vec2 place) { return MoveLocalTo(box, place, {.time = 0.3f, .ease = Ease::Linear}); }
Tween Fade(Object* mask, float alpha) { return FadeTo(mask, alpha, {.time = 0.2f, .ease = Ease::Linear}); }

}  // namespace

void SlidingDialog::Awake() {
  panelMask = object->Child("PanelMask");
  protocol1 = object->Child("Protocol1");
  protocol1->SetLocalPosition({Above.x, Above.y});
  panelMask->groupAlpha = 0;
}

void SlidingDialog::Show() { StartTask(SlideIn()); }

// The box needs 0.3 s; the mask starts 0.1 s later and needs 0.2 s, so both finish together, 0.3 s
// after the pause.
Task SlidingDialog::SlideIn() {
  co_await Seconds{pause};
  Move(protocol1, Middle);
  co_await Seconds{0.1};
  Fade(panelMask, 0.5f);
}

// Slides the dialog out. Further taps are ignored while it moves.
void SlidingDialog::Leave(Action then) {
  // The flag is set and its old value tested in one step, so only the first call starts SlideOut
  // and only its action runs.
  if (std::exchange(leaves, true)) return;
  StartTask(SlideOut(std::move(then)));
}

Task SlidingDialog::SlideOut(Action then) {
  co_await Seconds{0.1};
  LogInfo("parentPosition=({}, {})", object->Position().x, object->Position().y);
  Fade(panelMask, 0);
  co_await Seconds{0.1};
  Move(protocol1, Below);
  // This wait matches the duration of Move. The action therefore runs about 0.5 s after the tap,
  // when the box has left the screen.
  co_await Seconds{0.3};
  // The action may destroy the dialog itself, so a local reference is kept and tested afterwards.
  Ref<Object> dialog = object;
  if (then) then();
  if (dialog) Destroy(dialog);
}

void ProtocolOne::OnBtnConfirm() {
  UserDefaultKey::SplashIndex.Set(1);
  Leave(actionConfirm);
}
void ProtocolOne::OnBtnCancel() { Leave(actionCancel); }
void ProtocolOne::OnBtnCancelAgain() {
  App::Quit();
  UserDefaultKey::ProtocolIndex.Set(0);
}

void LoginPrivacyDialog::OnBtnConfirm() {
  // Without this test, tapping the other button during the slide would overwrite the stored
  // choice, although Leave still runs the first action.
  if (IsLeaving()) return;
  UserDefaultKey::ProtocolIndex.Set(1);
  Leave(actionConfirm);
}
void LoginPrivacyDialog::OnBtnCancel() {
  if (IsLeaving()) return;
  UserDefaultKey::ProtocolIndex.Set(0);
  Leave(actionCancel);
}

// Unlike the other buttons, this one closes the dialog at once, without the slide.
void TouristChoice::OnBtnConfirm() {
  if (actionConfirm) actionConfirm();
  Destroy(object);
}
void TouristChoice::OnBtnCancel() { Leave(actionCancel); }

static std::string_view PresentFolder() {
  const AppType app = LevelSceneHelper::appType;
  return app == AppType::Chinese ? "privacy" : AgreementFolder(app);
}
void TouristChoice::ClickAgreement() {
  OpenAgreement(object, AgreementUrl(PresentFolder(), AgreementPage::Agreement), "用户服务协议");
}
void TouristChoice::ClickPolicy() {
  OpenAgreement(object, AgreementUrl(PresentFolder(), AgreementPage::Policy), "隐私政策");
}

DESCRIBE(SlidingDialog, Method(Show), Method(OnBtnConfirm), Method(OnBtnCancel));
DESCRIBE(ProtocolOne, Base(SlidingDialog), Method(OnBtnCancelAgain));
DESCRIBE(LoginPrivacyDialog, Base(SlidingDialog));
DESCRIBE(TouristChoice, Base(SlidingDialog), Method(ClickAgreement), Method(ClickPolicy), Method(ClickLink));

}  // namespace sprout
