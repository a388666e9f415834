#pragma once
// Closes a learner's account. The customer service's page offers this with a special link to the application.
#include <string>

namespace sprout {

// Handles links that aren't web addresses. After the parental gate and a question, the account is closed on
// the server and the device logs out.
void FollowServiceLink(const std::string& link);

}  // namespace sprout
