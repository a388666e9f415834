#pragma once
// Replies that are the same for every client: settings, the time, new versions.
#include "Call.h"

namespace sprout::server {

constexpr int RewardCoins = 100;  // the number of coins for reaching a new level

Answer GetSettings(Call& call);
Answer GetTime(Call& call);
Answer GetNewestVersion(Call& call);

}  // namespace sprout::server
