#pragma once

namespace sprout {

// Ends a login that the back end no longer accepts: logs out of all sub-apps, opens the login screen and
// explains why.
void EndExpiredLogin();

// Opens the login screen. The edition built around the knowledge courses has its own; all others use that of
// the literacy sub-app.
void GoLoginScene();

namespace ApplicationUtil {
void LoginOutAll();  // logs out of all sub-apps and opens the login screen
}

}  // namespace sprout
