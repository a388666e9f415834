#pragma once

namespace sprout {

// The back end no longer knows the login: logs out everywhere, opens the login scene and says why.
void EndExpiredLogin();

namespace ApplicationUtil {
void LoginOutAll();  // of all back ends, and to the login scene of this edition
}

}  // namespace sprout
