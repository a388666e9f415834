#pragma once
// Channels that advertise hear when a new learner has registered and when the child has played for a while.
#include <string_view>

#include "startup/home/HomeEdition.h"

namespace sprout {

// Starts the timers that the edition has, for the channel by which it was published.
void BeginPromotionClocks(HomeKind home, std::string_view channel);

}  // namespace sprout
