#pragma once
// Reports installs to advertisers. The device asks for it by sending "Request…Activate" with its advertising
// identifier to the object "AndroidRequestObject" (literacy), "AndroidRequestAbc" (English) or
// "AndroidRequestKnow" (knowledge).

namespace sprout {

void CreateActivationReceivers();  // the receivers persist through scene changes

}  // namespace sprout
