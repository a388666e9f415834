/*
 * Enters the chosen sub-app through EnterSubApp and falls back to the login screen on failure,
 * without showing the error message.
 */
#include "startup/partners/CommonLoginOpenManager.h"

#include "accounts/ExpiredLogin.h"
#include "navigation/SubAppEntry.h"

namespace sprout {

void CommonLoginOpenManager::LoadLoginScene() { GoLoginScene(); }

void CommonLoginOpenManager::Open(AppType app) {
  EnterSubApp(app, {.failed = [](const std::string&) { LoadLoginScene(); }});
}

}  // namespace sprout
