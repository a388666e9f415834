// Makes constants, preference keys and message names available to level scripts. They have the same names as
// in C++, for example `MathAppConst.LevelModuleName` or `UserDefaultKey.Gold`. The secret keys with which
// requests are signed are left out.
#include "engine/core/Type.h"
#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "platform/RunFlags.h"

namespace sprout {
namespace {

// The row of a secret key stays in the table, but reading it gives none. As this overload isn't a
// template, it is preferred to the general one below for a Setting.
Value ToValue(const Setting& setting) {
  return std::string_view(setting.path).starts_with("salts.") ? Value() : Value(setting.Text());
}
template <class T>
Value ToValue(const PreferenceKey<T>& key) {
  // Scripts get the name under which the preference is stored, not the stored value.
  return key.name;
}
template <class T>
Value ToValue(const T& value) {
  return Conversion<T>::To(value);
}

// The value is fetched by a function at each read, so the table itself can be a compile-time
// constant. Where `write` is null, the row has no function for changing the value.
struct Row {
  std::string_view table;
  const char* field;
  Value (*read)();
  bool (*write)(const Value&) = nullptr;
};

#define ROW(table, field) #table, #field, [] { return ToValue(table::field); }
#define CONSTANT(table, field, type, value) {ROW(table, field)},
// The conversion writes straight into the C++ variable, and its result tells whether the script's
// value was suitable.
#define VARIABLE(table, field, type, value) \
  {ROW(table, field), [](const Value& to) { return Conversion<type>::From(to, table::field, nullptr); }},
#define KEY(table, field, key, type) {ROW(table, field)},
#define EVENT(table, field, name) {ROW(table, field)},
// The included lists consist of calls of the macros above, so the macros must be defined before
// this point.
constexpr Row Rows[] = {
#include "platform/AppConst.inc"
#include "platform/MsgConst.inc"
#include "platform/PreferenceKeys.inc"
    VARIABLE(UserDefaultKey, MainNewSayHi, int, 0)};

// An empty type whose only purpose is to have a different type_index for each number, which
// Type::Register needs along with the name.
template <int>
struct Table {};
template <int... I>
bool Describe(std::integer_sequence<int, I...>, const std::array<const char*, sizeof...(I)>& names) {
  auto describe = [](const char* name, std::type_index index) {
    Type& type = Type::Register(name, index);
    // Only functions are handed over here; none of them is called, so no build setting is read at
    // this time.
    for (const Row& row : Rows)
      if (row.table == name) type.globals.push_back({row.field, row.read, row.write});
  };
  (describe(names[I], typeid(Table<I>)), ...);
  return true;
}
// A row is registered only if its table is named here. A new table in one of the lists therefore
// needs an entry, too.
constexpr std::array Tables{"AppConst",
                            "AppConstSpell",
                            "EnglishAppConst",
                            "MathAppConst",
                            "KnowledgeAppConst",
                            "UserDefaultKey",
                            "UserDefaultKeySpell",
                            "EnglishUserDefaultKey",
                            "MathUserDefaultKey",
                            "KnowledgeUserDefaultKey",
                            "MsgConst",
                            "MsgConstSpell"};
// Initialising this constant runs Describe while the program starts. Nothing reads its value.
[[maybe_unused]] const bool isDescribed = Describe(std::make_integer_sequence<int, Tables.size()>(), Tables);

}  // namespace
}  // namespace sprout
