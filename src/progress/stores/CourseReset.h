#pragma once
// What a device does when parents have reset a course, perhaps on another device. After a reset, the back end
// marks its lists of progress with a new text. When a device receives a new mark, it deletes its old progress
// instead of uploading it again.
#include "net/Reply.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {

// Checks a list of progress from the back end for a new reset. Must be called before the list is merged with
// the progress on the device.
void HeedReset(AppType app, const ApiReply& reply);
// Handles the back end's answer when the course was reset on this device. `learner` is the id of the learner
// whose course it was.
void HeedOwnReset(AppType app, const std::string& learner, const ApiReply& reply);
// Deletes the progress on this device, and forgets how many levels the child has completed today, so that the
// daily limit begins anew. It needs no connection.
void ForgetCourse(AppType app, ResetBy device);

}  // namespace sprout
