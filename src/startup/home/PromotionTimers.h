#pragma once
// Tells the stores and platforms that advertise the application when a new learner has registered, and when
// the child has played for a while.
#include <string_view>

#include "startup/home/HomeEdition.h"

namespace sprout {

// Starts to measure the time until these reports. Does nothing if `channel`, the store from which the
// application came, gets none for this home.
void BeginPromotionClocks(HomeKind home, std::string_view channel);

}  // namespace sprout
