#pragma once
// Tells the user that a phone number belongs to another account, and offers to log in to that account.
#include "engine/core/Object.h"
#include "engine/text/Text.h"

namespace sprout {

class AlreadyBoundDialog : public Component {
 public:
  static AlreadyBoundDialog* Show(Object* parent, std::string phoneNum, std::string msg);
  // `OnClose` runs before the login with the phone number; `OnOrderClose` runs when the user wants to enter
  // another number.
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
