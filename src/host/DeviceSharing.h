#pragma once
// A desktop has nobody to send anything to: it keeps what was to be shared in the folder "Shared" and says
// so.
#include "engine/core/Value.h"

namespace sprout {

void AddSharingAnswers(Record& answers);

}  // namespace sprout
