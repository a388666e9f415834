#pragma once
// Sends finished stages of the knowledge courses to the server. A stage is stored on the device until the
// server has accepted it, so it isn't lost if the application crashes or is offline.
#include <string>

#include "engine/core/Task.h"

namespace sprout::PicbookV2::StageOutbox {

// Functions for the finished stages of the learner who is logged in. If nobody is logged in, they do nothing.
void Add(int album_id, int item_id, const std::string& stage);
bool Holds(int item_id, const std::string& stage);
// Starts to send all waiting stages; if that fails, repeats it after growing pauses until nothing is left.
void Send();
Task Flush();  // sends each waiting stage once, and waits for the server's replies
void Clear();

}  // namespace sprout::PicbookV2::StageOutbox
