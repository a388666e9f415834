#pragma once
// Simulates screens of the phone itself that appear over the application.
#include <string>

namespace sprout {

// Shows a web page of the local back end until the user closes it. A browser couldn't reach that server.
void ShowDevicePage(const std::string& address);
// Shows a text message long enough to copy the code in it.
void ShowTextMessage(const std::string& mobile, const std::string& text);

}  // namespace sprout
