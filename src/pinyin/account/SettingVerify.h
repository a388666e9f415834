#pragma once
// The identity forms of pinyin.
#include "accounts/identity/IdentityForm.h"

namespace sprout {

class Image;
class Picture;

class PinyinIdentityForm : public IdentityForm {
 public:
  // Asks the back end in place of the check of the account, where none is logged in yet.
  std::function<void(const Identity&, ModelCallback<bool> verified)> checkByLogin;

 protected:
  void Say(const std::string& message, Action dismissed = {}) override;
  std::optional<Identity> Read();
  void Check(const Identity& identity, Action passed);  // at the back end; a failure is told
};

// With an agreement to tick; of the profile panel and the way into pinyin.
class SettingVerify : public PinyinIdentityForm {
 public:
  Action BindingCallback;        // once the message of a success is dismissed; the form is gone by then
  Action CancelBindingCallback;  // whenever the form closes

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

// Hands name and number to a login. Those of a login by the carrier are checked first.
class LoginVerify : public PinyinIdentityForm {
 public:
  std::function<void(std::string name, std::string number)> VerifyCallback;
  Action CancelVerifyCallback;  // whenever the form closes
  bool isOneKeyLogin = false;

  void onClickVerify();
  void onClose();
};

}  // namespace sprout
