#pragma once
// The device's web view for pages that talk to the application (sharing/activities/GiftCtl.h). Pages run no
// scripts here: they ask by the links "app:share/0", "app:share/1", "app:share/2" and "app:back", and the
// invitation's id is the user_id in the page's address.
#include "engine/core/Value.h"

namespace sprout {

void AddWebViewAnswers(Record& answers);

}  // namespace sprout
