#pragma once
// The real-name form of English, with a panel of its own for messages.
#include "accounts/login/RealNameForm.h"
#include "engine/text/Text.h"

namespace sprout {

class EnglishRealNameManager : public RealNameForm {
 public:
  void OnTipsClose();

 private:
  DESCRIBED;
  AccountClient<UserInfo> Client() const override { return EnglishUserDal(); }
  void ShowMessage(const std::string& text, bool isPassed) override;
  void OpenAgreement(Action confirm, Action cancel) override;
  bool KeepsAccepted() const override { return true; }

  Ref<Object> tips;
  Ref<Text> message;
};

}  // namespace sprout
