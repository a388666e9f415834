#pragma once
// The forms in which parents enter their name and identity number in the pinyin sub-app.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class Image;
class Picture;

class PinyinIdentityForm : public IdentityForm {
 public:
  // Checks name and identity number by logging in with them. Only set while nobody is logged in; otherwise
  // the back end checks them for the current learner.
  std::function<void(const Identity&, ModelCallback<bool> verified)> checkByLogin;

 protected:
  void Say(const std::string& message, Action dismissed = {}) override;
  std::optional<Identity> Read();
  // asks the back end whether name and identity number are right, and shows a message if they aren't
  void Check(const Identity& identity, Action passed);
};

// The identity form on the profile panel and before the pinyin sub-app opens. It has a tick for the privacy
// agreement.
class SettingVerify : public PinyinIdentityForm {
 public:
  // Called when the parent has dismissed the message of success; the form is already destroyed then.
  Action BindingCallback;
  Action CancelBindingCallback;  // called whenever the form closes, with or without success

  void setPad(bool is_pad) { isPad = is_pad; }
  void onClickVerify();
  void onClickCheckBox();
  void ClickPrivacyText(bool isPrivate);
  void ClickLink(std::string page) { ClickPrivacyText(page == "zhengce"); }
  void onClose();

 private:
  DESCRIBED;
  void PointAtTick();
  void Passed();

  Ref<Image> protocolBtn;
  Asset<Picture> protocolOn, protocolOff;
  Ref<Object> privateTipsObj;
  bool isCheck = false, isPad = false;
  Timer hidingTip;
};

// The identity form for a login. It passes the name and identity number to `VerifyCallback`. For a login by
// the phone's carrier (`isOneKeyLogin`) it checks them first.
class LoginVerify : public PinyinIdentityForm {
 public:
  std::function<void(std::string name, std::string number)> VerifyCallback;
  Action CancelVerifyCallback;  // called whenever the form closes, with or without success
  bool isOneKeyLogin = false;

  void onClickVerify();
  void onClose();
};

}  // namespace sprout
