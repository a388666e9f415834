#pragma once
// Makes another sub-app the one in use. To log in there and open its home, see navigation/SubAppEntry.h.
// Scenes that are reached from other sub-apps name theirs in their file, by the component SubAppScene.
#include "platform/SubApp.h"

namespace sprout {

enum class UiChange {
  IfOther,  // a GameManager of another sub-app or layout gives way: the look and the play clock follow
  Always,   // even its own is made anew, which starts its play clock
  None,     // look and play clock stay; for an entry that may still fail
};
void SwitchTo(AppType app, UiChange change = UiChange::IfOther);

}  // namespace sprout
