/*
 * Completes the consent step at once if consent is already stored; otherwise ProtocolConfirm or
 * ProtocolClose has to end it. The permission step never waits for the user.
 */
#include "startup/login/StartSteps.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

void PrivacyStep::Begin() {
  if (UserDefaultKey::ProtocolIndex.Get() != 0) Complete();
}

void PermissionStep::Begin() {
  if (Membership.IsLogin()) {
    UserDal().AppStartup();
    HostDevice::TellAndroid("ApplicationAuthority");
  }
  Complete();
}

}  // namespace sprout
