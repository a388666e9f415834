#pragma once
// Handles a course that the parents have reset, perhaps on another device. After a reset the back end's lists
// carry a new mark. A device that sees a new mark deletes its old progress instead of uploading it again.
#include "net/Reply.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {

// Call this for every progress list from the back end before merging it.
void HeedReset(AppType app, const ApiReply& reply);
// Call this when the back end has answered a reset that was requested on this device. `learner` is who
// requested it.
void HeedOwnReset(AppType app, const std::string& learner, const ApiReply& reply);
// Deletes the progress on this device, and the limit of levels per day starts anew. Needs no back end.
void ForgetCourse(AppType app, ResetBy device);

}  // namespace sprout
