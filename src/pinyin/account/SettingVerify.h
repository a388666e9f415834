#pragma once
// The forms in which parents enter their name and identity number in pinyin.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class Image;
class Picture;

class PinyinIdentityForm : public IdentityForm {
 public:
  // Checks the identity by a login, if nobody is logged in yet.
  std::function<void(const Identity&, ModelCallback<bool> verified)> checkByLogin;

 protected:
  void Say(const std::string& message, Action dismissed = {}) override;
  std::optional<Identity> Read();
  // asks the back end, and shows a message if the check fails
  void Check(const Identity& identity, Action passed);
};

// The identity form on the profile panel and on the way into pinyin. It has a tick for the privacy
// agreement.
class SettingVerify : public PinyinIdentityForm {
 public:
  Action BindingCallback;  // called when the message of success is dismissed; the form no longer exists then
  Action CancelBindingCallback;  // called whenever the form closes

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

// The identity form that hands name and number to a login. After a login by the phone's carrier it checks
// them first.
class LoginVerify : public PinyinIdentityForm {
 public:
  std::function<void(std::string name, std::string number)> VerifyCallback;
  Action CancelVerifyCallback;  // called whenever the form closes
  bool isOneKeyLogin = false;

  void onClickVerify();
  void onClose();
};

}  // namespace sprout
