#pragma once

namespace sprout {

// The back end no longer knows the login: logs out everywhere, opens the login scene and says why.
void EndExpiredLogin();

}  // namespace sprout
