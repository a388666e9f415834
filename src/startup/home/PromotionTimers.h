#pragma once
// Channels that advertise hear when a new learner has registered and when the child has played for a while.
#include <functional>
#include <string_view>

#include "platform/SubApp.h"
#include "startup/home/HomeEdition.h"

namespace sprout {

// Starts the clock of a channel, named as in "BeginPlayOppoSuccessTime"; set by what counts the time.
enum class PromotionClock { Register, Success };
inline std::function<void(AppType app, std::string_view vendor, PromotionClock clock)> beginPromotionClock;

// Those that the edition has, for the channel by which it was published.
void BeginPromotionClocks(HomeKind home, std::string_view channel);

}  // namespace sprout
