#pragma once
// Handles requests to which every client gets the same reply: for the settings, the time and new versions.
#include "Call.h"

namespace sprout::server {

constexpr int RewardCoins = 100;  // the number of coins that a learner gets for reaching a new level

Answer GetSettings(Call& call);
Answer GetTime(Call& call);
Answer GetNewestVersion(Call& call);

}  // namespace sprout::server
