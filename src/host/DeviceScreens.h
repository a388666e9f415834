#pragma once
// The phone's own screens, above the application.
#include <string>

namespace sprout {

// A page of the local back end, which no browser could reach, until it is closed.
void ShowDevicePage(const std::string& address);
// A text message, for long enough to copy a code from it.
void ShowTextMessage(const std::string& mobile, const std::string& text);

}  // namespace sprout
