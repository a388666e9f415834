#pragma once
// The place inside a sub-app that a partner's tablet wants to open, such as "math_classify2". It stays in
// ApplicationUtil::KdvPageAction until the screen that it means takes it.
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
