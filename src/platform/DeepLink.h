#pragma once
// The deep link that a partner's tablet passes to open a certain place in a sub-app, such as
// "math_classify2". It is kept in ApplicationUtil::KdvPageAction until the screen that it names handles it.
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
