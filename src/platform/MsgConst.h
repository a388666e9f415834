#pragma once
// The names of the events on the message bus: MsgConst for the whole application, MsgConstSpell for pinyin.
#include <string>
#include <string_view>

namespace sprout {

#define EVENT(table, field, name)                \
  namespace table {                              \
  inline constexpr std::string_view field{name}; \
  }
#include "platform/MsgConst.inc"
#undef EVENT

// What the steps of a queue tell when they end: the message of the failed step, for people.
struct MsgEventArgs {
  std::string Msg;
};
using MsgEventArgsPinYin = MsgEventArgs;

}  // namespace sprout
