#pragma once
// The names of the messages on the message bus. MsgConst contains those for the whole application,
// MsgConstSpell those for the pinyin sub-app.
#include <string>
#include <string_view>

namespace sprout {

#define EVENT(table, field, name)                \
  namespace table {                              \
  inline constexpr std::string_view field{name}; \
  }
#include "platform/MsgConst.inc"
#undef EVENT

}  // namespace sprout
