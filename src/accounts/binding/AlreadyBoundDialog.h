#pragma once
// A dialog that says that a phone number belongs to another account, and offers to log in with it.
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class AlreadyBoundDialog : public Component {
 public:
  static AlreadyBoundDialog* Show(Object* parent, std::string phoneNum, std::string msg);
  // Called before logging in with that number; called when the user wants to enter another one.
  Action OnClose, OnOrderClose;

  void SetPhoneNum(std::string phoneNum, std::string msg);
  void GoMobileLogin();
  void OrderPhone();
  void OnBtnClose() { Destroy(object); }
  void Start() override;

 private:
  DESCRIBED;
  Ref<Text> textPhone, textHint;
  std::string strPhoneNum;
};

}  // namespace sprout
