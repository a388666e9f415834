#pragma once
// Closes the learner's account for good. The user starts this with a special link on the customer service's
// web page.
#include <string>

namespace sprout {

// Handles the link for closing the account. Other links are ignored. After the parental gate, the user is
// asked for confirmation. Then the account is closed on the server, and the device is logged out.
void FollowServiceLink(const std::string& link);

}  // namespace sprout
