#pragma once
// The keys of the preference store, by sub-app: UserDefaultKey (literacy and what all share),
// UserDefaultKeySpell and AppConstSpell (pinyin), MathUserDefaultKey, EnglishUserDefaultKey and
// KnowledgeUserDefaultKey.
#include <string>
#include <string_view>

#include "engine/files/Preferences.h"

namespace sprout {

struct PreferenceName {
  std::string_view name;
  constexpr operator std::string_view() const { return name; }
};

// A key knows the type of its value: `UserDefaultKey::Gold.Set(UserDefaultKey::Gold.Get() + 5)`.
template <class T>
struct PreferenceKey : PreferenceName {
  T Get(T otherwise = {}) const {
    if constexpr (std::is_same_v<T, int>) return Preferences::GetInt(name, otherwise);
    else if constexpr (std::is_same_v<T, float>) return Preferences::GetFloat(name, otherwise);
    else return Preferences::GetText(name, otherwise);
  }
  void Set(const T& value) const { Preferences::Set(name, value); }
};
template <>
struct PreferenceKey<void> : PreferenceName {};

#define KEY(table, field, key, type)                 \
  namespace table {                                  \
  inline constexpr PreferenceKey<type> field{{key}}; \
  }
#include "platform/PreferenceKeys.inc"
#undef KEY

}  // namespace sprout
