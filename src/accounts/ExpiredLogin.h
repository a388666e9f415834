#pragma once

namespace sprout {

// Called when the back end no longer knows the login: logs out of all sub-apps, opens the login scene and
// explains why.
void EndExpiredLogin();

// Opens the login scene of the installed edition; literacy's login scene if it has none of its own.
void GoLoginScene();

namespace ApplicationUtil {
void LoginOutAll();  // logs out of all back ends and opens the login scene
}

}  // namespace sprout
