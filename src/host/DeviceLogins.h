#pragma once
// Logins with an account elsewhere. A desktop has none, so it shows a panel on which the person who tries the
// application chooses how the login ends.
#include "engine/core/Value.h"

namespace sprout {

void AddLoginAnswers(Record& answers);  // where there is no answer yet

}  // namespace sprout
