#pragma once
// Learning tablets may ask at the start for one sub-app in the place of the app centre.
#include <string_view>

namespace sprout::CommonLoginOpenManager {

// By the tablet's word for it, such as "openmath". An unknown word or a failed login leads to the login
// scene.
void Open(std::string_view action);

}  // namespace sprout::CommonLoginOpenManager
