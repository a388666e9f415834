#pragma once
// The keys of the preference store, by sub-app: UserDefaultKey (literacy and what all share),
// UserDefaultKeySpell and AppConstSpell (pinyin), MathUserDefaultKey, EnglishUserDefaultKey and
// KnowledgeUserDefaultKey. Headers do without it where they can: a new key rebuilds whatever includes it.
#include "platform/PreferenceKey.h"

namespace sprout {

#define KEY(table, field, key, type)                 \
  namespace table {                                  \
  inline constexpr PreferenceKey<type> field{{key}}; \
  }
#include "platform/PreferenceKeys.inc"
#undef KEY

}  // namespace sprout
