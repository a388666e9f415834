#include "platform/Constants.h"

#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

Value ToValue(const Setting& setting) { return setting.Text(); }
Value ToValue(const PreferenceName& key) { return key.name; }
Value ToValue(bool value) { return value; }
Value ToValue(int value) { return value; }
Value ToValue(float value) { return static_cast<double>(value); }
Value ToValue(std::string_view value) { return value; }

struct Row {
  std::string_view table, field;
  Value (*read)();
};

#define ROW(table, field) {#table, #field, [] { return ToValue(table::field); }},
#define CONSTANT(table, field, type, value) ROW(table, field)
#define VARIABLE(table, field, type, value) ROW(table, field)
#define KEY(table, field, key, type) ROW(table, field)
#define EVENT(table, field, name) ROW(table, field)
constexpr Row Rows[] = {
#include "platform/AppConst.inc"
#include "platform/MsgConst.inc"
#include "platform/PreferenceKeys.inc"
};

}  // namespace

Value FindConstant(std::string_view table, std::string_view field) {
  static const auto all = [] {
    std::map<std::pair<std::string_view, std::string_view>, const Row*> rows;
    for (const Row& row : Rows) rows.emplace(std::pair(row.table, row.field), &row);
    return rows;
  }();
  auto found = all.find({table, field});
  return found == all.end() ? Value() : found->second->read();
}

}  // namespace sprout
