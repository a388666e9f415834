#pragma once
// Tells the stores and platforms that advertise the application when a new learner has registered, and when
// the child has played for a while.
#include <string_view>

#include "startup/home/HomeEdition.h"

namespace sprout {

// Starts the waiting times for the reports to advertisers. Does nothing if the store `channel`, from which
// the application came, gets no reports from this kind of app centre (`home`).
void BeginPromotionClocks(HomeKind home, std::string_view channel);

}  // namespace sprout
