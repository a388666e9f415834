#pragma once
// Opens the app store and the device's browser.
#include <string>

namespace sprout::ApplicationUtil {

void GoAppStore(const std::string& packageName, const std::string& url);
// Opens a page in the device's browser; returns false if the device can't do that.
bool JumpBrowser(const std::string& url, bool isJubao = false);

}  // namespace sprout::ApplicationUtil
