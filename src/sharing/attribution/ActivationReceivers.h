#pragma once
// Reports to advertisers that the application was installed. The device asks for a report with the message
// "Request…Activate". It goes to the object "AndroidRequestObject" for the literacy sub-app,
// "AndroidRequestAbc" for the English sub-app or "AndroidRequestKnow" for the knowledge courses.

namespace sprout {

// Creates the objects that receive the device's messages. They aren't destroyed when another scene is loaded.
void CreateActivationReceivers();

}  // namespace sprout
