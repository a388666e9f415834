#pragma once
// The form in which users of the literacy, English and mathematics sub-apps enter their real name and
// identity card number. It verifies the account that is logged in. If `moduleName` is set, it repeats a login
// instead, because the back end has demanded the real name.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class Image;
class Picture;
struct RealNameProfile;

class RealNameManager : public IdentityForm {
 public:
  RealNameManager();

  Action postCallback;  // runs when the account has been verified
  std::function<void(bool ok, std::string msg, std::optional<UserInfo>)> loginCallback;
  // The request that the back end has refused until the user enters a real name. The form repeats it with the
  // name: "login" with a phone number, "binding" of a phone number, or "onelogin" with one tap. Empty if
  // there is none.
  std::string moduleName;
  std::string tempMobile, tempCaptcha, tempSnsInfo, tempToken;
  LoginType tempLoginType = LoginType::None;

  void OnNameEndEdit();
  void OnNumEndEdit();
  void OnSelectState();
  void OnProtocolBtn();
  void OnConfirmBtn();
  void OnConfirmBtnLogin();
  void OnTipsBtn();  // closes the panel that shows a message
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
  Ref<Object> tips;               // the form's own panel for messages; its third child object is the text
  std::string tempName, tempNum;  // the last name and identity card number that were valid
  bool isAgreementDue = false;
  Passed tipsIndex = Passed::Nothing;
  // Whether the login succeeded. This is reported only after the user has closed the message.
  bool tempIsok = false;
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
