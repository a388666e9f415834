#pragma once
// The steps before and after a login that deal with accounts. LoginQueues.h says when they run.
#include "accounts/AccountRecords.h"
#include "platform/StepQueue.h"

namespace sprout {

using SharedLogin = std::shared_ptr<CheckLoginData>;

// --- Steps that check a login which the back end has accepted ---

// Fails if too many devices use the account that is stored on this device. Usually that is the account that
// has just logged in.
struct CheckTooManyLoginStep : QueueStep {
  void Begin() override;
};
struct BindingMobileStep : QueueStep {
  explicit BindingMobileStep(SharedLogin login) : checkLoginData(std::move(login)) {}
  void Begin() override;
  void SuccessCallback(UserInfo userInfo);
  // Opens the form for the user's real name, over the form for the phone number.
  void NeedReadNameCallback(std::string mobile, std::string captcha);
  void MobileLoginClose();
  SharedLogin checkLoginData;
  // Whether a phone number was bound. If so, closing the dialog no longer makes the step fail.
  bool isBound = false;
};
// The last check of a login. If the back end demands the user's real name, this step asks for it. It fails if
// the login has returned no account.
struct RealNameStep : QueueStep {
  explicit RealNameStep(SharedLogin login) : checkLoginData(std::move(login)) {}
  void Begin() override;
  void SuccessCallBack(UserInfo userInfo);
  void CancelCallback() { Fail({}); }
  SharedLogin checkLoginData;
};
// Asks the back end whether the login that is stored on this device is still valid.
struct CheckQuickLoginStep : QueueStep {
  CheckQuickLoginStep() : QueueStep(true) {}
  void Begin() override;
};

// --- Steps that run when the login screen opens ---

struct ChannelStep : QueueStep {  // sets the screen's orientation on Kestrom tablets, which support only one
  ChannelStep() : QueueStep(true) {}
  void Begin() override;
};
struct GetSettingStep : QueueStep {  // requests the application's settings, but doesn't wait for them
  GetSettingStep() : QueueStep(true) {}
  void Begin() override;
};

}  // namespace sprout
