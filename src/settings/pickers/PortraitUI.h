#pragma once
// The ten portraits of pinyin. A tap sends its number, from 1, as MsgConstSpell::SetPortrait and closes it.
#include "engine/core/Object.h"

namespace sprout {

class PortraitUI : public Component {
 public:
  int AvatarIndex() const { return avatarIndex; }
  void SetAvatarIndex(int number);  // below 1: none
  void OnClickAvatar(int number);
  void OnClickClose() { ClosePortrait(); }

 private:
  DESCRIBED;
  void SetSelected();
  void SendMsg() const;
  void ClosePortrait();
  Ref<Object> avatars;
  int avatarIndex = 0;
};

}  // namespace sprout
