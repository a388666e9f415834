#pragma once
// Opens the app store and the device's browser.
#include <string>

namespace sprout::ApplicationUtil {

void GoAppStore(const std::string& packageName, const std::string& url);
// True when the device shows the page; only some do.
bool JumpBrowser(const std::string& url, bool isJubao = false);

}  // namespace sprout::ApplicationUtil
