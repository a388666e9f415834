/*
 * Runs the account checks around a login as queue steps. Begin() ends a step at once with
 * Complete() or Fail(), or leaves that to the callback of a dialog or request. BindingMobileStep
 * and RealNameStep pass data on through a shared CheckLoginData: a successful binding stores the
 * account there and clears NeedRealName, so the real-name check, which has to come later, finds
 * nothing left to ask.
 */
#include "accounts/login/LoginSteps.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/binding/MobileBinding.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/identity/ReadNameLogin.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Template.h"
#include "net/Assist.h"
#include "platform/ApplicationUtil.h"
#include "ui/Say.h"

namespace sprout {
namespace {

// For a login that can't go on: a dialog couldn't be created, or there is no account although no
// real name is demanded.
constexpr const char* NoWayOn = "登录失败，请重试！";

}  // namespace

void CheckTooManyLoginStep::Begin() {
  if (Membership.IsTooManyDevice()) Fail(TooManyDevicesMessage(std::to_string(Membership.UserId())));
  else Complete();
}

void BindingMobileStep::Begin() {
  if (!checkLoginData->NeedMobileBinding) return Complete();
  Object* made = Create("Prefabs/Login/CanvasMobileBinding");
  if (!made) return Fail(NoWayOn);
  HideLoading();
  // Each callback below holds a copy of this shared pointer, so the step stays alive as long as
  // the dialog keeps them. The cast gives the pointer the type whose methods are bound.
  const auto step = std::static_pointer_cast<BindingMobileStep>(Self());
  auto* dialog = made->Get<MobileBinding>();
  dialog->loginType = checkLoginData->LoginType;
  dialog->SnsInfo = checkLoginData->LoginSnsData;
  dialog->SuccessCallback = std::bind_front(&BindingMobileStep::SuccessCallback, step);
  dialog->NeedReadNameCallback = std::bind_front(&BindingMobileStep::NeedReadNameCallback, step);
  dialog->MobileLoginClose = std::bind_front(&BindingMobileStep::MobileLoginClose, step);
}

void BindingMobileStep::MobileLoginClose() {
  if (!isBound) Fail({});
}

void BindingMobileStep::SuccessCallback(UserInfo userInfo) {
  // Both the binding dialog and the real-name form can report success here. exchange() lets the
  // first report through and drops later ones, so the step doesn't complete twice.
  if (std::exchange(isBound, true)) return;
  checkLoginData->NeedRealName = false;
  checkLoginData->mobileType = CheckLoginData::Binding;
  checkLoginData->UserInfo = std::move(userInfo);
  Complete();
}

// The record has to be filled in before Open() receives it. Unlike RealNameStep, this sets no
// CancelCallback: the name form lies over the phone dialog, and closing that dialog is what makes
// the step fail.
void BindingMobileStep::NeedReadNameCallback(std::string mobile, std::string captcha) {
  checkLoginData->Mobile = std::move(mobile);
  checkLoginData->Captcha = std::move(captcha);
  checkLoginData->mobileType = CheckLoginData::Binding;
  checkLoginData->NeedRealName = true;
  const auto step = std::static_pointer_cast<BindingMobileStep>(Self());
  if (ReadNameLogin* form = ReadNameLogin::Open(*checkLoginData))
    form->SuccessCallback = std::bind_front(&BindingMobileStep::SuccessCallback, step);
}

void RealNameStep::SuccessCallBack(UserInfo userInfo) {
  checkLoginData->UserInfo = std::move(userInfo);
  Complete();
}

void RealNameStep::Begin() {
  // With NeedRealName false, the account alone decides: the step completes if UserInfo is set, as
  // after a binding, and fails if it is empty.
  if (!checkLoginData->NeedRealName) return checkLoginData->UserInfo ? Complete() : Fail(NoWayOn);
  ReadNameLogin* form = ReadNameLogin::Open(*checkLoginData);
  if (!form) return Fail(NoWayOn);
  HideLoading();
  const auto step = std::static_pointer_cast<RealNameStep>(Self());
  form->SuccessCallback = std::bind_front(&RealNameStep::SuccessCallBack, step);
  form->CancelCallback = std::bind_front(&RealNameStep::CancelCallback, step);
}

void CheckQuickLoginStep::Begin() {
  if (!Membership.IsLogin()) return Complete();
  UserDal().VerifyToken(Membership.UserId(), Membership.UserToken(),
                        [step = Self()](LoginResult<UserInfo> login) {
                          // The flag is read when the answer arrives, not when the request is
                          // sent. If it is set by then, the answer is ignored and the stored login
                          // stays as it is.
                          if (ApplicationUtil::IsInCheckLoginStatus) return step->Complete();
                          if (login.userInfo) {
                            Membership.SetUserInfo(*login.userInfo);
                            return step->Complete();
                          }
                          // The stored login is dropped before Fail(), so whatever reacts to the
                          // failure runs after the logout.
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
