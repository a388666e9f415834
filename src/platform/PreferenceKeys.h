#pragma once
// The keys of the preference store. UserDefaultKey contains those of the literacy sub-app and those that all
// sub-apps share. UserDefaultKeySpell and AppConstSpell are for the pinyin sub-app, and MathUserDefaultKey,
// EnglishUserDefaultKey and KnowledgeUserDefaultKey for the others. Don't include this file in headers: each
// new key would recompile every file that includes them.
#include "platform/PreferenceKey.h"

namespace sprout {

#define KEY(table, field, key, type)                 \
  namespace table {                                  \
  inline constexpr PreferenceKey<type> field{{key}}; \
  }
#include "platform/PreferenceKeys.inc"
#undef KEY

}  // namespace sprout
