#pragma once

namespace sprout {

// The back end no longer knows the login: logs out everywhere, opens the login scene and says why.
void EndExpiredLogin();

// Opens the login scene of the installed edition, or the usual one.
void GoLoginScene();

namespace ApplicationUtil {
void LoginOutAll();  // of all back ends, and to the login scene
}

}  // namespace sprout
