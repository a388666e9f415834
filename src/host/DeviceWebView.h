#pragma once
// Simulates the phone's web view for pages that talk to the application (see sharing/activities/GiftCtl.h).
// Scripts don't run in these pages; instead, the links "app:share/0", "app:share/1", "app:share/2" and
// "app:back" send the page's requests. The invitation's id is the user_id in the page's address.
#include "engine/core/Value.h"

namespace sprout {

void AddWebViewAnswers(Record& answers);

}  // namespace sprout
