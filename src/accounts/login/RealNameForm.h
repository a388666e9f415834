#pragma once
// The form for a name and the number of an identity card. It verifies the account that is logged in, or, with
// a `moduleName`, repeats a login together with them. A class for each sub-app says what differs.
#include "accounts/AccountClient.h"
#include "engine/ui/TextInput.h"

namespace sprout {

class RealNameForm : public Component {
 public:
  Action postCallback;
  std::function<void(bool ok, std::string msg, std::optional<UserInfo>)> loginCallback;
  std::string moduleName;  // "login", "binding" or "onelogin"
  std::string tempMobile, tempCaptcha, tempSnsInfo, tempToken;
  LoginType tempLoginType = LoginType::None;

  void OnNameEndEdit();
  void OnNumEndEdit();
  void OnSelectState();
  void OnProtocolBtn();
  void OnConfirmBtn();
  void OnConfirmBtnLogin();
  void OnTipsBtn();
  void OnCancelBtn() { Destroy(object); }
  void ProtocolWebViewClose() { SetAgreed(false); }
  void ProtocolWebViewConfirm() { SetAgreed(true); }
  void Awake() override { ShowTick(); }

 protected:
  virtual AccountClient<UserInfo> Client() const = 0;
  virtual void ShowMessage(const std::string& message, bool isPassed) = 0;
  virtual void OpenAgreement(Action confirm, Action cancel) = 0;
  virtual bool KeepsAccepted() const { return false; }  // a wrong input leaves the earlier one valid

 private:
  DESCRIBED;
  enum class Passed { Nothing, Verification, Login };
  void SetAgreed(bool agreed);
  void ShowTick();
  void ShowAgreement();
  bool CheckInput();
  void Tell(Passed passed, const std::string& failure = {});

  Ref<Object> selectOn, selectOff;
  Ref<TextInput> nameInput, numInput;
  std::string tempName, tempNum;  // empty until they are accepted
  bool isAgreementDue = false;
  Passed tipsIndex = Passed::Nothing;
  LoginResult<UserInfo> login;
};

}  // namespace sprout
