#pragma once
// The dialog for choosing one of the ten profile pictures of the pinyin sub-app. A tap closes it and sends
// the picture's number, from 1, in the event MsgConstSpell::SetPortrait.
#include "engine/core/Object.h"

namespace sprout {

class PortraitUI : public Component {
 public:
  int AvatarIndex() const { return avatarIndex; }
  void SetAvatarIndex(int number);  // marks a picture as chosen, or none if `number` is below 1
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
