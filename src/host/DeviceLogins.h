#pragma once
// Simulates logins with other companies' accounts. A desktop computer has no such accounts, so a panel lets
// the user choose whether the login succeeds.
#include "engine/core/Value.h"

namespace sprout {

// Adds the simulated logins to the functions that the simulated device answers. Answers that are already
// defined are kept.
void AddLoginAnswers(Record& answers);

}  // namespace sprout
