/*
 * Runs the phone panel for both logging in and binding. Start connects the captcha button to the
 * English back end; onMobileLogin checks the input, sends the request that `IsBinding` selects,
 * and passes the reply through EnglishLogins::Answer to `MobileLoginCallback`. `isAsking` is set
 * from the sending until the reply, so requests do not overlap.
 */
#include "english/login/EnglishMobileLogin.h"

#include "accounts/Membership.h"
#include "accounts/login/CaptchaButton.h"
#include "accounts/login/LoginDialogs.h"
#include "engine/core/World.h"
#include "engine/ui/TextInput.h"
#include "net/Assist.h"

namespace sprout {

void EnglishMobileLogin::Start() {
  // No code can be requested before the agreement is ticked; when binding, HasAgreed is true at
  // once.
  Captcha().mayAsk = [this] { return HasAgreed(); };
  Captcha().request = [](std::string mobile, ModelCallback<bool> then) {
    EnglishUserDal().GetCaptcha(std::move(mobile), std::move(then));
  };
  EnglishAssistService.GetSetting();
  InitUI();
}

void EnglishMobileLogin::InitUI() {
  if (IsBinding) btnLoginText->text = "绑定";
}

void EnglishMobileLogin::onMobileLogin() {
  if (isAsking || !HasAgreed()) return;
  const std::string mobile = inputMobile->text, captcha = inputCaptcha->text;
  if (mobile.empty()) return Say("请输入手机号码");
  if (captcha.empty()) return Say("请输入手机验证码");
  // The real-name form is attached to an ancestor, not to this panel, so destroying the panel does
  // not take the form with it.
  const auto answer = EnglishLogins::Answer({.screen = object->Ancestor(IsBinding ? 1 : 2),
                                             .moduleName = IsBinding ? "binding" : "login",
                                             .snsInfo = SnsInfo,
                                             .boundType = loginType,
                                             .form = "Prefabs/RealName/realNamePrefabsLogin"},
                                            MobileLoginCallback);
  const auto answered = [self = Ref(this), answer](const LoginResult<UserInfo>& login) {
    if (!self) return;
    // Released before the reply is handled, so the parent can try again after an error.
    self->isAsking = false;
    answer(login);
  };
  isAsking = true;
  if (IsBinding) EnglishUserDal().MobileBinding(mobile, captcha, loginType, SnsInfo, answered);
  else
    LogInByPhone(EnglishUserDal(), EnglishMembership, mobile, captcha, object, answered, [self = Ref(this)] {
      if (self) self->isAsking = false;
    });
}

void EnglishMobileLogin::onCloseMobileLogin() {
  // The callback runs while the panel still exists; only then is it destroyed.
  if (MobileLoginClose) MobileLoginClose();
  Destroy(object);
}

DESCRIBE(EnglishMobileLogin, Base(PhoneForm), Field(btnLoginText), Field(bottomAgreementSelect),
         Method(onMobileLogin), Method(onCloseMobileLogin));

}  // namespace sprout
