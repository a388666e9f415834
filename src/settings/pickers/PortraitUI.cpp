/*
 * Marks one picture in a row of buttons and reports a tap on any of them. A tap goes through
 * Choose, which stores the number, moves the mark, sends the event and removes the dialog; closing
 * it directly sends nothing.
 */
#include "settings/pickers/PortraitUI.h"

#include "engine/core/Bus.h"
#include "engine/core/World.h"
#include "platform/MsgConst.h"

namespace sprout {

void PortraitUI::SetAvatarIndex(int number) {
  avatarIndex = number;
  SetSelected();
}

void PortraitUI::SetSelected() {
  // The mark is found by the button's name: number 3 shows imgSelected below btnAvatar3 and hides
  // it below the others. Children without such a mark are skipped.
  const std::string chosen = fmt::format("btnAvatar{}", avatarIndex);
  for (Object* button : avatars->Children())
    if (Object* mark = button->Child("imgSelected")) mark->SetActive(button->Name() == chosen);
}

void PortraitUI::Choose(int number) {
  SetAvatarIndex(number);
  SendMsg();
  ClosePortrait();
}

void PortraitUI::SendMsg() const { Bus::Send(MsgConstSpell::SetPortrait, avatarIndex); }
void PortraitUI::ClosePortrait() { Destroy(object); }

DESCRIBE(PortraitUI, Field(avatars), Method(AvatarIndex), Method(OnClickAvatar1), Method(OnClickAvatar2),
         Method(OnClickAvatar3), Method(OnClickAvatar4), Method(OnClickAvatar5), Method(OnClickAvatar6),
         Method(OnClickAvatar7), Method(OnClickAvatar8), Method(OnClickAvatar9), Method(OnClickAvatar10),
         Method(OnClickClose));

}  // namespace sprout
