#pragma once
// Parents can reset a course on another device. From then on the back end's lists have another mark, and a
// device drops what it has kept from before instead of sending it back.
#include "net/Reply.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {

// For each list of a learner's progress, before it is merged.
void HeedReset(AppType app, const ApiReply& reply);
// For the answer to this device's own reset, which was asked for by that learner.
void HeedOwnReset(AppType app, const std::string& learner, const ApiReply& reply);
// The part that needs no back end: the device's records go, and the child may learn again today.
void ForgetCourse(AppType app, ResetBy device);

}  // namespace sprout
