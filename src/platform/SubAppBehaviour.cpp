/*
 * Maps sub-app types to their registered behaviours; a type without one gets a shared default
 * object, so callers of BehaviourOf need no null check.
 */
#include "platform/SubAppBehaviour.h"

#include <map>

namespace sprout {

static std::map<AppType, SubAppBehaviour*>& Installed() {
  static auto* all = new std::map<AppType, SubAppBehaviour*>;
  return *all;
}

SubAppBehaviour& BehaviourOf(AppType app) {
  static auto* absent = new SubAppBehaviour;
  auto found = Installed().find(app);
  return found == Installed().end() ? *absent : *found->second;
}

void InstallSubApp(AppType app, SubAppBehaviour& behaviour) { Installed()[app] = &behaviour; }

}  // namespace sprout
