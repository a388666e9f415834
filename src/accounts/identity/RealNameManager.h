#pragma once
// The identity form of literacy, English and mathematics. It verifies the account that is logged in or, with
// a `moduleName`, repeats a login that the back end has held back.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class Image;
class Picture;
struct RealNameProfile;

class RealNameManager : public IdentityForm {
 public:
  RealNameManager();

  Action postCallback;  // the account is verified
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
  void OnTipsBtn();  // a message is dismissed
  void OnCancelBtn() { Destroy(object); }
  void ProtocolWebViewClose() { SetAgreed(false); }
  void ProtocolWebViewConfirm() { SetAgreed(true); }
  void Awake() override;

 protected:
  explicit RealNameManager(const RealNameProfile& profile) : profile(profile) {}

 private:
  DESCRIBED;
  enum class Passed { Nothing, Verification, Login };
  void Say(const std::string& message, Action dismissed = {}) override;
  void ShowTip(const std::string& message);
  void Pass(Passed passed);
  void NotVerified(const std::string& message);
  bool CheckInput();
  void SetAgreed(bool agreed);
  void ShowTick();
  Task FadeProtocol(float time);

  const RealNameProfile& profile;
  Asset<Picture> selectOn, selectOff;
  Ref<Image> protocolSelectState;
  Ref<Object> tips;               // the form's own message panel; its third child is the text
  std::string tempName, tempNum;  // the last that were accepted
  bool isAgreementDue = false;
  Passed tipsIndex = Passed::Nothing;
  bool tempIsok = false;  // the login that was completed, until its message is dismissed
  std::string tempMsg;
  std::optional<UserInfo> tempInfo;
};

struct EnglishRealNameManager : RealNameManager {
  EnglishRealNameManager();
};
struct MathRealNameManager : RealNameManager {
  MathRealNameManager();
};

}  // namespace sprout
