#pragma once
// Simulates sharing. A desktop cannot send anything to other people, so it saves the shared content in the
// folder "Shared" and says so.
#include "engine/core/Value.h"

namespace sprout {

void AddSharingAnswers(Record& answers);

}  // namespace sprout
