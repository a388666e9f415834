#pragma once
// The real-name form of mathematics. Its messages go to the global box; a button then ends it.
#include "accounts/login/RealNameForm.h"

namespace sprout {

class MathRealNameManager : public RealNameForm {
 public:
  void Awake() override;

 private:
  DESCRIBED;
  AccountClient<UserInfo> Client() const override { return MathUserDal(); }
  void ShowMessage(const std::string& message, bool isPassed) override;
  void OpenAgreement(Action confirm, Action cancel) override;

  Ref<Object> confirmBtn, tipsBtn;
};

}  // namespace sprout
