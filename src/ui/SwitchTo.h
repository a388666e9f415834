#pragma once
// Makes another sub-app the current one. To log in and open its home screen as well, use
// navigation/SubAppEntry.h. If a scene can be opened from several sub-apps, its file names its own sub-app
// with the component SubAppScene.
#include "platform/SubApp.h"

namespace sprout {

enum class UiChange {
  // Replaces the GameManager if it was made for another sub-app. If only the layout is another one, the
  // GameManager is kept while it shows a box or a loading screen.
  IfOther,
  Always,  // always replaces the GameManager, so the play clock starts again
  None,    // keeps the GameManager, because opening the other sub-app may still fail
};
void SwitchTo(AppType app, UiChange change = UiChange::IfOther);

// Replaces the GameManager if it was made for the other layout, so that its message boxes have the right
// size. Does nothing while the GameManager shows a box, its back button or a loading screen, so call it again
// later.
void RenewForLayout();

}  // namespace sprout
