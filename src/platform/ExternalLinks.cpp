#include "platform/ExternalLinks.h"

#include "engine/device/HostDevice.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"

namespace sprout::ApplicationUtil {

// The web pages with agreements for partner companies' tablets. The first text is the name with which the
// tablet asks for the page.
constexpr std::pair<std::string_view, std::string_view> PartnerPages[] = {
    {"zhengce", "/h5/shizi/zhengce.htm"},
    {"zhiyin", "/h5/shizi/zhiyin.htm"},
    {"xieyi", "/h5/shizi/xieyi.htm"},
    {"disan", "/h5/disan.htm"}};

void GoAppStore(const std::string& packageName, const std::string& url) {
  if (!HostDevice::Get().IsAndroid()) return;
  Value arguments[] = {packageName, url, UserDefaultKey::MiDeeplink.Get()};
  HostDevice::Get().Call("GoToScore", arguments);
}

bool JumpBrowser(const std::string& url, bool) {
  if (!HostDevice::Get().IsAndroid() || ReportedChannel() != "Kestrom") return false;
  Value address = url;
  for (auto& [word, page] : PartnerPages)
    if (url.find(word) != url.npos) {
      address = fmt::format("https://www.{}{}", UserDefaultKey::DoMainApi.Get(), page);
      break;
    }
  HostDevice::Get().Call("JumpBrowser", std::span(&address, 1));
  return true;
}

}  // namespace sprout::ApplicationUtil
