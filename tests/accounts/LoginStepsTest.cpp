/*
 * Runs single login steps without the queue around them and turns their two events into text.
 * Steps share one CheckLoginData by pointer, so a user set between two runs is seen by the next
 * step.
 */
#include "accounts/login/LoginSteps.h"

#include "accounts/Membership.h"
#include "platform/PreferenceKeys.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

class LoginStepsTest : public DeviceTest {
 protected:
  // Runs one step of a login. Returns "done", or why the step failed.
  std::string Run(std::shared_ptr<QueueStep> step) {
    // Stays "waits" if the step reports nothing before Begin returns.
    std::string end = "waits";
    step->OnComplete.Add([&] { end = "done"; });
    step->OnException.Add([&](std::string message) { end = "failed: " + message; });
    step->Begin();
    // The handlers refer to the local `end`, so they must be gone before this method returns.
    step->OnComplete.Clear();
    step->OnException.Clear();
    return end;
  }
};

TEST_F(LoginStepsTest, TheDeviceLimitAppliesToTheStoredAccount) {
  UserDefaultKey::IsTooManyDeviceLogin.Set(1);
  EXPECT_EQ(Run(std::make_shared<CheckTooManyLoginStep>()), "done");
  // The stored limit alone stops nobody. The step fails only once an account is stored as well.
  UserDefaultKey::UserId.Set(123);
  UserDefaultKey::UserToken.Set("t");
  EXPECT_TRUE(Run(std::make_shared<CheckTooManyLoginStep>()).starts_with("failed: 此账号（123）登录设备数"));
}

TEST_F(LoginStepsTest, ALoginWithoutAnAccountFails) {
  auto login = std::make_shared<CheckLoginData>();
  EXPECT_EQ(Run(std::make_shared<BindingMobileStep>(login)), "done");
  // Accepts a step that fails as well as one that still waits.
  EXPECT_NE(Run(std::make_shared<RealNameStep>(login)), "done");
  login->UserInfo = UserInfo();
  EXPECT_EQ(Run(std::make_shared<RealNameStep>(login)), "done");
}

TEST_F(LoginStepsTest, ClosingTheBindingDialogAfterItsSuccessReportsNothing) {
  auto step = std::make_shared<BindingMobileStep>(std::make_shared<CheckLoginData>());
  std::string reports;
  // The texts add up, so a second report would show, for example as "done failed ".
  step->OnComplete.Add([&] { reports += "done "; });
  step->OnException.Add([&](std::string) { reports += "failed "; });
  step->SuccessCallback({.UserId = 7});
  step->MobileLoginClose();
  EXPECT_EQ(reports, "done ");
  EXPECT_EQ(step->checkLoginData->UserInfo->UserId, 7);
}

}  // namespace
}  // namespace sprout
