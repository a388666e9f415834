#include "accounts/binding/BindingPhone.h"

#include "accounts/Membership.h"
#include "accounts/SubAppProfile.h"
#include "accounts/binding/AlreadyBoundDialog.h"
#include "accounts/binding/BindingDal.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/login/CaptchaButton.h"
#include "engine/draw/Canvas.h"
#include "engine/motion/Tween.h"
#include "engine/ui/TextInput.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "ui/GlobalUi.h"
#include "ui/Say.h"

namespace sprout {
namespace {

void LogInTo(AppType app, const std::string& mobile, Action done) {
  ProfileOf(app).account.logIn(mobile, [] { return true; }, std::move(done));
}

// Logs in with the newly bound phone number: first to the sub-app around which the application is built,
// because its next start would otherwise create a new guest, then to the sub-app in use. The literacy sub-app
// needs no such first login, because it reads the number from the preferences.
void LogInAgain(const std::string& mobile, Action done) {
  const AppType inUse = LevelSceneHelper::appType, installed = SubApps::Installed().type;
  if (installed == inUse || installed == AppType::Chinese) return LogInTo(inUse, mobile, done);
  LogInTo(installed, mobile, [inUse, mobile, done] { LogInTo(inUse, mobile, done); });
}

}  // namespace

void BindingPhoneReady::GetUserState(Action then) {
  static constexpr AppType Guests[] = {AppType::Chinese, AppType::Math, AppType::English, AppType::Spell};
  const Action count = [userStateount = std::make_shared<size_t>(0), then = std::move(then)] {
    if (++*userStateount == std::size(Guests)) then();
  };
  for (AppType app : Guests) LogInTo(app, {}, count);
}

void FitBindingDialog(Object& dialog) {
  if (!ApplicationUtil::IsDeviceForPad()) return;
  // The dialog's scale makes up for canvases that are scaled down on tablets.
  const Canvas* canvas = Canvas::Of(dialog);
  dialog.SetLocalScale(0.82f * (canvas ? ApplicationUtil::GetScaleFactor() / canvas->ScreenScale() : 1));
}

void BindingPhone::Awake() { FitBindingDialog(*object); }

void BindingPhone::Start() {
  Captcha().request = BindingDal::GetCaptchaBinding;
  textId->text = "ID:" + CommonMembership::UserId();
}

void BindingPhone::BingingPhoneClick() {
  if (!CheckNumberAndCode()) return;
  mobile = inputMobile->text.get();
  captcha = inputCaptcha->text.get();
  Ui().ShowLoading("正在获取数据...");
  object->Get<BindingPhoneReady>()->GetUserState([self = Ref(this)] {
    if (self) self->StartBingingPhone();
    else HideLoading();
  });
}

// Binds the phone number to the account. If that succeeds, the number is stored even if the dialog was closed
// in the meantime.
void BindingPhone::StartBingingPhone() {
  const auto bound = [self = Ref(this), mobile = mobile] {
    UserDefaultKey::Guest.Set(1);
    UserDefaultKey::Mobile.Set(mobile);
    UserDefaultKey::MobileLoginAgain.Set(mobile);
    LogInAgain(mobile, [self] { BindingSuccessInvoke(self); });
  };
  // The number is already bound: an earlier request succeeded, but its answer was lost.
  if (Membership.Mobile() == mobile) return bound();
  BindingDal::GetBindMobile(mobile, captcha, [self = Ref(this), bound](ApiBoolValueInfo answer) {
    if (answer) return bound();
    HideLoading();
    if (self) self->Refused(answer);
  });
}

void BindingPhone::BindingSuccessInvoke(Ref<BindingPhone> dialog) {
  HideLoading();
  if (dialog && dialog->bindingSuccess) dialog->bindingSuccess();
  ShowMsg("绑定成功");
  if (dialog) dialog->CloseClick();
}

void BindingPhone::Refused(const ApiBoolValueInfo& answer) {
  if (answer.BusinsessCode != BindingDal::AlreadyBound)
    return Say(answer.ErrMsg.empty() ? "绑定失败" : answer.ErrMsg);
  AlreadyBoundDialog* taken = AlreadyBoundDialog::Show(object->Parent(), mobile, answer.ErrMsg);
  taken->OnClose = [self = Ref(this)] {
    if (self) self->OnClickCloseBtn();
  };
  taken->OnOrderClose = [self = Ref(this)] {
    if (!self) return;
    self->inputMobile->SetText({});
    self->inputCaptcha->SetText({});
  };
}

void BindingPhone::CloseClick() {
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  Destroy(object);
  if (actionBack) actionBack();
}

void BindingPhone::OnCallCustomerServiceBtn() { CommonMergeManager::ShowWebService(); }

void BindingPhone::ShowMessage(std::string msg) {
  textMessage->text = std::move(msg);
  panelMessage->SetActive(true);
}

void BindngPhoneHint::Awake() {
  if (ApplicationUtil::IsDeviceForPad()) object->SetLocalScale(0.8f);
  textContent->text = "请记录和截图您的<color=#E95454>游客账号ID：" + CommonMembership::UserId() + "</color>";
}

void BindngPhoneHint::GoBinding() {
  if (actionGoBind) actionGoBind();
  Destroy(object);
}

// Slides an input form and its title into place. The target positions are relative to the dialog, which may
// have any scale.
class BindingInputMove : public Component {
 public:
  void Start() override {
    const Ref<Object> dialog = object->Parent();
    MoveTo(titleImg, dialog->ToWorld({0, 210}), {.time = 0.5f, .ease = Ease::Linear});
    MoveTo(object, dialog->ToWorld({0, 0}), {.time = 0.5f, .ease = Ease::Linear});
  }
  Ref<Object> titleImg;
};

DESCRIBE(BindingPhoneReady);
DESCRIBE(BindingPhone, Base(PhoneForm), Field(bindingSuccess), Field(actionBack), Field(panelMessage),
         Field(textMessage), Field(textId), Method(BingingPhoneClick), Method(CloseClick),
         Method(OnClickCloseBtn), Method(OnCallCustomerServiceBtn), Method(ShowMessage),
         Method(CloseMessage));
DESCRIBE(BindngPhoneHint, Field(textContent), Method(GoBinding), Method(Close));
DESCRIBE(BindingInputMove, Field(titleImg));

}  // namespace sprout
