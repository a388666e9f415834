#pragma once
// Simulates the phone's own screens, such as a web page or a text message, which appear over the application.
#include <string>

namespace sprout {

// Shows a web page of the local server until the user closes it. It replaces the browser, which can't reach
// that server.
void ShowDevicePage(const std::string& address);
// Shows a text message, long enough for the user to copy the code in it.
void ShowTextMessage(const std::string& mobile, const std::string& text);

}  // namespace sprout
