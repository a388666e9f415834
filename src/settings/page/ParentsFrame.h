#pragma once
// The frame around every parents' page, with the menu that switches between its panels.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

enum class ParentsPanel { Account, Learning, Service };

class ParentsFrame : public Component {
 public:
  Ref<Image> avatarImage;
  Ref<Text> babyNameLeft, verText, exitText;
  Ref<Object> ExitDialog;

  void Show(ParentsPanel panel);
  // Shows the panel with which the page begins, or the one that was open before the window changed its shape.
  void ShowFirst(ParentsPanel usual);
  // Shows the phone number with hidden digits; hides the line if there is no number.
  void ShowAccountLine(const std::string& mobile);

 private:
  DESCRIBED;
  Ref<Text> textPhoneNum;
  Ref<Object> wbgu, wbgl, wbgc;  // highlights of the menu's entries
  Ref<Object> userInfoCtrl, learningSettingCtrl, customerServicebg;
};

// A row that opens the real-name form, until the account is verified.
class RealNameRow : public Component {
 public:
  void Show(bool isVerified);

 private:
  DESCRIBED;
  Ref<Text> textRealName;
  Ref<Object> marker, tick, arrow;
  std::string unverified = "点击认证";
};

}  // namespace sprout
