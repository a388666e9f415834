#include "accounts/login/LoginSteps.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "engine/device/HostDevice.h"
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"

namespace sprout {
namespace {

void Ask(const std::shared_ptr<QueueStep>& step, const LoginDialogs::Dialog& dialog,
         const SharedLogin& login) {
  if (!dialog) return step->Fail("这个账号还需要进一步验证，暂时不能在这里登录。请换一种方式登录。");
  dialog(login, [step](bool done) { done ? step->Complete() : step->Fail({}); });
}

}  // namespace

void CheckTooManyLoginStep::Begin() {
  if (Membership.IsTooManyDevice()) Fail(TooManyDevicesMessage());
  else Complete();
}

void BindingMobileStep::Begin() {
  if (checkLoginData->NeedMobileBinding) Ask(Self(), LoginDialogs::bindMobile, checkLoginData);
  else Complete();
}

void BindingMobileStep::SuccessCallback(UserInfo userInfo) {
  checkLoginData->NeedRealName = false;
  checkLoginData->mobileType = CheckLoginData::Binding;
  checkLoginData->UserInfo = std::move(userInfo);
  Complete();
}

void BindingMobileStep::NeedReadNameCallback(std::string mobile, std::string captcha) {
  checkLoginData->Mobile = std::move(mobile);
  checkLoginData->Captcha = std::move(captcha);
  checkLoginData->mobileType = CheckLoginData::Binding;
  checkLoginData->NeedRealName = true;
}

void RealNameStep::SuccessCallBack(UserInfo userInfo) {
  checkLoginData->UserInfo = std::move(userInfo);
  Complete();
}

void RealNameStep::Begin() {
  if (checkLoginData->NeedRealName) Ask(Self(), LoginDialogs::askRealName, checkLoginData);
  else if (checkLoginData->UserInfo) Complete();
  else Fail("登录失败，请重试！");
}

void CheckQuickLoginStep::Begin() {
  if (!Membership.IsLogin()) return Complete();
  UserDal().VerifyToken(Membership.UserId(), Membership.UserToken(),
                        [step = Self()](LoginResult<UserInfo> login) {
                          if (ApplicationUtil::IsInCheckLoginStatus) return step->Complete();
                          if (login.userInfo) {
                            Membership.SetUserInfo(*login.userInfo);
                            return step->Complete();
                          }
                          Membership.Loginout();
                          step->Fail({});
                        });
}

void ChannelStep::Begin() {
  if (ReportedChannel() == "Kestrom") ApplicationUtil::AllowLandscape();
  Complete();
}

void GetSettingStep::Begin() {
  AssistService.GetSetting();
  Complete();
}

}  // namespace sprout
