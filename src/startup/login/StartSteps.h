#pragma once
// The steps that run when the login scene opens. ChannelStep and GetSettingStep are in
// accounts/login/LoginSteps.h.
#include "platform/StepQueue.h"

namespace sprout {

// Waits until the agreement is accepted. A consent dialog that is open meanwhile reports the answer.
struct PrivacyStep : ILoginStep {
  void Begin() override;
  void ProtocolConfirm() { Complete(); }
  void ProtocolClose() { Fail({}); }
};

// Reports the start of the application if the learner is known, and lets the device ask for its permissions.
struct PermissionStep : ILoginStep {
  PermissionStep() : ILoginStep(true) {}
  void Begin() override;
};

// These two steps do nothing: the push token is requested after the login, and the carrier's login has its
// own button.
struct PushTokenStep : ILoginStep {
  PushTokenStep() : ILoginStep(true) {}
  void Begin() override { Complete(); }
};
struct InitOneClickLoginStep : ILoginStep {
  InitOneClickLoginStep() : ILoginStep(true) {}
  void Begin() override { Complete(); }
};

}  // namespace sprout
