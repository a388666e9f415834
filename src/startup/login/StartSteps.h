#pragma once
// Steps that run when the login screen opens. Two more of them, ChannelStep and GetSettingStep, are in
// accounts/login/LoginSteps.h.
#include "platform/StepQueue.h"

namespace sprout {

// Completes when the user has accepted the user agreement. If the dialog that asks for consent is open, it
// reports the user's answer to this step.
struct PrivacyStep : ILoginStep {
  void Begin() override;
  void ProtocolConfirm() { Complete(); }
  void ProtocolClose() { Fail({}); }
};

// Tells the server that the application was started, if a learner is logged in. Then lets the device ask the
// user for permissions.
struct PermissionStep : ILoginStep {
  PermissionStep() : ILoginStep(true) {}
  void Begin() override;
};

// The following two steps do nothing. The push token is requested after the login, and the login with the
// phone carrier starts from its own button.
struct PushTokenStep : ILoginStep {
  PushTokenStep() : ILoginStep(true) {}
  void Begin() override { Complete(); }
};
struct InitOneClickLoginStep : ILoginStep {
  InitOneClickLoginStep() : ILoginStep(true) {}
  void Begin() override { Complete(); }
};

}  // namespace sprout
