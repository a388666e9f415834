#pragma once
// Simulates how a phone shows web pages that call functions of the application; see
// sharing/activities/GiftCtl.h. Scripts don't run in these pages. Instead, the user taps links in them:
// "app:share/0", "app:share/1" and "app:share/2" ask the application to share the invitation, and "app:back"
// closes the page. The invitation's id is the parameter "user_id" in the page's address.
#include "engine/core/Value.h"

namespace sprout {

void AddWebViewAnswers(Record& answers);

}  // namespace sprout
