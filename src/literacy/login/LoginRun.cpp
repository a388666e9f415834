#include "literacy/login/LoginRun.h"

#include "accounts/Membership.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/login/LoginSteps.h"
#include "engine/device/HostDevice.h"
#include "literacy/login/RefreshSteps.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "progress/stores/StudyProgressStep.h"

namespace sprout::LoginRun {
namespace {

// Logs the previous learner out of all back ends if another one logs in. If the new learner uses an account
// of the tablet's manufacturer, that stored account is kept.
void LeaveFormerLearner(const CheckLoginData& login) {
  if (!Membership.IsLogin() || (login.UserInfo && login.UserInfo->UserId == Membership.UserId())) return;
  const bool isPartners = login.LoginType == LoginType::corbalent && UserDefaultKey::IsKdvLogin.Get() == 1;
  const std::string partnerData = UserDefaultKey::KdvLoginData.Get();
  ApplicationUtil::LoginOutMember();
  if (!isPartners) return;
  UserDefaultKey::IsKdvLogin.Set(1);
  UserDefaultKey::KdvLoginData.Set(partnerData);
}

}  // namespace

void Check(CheckLoginData login, End end) {
  if (login.UserInfo && login.UserInfo->IsTooManyDevice)
    return end.quit(TooManyDevicesMessage(std::to_string(login.UserInfo->UserId)));
  ApplicationUtil::IsInCheckLoginStatus = true;
  // If the previous account was used on too many devices, logs it out first, so that this doesn't stop the
  // new learner.
  if (Membership.IsTooManyDevice()) LeaveFormerLearner(login);
  auto data = std::make_shared<CheckLoginData>(std::move(login));
  auto queue = std::make_shared<CheckLoginQueue>();
  queue->AddStep(std::make_shared<CheckTooManyLoginStep>());
  queue->AddStep(std::make_shared<BindingMobileStep>(data));
  queue->AddStep(std::make_shared<RealNameStep>(data));
  queue->OnQueueComplete.Add([data, complete = std::move(end.complete)] {
    LeaveFormerLearner(*data);
    UserService::SetLoginType(data->LoginType);
    if (data->UserInfo) Membership.SetUserInfo(*data->UserInfo);
    complete();
  });
  queue->OnQueueQuit.Add(std::move(end.quit));
  queue->Start();
}

void Refresh(End end) {
  auto queue = std::make_shared<SuccessLoginQueue>();
  queue->AddStep(std::make_shared<RequestPriorityHighStep>());
  queue->AddStep(std::make_shared<RequestPriorityMediumStep>());
  queue->AddStep(std::make_shared<RequestPriorityLowStep>());
  queue->AddStep(std::make_shared<StudyProgressStep>());
  queue->OnQueueComplete.Add(std::move(end.complete));
  queue->OnQueueQuit.Add(std::move(end.quit));
  queue->Start();
}

void AskForPushToken() {
  if (!HostDevice::Get().IsAndroid()) return;
  UserDefaultKey::UmPushToken.Set(HostDevice::Ask("GetPushToken", {std::to_string(Membership.UserId())}));
}

}  // namespace sprout::LoginRun
