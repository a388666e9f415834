#pragma once
// The form that asks for a real name in literacy, English and mathematics. It verifies the account that is
// logged in. If `moduleName` is set, it instead repeats a login for which the back end demanded a real name.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class Image;
class Picture;
struct RealNameProfile;

class RealNameManager : public IdentityForm {
 public:
  RealNameManager();

  Action postCallback;  // runs once the account is verified
  std::function<void(bool ok, std::string msg, std::optional<UserInfo>)> loginCallback;
  std::string moduleName;  // the login to repeat: "login", "binding" or "onelogin"
  std::string tempMobile, tempCaptcha, tempSnsInfo, tempToken;
  LoginType tempLoginType = LoginType::None;

  void OnNameEndEdit();
  void OnNumEndEdit();
  void OnSelectState();
  void OnProtocolBtn();
  void OnConfirmBtn();
  void OnConfirmBtnLogin();
  void OnTipsBtn();  // closes the message panel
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
  Ref<Object> tips;               // message panel of the form; its third child is the text
  std::string tempName, tempNum;  // the last valid inputs
  bool isAgreementDue = false;
  Passed tipsIndex = Passed::Nothing;
  bool tempIsok = false;  // result of the login, reported once its message is closed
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
