#pragma once
// The page of the customer service offers to close the account, by a link to the application.
#include <string>

namespace sprout {

// For links that are no web addresses. Once parents have agreed, the back ends delete what they know of the
// learner, and the device logs out.
void FollowServiceLink(const std::string& link);

}  // namespace sprout
