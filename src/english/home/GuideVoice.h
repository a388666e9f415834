#pragma once
// Returns the path of a tutorial's voice in the language that the parents have chosen.
#include "platform/PreferenceKeys.h"

namespace sprout {

inline std::string GuideVoice(const std::string& path) {
  return EnglishUserDefaultKey::LanguageType.Get() == 1 ? path + "_en" : path;
}

}  // namespace sprout
