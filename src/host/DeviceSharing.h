#pragma once
// Simulates a phone's functions for sharing. A desktop computer can't send anything to other people, so it
// saves what they would get in the folder "Shared" and tells the user.
#include "engine/core/Value.h"

namespace sprout {

void AddSharingAnswers(Record& answers);

}  // namespace sprout
