#pragma once
// Reports to advertisers that the application was installed. The device asks for a report by sending the
// message "Request…Activate" with its advertising identifier. The message goes to the object
// "AndroidRequestObject" for literacy, "AndroidRequestAbc" for English or "AndroidRequestKnow" for the
// knowledge courses.

namespace sprout {

// Creates the objects that receive the device's messages. They aren't destroyed when another scene is loaded.
void CreateActivationReceivers();

}  // namespace sprout
