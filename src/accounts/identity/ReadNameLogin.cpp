#include "accounts/identity/ReadNameLogin.h"

#include "accounts/AccountProfile.h"
#include "engine/scene/Template.h"

namespace sprout {
namespace {

constexpr IdentityRules Rules{"请输入正确的姓名！", "请输入正确的身份证号！"};

// Removes the phone number and the code from the data of another company's login, because the request has its
// own fields for them.
std::string WithoutNumberAndCode(std::string_view snsInfo) {
  std::string rest;
  for (const auto& [name, value] : SnsPairs(snsInfo, true))
    if (name != "mobile" && name != "captcha") rest += fmt::format("{}={},", name, value);
  return rest;
}

}  // namespace

ReadNameLogin* ReadNameLogin::Open(const CheckLoginData& login) {
  Object* made = Create("Prefabs/RealName/ReadNameLogin");
  if (!made) return nullptr;
  auto* form = made->Get<ReadNameLogin>();
  form->LoginType = login.LoginType;
  form->Mobile = login.Mobile;
  form->Captcha = login.Captcha;
  form->snsInfo = login.LoginSnsData;
  for (const auto& [name, value] : SnsPairs(form->snsInfo, true)) {
    if (name == "mobile" && form->Mobile.empty()) form->Mobile = value;
    if (name == "captcha" && form->Captcha.empty()) form->Captcha = value;
  }
  return form;
}

void ReadNameLogin::ClickSave() {
  const std::optional<Identity> typed = Read(Rules);
  if (!typed) return;
  const auto answered = WaitThen([this](const LoginResult<UserInfo>& login) { Answer(login); });
  const bool isByCarrier = LoginType == sprout::LoginType::Mobile && Captcha.empty() && !snsInfo.empty();
  if (isByCarrier) return UserDal().PostRealNameOneLogin(snsInfo, typed->name, typed->number, answered);
  UserDal().BindingReadNameForMobile(typed->name, typed->number, Mobile, Captcha, LoginType,
                                     WithoutNumberAndCode(snsInfo), answered);
}

void ReadNameLogin::Answer(const LoginResult<UserInfo>& login) {
  if (!login.userInfo) return Say(login.msg.empty() ? "真实身份验证失败" : login.msg);
  // The callback is dropped after a success, so that closing the form doesn't report a cancelled login.
  CancelCallback = {};
  if (auto report = std::exchange(SuccessCallback, {})) report(*login.userInfo);
}

void ReadNameLogin::ClickClose() {
  if (CancelCallback) CancelCallback();
  Destroy(object);
}

DESCRIBE(ReadNameLogin, Base(IdentityForm), Method(ClickSave), Method(ClickClose));

}  // namespace sprout
