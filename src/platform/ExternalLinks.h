#pragma once
// Opens pages outside of the application, in the app store or in the device's browser.
#include <string>

namespace sprout::ApplicationUtil {

void GoAppStore(const std::string& packageName, const std::string& url);
// Opens a web page in the device's browser. If the device has no browser, the result is false.
bool JumpBrowser(const std::string& url, bool isJubao = false);

}  // namespace sprout::ApplicationUtil
