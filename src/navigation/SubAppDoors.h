#pragma once
// The ways from the app centre into its applications. Each application sets its own door at the start of the
// program; it logs the hub's account in and opens its home:
//
//   static StartWork door(0, [] { subAppDoors[AppType::Math] = [](const std::string& mobile) { … }; });
#include <functional>
#include <map>
#include <string>

#include "platform/SubApp.h"

namespace sprout {

inline std::map<AppType, std::function<void(const std::string& mobile)>> subAppDoors;

// Remembers the page, so that the home opens there the next time. An application that this build does not
// have says so kindly, and the child stays.
void EnterSubApp(AppType app);
bool CanEnter(AppType app);

}  // namespace sprout
