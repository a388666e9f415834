#pragma once
// Parents can reset a course on another device. From then on the back end's lists have another mark, and a
// device drops what it has kept from before instead of sending it back.
#include "net/Reply.h"
#include "platform/SubApp.h"

namespace sprout {

// For each list of a learner's progress, before it is merged, and for the answer to this device's own reset.
void HeedReset(AppType app, const ApiReply& reply);

}  // namespace sprout
