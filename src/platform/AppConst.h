#pragma once
// The constants of each sub-app: AppConst (literacy and what all share), AppConstSpell (pinyin),
// EnglishAppConst, MathAppConst and KnowledgeAppConst.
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
