/*
 * Plugs OpenHomeOf into openHomeAfterRest, so play-time code needn't call navigation directly.
 */
#include "navigation/Install.h"

#include "navigation/SubAppEntry.h"
#include "progress/play_time/PlayTimeLimit.h"

namespace sprout::navigation {

void Install() { openHomeAfterRest = OpenHomeOf; }

}  // namespace sprout::navigation
