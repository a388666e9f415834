#pragma once
// Tells the stores and platforms that advertise the application when a new learner has registered, and when
// the child has played for a while.
#include <string_view>

#include "startup/home/HomeEdition.h"

namespace sprout {

// Starts to measure the times after which the advertisers are told about the learner. Does nothing if the
// store `channel`, from which the application came, gets no such reports from the app centre of the kind
// `home`.
void BeginPromotionClocks(HomeKind home, std::string_view channel);

}  // namespace sprout
