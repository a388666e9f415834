#pragma once
// The keys of the preference store, by sub-app: UserDefaultKey (literacy and shared ones),
// UserDefaultKeySpell and AppConstSpell (pinyin), MathUserDefaultKey, EnglishUserDefaultKey and
// KnowledgeUserDefaultKey. Avoid including this in headers, because each new key rebuilds all files that
// include it.
#include "platform/PreferenceKey.h"

namespace sprout {

#define KEY(table, field, key, type)                 \
  namespace table {                                  \
  inline constexpr PreferenceKey<type> field{{key}}; \
  }
#include "platform/PreferenceKeys.inc"
#undef KEY

}  // namespace sprout
