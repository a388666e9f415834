#pragma once
// The steps of the login scene's start. ChannelStep and GetSettingStep stand with the accounts.
#include "platform/StepQueue.h"

namespace sprout {

// Waits until the agreement is accepted. A dialog that is shown meanwhile calls one of the two.
struct PrivacyStep : ILoginStep {
  void Begin() override;
  void ProtocolConfirm() { Complete(); }
  void ProtocolClose() { Fail({}); }
};

// Reports the start of a known learner and has the device ask for its permissions.
struct PermissionStep : ILoginStep {
  PermissionStep() : ILoginStep(true) {}
  void Begin() override;
};

// The push token is asked for after the login, and the carrier's login by its own button.
struct PushTokenStep : ILoginStep {
  PushTokenStep() : ILoginStep(true) {}
  void Begin() override { Complete(); }
};
struct InitOneClickLoginStep : ILoginStep {
  InitOneClickLoginStep() : ILoginStep(true) {}
  void Begin() override { Complete(); }
};

}  // namespace sprout
