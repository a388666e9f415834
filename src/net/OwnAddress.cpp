#include "net/OwnAddress.h"

#include "platform/BuildSettings.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

bool IsOwnAddress(std::string_view url) {
  const size_t scheme = url.find("://");
  if (scheme == url.npos) return false;
  url.remove_prefix(scheme + 3);
  const std::string_view place = url.substr(0, url.find_first_of("/?#")),
                         host = place.substr(0, place.find(':'));
  // Hosts with special characters are refused. They could deceive: the address
  // "https://own.test:80@stranger.test/" leads to "stranger.test", and "own.test" is only a user name.
  const auto isPlain = [](unsigned char c) { return std::isalnum(c) || c == '-' || c == '.' || c == ':'; };
  const auto isBelow = [&](const std::string& domain) {
    return !domain.empty() && (host == domain || host.ends_with("." + domain));
  };
  return std::ranges::all_of(place, isPlain) &&
         (isBelow(Setting{"domain"}) || isBelow(UserDefaultKey::DoMainApi.Get()));
}

}  // namespace sprout
