#pragma once
// The dialog with pinyin's ten portraits. A tap sends the portrait's number (from 1) as
// MsgConstSpell::SetPortrait and closes the dialog.
#include "engine/core/Object.h"

namespace sprout {

class PortraitUI : public Component {
 public:
  int AvatarIndex() const { return avatarIndex; }
  void SetAvatarIndex(int number);  // below 1: no portrait is chosen
  void OnClickAvatar1() { Choose(1); }
  void OnClickAvatar2() { Choose(2); }
  void OnClickAvatar3() { Choose(3); }
  void OnClickAvatar4() { Choose(4); }
  void OnClickAvatar5() { Choose(5); }
  void OnClickAvatar6() { Choose(6); }
  void OnClickAvatar7() { Choose(7); }
  void OnClickAvatar8() { Choose(8); }
  void OnClickAvatar9() { Choose(9); }
  void OnClickAvatar10() { Choose(10); }
  void OnClickClose() { ClosePortrait(); }

 private:
  DESCRIBED;
  void Choose(int number);
  void SetSelected();
  void SendMsg() const;
  void ClosePortrait();
  Ref<Object> avatars;
  int avatarIndex = 0;
};

}  // namespace sprout
