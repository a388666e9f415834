#pragma once
// The steps of the login queues that deal with accounts. LoginQueues.h describes the queues.
#include "accounts/AccountRecords.h"
#include "platform/StepQueue.h"

namespace sprout {

using SharedLogin = std::shared_ptr<CheckLoginData>;

// --- Steps that check a login ---

// Fails if too many devices use the stored account, which is usually the one that has just logged in.
struct CheckTooManyLoginStep : QueueStep {
  void Begin() override;
};
struct BindingMobileStep : QueueStep {
  explicit BindingMobileStep(SharedLogin login) : checkLoginData(std::move(login)) {}
  void Begin() override;
  void SuccessCallback(UserInfo userInfo);
  // Opens the form for the real name over the phone dialog.
  void NeedReadNameCallback(std::string mobile, std::string captcha);
  void MobileLoginClose();
  SharedLogin checkLoginData;
  bool isBound = false;  // a number was bound; closing the dialog now is no longer a failure
};
// The last check: asks for the user's real name if the back end demands it, and fails a login that has no
// account.
struct RealNameStep : QueueStep {
  explicit RealNameStep(SharedLogin login) : checkLoginData(std::move(login)) {}
  void Begin() override;
  void SuccessCallBack(UserInfo userInfo);
  void CancelCallback() { Fail({}); }
  SharedLogin checkLoginData;
};
// Asks the back end whether the stored login is still valid.
struct CheckQuickLoginStep : QueueStep {
  CheckQuickLoginStep() : QueueStep(true) {}
  void Begin() override;
};

// --- Steps that run when the login scene opens ---

struct ChannelStep : QueueStep {  // fixes the orientation on Kestrom tablets, which allow only one
  ChannelStep() : QueueStep(true) {}
  void Begin() override;
};
struct GetSettingStep : QueueStep {  // requests the settings without waiting for them
  GetSettingStep() : QueueStep(true) {}
  void Begin() override;
};

}  // namespace sprout
