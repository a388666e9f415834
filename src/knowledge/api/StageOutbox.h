#pragma once
// Sends finished stages of the knowledge courses to the server. Each stage is stored in the learner's
// preferences until the server has accepted it. So none is lost if the application crashes or is offline.
#include <string>

#include "engine/core/Task.h"

namespace sprout::PicbookV2::StageOutbox {

// These functions concern the learner who is logged in. Without a login they do nothing.
void Add(int album_id, int item_id, const std::string& stage);
bool Holds(int item_id, const std::string& stage);
void Send();   // sends now, and repeats with growing pauses until nothing is left
Task Flush();  // sends each stage once and waits for the replies
void Clear();

}  // namespace sprout::PicbookV2::StageOutbox
