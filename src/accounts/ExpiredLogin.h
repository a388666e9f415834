#pragma once

namespace sprout {

// Ends a login that the back end no longer accepts: logs out of all sub-apps, opens the login scene and
// explains why.
void EndExpiredLogin();

// Opens the login scene. The application that is built around the knowledge courses has its own; all others
// use that of the literacy sub-app.
void GoLoginScene();

namespace ApplicationUtil {
void LoginOutAll();  // logs out of all sub-apps and opens the login scene
}

}  // namespace sprout
