#pragma once
// Reports to channels that advertise the application when a new learner has registered and when the child has
// played for a while.
#include <string_view>

#include "startup/home/HomeEdition.h"

namespace sprout {

// Starts the timers for these reports, if the edition has any for this channel.
void BeginPromotionClocks(HomeKind home, std::string_view channel);

}  // namespace sprout
