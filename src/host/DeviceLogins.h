#pragma once
// Simulates third-party logins. A desktop has no such accounts, so a panel lets the user choose how the login
// ends.
#include "engine/core/Value.h"

namespace sprout {

void AddLoginAnswers(Record& answers);  // keeps answers that are already defined

}  // namespace sprout
