#pragma once
// A deep link opens a certain screen of a sub-app, for example "math_classify2". A partner company's tablet
// passes it when it starts the application. The link is kept in ApplicationUtil::KdvPageAction until the
// screen that it names has opened.
#include <string_view>

#include "platform/ApplicationUtil.h"

namespace sprout::DeepLink {

inline bool Wants(std::string_view page) {
  return ApplicationUtil::KdvPageAction.find(page) != std::string::npos;
}
inline void Forget() { ApplicationUtil::KdvPageAction.clear(); }
inline bool Take(std::string_view page) {
  const bool isWanted = Wants(page);
  if (isWanted) Forget();
  return isWanted;
}

}  // namespace sprout::DeepLink
