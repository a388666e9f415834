#pragma once
// The constants of each sub-app. AppConst contains those of the literacy sub-app (for Chinese characters) and
// those that all sub-apps share. AppConstSpell belongs to the pinyin sub-app; EnglishAppConst, MathAppConst
// and KnowledgeAppConst belong to the sub-apps in their names.
#include <string_view>

#include "platform/BuildSettings.h"

namespace sprout {

#define CONSTANT(table, field, type, value) \
  namespace table {                         \
  inline constexpr type field{value};       \
  }
#define VARIABLE(table, field, type, value) \
  namespace table {                         \
  inline type field{value};                 \
  }
#include "platform/AppConst.inc"
#undef CONSTANT
#undef VARIABLE

}  // namespace sprout
