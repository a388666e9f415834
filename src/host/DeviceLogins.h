#pragma once
// Simulates third-party logins. A desktop has no such accounts, so a panel lets the user choose how the login
// ends.
#include "engine/core/Value.h"

namespace sprout {

// Adds the simulated logins to the device's answers, but replaces none.
void AddLoginAnswers(Record& answers);

}  // namespace sprout
