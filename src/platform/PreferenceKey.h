#pragma once
// The type of the keys in the preference store. The keys themselves are listed in PreferenceKeys.inc.
#include <string>
#include <string_view>

#include "engine/files/Preferences.h"

namespace sprout {

struct PreferenceName {
  std::string_view name;
  constexpr operator std::string_view() const { return name; }
};

// A preference key that knows the type of its value: `UserDefaultKey::Gold.Set(UserDefaultKey::Gold.Get() +
// 5)`.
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

}  // namespace sprout
