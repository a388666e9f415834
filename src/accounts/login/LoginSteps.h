#pragma once
// The steps around a login that belong to accounts. See LoginQueues.h for the queues that run them.
#include "accounts/AccountRecords.h"
#include "platform/StepQueue.h"

namespace sprout {

using SharedLogin = std::shared_ptr<CheckLoginData>;

// --- When a login is checked ---

// Looks at the account that is stored, which most logins have replaced by then.
struct CheckTooManyLoginStep : QueueStep {
  void Begin() override;
};
struct BindingMobileStep : QueueStep {
  explicit BindingMobileStep(SharedLogin login) : checkLoginData(std::move(login)) {}
  void Begin() override;
  void SuccessCallback(UserInfo userInfo);
  void NeedReadNameCallback(std::string mobile, std::string captcha);  // asks for it, over the dialog
  void MobileLoginClose();
  SharedLogin checkLoginData;
  bool isBound = false;  // the dialog outlives that, and may still be closed
};
// The last one: a login without an account never passes it.
struct RealNameStep : QueueStep {
  explicit RealNameStep(SharedLogin login) : checkLoginData(std::move(login)) {}
  void Begin() override;
  void SuccessCallBack(UserInfo userInfo);
  void CancelCallback() { Fail({}); }
  SharedLogin checkLoginData;
};
// Whether the back end still knows the stored login.
struct CheckQuickLoginStep : QueueStep {
  CheckQuickLoginStep() : QueueStep(true) {}
  void Begin() override;
};

// --- When the login scene opens ---

struct ChannelStep : QueueStep {  // one partner's tablet stands one way round only
  ChannelStep() : QueueStep(true) {}
  void Begin() override;
};
struct GetSettingStep : QueueStep {  // does not wait for them
  GetSettingStep() : QueueStep(true) {}
  void Begin() override;
};

}  // namespace sprout
