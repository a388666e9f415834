#pragma once
// Completed stages on their way to the server. They are kept in the preferences, for each learner, until it
// has answered with code 0, so that neither a kill nor a time without network loses one.
#include <string>

#include "engine/core/Task.h"

namespace sprout::PicbookV2::StageOutbox {

// All of these concern the learner who is logged in, and do nothing without one.
void Add(int album_id, int item_id, const std::string& stage);
bool Holds(int item_id, const std::string& stage);
void Send();   // now, and again with growing pauses while something is left
Task Flush();  // sends, and waits until each stage had one try
void Clear();

}  // namespace sprout::PicbookV2::StageOutbox
