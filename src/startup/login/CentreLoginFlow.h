#pragma once
// Runs the steps before, during and after a login. All screens reach this class through its interface
// LoginFlow.
#include "accounts/LoginQueues.h"
#include "literacy/login/LoginRun.h"

namespace sprout {

class CentreLoginFlow : public LoginFlow {
 public:
  void GetReady() override;
  void StopActivities() override;
  void Check(CheckLoginData login) override;
  void Succeed() override;
  void SucceedOffline() override;
  void LoginAgain(std::string mobile) override;
  void PartnerLoginAgain(std::string mobile, Answer answer) override;
  void PartnerLogin(std::string mobile, std::string captcha, Answer answer) override;

 private:
  void Refresh(LoginRun::End end);
};

}  // namespace sprout
