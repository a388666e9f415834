/*
 * Stores the sub-apps' profiles by type; looking up an unregistered one throws.
 */
#include "accounts/SubAppProfile.h"

namespace sprout {

// The map is created on first use, so it exists before any registration.
static std::map<AppType, SubAppProfile>& Profiles() {
  static std::map<AppType, SubAppProfile> all;
  return all;
}

void InstallProfile(AppType app, SubAppProfile profile) { Profiles()[app] = std::move(profile); }
const SubAppProfile& ProfileOf(AppType app) { return Profiles().at(app); }
const std::map<AppType, SubAppProfile>& AllProfiles() { return Profiles(); }

}  // namespace sprout
