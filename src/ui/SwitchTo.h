#pragma once
// Makes another sub-app the current one. To log in and open its home as well, see navigation/SubAppEntry.h.
// Scenes that can be opened from other sub-apps name their own in their file, with the component SubAppScene.
#include "platform/SubApp.h"

namespace sprout {

enum class UiChange {
  IfOther,  // replaces the GameManager if it belongs to another sub-app or layout
  Always,   // always replaces the GameManager, which restarts the play clock
  None,     // keeps the GameManager, in case the change may still fail
};
void SwitchTo(AppType app, UiChange change = UiChange::IfOther);

}  // namespace sprout
