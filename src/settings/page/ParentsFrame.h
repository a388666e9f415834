#pragma once
// The part that all parents' pages share: the frame, and the menu that switches between the page's panels.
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
  // Shows the panel `usual`. If the page was only reloaded because the window has changed its shape, shows
  // the panel that was open before.
  void ShowFirst(ParentsPanel usual);
  // Shows the account's phone number with some digits hidden. If there is no number, the line disappears.
  void ShowAccountLine(const std::string& mobile);

 private:
  DESCRIBED;
  Ref<Text> textPhoneNum;
  Ref<Object> wbgu, wbgl, wbgc;  // the bars that highlight the chosen menu entry, one behind each entry
  Ref<Object> userInfoCtrl, learningSettingCtrl, customerServicebg;
};

// The row that shows whether the user's real name is verified. As long as it isn't, a tap opens the form for
// it.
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
